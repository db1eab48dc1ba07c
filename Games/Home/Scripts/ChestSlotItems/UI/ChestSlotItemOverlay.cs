/*
 * Draws one chest slot's state over its pedestal, driven by the slot's reactive values. Setup
 * comes first and only once, and ties price, end time, chest and ad availability to the view; a
 * change in any of the last three leads to ShowSlot, which picks a state and starts the countdown.
 * One countdown runs at a time: StartTimer cancels the former through _runningTimerCTS, and Timer
 * leads from Waiting to Ready. Clicks leave as events that carry the handle, and SetMinimized
 * switches between small timer and bubble.
 */
namespace Quandrel.Home.ChestSlotItems.UI;

using System.Numerics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Time;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>What floats over one pedestal: a small timer, or the whole bubble with what can be done about the chest.</summary>
public sealed class ChestSlotItemOverlay : Component
{
    private enum State { NoChest = 0, NotStarted = 1, Waiting = 2, Ready = 3 }

    public delegate void ButtonClickedDelegate(ChestSlotItemHandle handle);

    private const string ANIM_TRIGGER_SHOW = "Complete", Free = "Free", ChestReady = "Chest Ready!";
    private const float FadeSeconds = .3f, MoveSeconds = .5f, RaisedTimer = 200, BubbleSeconds = .3f, SliderSeconds = .5f, StepSeconds = .1f,
        PunchSeconds = .3f, PunchElasticity = .2f;
    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    public required RectTransform _rectTransform;

    public required CanvasGroup _timerTransitionContainer;
    public required RectTransform _timerRectTransform;
    public required Label _timerText;
    public required Image _timerFillImage;

    public required RectTransform _bubbleRectTransform;
    public required SceneObject _progressTransform, _progressTransformWithAdButton;
    public required Label _progressText, _progressTextWithAdButton;
    public required SliderBar _progressSlider, _progressSliderWithAdButton;
    public required Button _watchAdButton;

    public required Button _openNowButton;
    public required SceneObject _openNowText, _openNowCurrencyContainer, _openText;
    public required Label _openNowCurrencyText;
    public required RectTransform _openButtonHighlightRect;

    /// <summary>The start button stands in the first; the second takes its place while another chest is at it.</summary>
    public required SceneObject _startTimerButtonsContainer, _startOpenContainer, _blockedOpenContainer;
    public required Button _startOpenButton, _closeButton;
    public required Label _totalTimerAmount;

    public required SceneObject _adWatchedNotice;
    public required Animator _adWatchedNoticeAnimator;

    private Option<CancellationTokenSource> _runningTimerCTS;
    private ReadOnlyReactiveProperty<bool> _isAdAvailable = null!;

    public event ButtonClickedDelegate? StartOpenButtonClicked, OpenNowButtonClicked, CloseButtonClicked, WatchAdButtonClicked;

    public RectTransform OpenButtonHighlightRect => _openButtonHighlightRect;

    public void Setup(ChestSlotItemHandle handle, ITimeController timeController, ReactiveProperty<bool> hasAnyRunningChestTimer,
        ReadOnlyReactiveProperty<bool> isAdAvailable)
    {
        _isAdAvailable = isAdAvailable;
        _bubbleRectTransform.LocalScale = Vector3.Zero;
        _startOpenButton.Clicked += () => StartOpenButtonClicked?.Invoke(handle);
        _openNowButton.Clicked += () => OpenNowButtonClicked?.Invoke(handle);
        _closeButton.Clicked += () => CloseButtonClicked?.Invoke(handle);
        _watchAdButton.Clicked += () => WatchAdButtonClicked?.Invoke(handle);
        var slot = handle.SlotHandle;
        slot.PremiumCurrencyCost.Subscribe(ShowPrice).RegisterTo(DestroyToken);
        // This subscription stands before the combined one, so a new end time first starts a
        // countdown measured by what is left, and ShowSlot then replaces it with one measured by
        // the full duration, when that is known.
        slot.EndTime.Subscribe(end => EndTimeChanged(end, timeController)).RegisterTo(DestroyToken);
        // Duration is read at each change of the other three, not watched itself. A change in ad
        // availability also comes through here, and restarts a countdown of known duration in the
        // other layout.
        slot.HasChest.CombineLatest(slot.EndTime, isAdAvailable, static (hasChest, end, hasAd) => (hasChest, end, hasAd))
            .Subscribe(now => ShowSlot(now.hasChest, now.end, slot.Duration.CurrentValue, now.hasAd, timeController)).RegisterTo(DestroyToken);
        hasAnyRunningChestTimer.Subscribe(isRunning =>
        {
            _startOpenContainer.SetActive(!isRunning);
            _blockedOpenContainer.SetActive(isRunning);
        }).RegisterTo(DestroyToken);
        _adWatchedNotice.SetActive(false);
        _progressText.Transform.KillTweens();
        _progressTextWithAdButton.Transform.KillTweens();
    }

    public void SetMinimized(bool isMinimized)
    {
        var timer = (RectTransform)_timerTransitionContainer.Transform;
        // Running tweens are killed first, so that a quick change of choice does not leave two of
        // them pulling at one value. Minimised, the timer fades to 1 at height 0 and the bubble
        // shrinks to 0; otherwise the timer fades out on its way to 200 and the bubble grows to 1.
        _timerTransitionContainer.KillTweens();
        _timerTransitionContainer.TweenFade(isMinimized ? 1 : 0, FadeSeconds);
        timer.KillTweens();
        timer.TweenAnchoredY(isMinimized ? 0 : RaisedTimer, MoveSeconds);
        _bubbleRectTransform.KillTweens();
        _bubbleRectTransform.TweenScale(isMinimized ? 0 : 1, BubbleSeconds).Ease(isMinimized ? Ease.OutQuad : Ease.OutBack);
    }

