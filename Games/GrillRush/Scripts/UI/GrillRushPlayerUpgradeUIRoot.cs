namespace Quandrel.GrillRush;

using Quandrel.Application.UI;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
using R3;

/// <inheritdoc cref="GrillRushPlayerUpgradeUIHandle"/>
public sealed class GrillRushPlayerUpgradeUIRoot : UIRoot<GrillRushPlayerUpgradeUIHandle>
{
    public required UpdateIndicatorsOnGivenReactiveProperty _movementLevelIndicator, _carryingCapacityLevelIndicator, _earningMultiLevelIndicator;
    public required Button _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _upgradeCarryingCapacity, _upgradeCarryingCapacityWithAd, _upgradeCarryingCapacityWithPremiumCurrency, _upgradeEarningMultiplier, _upgradeEarningMultiplierWithAd, _upgradeEarningMultiplierWithPremiumCurrency, _closeButton;
    public required Label _movementCost, _movementPremiumCurrencyCost, _movementSpeedText, _carryCost, _carryPremiumCurrencyCost, _carryingCapacityText, _earningCost, _earningPremiumCurrencyCost, _earningsMultiplierText;
    public required Image _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual, _capacityButtonImage, _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual, _earningsButtonImage, _earningsMultiplierPremiumCurrencyVisual, _earningsMultiplierAdVisual;
    public required Rgba _buttonActiveColorGreen;
    public required TripleUpgradeOfferBannerBehaviour _tripleUpgradeOfferBanner;

    private bool _shouldHide;

    protected override void Init()
    {
        UIHandle.ShouldHide.Subscribe(shouldHide => _shouldHide = shouldHide).RegisterTo(DestroyToken);
        var callbacks = UIHandle.Callbacks;
        var isOpen = new ReactiveProperty<bool>(true);
        new UpgradeRow(_movementLevelIndicator, _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _movementCost,
            _movementPremiumCurrencyCost, _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual, _movementSpeedText).Setup(
            UIHandle.MovementSpeedLevel, UIHandle.MovementSpeedCost, UIHandle.MovementSpeedPremiumCurrencyCost, UIHandle.MovementSpeedAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, isOpen,
            _buttonActiveColorGreen, callbacks.TryUpgradeMovementSpeed, DestroyToken);
        new UpgradeRow(_carryingCapacityLevelIndicator, _upgradeCarryingCapacity, _upgradeCarryingCapacityWithAd, _upgradeCarryingCapacityWithPremiumCurrency, _carryCost,
            _carryPremiumCurrencyCost, _capacityButtonImage, _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual, _carryingCapacityText).Setup(
            UIHandle.CarryingCapacityLevel, UIHandle.CarryingCapacityCost, UIHandle.CarryingCapacityPremiumCurrencyCost, UIHandle.CarryingCapacityAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, isOpen,
            _buttonActiveColorGreen, callbacks.TryUpgradeCarryingCapacity, DestroyToken);
        new UpgradeRow(_earningMultiLevelIndicator, _upgradeEarningMultiplier, _upgradeEarningMultiplierWithAd, _upgradeEarningMultiplierWithPremiumCurrency, _earningCost,
            _earningPremiumCurrencyCost, _earningsButtonImage, _earningsMultiplierPremiumCurrencyVisual, _earningsMultiplierAdVisual, _earningsMultiplierText).Setup(
            UIHandle.EarningMultiLevel, UIHandle.EarningMultiCost, UIHandle.EarningMultiPremiumCurrencyCost, UIHandle.EarningMultiAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, isOpen,
            _buttonActiveColorGreen, callbacks.TryUpgradeEarnings, DestroyToken);
        _tripleUpgradeOfferBanner.Setup(UIHandle.TripleUpgradeOffer);
        _tripleUpgradeOfferBanner.Purchase += callbacks.OnTripleUpgradeOfferPurchaseClick;
    }

    protected override async Task Idle(CancellationToken ct)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try { await Wait.First(ct, Wait.Until(() => _shouldHide, end.Token).AsTask(), Button.NextClick(end.Token, _closeButton)); }
        finally { end.Cancel(); }
    }

    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }
}
