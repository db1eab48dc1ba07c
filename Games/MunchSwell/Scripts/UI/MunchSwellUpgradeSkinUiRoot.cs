/*
 * Lets one skin be worn, unlocked or raised. The button methods only raise flags; the loop in Idle
 * looks at them once a frame and calls the callbacks, so a selection and an upgrade never run at
 * the same time. After an upgrade the select button and the price are worked out afresh from the
 * skin's state. The screen ends with the back flag or the order to close.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;
using Quandrel.Shared;
using R3;

/// <summary>Shows the skin with what its next level costs, in coins, gems or videos.</summary>
public sealed class MunchSwellUpgradeSkinUiRoot : UIRoot<MunchSwellUpgradeSkinUIHandle>
{
    private static readonly Rgba Payable = Rgba.White, TooDear = 0xFF0000;

    public required UpdateIndicatorsOnGivenReactiveProperty _levelIndicator;
    public required Label _gameCurrencyAvailable, _premiumCurrencyAvailable, _titleText, _costButtonText, _timerUpgradeText, _costText,
        _premiumCurrencyCostText;
    public required SceneObject _upgradeStatsParent, _costParent, _premiumCurrencyParent, _upgradeAndUnlockButton;
    public required Image _costButtonIcon;
    public required SceneObject _modelParent, _selectButton;
    public required Sprite _coinIcon, _adIcon;

    /// <summary>
    /// Set by the button methods, read in Idle. The first two are lowered once handled; the back
    /// flag stays up and ends the loop.
    /// </summary>
    private bool _selectButtonClicked, _upgradeButtonClicked, _backButtonClicked;

    private bool IsSelected => UIHandle.LevelState.SelectedSkinId.Value == UIHandle.SkinConfig.ID;

    public void SelectButtonClicked() => _selectButtonClicked = true;

    public void UpgradeButtonClicked() => _upgradeButtonClicked = true;

    public void BackButtonClicked() => _backButtonClicked = true;

    protected override void Init()
    {
        _titleText.Text = UIHandle.SkinConfig.DisplayName;
        ShowSelectButton();
        // The model is made under its own parent, which lets Idle hide it alone at the end.
        UIHandle.SkinConfig.UiCharacterVisuals.Create(_modelParent).SetLayer(Layers.UI);
        UIHandle.PremiumCurrencyAvailable.Subscribe(amount => _premiumCurrencyAvailable.Text = amount.ToInvariantString()).RegisterTo(DestroyToken);
        UIHandle.GameCurrency.Subscribe(amount => _gameCurrencyAvailable.Text = amount.ToInvariantString()).RegisterTo(DestroyToken);
        ShowPrice();
    }

    protected override async Task Idle(CancellationToken ct)
    {
        // Checked between two turns only, so a press on back during an upgrade waits until the
        // upgrade is over.
        while (!_backButtonClicked && !UIHandle.CloseAllUIs.CurrentValue)
        {
            if (_selectButtonClicked)
            {
                UIHandle.Callbacks.SelectSkin(UIHandle.SkinConfig.ID);
                // Hidden directly, without asking IsSelected again.
                _selectButton.SetActive(false);
                _selectButtonClicked = false;
            }

            if (_upgradeButtonClicked)
            {
                await UIHandle.Callbacks.UpgradeSkin(UIHandle.SkinConfig.ID);
                // An unlocked skin can now be worn, so the button may appear only at this point.
                ShowSelectButton();
                ShowPrice();
                // Lowered after the await, not before, so further presses made during the upgrade
                // are swallowed and do not buy a second level.
                _upgradeButtonClicked = false;
            }

            await Wait.NextFrame(ct);
        }

        _modelParent.SetActive(false);
    }

    protected override bool HandleAndroidBackButton()
    {
        BackButtonClicked();
        return true;
    }

    /// <summary>
    /// Offered only for a skin that is owned and not yet worn.
    /// </summary>
    private void ShowSelectButton() => _selectButton.SetActive(!IsSelected && UIHandle.SkinState.Unlocked);

    private void ShowPrice()
    {
        int level = UIHandle.SkinState.Level;
        // A skin at level 0 is still to be unlocked and has no bonus to show.
        _upgradeStatsParent.SetActive(level > 0);
        _timerUpgradeText.Text = $"+{level.ToInvariantString()} s";
        _levelIndicator.UpdateLevel(level);
        // Asked with the present level, this gives the price of the step to the next one; level 0
        // gives the price of unlocking.
        var cost = UIHandle.SkinConfig.GetCostForLevel(level);
        // Without a further price the button and both price parts go away. With one, all three are
        // switched on first, and the overload below turns off what does not apply; ShowVideo
        // relies on the cost part being on already.
        foreach (var part in (ReadOnlySpan<SceneObject>)[_upgradeAndUnlockButton, _costParent, _premiumCurrencyParent]) part.SetActive(cost.HasValue);
        foreach (var price in cost)
        {
            ShowPrice(price, level);
            _costButtonText.Text = level > 0 ? "Upgrade" : "Unlock";
        }
    }

    /// <summary>
    /// Chooses between three ways to pay. A skin with AdUnlockCount 3 and one video watched shows
    /// "1/3" while at level 0. From level 1, a price of 500 coins and no gems becomes "Free" for a
    /// video if only 10 coins are there, but stays "500" if there are 500. All else shows coins and
    /// gems as they are.
    /// </summary>
    private void ShowPrice(Cost price, int level)
    {
        int coins = UIHandle.LevelState.VisiblePlayerCoins.Value;
        if (UIHandle.SkinConfig.AdUnlockCount >= 1 && level == 0)
            ShowVideo($"{UIHandle.SkinState.AdsWatched.ToInvariantString()}/{UIHandle.SkinConfig.AdUnlockCount.ToInvariantString()}");
        else if (level >= 1 && price.PremiumCurrencyCost == 0 && coins < price.CoinCost)
            ShowVideo("Free");
        else
        {
            _costButtonIcon.Sprite = _coinIcon;
            _costText.Text = price.CoinCost.ToInvariantString();
            _costParent.SetActive(price.CoinCost > 0);
            _premiumCurrencyCostText.Text = price.PremiumCurrencyCost.ToInvariantString();
            _premiumCurrencyParent.SetActive(price.PremiumCurrencyCost > 0);
            // Both currencies have to suffice, and both labels take the same colour: lacking gems
            // turn the coin price red too.
            bool isPayable = coins >= price.CoinCost && UIHandle.PremiumCurrencyAvailable.CurrentValue >= price.PremiumCurrencyCost;
            _costText.TextColour = _premiumCurrencyCostText.TextColour = isPayable ? Payable : TooDear;
        }
    }

    private void ShowVideo(string text)
    {
        _costButtonIcon.Sprite = _adIcon;
        _costText.Text = text;
        // Set back explicitly, since an earlier price may have left the label red.
        _costText.TextColour = Payable;
        _premiumCurrencyParent.SetActive(false);
    }
}
