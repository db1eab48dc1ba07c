/*
 * Carries the state of the staff upgrade screen to its view, and the view's purchases back through
 * ICallbacks. Movement speed, carrying capacity and number of employees each have a level, two
 * costs and a flag for the ad, next to balances, a hiding flag and a triple offer for the whole
 * screen. It is built like the player's handle, but the number of employees also decides in the
 * view whether the other two upgrades have any staff to apply to.
 */
namespace Quandrel.GrillRush;

using Quandrel.Application.UI;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Utils;
using R3;

/// <summary>What the player can improve about his staff.</summary>
public sealed class GrillRushStaffUpgradeUIHandle(
    ReadOnlyReactiveProperty<int> gameCurrency,
    ReadOnlyReactiveProperty<int> premiumCurrency,
    ReadOnlyReactiveProperty<int> employeeMovementSpeedLevel,
    ReadOnlyReactiveProperty<int> employeeMovementSpeedCost,
    ReadOnlyReactiveProperty<int> employeeMovementSpeedPremiumCurrencyCost,
    ReadOnlyReactiveProperty<bool> employeeMovementSpeedAdAvailable,
    ReadOnlyReactiveProperty<int> employeeCarryingCapacityLevel,
    ReadOnlyReactiveProperty<int> employeeCarryingCapacityCost,
    ReadOnlyReactiveProperty<int> employeeCarryingCapacityPremiumCurrencyCost,
    ReadOnlyReactiveProperty<bool> employeeCarryingCapacityAdAvailable,
    ReadOnlyReactiveProperty<int> employeeAmountLevel,
    ReadOnlyReactiveProperty<int> employeeAmountCost,
    ReadOnlyReactiveProperty<int> employeeAmountPremiumCurrencyCost,
    ReadOnlyReactiveProperty<bool> employeeAmountAdAvailable,
    ReadOnlyReactiveProperty<bool> shouldHide,
    ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> tripleUpgradeOffer,
    GrillRushStaffUpgradeUIHandle.ICallbacks callbacks) : UIHandle, IUpgradeOfficeUIHandle
{
    /// <summary>Each answers whether the step was bought.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// Takes the way of paying as an argument, so cash, ad and premium currency share one
        /// method. The signature has to stay the same for all three upgrades, because the view
        /// passes each to the same Sell method.
        /// </summary>
        Task<bool> TryUpgradeEmployeeMovementSpeed(GrillRushUpgradeMethod method, CancellationToken ct);

        Task<bool> TryUpgradeEmployeeCarryingCapacity(GrillRushUpgradeMethod method, CancellationToken ct);

        Task<bool> TryUpgradeEmployeeAmount(GrillRushUpgradeMethod method, CancellationToken ct);

        /// <summary>
        /// Returns no result, so whatever follows the purchase has to reach the view through the
        /// properties.
        /// </summary>
        void OnTripleUpgradeOfferPurchaseClick();
    }

    public override string AddressableKey => "GrillRush/GrillRushStaffUpgradeUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>
    /// The balances are the first constructor arguments here and come after the upgrades in the
    /// player's handle. As they are int properties like the levels and costs, a list in the other
    /// order would compile.
    /// </summary>
    public ReadOnlyReactiveProperty<int> GameCurrency { get; } = gameCurrency;
    public ReadOnlyReactiveProperty<int> PremiumCurrency { get; } = premiumCurrency;
    /// <summary>
    /// Each upgrade takes four places in the constructor: level, cost, premium cost, ad flag.
    /// </summary>
    public ReadOnlyReactiveProperty<int> EmployeeMovementSpeedLevel { get; } = employeeMovementSpeedLevel;
    public ReadOnlyReactiveProperty<int> EmployeeMovementSpeedCost { get; } = employeeMovementSpeedCost;
    public ReadOnlyReactiveProperty<int> EmployeeMovementSpeedPremiumCurrencyCost { get; } = employeeMovementSpeedPremiumCurrencyCost;
    public ReadOnlyReactiveProperty<bool> EmployeeMovementSpeedAdAvailable { get; } = employeeMovementSpeedAdAvailable;
    public ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityLevel { get; } = employeeCarryingCapacityLevel;
    public ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityCost { get; } = employeeCarryingCapacityCost;
    public ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityPremiumCurrencyCost { get; } = employeeCarryingCapacityPremiumCurrencyCost;
    public ReadOnlyReactiveProperty<bool> EmployeeCarryingCapacityAdAvailable { get; } = employeeCarryingCapacityAdAvailable;
    /// <summary>
    /// More than a level on display: the view takes 0 to mean that there is no staff yet, and any
    /// value above it that there is.
    /// </summary>
    public ReadOnlyReactiveProperty<int> EmployeeAmountLevel { get; } = employeeAmountLevel;
    public ReadOnlyReactiveProperty<int> EmployeeAmountCost { get; } = employeeAmountCost;
    public ReadOnlyReactiveProperty<int> EmployeeAmountPremiumCurrencyCost { get; } = employeeAmountPremiumCurrencyCost;
    public ReadOnlyReactiveProperty<bool> EmployeeAmountAdAvailable { get; } = employeeAmountAdAvailable;
    public ReadOnlyReactiveProperty<bool> ShouldHide { get; } = shouldHide;
    /// <summary>
    /// Holds nothing when there is no offer, so readers have to handle the empty case.
    /// </summary>
    public ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TripleUpgradeOffer { get; } = tripleUpgradeOffer;
    public ICallbacks Callbacks { get; } = callbacks;
}
