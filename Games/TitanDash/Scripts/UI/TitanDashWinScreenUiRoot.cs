/*
 * Shows the reward and lets the player take it plain or multiplied by a video. Init wires the
 * buttons and sets the arrow swinging; Idle reads the arrow each frame until a press on the video
 * button stops it, and WatchAd sends the multiplier that was read last. Both claim buttons lead to
 * Claim, which waits, reports the claim and then raises the flag on which Idle ends.
 */
namespace Quandrel.TitanDash.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Shows the reward, and an arrow that swings over two, three and four times as much.</summary>
public sealed class TitanDashWinScreenUiRoot : UIRoot<TitanDashWinScreenUIHandle>
{
    /// <summary>
    /// Narrow and Wide are degrees to either side of zero, the bounds included: up to 20 gives 4,
    /// up to 72 gives 2, the rest of the swing 3.
    /// </summary>
    private const float SwingTo = -90, SwingSeconds = 1, Narrow = 20, Wide = 72, BeforeVideo = 0.3f, ClaimSeconds = 1.1f;
    private const int Rain = 40;

    public required Transform _arrowTransform;

    /// <summary>Watch the video; take the reward; take the multiplied one.</summary>
    public required Button _multiplierButton, _baseClaimButton, _multipliedClaimButton;

    public required Label _adButtonText, _baseRewardAmountText, _baseSoftCRewardAmountText;
    public required Label _multipliedRewardAmountText, _multipliedRewardSoftCAmountText;
    public required Label _multipliedRewardClaimButtonAmountText, _multipliedRewardClaimButtonSoftCAmountText;
    public required SceneObject _wheelGroup;
    public required Particles _baseRewardParticles, _multipliedRewardParticles;
    public required FadeInCanvasGroupUITween _baseClaimFadeIn;
    public required SoundClip _victoryClip, _confettiClip, _coinRewardSound;

    private Tween? _arrowTween;
    private int _multiplier;
    private bool _multiplierStopped, _showingAd, _active, _claimed, _claimDeclaredToControl;

    /// <summary>What the arrow points at, by its angle in degrees.</summary>
    public static int GetMultiplier(float angle) => MathF.Abs(angle) switch
    {
        <= Narrow => 4,
        <= Wide => 2,
        _ => 3,
    };

    public void OnMultiplierAdWatchClick()
    {
        if (!_active || _showingAd || _claimed) return;
        // Stops ReadArrow, so the multiplier on which the player pressed holds through the wait
        // and the video.
        _multiplierStopped = true;
        _arrowTween?.Pause();
        WatchAd(DestroyToken).Forget();
    }

    public void OnClaimClick()
    {
        if (_active && !_claimed) Claim(DestroyToken).Forget();
    }

    public void ShowBaseRewardParticles() => ShowParticles(_baseRewardParticles);

    public void ShowMultipliedRewardParticles() => ShowParticles(_multipliedRewardParticles);

    protected override void Init()
    {
        // Must come before the subscription to AdLoaded, which reads it at once: were it still
        // false, a loaded video would leave its button dead until AdLoaded changed. Presses count
        // from here on, before Idle begins.
        _active = true;
        _multiplierButton.Clicked += OnMultiplierAdWatchClick;
        _baseClaimButton.Clicked += OnClaimClick;
        _baseClaimButton.Clicked += ShowBaseRewardParticles;
        _multipliedClaimButton.Clicked += OnClaimClick;
        _multipliedClaimButton.Clicked += ShowMultipliedRewardParticles;

        bool hasWheel = UIHandle.ExtraRewardsByAdsHandler.IsReadyToShow;
        _wheelGroup.SetActive(hasWheel);
        // Without a wheel the plain claim is the only choice, so its button is shown in full at
        // once.
        if (!hasWheel) _baseClaimFadeIn.CompleteTween();
        _arrowTween = _arrowTransform.TweenLocalRotate(new Vector3(0, 0, SwingTo), SwingSeconds).Ease(Ease.InOutSine).Endless(yoyo: true);
        _baseRewardAmountText.Text = UIHandle.CoinAmount.ToInvariantString();
        _baseSoftCRewardAmountText.Text = UIHandle.SoftCurrencyAmount.ToInvariantString();
        // AdLoaded may change late; a video that loads after the claim must not wake the button
        // again.
        UIHandle.AdLoaded.Subscribe(isLoaded => _multiplierButton.Interactable = isLoaded && _active && !_claimed).RegisterTo(DestroyToken);
    }

    protected override Task Show(CancellationToken ct)
    {
        Play(_victoryClip);
        Play(_confettiClip);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        // A press on a claim button does not end the loop by itself; only the flag set after the
        // report does.
        while (!_claimDeclaredToControl && UIHandle.LevelStarted.CurrentValue && !UIHandle.CloseAllUIs.CurrentValue)
        {
            if (!_multiplierStopped) ReadArrow();
            await Wait.NextFrame(ct);
        }

        _active = false;
    }

    protected override bool HandleAndroidBackButton() => true;

    private void ReadArrow()
    {
        float angle = _arrowTransform.Angles.Z;
        // Angles above 180 are brought below zero, because GetMultiplier measures from zero to
        // both sides: 340 becomes -20 and gives 4, 300 becomes -60 and gives 2.
        _multiplier = GetMultiplier(angle > 180 ? angle - 360 : angle);
        _adButtonText.Text = "Claim X" + _multiplier.ToInvariantString();
        _multipliedRewardAmountText.Text = (_multiplier * UIHandle.CoinAmount).ToInvariantString();
        _multipliedRewardSoftCAmountText.Text = (_multiplier * UIHandle.SoftCurrencyAmount).ToInvariantString();
    }

    private async Task WatchAd(CancellationToken ct)
    {
        _showingAd = true;
        // Both buttons go away for the video. After a watched one they stay away, and only the
        // multiplied claim is left.
        ShowOffer(false);
        await Wait.Seconds(BeforeVideo, ct);
        if (await UIHandle.Callbacks.MultipliedAdWatch(_multiplier))
        {
            // ReadArrow has stood still since the press, so these labels hold the amounts for the
            // multiplier just sent: 50 coins at 3 read 150.
            _multipliedRewardClaimButtonAmountText.Text = _multipliedRewardAmountText.Text;
            _multipliedRewardClaimButtonSoftCAmountText.Text = _multipliedRewardSoftCAmountText.Text;
            _multipliedClaimButton.Object.SetActive(true);
        }
        else
        {
            ShowOffer(true);
            // A video that was not watched gives the offer back: the arrow goes on from where it
            // paused and is read again.
            _multiplierStopped = false;
            _arrowTween?.Play();
        }

        _showingAd = false;
    }

    private void ShowOffer(bool isShown)
    {
        _baseClaimButton.Object.SetActive(isShown);
        _multiplierButton.Object.SetActive(isShown);
    }

    private async Task Claim(CancellationToken ct)
    {
        // Set before the first wait, so a second press during it finds the claim taken and does
        // not report it twice.
        _claimed = true;
        _baseClaimButton.Interactable = _multiplierButton.Interactable = _multipliedClaimButton.Interactable = false;
        await Wait.Seconds(ClaimSeconds, ct);
        UIHandle.Callbacks.WinScreenClaim();
        // Raised after the callback, since Idle may end on the next frame once it is true.
        _claimDeclaredToControl = true;
    }

    private void ShowParticles(Particles particles)
    {
        particles.Emit(Rain);
        Play(_coinRewardSound);
    }

    private void Play(SoundClip clip) => SoundsController.Play(clip, 1, 1, ISoundsController.Source.FX1);
}
