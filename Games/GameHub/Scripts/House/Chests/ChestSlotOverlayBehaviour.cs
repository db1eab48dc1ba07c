/*
 * Binds the box over a chest to its slot and switches it between the small timer and the bubble.
 * Setup wires the buttons and streams; from then on each change of the slot goes to OnSlotChanged
 * in the other part of the class, which picks the panels and runs the timer. SetMinimized decides
 * only which of the two views is seen, so the countdown goes on in both.
 */
namespace Quandrel.GameHub.House.Chests;

using System.Numerics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The box over one chest: a small timer from afar, a bubble with buttons for whoever stands there.</summary>
public sealed partial class ChestSlotOverlayBehaviour : Component
{
    private const string ANIM_TRIGGER_SHOW = "Complete";
    private const float FadeTime = .3f, MoveTime = .5f, RaisedTimer = 200;

    public required RectTransform _rectTransform, _timerRectTransform, _bubbleRectTransform, _openButtonHighlightRect;
    public required Label _timerText, _progressText, _progressTextWithAdButton, _openNowCurrencyText, _totalTimerAmount;
    public required Image _timerFillImage;
    public required CanvasGroup _timerTransitionContainer;
    public required SceneObject _progressTransform, _progressTransformWithAdButton, _adWatchedNotice, _openNowText,
        _openNowCurrencyContainer, _openText,
        _startTimerButtonsContainer, _startOpenContainer, _blockedOpenContainer;
    public required SliderBar _progressSlider, _progressSliderWithAdButton;
    public required Animator _adWatchedNoticeAnimator;
    public required Button _watchAdButton, _openNowButton, _startOpenButton, _closeButton;

    /// <summary>
    /// Starts as a property that holds false, so a read of CurrentValue before Setup does not meet
    /// null.
    /// </summary>
    private ReadOnlyReactiveProperty<bool> _isAdAvailable = new ReactiveProperty<bool>(false);
    private Option<CancellationTokenSource> _runningTimerCTS;

    /// <summary>Somebody wants something of a chest.</summary>
    public delegate void ButtonClickedDelegate(IChestUnlockSlotHandle handle);

    /// <summary>
    /// Raised with the handle given to Setup, so one listener can serve several boxes and still
    /// know which slot was meant.
    /// </summary>
    public event ButtonClickedDelegate? StartOpenButtonClicked, OpenNowButtonClicked, CloseButtonClicked, WatchAdButtonClicked;

    public RectTransform RectTransform => _rectTransform;
    public RectTransform OpenButtonHighlightRect => _openButtonHighlightRect;

    public void Setup(
        IChestUnlockSlotHandle handle, ITimeController timeController, ReadOnlyReactiveProperty<bool> hasAnyRunningTimer,
        ReadOnlyReactiveProperty<bool> isAdAvailable)
    {
        // Stored before the subscriptions, because the first slot value makes UpdateUI read it at
        // once.
        _isAdAvailable = isAdAvailable;
        _bubbleRectTransform.LocalScale = Vector3.Zero;
        _adWatchedNotice.SetActive(false);
        // Setup belongs once to each box: another call would add a second handler to each button
        // and raise its event twice.
        _startOpenButton.Clicked += () => StartOpenButtonClicked?.Invoke(handle);
        _openNowButton.Clicked += () => OpenNowButtonClicked?.Invoke(handle);
        _closeButton.Clicked += () => CloseButtonClicked?.Invoke(handle);
        _watchAdButton.Clicked += () => WatchAdButtonClicked?.Invoke(handle);

        handle.PremiumCurrencyCost.Subscribe(ShowPrice).RegisterTo(DestroyToken);
        hasAnyRunningTimer.Subscribe(isRunning =>
        {
            // While any timer runs, the blocked notice takes the place of the start button.
            _startOpenContainer.SetActive(!isRunning);
            _blockedOpenContainer.SetActive(isRunning);
        }).RegisterTo(DestroyToken);
        // The ad flag is not passed on, yet it has to be among the sources: its change must choose
        // the panels again. If chest and end time change one after the other, this runs for each,
        // and the later run replaces the timer of the earlier.
        Observable.CombineLatest(handle.HasChest, handle.EndTime, isAdAvailable, static (hasChest, endTime, _) => (hasChest, endTime))
            .Subscribe(slot => OnSlotChanged(handle, timeController, slot.hasChest, slot.endTime)).RegisterTo(DestroyToken);
    }

    public void SetMinimized(bool isMinimized)
    {
        var timer = _timerTransitionContainer.Transform;
        // Fade, move and scale belong to three targets, and each is stopped, so a quick change of
        // mind starts from where they stand and no old tween pulls the other way.
        _timerTransitionContainer.KillTweens();
        timer.KillTweens();
        _bubbleRectTransform.KillTweens();
        _timerTransitionContainer.TweenFade(isMinimized ? 1 : 0, FadeTime);
        // The timer rises by 200 as it fades out for the bubble and comes back down to 0 when
        // minimised.
        timer.TweenLocalMoveY(isMinimized ? 0 : RaisedTimer, MoveTime);
        _bubbleRectTransform.TweenScale(isMinimized ? 0 : 1, FadeTime).Ease(isMinimized ? Ease.OutQuad : Ease.OutBack);
    }

    public void AdWatched(bool isReduced)
    {
        // An ad that took no time off shows nothing.
        if (!isReduced) return;
        _adWatchedNotice.SetActive(true);
        _adWatchedNoticeAnimator.Trigger(ANIM_TRIGGER_SHOW);
        PlayTextTween(_progressTextWithAdButton.Transform);
    }

    /// <summary>
    /// The timer's source is linked to DestroyToken; disposing it here also releases that link.
    /// </summary>
    protected override void OnDestroyed() => CancelTimer();

    private static void PlayTextTween(Transform text)
    {
        // Finishing the earlier punch brings the text back to its resting scale; a punch begun
        // halfway would take the distorted size as its base.
        text.CompleteTweens();
        text.TweenPunchScale(new(.2f, -.2f, .2f), .3f, 1, .2f);
    }
}
