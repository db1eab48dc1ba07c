namespace Quandrel.GrillRush;

using Quandrel.Application.UI;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
using R3;

/// <inheritdoc cref="GrillRushStaffUpgradeUIHandle"/>
public sealed class GrillRushStaffUpgradeUIRoot : UIRoot<GrillRushStaffUpgradeUIHandle>
{
    public required UpdateIndicatorsOnGivenReactiveProperty _employeeMovementLevelIndicator, _employeeCarryingCapacityLevelIndicator, _employeeAmountLevelIndicator;
    public required Button _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _upgradeCarryingCapacity, _upgradeCarryingCapacityWithAd, _upgradeCarryingCapacityWithPremiumCurrency, _upgradeEmployeeAmount, _upgradeEmployeeAmountWithAd, _upgradeEmployeeAmountWithPremiumCurrency, _closeButton;
    public required Label _movementCost, _movementPremiumCurrencyCost, _movementSpeedAdText, _carryCost, _carryPremiumCurrencyCost, _carryingCapacityAdText, _employeeAmountCost, _employeeAmountPremiumCurrencyCost, _employeeAmountAdText;
    public required Image _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual, _capacityButtonImage, _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual, _employeeAmountButtonImage, _employeeAmountPremiumCurrencyVisual, _employeeAmountAdVisual;
    public required Rgba _buttonActiveColorGreen;
    public required TripleUpgradeOfferBannerBehaviour _tripleUpgradeOfferBanner;

    private bool _shouldHide;

    protected override void Init()
    {
        UIHandle.ShouldHide.Subscribe(shouldHide => _shouldHide = shouldHide).RegisterTo(DestroyToken);
        var callbacks = UIHandle.Callbacks;
        Observable<bool> isOpen = new ReactiveProperty<bool>(true), hasStaff = UIHandle.EmployeeAmountLevel.Select(static amount => amount > 0);
        new UpgradeRow(_employeeMovementLevelIndicator, _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _movementCost,
            _movementPremiumCurrencyCost, _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual, _movementSpeedAdText).Setup(
            UIHandle.EmployeeMovementSpeedLevel, UIHandle.EmployeeMovementSpeedCost, UIHandle.EmployeeMovementSpeedPremiumCurrencyCost, UIHandle.EmployeeMovementSpeedAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, hasStaff,
            _buttonActiveColorGreen, callbacks.TryUpgradeEmployeeMovementSpeed, DestroyToken);
        new UpgradeRow(_employeeCarryingCapacityLevelIndicator, _upgradeCarryingCapacity, _upgradeCarryingCapacityWithAd, _upgradeCarryingCapacityWithPremiumCurrency, _carryCost,
            _carryPremiumCurrencyCost, _capacityButtonImage, _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual, _carryingCapacityAdText).Setup(
            UIHandle.EmployeeCarryingCapacityLevel, UIHandle.EmployeeCarryingCapacityCost, UIHandle.EmployeeCarryingCapacityPremiumCurrencyCost, UIHandle.EmployeeCarryingCapacityAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, hasStaff,
            _buttonActiveColorGreen, callbacks.TryUpgradeEmployeeCarryingCapacity, DestroyToken);
        new UpgradeRow(_employeeAmountLevelIndicator, _upgradeEmployeeAmount, _upgradeEmployeeAmountWithAd, _upgradeEmployeeAmountWithPremiumCurrency, _employeeAmountCost,
            _employeeAmountPremiumCurrencyCost, _employeeAmountButtonImage, _employeeAmountPremiumCurrencyVisual, _employeeAmountAdVisual, _employeeAmountAdText).Setup(
            UIHandle.EmployeeAmountLevel, UIHandle.EmployeeAmountCost, UIHandle.EmployeeAmountPremiumCurrencyCost, UIHandle.EmployeeAmountAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, isOpen,
            _buttonActiveColorGreen, callbacks.TryUpgradeEmployeeAmount, DestroyToken);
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
