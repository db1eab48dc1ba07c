/*
 * Turns each step of an offer into one analytics event. The public methods choose the event's name
 * and extra parameters, and Send adds what all events share: the offer's id, price and reward, and
 * the player's balances. The balances come from the caller, while the time left is read from the
 * clock here.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion;

using Quandrel.Application.Analytics;
using Quandrel.Application.Time;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <inheritdoc cref="IPremiumCurrencyConversionAnalyticsController"/>
public sealed class PremiumCurrencyConversionAnalyticsController(IAnalyticsController analyticsController, ITimeController timeController)
    : IPremiumCurrencyConversionAnalyticsController
{
    /// <summary>
    /// Leaves out the time left, as a new offer still has its whole duration.
    /// </summary>
    public void SendNewOfferGenerated(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount) =>
        Send("gq_pcc_new_offer", offer, [], currentPremiumCurrencyAmount, currentGameCurrencyAmount);

    public void SendOfferPopupOpen(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount) =>
        Send("gq_pcc_popup_open", offer, [GetRemainingTime(offer)], currentPremiumCurrencyAmount, currentGameCurrencyAmount);

    public void SendOfferPurchaseStart(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount) =>
        Send("gq_pcc_purchase_start", offer, [GetRemainingTime(offer)], currentPremiumCurrencyAmount, currentGameCurrencyAmount);

    public void SendOfferPurchaseSuccess(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount) =>
        Send("gq_pcc_purchase_success", offer, [GetRemainingTime(offer)], currentPremiumCurrencyAmount, currentGameCurrencyAmount);

    /// <summary>
    /// Sent for both endings of the popup; the result parameter tells a purchase from a plain
    /// close.
    /// </summary>
    public void SendOfferPopupClose(IPremiumToGameCurrencyOffer offer, bool hasPurchased, int currentPremiumCurrencyAmount,
        int currentGameCurrencyAmount) =>
        Send(
            "gq_pcc_popup_close", offer, [GetRemainingTime(offer), Dimensions.Result(hasPurchased ? "purchase" : "close")],
            currentPremiumCurrencyAmount, currentGameCurrencyAmount);

    /// <summary>
    /// An offer may still be bought after its end, so this can be negative: 5 seconds too late
    /// gives -5 seconds.
    /// </summary>
    private AnalyticsParameter GetRemainingTime(IPremiumToGameCurrencyOffer offer) => Metrics.Duration(offer.EndTime - timeController.UtcNow);

    /// <summary>
    /// The extra parameters stand between the id and the price; an empty list adds nothing.
    /// </summary>
    private void Send(string name, IPremiumToGameCurrencyOffer offer, AnalyticsParameter[] about, int gems, int money) =>
        analyticsController.SendEvent(new(name,
        [
            Dimensions.Id(offer.Id), .. about, Metrics.CurrencyCost(offer.RequiredPremiumCurrency), Metrics.Count(offer.RewardedGameCurrency),
            Metrics.PremiumCurrency(gems), Metrics.GameCurrency(money)
        ]), false);
}