    public void AdWatched(bool result)
    {
        if (!result) return;
        _adWatchedNotice.SetActive(true);
        _adWatchedNoticeAnimator.Trigger(ANIM_TRIGGER_SHOW);
        PlayTextTweens(_progressTextWithAdButton.Transform);
    }

    protected override void OnDestroyed()
    {
        CancelTimer();
        _progressText.Transform.KillTweens();
        _progressTextWithAdButton.Transform.KillTweens();
    }

    /// <summary>
    /// No price and a price of 0 both read Free; 25 reads 25, in the same form whatever the
    /// device's language.
    /// </summary>
    private void ShowPrice(Option<int> cost) =>
        _openNowCurrencyText.Text = cost.GetOrElse(0) is > 0 and var gems ? gems.ToInvariantString() : Free;

    private void EndTimeChanged(Option<DateTime> end, ITimeController timeController)
    {
        foreach (var endTime in end)
        {
            var remaining = Remaining(endTime, timeController);
            _progressText.Text = _progressTextWithAdButton.Text = remaining.ToShortenedTimerString();
            StartTimer(endTime, remaining, timeController);
        }
    }

    private void ShowSlot(bool hasChest, Option<DateTime> end, Option<TimeSpan> duration, bool hasAd, ITimeController timeController)
    {
        if (!hasChest)
        {
            // The countdown must stop before the view is emptied, or it would go on writing into
            // it and end by showing Ready.
            CancelTimer();
            UpdateUI(State.NoChest, hasAd);
            return;
        }

        // Shown first for any chest; with an end time and a duration, StartTimer puts Waiting in
        // its place within the same call, because Timer runs up to its first await at once.
        UpdateUI(State.NotStarted, hasAd);
        foreach (var total in duration)
        {
            _totalTimerAmount.Text = total.ToShortenedTimerString();
            foreach (var endTime in end) StartTimer(endTime, total, timeController);
        }
    }

    private void StartTimer(DateTime end, TimeSpan total, ITimeController timeController)
    {
        CancelTimer();
        // Linked to the component's own token, so the countdown ends when the overlay is destroyed
        // as well as when another one starts.
        var running = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        _runningTimerCTS = new(running);
        Timer(end, total, timeController, running.Token).Forget();
        PlayTextTweens(_progressText.Transform);
        PlayTextTweens(_progressTextWithAdButton.Transform);
    }

    private void CancelTimer()
    {
        foreach (var running in _runningTimerCTS)
        {
            // Cancelled before disposal, since a disposed source can no longer be cancelled;
            // emptying the field afterwards makes a second call do nothing.
            running.Cancel();
            running.Dispose();
        }

        _runningTimerCTS = default;
    }

    private async Task Timer(DateTime end, TimeSpan total, ITimeController timeController, CancellationToken ct)
    {
        UpdateUI(State.Waiting, _isAdAvailable.CurrentValue);
        TimeSpan remaining;
        // The body runs at least once, and the last round is the one that finds nothing left, so
        // the texts reach zero and the sliders 1 before Ready is shown.
        do
        {
            remaining = Remaining(end, timeController);
            _timerText.Text = _progressText.Text = _progressTextWithAdButton.Text = remaining.ToShortenedTimerString();
            // The share still to go: of 60 minutes with 15 left it is .25, so the image is filled
            // to .25 and the sliders stand at .75.
            float left = total > TimeSpan.Zero ? (float)(remaining / total) : 0;        // a tutorial's chest may take no time at all
            _timerFillImage.FillAmount = left;
            _progressSlider.Value = _progressSliderWithAdButton.Value = 1 - left;
            if (_isAdAvailable.CurrentValue) await _progressSliderWithAdButton.TweenValue(1 - left, SliderSeconds).Ease(Ease.OutQuad).Finished(ct);
            await Wait.Seconds(StepSeconds, ct);
        }
        while (remaining > TimeSpan.Zero);

        UpdateUI(State.Ready, _isAdAvailable.CurrentValue);
        // The countdown clears its own source here; a cancelled one ends at its await instead, and
        // so does not clear the source of its successor.
        CancelTimer();
    }

    private void UpdateUI(State state, bool hasAd)
    {
        _timerRectTransform.Object.SetActive(state == State.Waiting);
        _bubbleRectTransform.Object.SetActive(state != State.NoChest);
        _startTimerButtonsContainer.SetActive(state == State.NotStarted);
        // Waiting shows the layout with the ad button when there is an ad and the plain one when
        // not; Ready takes the plain one either way, which is why only _progressText gets the
        // ready text below. In NotStarted both are hidden.
        _progressTransform.SetActive(state != State.NotStarted && (!hasAd || state == State.Ready));
        _progressTransformWithAdButton.SetActive(state != State.NotStarted && hasAd && state != State.Ready);
        _openNowText.SetActive(state != State.Ready);
        _openNowCurrencyContainer.SetActive(state != State.Ready);
        _openText.SetActive(state == State.Ready);
        if (state != State.Ready) return;
        PlayTextTweens(_progressText.Transform);
        PlayTextTweens(_progressTextWithAdButton.Transform);
        _progressText.Text = ChestReady;
    }

    private static TimeSpan Remaining(DateTime end, ITimeController timeController) =>
        end > timeController.UtcNow ? end - timeController.UtcNow : TimeSpan.Zero;

    private static void PlayTextTweens(Transform text)
    {
        // Completing the former punch lets the next one start from a finished scale, so that
        // punches in quick succession do not add up.
        text.CompleteTweens();
        text.TweenPunchScale(Punch, PunchSeconds, 1, PunchElasticity);
    }
}
