namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>
/// Building in the hand: the view stops soon after the finger has let go. Building with the keyboard: WASD and the arrows glide over the
/// home, Z and X turn the chosen thing, and Enter uses it.
/// </summary>
public sealed class BuilderKeys : Component
{
    /// <summary>Shares of the view in a second.</summary>
    private const float Pace = 1.1f;

    /// <summary>Of its speed the view keeps so much from frame to frame.</summary>
    private const float Glide = .9f;

    public required ScrollView View { get; init; }
    public required GridItemInfoBubbleBehaviour Bubble { get; init; }

    /// <summary>Shown while something is carried.</summary>
    public required SceneObject Ring { get; init; }

    protected override void OnUpdate()
    {
        if (!View.IsDragging) View.Velocity *= Glide;
        View.Interactable = !Ring.IsActive;
        if (!Input.Reaches(View.Object, View.Rect.ScreenRect.Centre)) return;
        var way = Input.KeyDirection;
        if (way != Vector2.Zero) View.Velocity = -way * Pace * View.Rect.Size;
        if (!Bubble.Object.IsActive) return;
        if (Input.IsPressed(Key.Z)) Press(Bubble._rotateLeftButton);
        if (Input.IsPressed(Key.X)) Press(Bubble._rotateRightButton);
        if (Input.IsPressed(Key.Enter)) Press(Bubble._interactionButton);
    }

    private static void Press(Button button)
    {
        if (button.Object.IsActive && button.CanInteract) button.Click();
    }
}
