namespace Quandrel.Application.Highlight;

using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;

/// <summary>The time between something that the player has achieved and the next cover: he sees it in the light, and may do as he likes.</summary>
public static class Daylight
{
    private const float Seconds = 4, Most = 30;

    /// <param name="isOver">He has gone on by himself.</param>
    /// <param name="isBusy">He is about to: he is not disturbed.</param>
    public static async Task Enjoy(this IUIBlockerController uiBlockerController, Func<bool> isOver, CancellationToken ct, Func<bool>? isBusy = null)
    {
        using var freedom = uiBlockerController.AddUIBlock(UIBlockType.None);
        float evening = Clock.Time + Seconds, night = Clock.Time + Most;
        await Wait.Until(() =>
        {
            if (Input.Pointer.IsHeld) evening = MathF.Min(Clock.Time + Seconds, night);       // whose hands are busy is not interrupted
            return isOver() || Clock.Time >= evening && isBusy?.Invoke() != true;
        }, ct);
    }
}
