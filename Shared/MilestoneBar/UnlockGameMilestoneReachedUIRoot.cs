namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Celebrates an unlocked game until the player goes on.</summary>
public sealed class UnlockGameMilestoneReachedUIRoot : UIRoot<UnlockGameMilestoneReachedUIHandle>
{
    public required Button _continueButton, _playOnButton;
    public required Image _gameBanner;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _rewardClip;

    protected override void Init()
    {
        _playOnButton.Object.SetActive(UIHandle.CanPlayOn);
        DestroyToken.Register(UIHandle.GameBanner.Dispose);
        foreach (var banner in UIHandle.GameBanner.Asset) _gameBanner.Sprite = banner;
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_rewardClip);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct) =>
        UIHandle.IsPlayingOn = await Button.NextClick(ct, _playOnButton, _continueButton) == _playOnButton;

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }
}
