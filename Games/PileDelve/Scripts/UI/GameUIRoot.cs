/*
 * Turns the values of a GameUIHandle into meters, a sound and a flash. Init ties each property to
 * a handler, and since a reactive property reports its current value on subscription, the handlers
 * run once before anything changes. Idle then looks at _isGameFinished once a frame and ends when
 * it is true. The subscriptions last until DestroyToken fires, and OnDestroyed kills the tweens of
 * the two meters.
 */
namespace Quandrel.PileDelve.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Shows how full the boost is and, while it runs, what is left of it.</summary>
public sealed class GameUIRoot : UIRoot<GameUIHandle>
{
    private const string ACTIVATE = "Activate";
    private const float FillSeconds = 0.1f, FlashIn = 0.1f, FlashOut = 0.25f, WarningBelow = 0.5f;

    public required Image _boostActivationFillImage, _boostTimerFillImage;
    public required SceneObject _boostWarningIndicator;

    /// <summary>The timer's colour by what is left.</summary>
    public required Func<float, Rgba> _boostGradient;

    public required CanvasGroup _vignette;
    public required Animator _animator;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _rageModeClip;

    private float _boostActivationTimerAmount, _boostTimerAmount;
    private bool _isGameFinished;
    private Tween<float>? _activationFill, _timerFill;

    protected override void Init()
    {
        UIHandle.IsGameFinished.Subscribe(isFinished => _isGameFinished = isFinished).RegisterTo(DestroyToken);
        UIHandle.IsBoostActivationTimerVisible.Subscribe(_boostActivationFillImage.Object.SetActive).RegisterTo(DestroyToken);
        UIHandle.IsBoostActive.Subscribe(HandleBoostActive).RegisterTo(DestroyToken);
        UIHandle.BoostActivationTimerAmount.Subscribe(ShowActivation).RegisterTo(DestroyToken);
        UIHandle.BoostTimerAmount.Subscribe(ShowTimer).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!_isGameFinished) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    protected override void OnDestroyed()
    {
        _boostActivationFillImage.KillTweens();
        _boostTimerFillImage.KillTweens();
    }

    private void HandleBoostActive(bool isActive)
    {
        // A first report of false hides the timer and stops there; sound, trigger and flash belong
        // to the start of a boost.
        _boostTimerFillImage.Object.SetActive(isActive);
        if (!isActive) return;
        _soundGenerator.Play(_rageModeClip);
        _animator.Trigger(ACTIVATE);
        Tweens.Sequence().Append(_vignette.TweenFade(1, FlashIn)).Append(_vignette.TweenFade(0, FlashOut));
    }

    private void ShowActivation(float amount)
    {
        _boostActivationTimerAmount = amount;
        Fill(ref _activationFill, _boostActivationFillImage, amount);
    }

    private void ShowTimer(float amount)
    {
        _boostTimerAmount = amount;
        Fill(ref _timerFill, _boostTimerFillImage, amount);
        // The colour goes by the fill that the image has now, which may still be on its way to the
        // amount. The warning goes by the amount itself: 0.49 shows it, 0.5 does not.
        _boostTimerFillImage.Colour = _boostGradient(_boostTimerFillImage.FillAmount);
        _boostWarningIndicator.SetActive(amount < WarningBelow);
    }

    /// <summary>The meter moves in every frame: one tween is led on instead of a new one each time.</summary>
    private static void Fill(ref Tween<float>? tween, Image image, float amount)
    {
        // A finished tween cannot be led on, so the first call and any call after a pause make a
        // new one, which the ref keeps for the next call.
        if (tween is { IsActive: true }) tween.Redirect(amount);
        else tween = image.TweenFill(amount, FillSeconds);
    }
}
