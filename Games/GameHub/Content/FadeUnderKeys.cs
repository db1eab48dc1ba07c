namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>
/// Fades a sign out where it would show in pieces between the keys at the upper edge of the view. A wide window has them beside it.
/// What is said to the player goes before it, too.
/// </summary>
internal sealed class FadeUnderKeys : Component
{
    private const float Fade = 40, KeysWide = 340, BetweenLooks = 1;

    public required CanvasGroup Group { get; init; }
    public required RectTransform Sign { get; init; }

    private GameRoomTooltipMessageBehavior[] messages = [];
    private float nextLook;

    protected override void OnLateUpdate()
    {
        float room = (GameView.Size.Y - Sign.ScreenRect.Top) / GameView.ScaleFactor - GameRoomTooltipBehaviour.HighestTop;
        if (IsSpokenOver())
        {
            Group.Alpha = 0;
            return;
        }

        Group.Alpha = GameView.Beside > KeysWide * GameView.ScaleFactor ? 1 : Math.Clamp(1 + room / Fade, 0, 1);
    }

    private bool IsSpokenOver()
    {
        if (Clock.Time >= nextLook) (messages, nextLook) = ([.. Scenes.FindAll<GameRoomTooltipMessageBehavior>()], Clock.Time + BetweenLooks);
        var sign = Sign.ScreenRect;
        foreach (var message in messages)
            if (message != null && message._messageGroup.Alpha > 0 && message._rectTransform.ScreenRect.Grow(sign.Width / 2).Contains(sign.Centre))
                return true;
        return false;
    }
}
