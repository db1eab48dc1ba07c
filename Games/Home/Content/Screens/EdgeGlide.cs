namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever carries something to an edge of the builder's view, and waits there, sees the home glide along.</summary>
public sealed class EdgeGlide : Component
{
    /// <summary>
    /// How far from an edge it begins, and how long one has to be there: longer where the thing was taken, or just came out of the drawer.
    /// </summary>
    private const float Reach = 130, Patience = .25f, PatienceAtFirst = 1;

    /// <summary>Views in a second, at the very edge.</summary>
    private const float Pace = .9f;

    private float waited;
    private bool hasBeenAway;

    public required ScrollView View { get; init; }

    /// <summary>Shown while something is carried.</summary>
    public required SceneObject Ring { get; init; }

    protected override void OnUpdate()
    {
        var way = Ring.IsActive ? WayFrom(Input.Pointer.Position / GameView.ScaleFactor, View.Rect.Size) : default;
        hasBeenAway = Ring.IsActive && (hasBeenAway || way == default);
        waited = way == default ? 0 : waited + Clock.Delta;
        if (waited > (hasBeenAway ? Patience : PatienceAtFirst)) View.Velocity = -way * Pace * View.Rect.Size;
    }

    /// <summary>The home ends where the window does, and at the drawer, where one puts things away.</summary>
    private static Vector2 WayFrom(Vector2 hand, Vector2 view)
    {
        float beside = GameView.Beside / GameView.ScaleFactor;
        float bottom = MathF.Abs(hand.X - view.X / 2) < GameView.ReferenceWidth / 2 ? DrawerScreen.Tray : 0;
        if (hand.Y < bottom) return default;
        return new(Near(view.X + beside - hand.X) - Near(hand.X + beside), Near(view.Y - hand.Y) - Near(hand.Y - bottom));
    }

    private static float Near(float distance) => Math.Clamp(1 - distance / Reach, 0, 1);
}
