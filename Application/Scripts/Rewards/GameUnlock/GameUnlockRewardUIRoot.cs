/*
 * Presents an unlocked game and stays until Continue is clicked. Init sets the texts and starts
 * the banner load without awaiting it, so the button works meanwhile. The loaded banner is held
 * until the screen is destroyed.
 */
namespace Quandrel.Application.Rewards.GameUnlock;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>The banner arrives when it is loaded; the screen does not wait for it.</summary>
public sealed class GameUnlockRewardUIRoot : UIRoot<GameUnlockRewardUIHandle>
{
    public required Button _continueButton;
    public required Image _gameBanner;
    public required Label _gameName;
    public required Label _headline;

    private IDisposable? _loadedBanner;

    protected override void Init()
    {
        _gameName.Text = UIHandle.GameInfo.DisplayName;
        // For a game not yet visited, the headline keeps the text it already has.
        if (UIHandle.IsKnown) _headline.Text = "Now yours!";
        LoadBanner().Forget();
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }

    protected override void OnDestroyed() => _loadedBanner?.Dispose();

    private async Task LoadBanner()
    {
        var banner = await UIHandle.GameInfo.LoadGameBanner(DestroyToken);
        _loadedBanner = banner;
        foreach (var sprite in banner.Asset) _gameBanner.Sprite = sprite;
        // If the screen went away during the load, OnDestroyed ran while the field was still null,
        // so the banner must be released here.
        if (IsDestroyed) banner.Dispose();
    }
}
