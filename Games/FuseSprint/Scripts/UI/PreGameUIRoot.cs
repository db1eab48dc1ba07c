/*
 * Binds the two upgrade offers and the tutorial to the handle's live values, and stays until the
 * run starts. Init makes the subscriptions, which last until the object is destroyed. Idle only
 * waits for the completion that one of them sets.
 */
namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Offers the upgrades and tells how to start. It goes with the first touch.</summary>
public sealed class PreGameUIRoot : UIRoot<PreGameUIHandle>
{
    private const float FadeSeconds = 0.3f;

    public required UpgradeOffer _fireRate, _firePower;
    public required CanvasGroup _tutorialOverlay, _finger;
    public required SceneObject _upgradeSection, _tutorialGlow;
    public required SoundClip _upgradeClip;

    private readonly TaskCompletionSource _completion = new();

    protected override void Init()
    {
        // Must precede the tutorial subscription, which delivers its present value at once and
        // starts fading from these zeros.
        _tutorialOverlay.Alpha = _finger.Alpha = 0;
        _tutorialOverlay.Object.SetActive(false);
        _fireRate.Follow(UIHandle.FireRateLevel, UIHandle.FireRateUpgradeCost, UIHandle.FireRateAdUpgrade, UIHandle.GameCurrency);
        _firePower.Follow(UIHandle.FirePowerLevel, UIHandle.FirePowerUpgradeCost, UIHandle.FirePowerAdUpgrade, UIHandle.GameCurrency);
        UIHandle.HasStartedRunning.Subscribe(hasStarted =>
        {
            // If the run has already started, this settles the completion during Init and Idle
            // returns without waiting.
            if (hasStarted) _completion.TrySetResult();
        }).RegisterTo(DestroyToken);
        UIHandle.HasUpgradeSectionEnabled.Subscribe(_upgradeSection.SetActive).RegisterTo(DestroyToken);
        UIHandle.IsInUpgradeFirePowerTutorial.Subscribe(ShowTutorial).RegisterTo(DestroyToken);
        // The flag is read at the tap, so a change since Init counts.
        _fireRate._upgradeButton.Clicked += () => UIHandle.Callbacks.OnUpgradeFireRateTapped(UIHandle.FireRateAdUpgrade.CurrentValue, _upgradeClip);
        _firePower._upgradeButton.Clicked += () =>
            UIHandle.Callbacks.OnUpgradeFirePowerTapped(UIHandle.FirePowerAdUpgrade.CurrentValue, _upgradeClip);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        using var cancellation = ct.Register(() => _completion.TrySetCanceled(ct));
        await _completion.Task;
    }

    protected override bool HandleAndroidBackButton() => false;

    /// <summary>Darkens all but the key that is meant; the hand that shows how to steer comes afterwards.</summary>
    private void ShowTutorial(bool isShown)
    {
        // An older fade-out left running could switch off an overlay that has just been shown
        // again.
        _tutorialOverlay.KillTweens();
        _finger.KillTweens();
        if (isShown)
        {
            _tutorialOverlay.Object.SetActive(true);
            _tutorialGlow.SetActive(true);
        }

        _tutorialOverlay.TweenFade(isShown ? 1 : 0, FadeSeconds).OnComplete(() =>
        {
            // The objects are switched off only after a fade-out has ended, or the overlay would
            // vanish at a stroke.
            if (isShown) return;
            _tutorialOverlay.Object.SetActive(false);
            _tutorialGlow.SetActive(false);
        });
        // Runs against the overlay: without a tutorial the first value is false, which brings the
        // finger in.
        _finger.TweenFade(isShown ? 0 : 1, FadeSeconds);
    }
}
