/*
 * Starts the countdown and keeps the screen open until its behavior reports the end.
 */
namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Stays as long as the countdown takes.</summary>
public sealed class CountdownUIRoot : UIRoot<CountdownUIHandle>
{
    public required CountdownBehavior _countdownBehavior;

    protected override void Init() { }

    /// <summary>
    /// Looks at the flag once a frame; if CountdownFinished is not called, it takes a cancellation
    /// to end the wait.
    /// </summary>
    protected override async Task Idle(CancellationToken ct)
    {
        _countdownBehavior.StartCountdown();
        while (!_countdownBehavior.IsCountDownFinished) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;
}
