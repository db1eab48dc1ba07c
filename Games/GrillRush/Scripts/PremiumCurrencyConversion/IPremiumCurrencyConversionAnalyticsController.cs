/*
 * Separates the reporting of an offer's life, from its making through popup and purchase, from the
 * controller that runs the offers.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion;

/// <summary>Reports what becomes of the offers.</summary>
public interface IPremiumCurrencyConversionAnalyticsController
{
    void SendNewOfferGenerated(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount);

    void SendOfferPopupOpen(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount);

    /// <summary>
    /// Sent before the purchase is checked, so a start without a success is a normal outcome.
    /// </summary>
    void SendOfferPurchaseStart(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount);

    void SendOfferPurchaseSuccess(IPremiumToGameCurrencyOffer offer, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount);

    void SendOfferPopupClose(IPremiumToGameCurrencyOffer offer, bool hasPurchased, int currentPremiumCurrencyAmount, int currentGameCurrencyAmount);
}
