namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>Draws a price in before it gets below the keys at the upper edge of the view. A wide window has them beside it.</summary>
internal sealed class ClearOfKeys : Component
{
    private const float Shrinks = 60, Above = 50, KeysWide = 340;

    protected override void OnLateUpdate()
    {
        float room = (GameView.Size.Y - Stage.Current.CurvedScreenPoint(Transform.Position).Y) / GameView.ScaleFactor - GameRoomTooltipBehaviour.HighestTop - Above;
        Transform.LocalScale = new(GameView.Beside > KeysWide * GameView.ScaleFactor ? 1 : Math.Clamp(1 + room / Shrinks, 0, 1));
    }
}
