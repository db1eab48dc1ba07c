namespace Quandrel.Shared.Content;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>
/// Whoever walks has his finger on the stick and can press nothing else, and nor can anybody during an <see cref="Interlude"/>: keys leave the
/// picture to the game meanwhile.
/// </summary>
public sealed class HandsFull : Component
{
    private const float Walks = .5f;

    private JoystickBehaviour? stick;
    private float heldFor, freeAt;

    public required CanvasGroup Keys { get; init; }

    /// <summary>He may be at work with both hands while he stands.</summary>
    public Func<bool>? IsAtWork { get; set; }

    /// <summary>So many seconds after his last step they come back: whoever stops for a moment goes on at once.</summary>
    public float Pause { get; set; }

    /// <summary>A rectangle over the whole screen for such keys.</summary>
    public static SceneObject Over(params ReadOnlySpan<SceneObject> keys)
    {
        var group = new CanvasGroup();
        var all = new SceneObject("Keys", RectTransform.Fill()) { group, new HandsFull { Keys = group } };
        foreach (var key in keys) all.Add(key);
        return all;
    }

    protected override void OnUpdate()
    {
        if (stick == null) stick = Scenes.Find<JoystickBehaviour>();
        heldFor = stick != null && stick.IsHeld ? heldFor + Clock.Delta : 0;
        bool areFull = heldFor > Walks || IsAtWork is not null && IsAtWork();
        areFull |= World.Current.Get<Interlude>().IsOn;
        if (areFull) freeAt = Clock.Time + Pause;
        areFull |= Clock.Time < freeAt;
        Keys.Alpha = Keys.Alpha.Blinking(!areFull);
        Keys.BlocksTouches = !areFull;       // nobody presses what he does not see
    }
}
