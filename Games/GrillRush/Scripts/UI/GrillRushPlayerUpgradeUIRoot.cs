/*
 * Connects the widgets of the player's upgrade screen to its handle. The base class does the
 * shared setup and provides Sell and the triple offer banner; Init calls Sell once per upgrade
 * with that upgrade's widgets, its four properties and its callback. The scene fields are only
 * gathered here, so a new upgrade needs its own widgets, properties, callback and one more Sell
 * call.
 */
namespace Quandrel.GrillRush;

using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
using R3;

/// <inheritdoc cref="GrillRushPlayerUpgradeUIHandle"/>
public sealed class GrillRushPlayerUpgradeUIRoot : UpgradeOfficeUIRoot<GrillRushPlayerUpgradeUIHandle>
{
    public required UpdateIndicatorsOnGivenReactiveProperty
        _movementLevelIndicator, _carryingCapacityLevelIndicator, _earningMultiLevelIndicator;

    /// <summary>
    /// Three buttons for each upgrade: the plain one, the one with an ad and the one with premium
    /// currency. Sell's first argument takes them in that order.
    /// </summary>
    public required Button
        _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _upgradeCarryingCapacity,
        _upgradeCarryingCapacityWithAd, _upgradeCarryingCapacityWithPremiumCurrency, _upgradeEarningMultiplier, _upgradeEarningMultiplierWithAd,
        _upgradeEarningMultiplierWithPremiumCurrency;

    public required Label
        _movementCost, _movementPremiumCurrencyCost, _movementSpeedText, _carryCost, _carryPremiumCurrencyCost, _carryingCapacityText, _earningCost,
        _earningPremiumCurrencyCost, _earningsMultiplierText;

    public required Image
        _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual, _capacityButtonImage,
        _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual, _earningsButtonImage, _earningsMultiplierPremiumCurrencyVisual,
        _earningsMultiplierAdVisual;

    protected override void Init()
    {
        // Comes first, so that the shared setup is done before anything is sold or the banner is
        // used.
        base.Init();
        var callbacks = UIHandle.Callbacks;
        // The first argument bundles ten widgets by position: indicator, three buttons, two cost
        // labels, three images and a text. Neighbours often share a type, so two of them exchanged
        // would compile and put a cost or a click in the wrong place.
        Sell(
            new(_movementLevelIndicator, _upgradeMovementSpeed, _upgradeMovementSpeedWithAd, _upgradeMovementSpeedWithPremiumCurrency, _movementCost,
                _movementPremiumCurrencyCost, _movementSpeedButtonImage, _movementSpeedPremiumCurrencyVisual, _movementSpeedAdVisual,
                _movementSpeedText),
            UIHandle.MovementSpeedLevel, UIHandle.MovementSpeedCost, UIHandle.MovementSpeedPremiumCurrencyCost,
            UIHandle.MovementSpeedAdAvailable, callbacks.TryUpgradeMovementSpeed);
        // The same order as above for carrying capacity; widgets, properties and callback all have
        // to belong to this one upgrade.
        Sell(
            new(_carryingCapacityLevelIndicator, _upgradeCarryingCapacity, _upgradeCarryingCapacityWithAd,
                _upgradeCarryingCapacityWithPremiumCurrency, _carryCost,
                _carryPremiumCurrencyCost, _capacityButtonImage, _carryingCapacityPremiumCurrencyVisual, _carryingCapacityAdVisual,
                _carryingCapacityText),
            UIHandle.CarryingCapacityLevel, UIHandle.CarryingCapacityCost, UIHandle.CarryingCapacityPremiumCurrencyCost,
            UIHandle.CarryingCapacityAdAvailable, callbacks.TryUpgradeCarryingCapacity);
        // Earnings, like the other two upgrades here, are sold without the extra condition that
        // the staff screen passes as a last argument.
        Sell(
            new(_earningMultiLevelIndicator, _upgradeEarningMultiplier, _upgradeEarningMultiplierWithAd,
                _upgradeEarningMultiplierWithPremiumCurrency, _earningCost,
                _earningPremiumCurrencyCost, _earningsButtonImage, _earningsMultiplierPremiumCurrencyVisual, _earningsMultiplierAdVisual,
                _earningsMultiplierText),
            UIHandle.EarningMultiLevel, UIHandle.EarningMultiCost, UIHandle.EarningMultiPremiumCurrencyCost,
            UIHandle.EarningMultiAdAvailable, callbacks.TryUpgradeEarnings);
        // The offer isn't part of a single upgrade, so its click goes straight to the callback and
        // not through Sell.
        _tripleUpgradeOfferBanner.Purchase += callbacks.OnTripleUpgradeOfferPurchaseClick;
    }
}
