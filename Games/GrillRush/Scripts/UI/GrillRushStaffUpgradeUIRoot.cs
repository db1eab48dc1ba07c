/*
 * Connects the widgets of the staff upgrade screen to its handle. After the shared setup in the
 * base class, Init calls Sell once per upgrade with its widgets, its four properties and its
 * callback. Speed and capacity also get a condition made from the number of employees, so they
 * depend on the third upgrade, which is sold without one.
 */
namespace Quandrel.GrillRush;

using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
using R3;

/// <inheritdoc cref="GrillRushStaffUpgradeUIHandle"/>
public sealed class GrillRushStaffUpgradeUIRoot : UpgradeOfficeUIRoot<GrillRushStaffUpgradeUIHandle>
{
    public required UpdateIndicatorsOnGivenReactiveProperty
        _employeeMovementLevelIndicator, _employeeCarryingCapacityLevelIndicator, _employeeAmountLevelIndicator;

    /// <summary>
    /// Three for each upgrade, in the order Sell's first argument expects: plain, with an ad, with
    /// premium currency.
    /// </summary>
    public required Button
        _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _upgradeCarryingCapacity,
        _upgradeCarryingCapacityWithAd, _upgradeCarryingCapacityWithPremiumCurrency, _upgradeEmployeeAmount, _upgradeEmployeeAmountWithAd,
        _upgradeEmployeeAmountWithPremiumCurrency;

    public required Label
        _movementCost, _movementPremiumCurrencyCost, _movementSpeedAdText, _carryCost, _carryPremiumCurrencyCost, _carryingCapacityAdText,
        _employeeAmountCost, _employeeAmountPremiumCurrencyCost, _employeeAmountAdText;

    public required Image
        _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual, _capacityButtonImage,
        _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual, _employeeAmountButtonImage, _employeeAmountPremiumCurrencyVisual,
        _employeeAmountAdVisual;

    protected override void Init()
    {
        // Has to stay ahead of the Sell calls and the banner, which come from the base class.
        base.Init();
        var callbacks = UIHandle.Callbacks;
        // Follows the level as it changes: 0 gives false, 1 or more gives true. Hiring the first
        // employee therefore changes the condition while the screen is open, without a new Init.
        var hasStaff = UIHandle.EmployeeAmountLevel.Select(static amount => amount > 0);
        // Ten widgets go in by position: indicator, three buttons, two cost labels, three images
        // and the text. Exchanging two of one type compiles but binds them wrongly. The last
        // argument, hasStaff, ties this upgrade to having someone to speed up.
        Sell(
            new(_employeeMovementLevelIndicator, _upgradeMovementSpeed, _upgradeMovementSpeedWithAd,
                _upgradeMovementSpeedWithPremiumCurrency, _movementCost,
                _movementPremiumCurrencyCost, _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual,
                _movementSpeedAdText),
            UIHandle.EmployeeMovementSpeedLevel, UIHandle.EmployeeMovementSpeedCost, UIHandle.EmployeeMovementSpeedPremiumCurrencyCost,
            UIHandle.EmployeeMovementSpeedAdAvailable, callbacks.TryUpgradeEmployeeMovementSpeed, hasStaff);
        // Carrying capacity depends on hasStaff as well, since without employees there is nobody
        // to carry more.
        Sell(
            new(_employeeCarryingCapacityLevelIndicator, _upgradeCarryingCapacity, _upgradeCarryingCapacityWithAd,
                _upgradeCarryingCapacityWithPremiumCurrency, _carryCost,
                _carryPremiumCurrencyCost, _capacityButtonImage, _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual,
                _carryingCapacityAdText),
            UIHandle.EmployeeCarryingCapacityLevel, UIHandle.EmployeeCarryingCapacityCost, UIHandle.EmployeeCarryingCapacityPremiumCurrencyCost,
            UIHandle.EmployeeCarryingCapacityAdAvailable, callbacks.TryUpgradeEmployeeCarryingCapacity, hasStaff);
        // Left without hasStaff on purpose of order: this is the upgrade that raises the number
        // from 0 to 1 and so makes the condition true for the other two.
        Sell(
            new(_employeeAmountLevelIndicator, _upgradeEmployeeAmount, _upgradeEmployeeAmountWithAd, _upgradeEmployeeAmountWithPremiumCurrency,
                _employeeAmountCost,
                _employeeAmountPremiumCurrencyCost, _employeeAmountButtonImage, _employeeAmountPremiumCurrencyVisual, _employeeAmountAdVisual,
                _employeeAmountAdText),
            UIHandle.EmployeeAmountLevel, UIHandle.EmployeeAmountCost, UIHandle.EmployeeAmountPremiumCurrencyCost,
            UIHandle.EmployeeAmountAdAvailable, callbacks.TryUpgradeEmployeeAmount);
        // The triple offer has a callback of its own and takes no part in the condition above.
        _tripleUpgradeOfferBanner.Purchase += callbacks.OnTripleUpgradeOfferPurchaseClick;
    }
}
