/*
 * Carries what the popup needs from the controller that opens it to
 * PremiumCurrencyToCoinsOfferPopupUIRoot. The offer's end, amounts and discount are fixed when the
 * handle is made, while the coin balance is live. The purchase goes back through ICallbacks, so
 * the popup need not know the controller itself.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Utils;
using R3;

/// <summary>The badge offer, to be bought.</summary>
public sealed class PremiumCurrencyToCoinsOfferPopupUIHandle(
    Option<DateTime> endTime,
    int amount,
    int cost,
    ReadOnlyReactiveProperty<int> coinsAmount,
    int discountPercentage,
    Option<ITweenedIconsTarget> coinsTarget,
    ITimeController timeController,
    IUIBlockerController uiBlockerController,
    PremiumCurrencyToCoinsOfferPopupUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "TimberFell/PremiumCurrencyToCoinsOfferPopupUI";

    public override bool IsBlockingLowerUI => true;

    public Option<DateTime> EndTime { get; } = endTime;

    /// <summary>Coins.</summary>
    public int Amount { get; } = amount;

    /// <summary>Gems.</summary>
    public int Cost { get; } = cost;

    /// <summary>What the player has.</summary>
    public ReadOnlyReactiveProperty<int> CoinsAmount { get; } = coinsAmount;

    /// <summary>
    /// In whole percent, 0 to 100 for a discount share of 0 to 1; at 0 the popup hides the
    /// discount.
    /// </summary>
    public int DiscountPercentage { get; } = discountPercentage;
    /// <summary>
    /// When absent, the popup skips the flying coins after a purchase.
    /// </summary>
    public Option<ITweenedIconsTarget> CoinsTarget { get; } = coinsTarget;
    public ITimeController TimeController { get; } = timeController;
    public IUIBlockerController UIBlockerController { get; } = uiBlockerController;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Carries out the purchase.</summary>
    public interface ICallbacks
    {
        /// <summary>True when the coins were bought.</summary>
        Task<bool> PurchaseFlow(CancellationToken ct);
    }
}
