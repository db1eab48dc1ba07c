/*
 * Carries what the upgrade screen shows and whom it reports to. TriggerZonesController creates one
 * for each opening and passes itself as the callbacks. The values are reactive, so a purchase made
 * while the screen is open reaches it without a new handle.
 */
namespace Quandrel.TimberFell.TriggerZones.UI;

using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.Utils;
using R3;

/// <summary>What can be bought at the workbench. The game goes on below it.</summary>
public sealed class UpgradeUIHandle(
    ReadOnlyReactiveProperty<int> coinsAmount,
    Observable<int> strengthBefore,
    Observable<int> capacityBefore,
    Observable<int> strengthAfter,
    Observable<int> capacityAfter,
    Observable<bool> hasReachedMaxCapacity,
    Observable<int> strengthUpgradeCost,
    Observable<int> capacityUpgradeCost,
    Observable<bool> isPlayerInUpgradeZone,
    ReadOnlyReactiveProperty<bool> strengthUpgradeByAd,
    ReadOnlyReactiveProperty<bool> capacityUpgradeByAd,
    ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> currencyConversionOffer,
    Option<ITweenedIconsTarget> gameCurrencyTarget,
    UpgradeUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "TimberFell/UpgradeUI";

    /// <summary>
    /// The player can still walk away while the screen is open, which is why the handle also
    /// carries IsPlayerInUpgradeZone.
    /// </summary>
    public override bool IsBlockingLowerUI => false;

    /// <summary>
    /// A reactive property can be read at any moment through CurrentValue; the plain observables
    /// below only push their values to subscribers.
    /// </summary>
    public ReadOnlyReactiveProperty<int> CoinsAmount { get; } = coinsAmount;
    public Observable<int> StrengthBefore { get; } = strengthBefore;
    public Observable<int> CapacityBefore { get; } = capacityBefore;
    public Observable<int> StrengthAfter { get; } = strengthAfter;
    public Observable<int> CapacityAfter { get; } = capacityAfter;
    public Observable<bool> HasReachedMaxCapacity { get; } = hasReachedMaxCapacity;
    public Observable<int> StrengthUpgradeCost { get; } = strengthUpgradeCost;
    public Observable<int> CapacityUpgradeCost { get; } = capacityUpgradeCost;
    public Observable<bool> IsPlayerInUpgradeZone { get; } = isPlayerInUpgradeZone;
    public ReadOnlyReactiveProperty<bool> StrengthUpgradeByAd { get; } = strengthUpgradeByAd;
    public ReadOnlyReactiveProperty<bool> CapacityUpgradeByAd { get; } = capacityUpgradeByAd;
    public ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> CurrencyConversionOffer { get; } = currencyConversionOffer;

    /// <summary>Into which bought coins fly.</summary>
    public Option<ITweenedIconsTarget> GameCurrencyTarget { get; } = gameCurrencyTarget;

    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>What the player taps on it.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// Returns before the purchase is done and reports no result; the screen sees success only
        /// in the changed values. The flag is handed on to the economy controller.
        /// </summary>
        void OnUpgradeStrength(bool byAd);

        void OnUpgradeCapacity(bool byAd);

        /// <summary>
        /// Stops the table's animation. That the screen has gone is learned from the task of
        /// ShowUI, not from this call.
        /// </summary>
        void OnClose();

        /// <summary>True when the coins were bought.</summary>
        Task<bool> OnConvertPremiumCurrency(CancellationToken ct);
    }
}
