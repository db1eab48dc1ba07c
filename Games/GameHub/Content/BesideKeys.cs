namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>Somebody or something before the fence, which is gone while the keys of a room lie there: it would peep out from behind them.</summary>
internal sealed class BesideKeys : Component
{
    private const float PerSecond = 9;

    private GameRoomTooltipOverlayUIRoot? rooms;
    private Vector3 whole;
    private float size = 1;

    protected override void OnCreated() => whole = Transform.LocalScale;

    protected override void OnLateUpdate()
    {
        if (rooms == null) rooms = Scenes.Find<GameRoomTooltipOverlayUIRoot>();
        if (rooms == null) return;
        size = size.Nearing(rooms.OpenBubble.HasValue ? 0 : 1, PerSecond);
        Transform.LocalScale = whole * size;
    }
}
