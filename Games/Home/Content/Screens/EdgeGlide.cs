namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever carries something to an edge of the builder's view, and waits there, sees the home glide along.</summary>
public sealed class EdgeGlide : Component
{
    /// <summary>
    /// How far from an edge it begins, and how long one has to be there: longer where the thing was taken.
    /// </summary>
    private const float Reach = 130, Patience = .25f, PatienceAtFirst = 1;

    /// <summary>Views in a second, at the very edge.</summary>
    private const float Pace = .9f;

    private float waited;
    private bool hasBeenAway, isGliding;

    public required ScrollView View { get; init; }

    /// <summary>Shown while something is carried.</summary>
    public required SceneObject Ring { get; init; }

    protected override void OnUpdate()
    {
        Vector2 hand = Input.Pointer.Position / GameView.ScaleFactor, view = View.Rect.Size;
        float tray = TrayUnder(hand, view);
        var way = Ring.IsActive && hand.Y >= tray ? WayFrom(hand, view, tray) : default;
        hasBeenAway = Ring.IsActive && (hasBeenAway || (way == default && hand.Y >= tray));
        if (!hasBeenAway) way.Y = MathF.Max(way.Y, 0);      // out of the drawer, every thing comes past the lower edge
        waited = way == default ? 0 : waited + Clock.Delta;
        bool glides = waited > (hasBeenAway ? Patience : PatienceAtFirst);
        if (glides) View.Velocity = -way * Pace * view;
        else if (isGliding) View.Velocity = default;        // what is let go lands where the hand was, and the next thing finds the same view
        isGliding = glides;
    }

    /// <summary>The home ends where the window does, and at the drawer, where one puts things away.</summary>
    private static Vector2 WayFrom(Vector2 hand, Vector2 view, float bottom)
    {
        float beside = GameView.Beside / GameView.ScaleFactor;
        return new(Near(view.X + beside - hand.X) - Near(hand.X + beside), Near(view.Y - hand.Y) - Near(hand.Y - bottom));
    }

    /// <summary>How high the drawer reaches where the hand is.</summary>
    private static float TrayUnder(Vector2 hand, Vector2 view) =>
        MathF.Abs(hand.X - view.X / 2) >= GameView.ReferenceWidth / 2 ? 0 : DrawerScreen.Tray;

    private static float Near(float distance) => Math.Clamp(1 - distance / Reach, 0, 1);
}
