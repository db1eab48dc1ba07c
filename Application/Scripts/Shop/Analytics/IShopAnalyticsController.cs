/*
 * Names the events of a visit to the shop: opening and closing, the start of a purchase for each
 * kind of goods, and the upsell with the number of its try.
 */
namespace Quandrel.Application.Shop.Analytics;

/// <summary>Reports what the player does in the shop.</summary>
public interface IShopAnalyticsController
{
    void SendOpenShop();

    void SendCloseShop(bool hasPurchased);

    void SendStartPurchasePremiumItem();

    void SendStartPurchaseChest(string chestType);

    void SendOpenUpsellPremiumItem(int upsellTryCount);

    void SendCloseUpsellPremiumItem(int upsellTryCount, bool hasPurchased);

    void SendStartPurchaseUpsellPremiumItem(int upsellTryCount);

    void SendStartPurchasePremiumCurrency(int amount);

    void SendStartPurchaseBoostTokens(int amount);

    void SendStartBundlePurchase();
}
