/*
 * Sells coins for gems, for the upgrade popup and for the badge. Both ways to buy end in Purchase,
 * which hands the price and the save commands from Deliver to TrySpend, then refreshes the economy
 * and the offers. Initialize starts loading the config, without which no offers are made.
 * TryShowCurrentBadgeOfferPopup opens the popup with this controller as its callbacks, so a click
 * there comes back through PurchaseFlow.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.AddressableResources;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>Carries out the purchases. How an offer comes about is in its other file.</summary>
public sealed partial class PremiumCurrencyConversionController(
    IAddressableResourcesProvider<IPremiumCurrencyConversionOfferCollectionConfig> configProvider,
    IShopConnectedPremiumCurrencyController premiumCurrencyController,
    IEconomyController economyController,
    IUIController uiController,
    ITimeController timeController,
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController,
    ITweenedIconsController tweenedIconsController,
    IMilestoneBarController milestoneBarController,
    CancellationToken cancellationToken)
    : IPremiumCurrencyConversionController, PremiumCurrencyToCoinsOfferPopupUIHandle.ICallbacks, IInitializable
{
    /// <summary>
    /// Sent with the badge offer's purchases too, since both kinds go through Purchase.
    /// </summary>
    private const string SOURCE = "tf_upgrade_pc_conversion";

    private Option<IPremiumCurrencyConversionOfferCollectionConfig> _config;

    public void Initialize() => LoadConfig().Forget();

    public async Task<bool> TryPurchaseCurrentUpgradePopupOffer(CancellationToken ct)
    {
        // The option holds at most one offer, so the body returns at once and the error is reached
        // only without an offer.
        foreach (var offer in _currentUpgradePopupOffer.Value) return await Purchase(offer, ct);
        Log.Error("Attempt to purchase premium currency conversion offer when there is no offer");
        return false;
    }

    public void TryShowCurrentBadgeOfferPopup()
    {
        foreach (var offer in _currentBadgeOffer.Value) ShowPopup(offer).Forget();
    }

    public async Task<bool> PurchaseFlow(CancellationToken ct)
    {
        foreach (var offer in _currentBadgeOffer.Value)
        {
            // The controller's own token is passed, so closing the popup does not cancel a
            // purchase under way; the caller's token is checked only afterwards.
            bool isBought = await Purchase(offer, cancellationToken);
            ct.ThrowIfCancellationRequested();
            return isBought;
        }

        return false;
    }

    private async Task LoadConfig() => _config = await configProvider.Get(cancellationToken);

    private async Task<bool> Purchase(IPremiumCurrencyToCoinsConversionOffer offer, CancellationToken ct)
    {
        try
        {
            return await premiumCurrencyController.TrySpend(offer.RequiredPremiumCurrency, SOURCE, Deliver(offer), ct);
        }
        finally
        {
            // Runs after a refusal, an exception or a cancellation too. The order matters: the
            // offers are computed from the upgrade costs, so UpdateOffers comes last.
            economyController.UpdateFromSaveState();
            economyController.UpdateUpgradeCosts();     // what can be paid now is no longer offered for a video
            UpdateOffers();
        }
    }

    /// <summary>Made when the gems are taken, which may be a visit to the shop later.</summary>
    private IEnumerable<ISaveStateCommand> Deliver(IPremiumCurrencyToCoinsConversionOffer offer)
    {
        yield return new AddCoinsCommand(offer.RewardedCoinsAmount);
        // An iterator's body runs only while it is enumerated, so the clock is read then and not
        // when Purchase calls Deliver.
        yield return new RecordPurchasedBadgeOfferTimeCommand(timeController.UtcNow);
    }

    private async Task ShowPopup(IPremiumCurrencyToCoinsConversionOffer offer)
    {
        // Remembered so that the gem display is hidden again only if this method made it appear.
        bool wasShown = milestoneBarController.IsPremiumCurrencyShown;
        milestoneBarController.ShowPremiumCurrency();
        await uiController.ShowUI(new PremiumCurrencyToCoinsOfferPopupUIHandle(
            offer.EndTime, offer.RewardedCoinsAmount, offer.RequiredPremiumCurrency, economyController.Coins, offer.DiscountPercentage,
            tweenedIconsController.GetTarget(milestoneBarController.GameCurrencyTargetKey), timeController, uiBlockerController, this),
            cancellationToken);
        if (!wasShown) milestoneBarController.HidePremiumCurrency();
    }

    /// <summary>Adds bought coins.</summary>
    public sealed class AddCoinsCommand(int amount) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            // Zero is refused as well: it is logged and the coins stay as they are.
            if (amount < 1) Log.Error($"Attempt to add negative amount ({amount}) of coins");
            else saveState.AddCoins(amount);
        }
    }
}
