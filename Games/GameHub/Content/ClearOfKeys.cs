namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;

/// <summary>
/// Keeps a sign readable: it moves in from the sides of the view for as long as its place is seen, and grows small before it gets below the way
/// out, or the keys at the upper edge, which a wide window has beside it. Behind the open bubble of a room it would look like a part of that.
/// </summary>
internal sealed class ClearOfKeys : Component
{
    private const float Shrinks = 60, Above = 50, KeysWide = 340, HalfWide = 1.15f, HalfHigh = .5f, Least = .4f, Readable = .4f;

    private LeaveHubUIRoot? leaving;
    private GameRoomTooltipOverlayUIRoot? bubbles;
    private Vector3 home;

    protected override void OnCreated() => home = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        Transform.LocalPosition = home;
        var at = Transform.Position;
        var place = Stage.Current.CurvedScreenPoint(at);
        float metre = Stage.Current.CurvedScreenPoint(at + Vector3.UnitX).X - place.X;
        if (metre <= 0) return;
        float half = metre * HalfWide, aside = Within(place.X, half) - Within(GameView.Width - place.X, half);
        Transform.Position = at + new Vector3(aside / metre, 0, 0);

        float room = (GameView.Size.Y - place.Y) / GameView.ScaleFactor - GameRoomTooltipBehaviour.HighestTop - Above;
        float share = GameView.Beside > KeysWide * GameView.ScaleFactor ? 1 : Math.Clamp(1 + room / Shrinks, 0, 1);
        Vector2 middle = new(place.X + aside, place.Y);
        float size = IsCovered(middle, metre) ? 0 : Math.Min(share, BesideWayOut(middle, metre));
        float shown = (size - Least) / (1 - Least);
        Transform.LocalScale = new(shown < Readable ? 0 : shown);
    }

    /// <summary>How far to move from a side: whole at first, and not at all once the place has left the view by as much.</summary>
    private static float Within(float toSide, float half) => Math.Max(0, half - MathF.Abs(toSide));

    private bool IsCovered(Vector2 place, float metre)
    {
        foreach (var cover in OverHouse.All)
            if (cover.ScreenRect.Grow(metre).Contains(place)) return true;
        if (bubbles == null) bubbles = Scenes.Find<GameRoomTooltipOverlayUIRoot>();
        if (bubbles == null) return false;
        foreach (var bubble in bubbles.OpenBubble)
            if (bubble.ScreenRect.Grow(metre * HalfHigh).Contains(place)) return true;
        return false;
    }

    private float BesideWayOut(Vector2 place, float metre)
    {
        if (leaving == null) leaving = Scenes.Find<LeaveHubUIRoot>();
        if (leaving == null) return 1;
        var key = ((RectTransform)leaving._leaveButton.Transform).ScreenRect;
        float aside = Math.Max(key.X - place.X, place.X - key.Right) / (metre * HalfWide),
            over = Math.Max(key.Y - place.Y, place.Y - key.Top) / (metre * HalfHigh);
        return Math.Clamp(Math.Max(aside, over), 0, 1);
    }
}
