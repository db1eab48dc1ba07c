/*
 * Turns each call into one named event with at most a few parameters and hands it to the general
 * analytics controller through Send. It keeps no state, so the order of events is the order of the
 * calls.
 */
namespace Quandrel.Application.Shop.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class ShopAnalyticsController(IAnalyticsController analyticsController) : IShopAnalyticsController
{
    public void SendOpenShop() => Send("shop_open");

    /// <summary>
    /// The result texts differ from those of the upsell: a visit without a purchase ends as "no
    /// purchase", a declined upsell as "discard".
    /// </summary>
    public void SendCloseShop(bool hasPurchased) =>
        Send("shop_close", AnalyticsParameters.Dimensions.Result(hasPurchased ? "did purchase" : "no purchase"));

    public void SendStartPurchasePremiumItem() => Send("shop_start_purchase_item");

    public void SendStartPurchaseChest(string chestType) => Send("shop_start_purchase_chest", AnalyticsParameters.Dimensions.Type(chestType));

    public void SendOpenUpsellPremiumItem(int upsellTryCount) => Send("shop_upsell_open", AnalyticsParameters.Metrics.Count(upsellTryCount));

    /// <summary>
    /// With a try count of 2 and no purchase, this sends "shop_upsell_close" with count 2 and
    /// result "discard".
    /// </summary>
    public void SendCloseUpsellPremiumItem(int upsellTryCount, bool hasPurchased) => Send("shop_upsell_close",
        AnalyticsParameters.Metrics.Count(upsellTryCount), AnalyticsParameters.Dimensions.Result(hasPurchased ? "purchase" : "discard"));

    public void SendStartPurchaseUpsellPremiumItem(int upsellTryCount) =>
        Send("shop_upsell_start_purchase", AnalyticsParameters.Metrics.Count(upsellTryCount));

    /// <summary>
    /// Count carries the size of the pack here, not a number of tries.
    /// </summary>
    public void SendStartPurchasePremiumCurrency(int amount) =>
        Send("shop_start_purchase_premium_currency", AnalyticsParameters.Metrics.Count(amount));

    public void SendStartPurchaseBoostTokens(int amount) => Send("shop_start_purchase_boost_tokens", AnalyticsParameters.Metrics.Count(amount));

    public void SendStartBundlePurchase() => Send("shop_start_purchase_premium_bundle");

    /// <summary>
    /// Every shop event goes out unforced; methods without parameters pass an empty array.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), forced: false);
}
