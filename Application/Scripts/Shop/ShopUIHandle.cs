/*
 * Carries the shop's content from ShopController to ShopUIRoot, and the player's actions back
 * through ICallbacks. Products, prices and the ownership of the premium reward are fixed when the
 * handle is made. The bonus flag and the two currency amounts are live properties, which the
 * screen subscribes to or reads again while it is open.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.UI;
using Quandrel.Utils;
using R3;

/// <summary>All that the shop's screen shows.</summary>
public sealed class ShopUIHandle(
    (Option<INonConsumableRewardShopProductConfig> Product, Option<string> Price) premiumReward,
    (IShopProductConfig Product, Option<string> Price) normalChest,
    (IShopProductConfig Product, Option<string> Price) epicChest,
    (IShopProductConfig Product, Option<string> Price) legendaryChest,
    (IShopProductConfig Product, Option<string> Price, int Amount) smallPremiumCurrency,
    (IShopProductConfig Product, Option<string> Price, int Amount) mediumPremiumCurrency,
    (IShopProductConfig Product, Option<string> Price, int Amount) largePremiumCurrency,
    ReadOnlyReactiveProperty<bool> hasPurchasedDoublePremiumCurrency,
    bool hasPurchasedPremiumReward,
    ReadOnlyReactiveProperty<int> softCurrencyAmount,
    ReadOnlyReactiveProperty<int> premiumCurrencyAmount,
    IEnumerable<IShopExtensionProductCatalog> extensionProducts,
    ShopUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "Application/ShopUI";
    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Product and price are separate Options: the product can be there without a price, but
    /// CreateShopUIHandle gives no price without a product.
    /// </summary>
    public (Option<INonConsumableRewardShopProductConfig> Product, Option<string> Price) PremiumReward { get; } = premiumReward;
    public (IShopProductConfig Product, Option<string> Price) NormalChest { get; } = normalChest;
    public (IShopProductConfig Product, Option<string> Price) EpicChest { get; } = epicChest;
    public (IShopProductConfig Product, Option<string> Price) LegendaryChest { get; } = legendaryChest;
    /// <summary>
    /// Amount serves three times: as the pack's label, as the size of its bonus, and as the number
    /// reported when its purchase starts.
    /// </summary>
    public (IShopProductConfig Product, Option<string> Price, int Amount) SmallPremiumCurrency { get; } = smallPremiumCurrency;
    public (IShopProductConfig Product, Option<string> Price, int Amount) MediumPremiumCurrency { get; } = mediumPremiumCurrency;
    public (IShopProductConfig Product, Option<string> Price, int Amount) LargePremiumCurrency { get; } = largePremiumCurrency;
    public ReadOnlyReactiveProperty<bool> HasPurchasedDoublePremiumCurrency { get; } = hasPurchasedDoublePremiumCurrency;
    /// <summary>
    /// Does not change while the shop is open. A purchase made meanwhile is recognised by
    /// ShopUIRoot, which compares the bought product with PremiumReward.
    /// </summary>
    public bool HasPurchasedPremiumReward { get; } = hasPurchasedPremiumReward;
    /// <summary>
    /// The current value fills the counter at the start; later values are what it counts towards.
    /// </summary>
    public ReadOnlyReactiveProperty<int> SoftCurrencyAmount { get; } = softCurrencyAmount;
    public ReadOnlyReactiveProperty<int> PremiumCurrencyAmount { get; } = premiumCurrencyAmount;
    public IEnumerable<IShopExtensionProductCatalog> ExtensionProducts { get; } = extensionProducts;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Does what the shop's buttons ask for.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// The OnStart methods come before OnPurchase on each click. ShopController only reports
        /// them to analytics; the buying is done by OnPurchase.
        /// </summary>
        void OnStartPurchasePremiumItem();

        void OnStartPurchaseCommonChest();

        void OnStartPurchaseEpicChest();

        void OnStartPurchaseLegendaryChest();

        void OnStartPurchasePremiumCurrency(int amount);

        /// <summary>
        /// The token does not stop a payment under way: ShopController runs the purchase on its own
        /// token, and looks at this one after it has ended. If the screen is gone by then, the task
        /// ends as cancelled instead of giving a result.
        /// </summary>
        Task<PurchaseResult> OnPurchase(IIAPProduct product, CancellationToken ct);

        /// <summary>Ends when the player has seen how the purchase went.</summary>
        Task PurchaseStatusUpdated(PurchaseResult result, CancellationToken ct);
    }
}
