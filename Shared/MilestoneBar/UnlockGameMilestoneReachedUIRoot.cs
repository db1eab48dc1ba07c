/*
 * Plays a reward sound with the unlocked game's banner and idles until the continue button is
 * clicked. The Android back button clicks that same button, so both ways out end the one wait in
 * Idle.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Celebrates an unlocked game until the player goes on.</summary>
public sealed class UnlockGameMilestoneReachedUIRoot : UIRoot<UnlockGameMilestoneReachedUIHandle>
{
    public required Button _continueButton;
    public required Image _gameBanner;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _rewardClip;

    protected override void Init()
    {
        // Registered before the sprite is read, so the asset is released with this screen even if
        // it holds none.
        DestroyToken.Register(UIHandle.GameBanner.Dispose);
        foreach (var banner in UIHandle.GameBanner.Asset) _gameBanner.Sprite = banner;
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_rewardClip);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }
}
