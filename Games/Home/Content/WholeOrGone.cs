namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Shows a small sign over a place only where all of it is seen, and what it tells of: beside keys and counters, and while nobody rests before it.
/// </summary>
internal sealed class WholeOrGone : Component
{
    private const float PerSecond = 12, Gap = 8, TopBar = 110, HighestThing = 240;

    private MainButtonsUIRoot? display;
    private PlayerCharacterEngine? player;
    private float size = 1;

    /// <summary>From the place to the middle of the sign, and half of its sides, in canvas units.</summary>
    public required float Above { get; init; }

    public required Vector2 Half { get; init; }

    protected override void OnLateUpdate()
    {
        if (display == null) display = Scenes.Find<MainButtonsUIRoot>();
        if (player == null) player = Scenes.Find<PlayerCharacterEngine>();
        size = size.Nearing(IsFree() && (player == null || !player.IsResting) ? 1 : 0, PerSecond);
        Transform.LocalScale = new(size < .01f ? 0 : size);
    }

    private bool IsFree()
    {
        float unit = GameView.ScaleFactor;
        var middle = new Vector2(Transform.Position.X, Transform.Position.Y + Above * unit);
        Vector2 low = middle - (Half + new Vector2(Gap)) * unit, high = middle + (Half + new Vector2(Gap)) * unit;
        if (low.X < 0 || low.Y < HighestThing * unit || high.X > GameView.Width || high.Y > GameView.Height - TopBar * unit) return false;
        return display == null || !IsUnder(display._leftButtons, low, high) && !IsUnder(display._rightButtons, low, high);
    }

    private static bool IsUnder(IReadOnlyList<RectTransform> keys, Vector2 low, Vector2 high)
    {
        for (int i = 0; i < keys.Count; i++)
        {
            var rect = keys[i].ScreenRect;
            if (keys[i].Object.IsActive && rect.X < high.X && rect.Right > low.X && rect.Y < high.Y && rect.Top > low.Y) return true;
        }

        return false;
    }
}
