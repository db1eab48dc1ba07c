namespace Quandrel.MunchSwell.Content;

using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;

/// <summary>Where no boss ends the meal, the display is still there when the result comes: it leaves the picture to that.</summary>
internal sealed class BehindResult : Component
{
    private const float LooksEvery = .1f;

    private readonly CanvasGroup display = new();
    private float nextLook;

    protected override void OnCreated() => Object.Add(display);

    protected override void OnLateUpdate()
    {
        if (Clock.Time < nextLook || display.Alpha == 0) return;
        nextLook = Clock.Time + LooksEvery;
        if (Scenes.Find<MunchSwellLevelCompleteUiRoot>() == null) return;
        (display.Alpha, display.Interactable, display.BlocksTouches) = (0, false, false);
    }
}
