namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>
/// Fades a sign out where it would show in pieces between the keys at the upper edge of the view. A wide window has them beside it.
/// </summary>
internal sealed class FadeUnderKeys : Component
{
    private const float Fade = 40, KeysWide = 340;

    public required CanvasGroup Group { get; init; }
    public required RectTransform Sign { get; init; }

    protected override void OnLateUpdate()
    {
        float room = (GameView.Size.Y - Sign.ScreenRect.Top) / GameView.ScaleFactor - GameRoomTooltipBehaviour.HighestTop;
        Group.Alpha = GameView.Beside > KeysWide * GameView.ScaleFactor ? 1 : Math.Clamp(1 + room / Fade, 0, 1);
    }
}
