/*
 * Carries the state of the player's upgrade screen to its view, and the view's purchases back
 * through ICallbacks. Three upgrades, movement speed, carrying capacity and earnings, each have a
 * level, two costs and a flag for the ad; the balances, the hiding flag and the triple offer exist
 * once for the whole screen. The view reads the properties in its Init and passes each set of four
 * on with the matching callback.
 */
namespace Quandrel.GrillRush;

using Quandrel.Application.UI;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Utils;
using R3;

/// <summary>What the player can improve about himself.</summary>
public sealed class GrillRushPlayerUpgradeUIHandle(
    ReadOnlyReactiveProperty<int> movementSpeedLevel,
    ReadOnlyReactiveProperty<int> movementSpeedCost,
    ReadOnlyReactiveProperty<int> movementSpeedPremiumCurrencyCost,
    ReadOnlyReactiveProperty<bool> movementSpeedAdAvailable,
    ReadOnlyReactiveProperty<int> carryingCapacityLevel,
    ReadOnlyReactiveProperty<int> carryingCapacityCost,
    ReadOnlyReactiveProperty<int> carryingCapacityPremiumCurrencyCost,
    ReadOnlyReactiveProperty<bool> carryingCapacityAdAvailable,
    ReadOnlyReactiveProperty<int> earningMultiLevel,
    ReadOnlyReactiveProperty<int> earningMultiCost,
    ReadOnlyReactiveProperty<int> earningMultiPremiumCurrencyCost,
    ReadOnlyReactiveProperty<bool> earningMultiAdAvailable,
    ReadOnlyReactiveProperty<int> gameCurrency,
    ReadOnlyReactiveProperty<int> premiumCurrency,
    ReadOnlyReactiveProperty<bool> shouldHide,
    ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> tripleUpgradeOffer,
    GrillRushPlayerUpgradeUIHandle.ICallbacks callbacks) : UIHandle, IUpgradeOfficeUIHandle
{
    /// <summary>Each answers whether the step was bought.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// The way of paying is an argument, so one method per upgrade is enough. The three share a
        /// signature because the view hands each of them to the same Sell method; a change to one
        /// has to be made to all.
        /// </summary>
        Task<bool> TryUpgradeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct);

        Task<bool> TryUpgradeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct);

        Task<bool> TryUpgradeEarnings(GrillRushUpgradeMethod method, CancellationToken ct);

        /// <summary>
        /// Answers nothing, unlike the three above, so the view doesn't learn from this call
        /// whether the offer was bought.
        /// </summary>
        void OnTripleUpgradeOfferPurchaseClick();
    }

    public override string AddressableKey => "GrillRush/GrillRushPlayerUpgradeUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>
    /// Levels and costs are all int properties filled by position, so a constructor argument in the
    /// wrong place compiles and shows, say, a cost as a level. The order is level, cost, premium
    /// cost, ad flag for each upgrade.
    /// </summary>
    public ReadOnlyReactiveProperty<int> MovementSpeedLevel { get; } = movementSpeedLevel;
    public ReadOnlyReactiveProperty<int> MovementSpeedCost { get; } = movementSpeedCost;
    public ReadOnlyReactiveProperty<int> MovementSpeedPremiumCurrencyCost { get; } = movementSpeedPremiumCurrencyCost;
    public ReadOnlyReactiveProperty<bool> MovementSpeedAdAvailable { get; } = movementSpeedAdAvailable;
    public ReadOnlyReactiveProperty<int> CarryingCapacityLevel { get; } = carryingCapacityLevel;
    public ReadOnlyReactiveProperty<int> CarryingCapacityCost { get; } = carryingCapacityCost;
    public ReadOnlyReactiveProperty<int> CarryingCapacityPremiumCurrencyCost { get; } = carryingCapacityPremiumCurrencyCost;
    public ReadOnlyReactiveProperty<bool> CarryingCapacityAdAvailable { get; } = carryingCapacityAdAvailable;
    public ReadOnlyReactiveProperty<int> EarningMultiLevel { get; } = earningMultiLevel;
    public ReadOnlyReactiveProperty<int> EarningMultiCost { get; } = earningMultiCost;
    public ReadOnlyReactiveProperty<int> EarningMultiPremiumCurrencyCost { get; } = earningMultiPremiumCurrencyCost;
    public ReadOnlyReactiveProperty<bool> EarningMultiAdAvailable { get; } = earningMultiAdAvailable;
    /// <summary>
    /// The balances come after the upgrades in this constructor, while the staff handle takes them
    /// first; don't copy an argument list from one to the other.
    /// </summary>
    public ReadOnlyReactiveProperty<int> GameCurrency { get; } = gameCurrency;
    public ReadOnlyReactiveProperty<int> PremiumCurrency { get; } = premiumCurrency;
    public ReadOnlyReactiveProperty<bool> ShouldHide { get; } = shouldHide;
    /// <summary>
    /// Empty when there is no offer to show.
    /// </summary>
    public ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TripleUpgradeOffer { get; } = tripleUpgradeOffer;
    public ICallbacks Callbacks { get; } = callbacks;
}
