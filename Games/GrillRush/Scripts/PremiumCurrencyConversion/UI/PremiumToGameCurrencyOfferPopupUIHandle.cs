/*
 * Carries what the offer popup needs and names the key of its UI.
 * PremiumCurrencyConversionController creates it, passes itself as the callbacks and awaits the
 * bool result, which it reports as purchased or closed.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion.UI;

using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Utils;
using R3;

/// <summary>Sells money for gems; true when it was bought.</summary>
public sealed class PremiumToGameCurrencyOfferPopupUIHandle(
    IPremiumToGameCurrencyOffer offer,
    ReadOnlyReactiveProperty<int> gameCurrencyAmount,
    Option<ITweenedIconsTarget> coinsTarget,
    ITimeController timeController,
    IUIBlockerController uiBlockerController,
    PremiumToGameCurrencyOfferPopupUIHandle.ICallbacks callbacks) : UIHandleWithResult<bool>
{
    /// <summary>Who takes the gems.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// Returns false, with no gems spent, when the offer has no reward or no level is being
        /// played.
        /// </summary>
        Task<bool> PurchaseFlow(IPremiumToGameCurrencyOffer offer, CancellationToken ct);
    }

    public override string AddressableKey => "GrillRush/PremiumToGameCurrencyOfferPopupUI";

    public override bool IsBlockingLowerUI => true;

    public IPremiumToGameCurrencyOffer Offer { get; } = offer;
    /// <summary>
    /// A live value rather than a number, so it follows the money that a purchase adds.
    /// </summary>
    public ReadOnlyReactiveProperty<int> GameCurrencyAmount { get; } = gameCurrencyAmount;
    /// <summary>
    /// Empty when no target is found for the icons.
    /// </summary>
    public Option<ITweenedIconsTarget> CoinsTarget { get; } = coinsTarget;
    public ITimeController TimeController { get; } = timeController;
    public IUIBlockerController UIBlockerController { get; } = uiBlockerController;
    public ICallbacks Callbacks { get; } = callbacks;
}
