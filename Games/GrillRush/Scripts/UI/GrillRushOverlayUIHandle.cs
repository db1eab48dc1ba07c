/*
 * Carries what the overlay needs from its controller to its view: read-only state to subscribe to,
 * and ICallbacks for the way back. It has no logic of its own; the types it exposes let the view
 * watch the state but not set it.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.GrillRush.Boosters;
using Quandrel.GrillRush.PremiumCurrencyConversion;
using Quandrel.Utils;
using R3;

/// <summary>The buttons over the restaurant.</summary>
public sealed class GrillRushOverlayUIHandle(
    ReadOnlyReactiveProperty<bool> isMapShown,
    ReadOnlyReactiveProperty<bool> areBoostsShown,
    ReadOnlyReactiveProperty<bool> isShopShown,
    ReadOnlyReactiveProperty<Option<TimeAndTotal>> capacityBoosterDuration,
    ReadOnlyReactiveProperty<Option<TimeAndTotal>> speedBoosterDuration,
    ReadOnlyReactiveProperty<Option<IPremiumToGameCurrencyOffer>> premiumToGameCurrencyOffer,
    ITimeController timeController,
    GrillRushOverlayUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What is behind the buttons.</summary>
    public interface ICallbacks
    {
        void OnMapButtonClick();

        /// <summary>
        /// Expects one of the powerup constants in GrillRusherConsts; the controller builds the
        /// token source from it and passes it to the listeners unchanged.
        /// </summary>
        void OnBoosterButtonClick(string boosterType);

        void OnPremiumToGameCurrencyOfferClick();

        void OnShopClicked();
    }

    public override string AddressableKey => "GrillRush/OverlayUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>
    /// These three share one type and are filled by position in the constructor, so exchanged
    /// arguments would compile and govern the wrong buttons.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> IsMapShown { get; } = isMapShown;
    public ReadOnlyReactiveProperty<bool> AreBoostsShown { get; } = areBoostsShown;
    public ReadOnlyReactiveProperty<bool> IsShopShown { get; } = isShopShown;
    /// <summary>
    /// An empty value puts the button on its inactive panel. This and the next property also differ
    /// only by position in the constructor.
    /// </summary>
    public ReadOnlyReactiveProperty<Option<TimeAndTotal>> CapacityBoosterDuration { get; } = capacityBoosterDuration;
    public ReadOnlyReactiveProperty<Option<TimeAndTotal>> SpeedBoosterDuration { get; } = speedBoosterDuration;
    public ReadOnlyReactiveProperty<Option<IPremiumToGameCurrencyOffer>> PremiumToGameCurrencyOffer { get; } = premiumToGameCurrencyOffer;
    public ITimeController TimeController { get; } = timeController;
    public ICallbacks Callbacks { get; } = callbacks;
}
