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
    private const string SOURCE = "tf_upgrade_pc_conversion";

    private readonly IAddressableResourcesProvider<IPremiumCurrencyConversionOfferCollectionConfig> _configProvider = configProvider;
    private readonly IShopConnectedPremiumCurrencyController _premiumCurrencyController = premiumCurrencyController;
    private readonly IEconomyController _economyController = economyController;
    private readonly IUIController _uiController = uiController;
    private readonly ITimeController _timeController = timeController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly ITweenedIconsController _tweenedIconsController = tweenedIconsController;
    private readonly IMilestoneBarController _milestoneBarController = milestoneBarController;
    private readonly CancellationToken _cancellationToken = cancellationToken;
    private Option<IPremiumCurrencyConversionOfferCollectionConfig> _config;

    public void Initialize() => LoadConfig().Forget();

    public async Task<bool> TryPurchaseCurrentUpgradePopupOffer(CancellationToken ct)
    {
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
            bool isBought = await Purchase(offer, _cancellationToken);
            ct.ThrowIfCancellationRequested();
            return isBought;
        }

        return false;
    }

    private async Task LoadConfig() => _config = await _configProvider.Get(_cancellationToken);

    private async Task<bool> Purchase(IPremiumCurrencyToCoinsConversionOffer offer, CancellationToken ct)
    {
        try
        {
            return await _premiumCurrencyController.TrySpend(offer.RequiredPremiumCurrency, SOURCE, Deliver(offer), ct);
        }
        finally
        {
            _economyController.UpdateFromSaveState();
            UpdateOffers();
        }
    }

    /// <summary>Made when the gems are taken, which may be a visit to the shop later.</summary>
    private IEnumerable<ISaveStateCommand> Deliver(IPremiumCurrencyToCoinsConversionOffer offer)
    {
        yield return new AddCoinsCommand(offer.RewardedCoinsAmount);
        yield return new RecordPurchasedBadgeOfferTimeCommand(_timeController.UtcNow);
    }

    private async Task ShowPopup(IPremiumCurrencyToCoinsConversionOffer offer)
    {
        bool wasShown = _milestoneBarController.IsPremiumCurrencyShown;
        _milestoneBarController.ShowPremiumCurrency();
        await _uiController.ShowUI(new PremiumCurrencyToCoinsOfferPopupUIHandle(
            offer.EndTime, offer.RewardedCoinsAmount, offer.RequiredPremiumCurrency, _economyController.Coins, offer.DiscountPercentage,
            _tweenedIconsController.GetTarget(_milestoneBarController.GameCurrencyTargetKey), _timeController, _uiBlockerController, this),
            _cancellationToken);
        if (!wasShown) _milestoneBarController.HidePremiumCurrency();
    }

    /// <summary>Adds bought coins.</summary>
    public sealed class AddCoinsCommand(int amount) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            if (amount < 1) Log.Error($"Attempt to add negative amount ({amount}) of coins");
            else saveState.AddCoins(amount);
        }
    }
}
