namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;

/// <summary>
/// Takes down the owner's name where only a part of it would be seen: behind a bubble, the keys or what a visitor says, or at the edge of the view.
/// </summary>
internal sealed class ClearOfBubble : Component
{
    private const float HalfWide = 1.3f, SharePerSecond = 9, Readable = .4f, Counters = GameRoomTooltipBehaviour.HighestTop + 60;

    private GameRoomTooltipOverlayUIRoot? bubbles;
    private VisitorCalloutUIRoot? news;
    private float size = 1;

    protected override void OnLateUpdate()
    {
        if (bubbles == null) bubbles = Scenes.Find<GameRoomTooltipOverlayUIRoot>();
        if (bubbles == null) return;
        var place = Stage.Current.CurvedScreenPoint(Transform.Position);
        float half = MathF.Abs(Stage.Current.CurvedScreenPoint(Transform.Position + Vector3.UnitX * HalfWide).X - place.X);
        bool isCovered = place.X < half || place.X > GameView.Width - half
            || GameView.Beside < half && place.Y > GameView.Height - Counters * GameView.ScaleFactor;
        if (news == null) news = Scenes.Find<VisitorCalloutUIRoot>();
        if (news != null && news._messageContainer.Alpha > 0)
            isCovered |= ((RectTransform)news._messageContainer.Transform).ScreenRect.Grow(half / 2).Contains(new(place.X, place.Y));
        foreach (var bubble in bubbles.OpenBubble) isCovered |= bubble.ScreenRect.Grow(half).Contains(new(place.X, place.Y));
        size += ((isCovered ? 0 : 1) - size) * Clock.Share(SharePerSecond);
        Transform.LocalScale = new(size < Readable ? 0 : size);
    }
}
