/*
 * Turns the state of a slot into what the box shows and runs the countdown. OnSlotChanged, called
 * for each change of chest, end time or ad offer, stops the old timer, shows the state without one
 * and starts a new timer if there is an end time. RunTimer then moves the box from Waiting to
 * Ready. _runningTimerCTS holds the one timer that may write to the labels and bars.
 */
namespace Quandrel.GameHub.House.Chests;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Time;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What the box shows, and its timer.</summary>
public sealed partial class ChestSlotOverlayBehaviour
{
    private const float TimeBetweenLooks = .1f, TimeToSlide = .5f;

    /// <summary>How far a chest has come.</summary>
    public enum State
    {
        NoChest = 0,
        NotStarted = 1,
        Waiting = 2,
        Ready = 3,
    }

    private void OnSlotChanged(IChestUnlockSlotHandle handle, ITimeController timeController, bool hasChest, Option<DateTime> endTime)
    {
        // Must come first, or the old countdown would go on writing over the new state.
        CancelTimer();
        UpdateUI(hasChest ? State.NotStarted : State.NoChest);
        if (!hasChest) return;
        var duration = handle.Duration.CurrentValue;
        foreach (var total in duration) _totalTimerAmount.Text = total.ToShortenedTimerString();
        // Without a known duration the time left now counts as the whole, so the bar starts empty.
        foreach (var end in endTime) StartTimer(timeController, end, duration.GetOrElse(GetRemaining(end, timeController)));
    }

    private void StartTimer(ITimeController timeController, DateTime endTime, TimeSpan totalDuration)
    {
        var timer = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        _runningTimerCTS = timer.ToOption();
        // Runs up to its first wait before returning, so the panels are already switched when the
        // texts are animated. An end time in the past leads straight to Ready.
        RunTimer(timeController, endTime, totalDuration, timer.Token).Forget();
        PlayTextTween(_progressText.Transform);
        PlayTextTween(_progressTextWithAdButton.Transform);
    }

    private async Task RunTimer(ITimeController timeController, DateTime endTime, TimeSpan totalDuration, CancellationToken ct)
    {
        UpdateUI(State.Waiting);
        // The time left is taken from the clock on each pass and not counted down, so slow frames
        // and waits add no error.
        for (var remaining = GetRemaining(endTime, timeController); remaining > TimeSpan.Zero; remaining = GetRemaining(endTime, timeController))
        {
            _timerText.Text = _progressText.Text = _progressTextWithAdButton.Text = remaining.ToShortenedTimerString();
            // With 4 of 10 minutes left the ratio is .4: the timer image is filled to .4 and the
            // progress bar stands at .6. A total of zero gives 0, a full bar, where the division
            // would give infinity. The clamp covers a remainder longer than the total.
            float ratio = totalDuration > TimeSpan.Zero ? Math.Clamp((float)(remaining / totalDuration), 0, 1) : 0;
            _timerFillImage.FillAmount = ratio;
            _progressSlider.Value = 1 - ratio;
            // The slide is awaited, so with an ad on offer a pass takes about .6 seconds instead
            // of .1, and the texts change at that pace.
            if (_isAdAvailable.CurrentValue) await _progressSliderWithAdButton.TweenValue(1 - ratio, TimeToSlide).Ease(Ease.OutQuad).Finished(ct);
            else _progressSliderWithAdButton.Value = 1 - ratio;
            await Wait.Seconds(TimeBetweenLooks, ct);
        }

        UpdateUI(State.Ready);
    }

    private void CancelTimer()
    {
        foreach (var timer in _runningTimerCTS)
        {
            // Cancelled before it is disposed, as Cancel throws on a disposed source. Emptying the
            // field lets this method be called again without harm.
            timer.Cancel();
            timer.Dispose();
        }

        _runningTimerCTS = default;
    }

    private void UpdateUI(State state)
    {
        // Ready turns the ad off, so a finished chest uses the plain bar even while an ad is on
        // offer. NoChest counts as started, which does not show, since the whole bubble is hidden.
        bool isReady = state == State.Ready, hasStarted = state != State.NotStarted, hasAd = _isAdAvailable.CurrentValue && !isReady;
        _timerRectTransform.Object.SetActive(state == State.Waiting);
        _bubbleRectTransform.Object.SetActive(state != State.NoChest);
        _startTimerButtonsContainer.SetActive(!hasStarted);
        _progressTransform.SetActive(hasStarted && !hasAd);
        _progressTransformWithAdButton.SetActive(hasStarted && hasAd);
        _openNowText.SetActive(!isReady);
        _openNowCurrencyContainer.SetActive(!isReady);
        _openText.SetActive(isReady);
        if (!isReady) return;
        PlayTextTween(_progressText.Transform);
        // The end values are set here because the countdown leaves its loop at zero without
        // writing them.
        _timerFillImage.FillAmount = 0;
        _progressSlider.Value = 1;
        _progressText.Text = "Chest Ready!";
    }

    /// <summary>
    /// A missing price, zero or less reads "Free"; 25 reads "25".
    /// </summary>
    private void ShowPrice(Option<int> price) =>
        _openNowCurrencyText.Text = price.GetOrElse(0) is > 0 and var gems ? gems.ToInvariantString() : "Free";

    private static TimeSpan GetRemaining(DateTime endTime, ITimeController timeController)
    {
        var remaining = endTime - timeController.UtcNow;
        return remaining > TimeSpan.Zero ? remaining : TimeSpan.Zero;
    }
}
