namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>Turns a pointing hand so that it stays on the screen, and comes from the side where texts lie above or below what it shows.</summary>
public sealed class ReachingHand : Component
{
    private const float TopRows = 320, BottomRow = 190, RightEdge = 170, SidewaysTurn = 52;

    protected override void OnLateUpdate()
    {
        float scale = GameView.ScaleFactor, x = Transform.Position.X / scale, y = Transform.Position.Y / scale;
        int side = x > GameView.Width / scale - RightEdge ? -1 : 1;
        bool isSideways = y < BottomRow || y > GameView.Height / scale - TopRows;
        Transform.LocalScale = new(side, 1, 1);
        Transform.LocalAngles = new(0, 0, isSideways ? side * SidewaysTurn : 0);
    }
}
