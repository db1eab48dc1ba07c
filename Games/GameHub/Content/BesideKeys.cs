namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>Somebody before the fence, who is gone while the keys of a room lie there: he would be seen in pieces between them.</summary>
internal sealed class BesideKeys : Component
{
    private const float PerSecond = 9;

    private GameRoomTooltipOverlayUIRoot? rooms;
    private float size = 1;

    protected override void OnLateUpdate()
    {
        if (rooms == null) rooms = Scenes.Find<GameRoomTooltipOverlayUIRoot>();
        if (rooms == null) return;
        size = size.Nearing(rooms.OpenBubble.HasValue ? 0 : 1, PerSecond);
        Transform.LocalScale = new(size);
    }
}
