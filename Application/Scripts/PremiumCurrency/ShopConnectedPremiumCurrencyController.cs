/*
 * Sells gem packs through the shop and opens the shop's gem offers when a spend falls short.
 * Initialize registers this object as a product handler, and Dispose takes it out again. For a
 * pack, Handle loads the pack's reward and hands it back to the shop. Balance and spending stay
 * with the premium currency controller.
 */
namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.IAP;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Joins the gems to the shop: it sells packs of them, and offers these to somebody who lacks gems.</summary>
public sealed class ShopConnectedPremiumCurrencyController(
    IPremiumCurrencyController premiumCurrencyController, IShopController shopController, IRewardsController rewardsController)
    : IShopConnectedPremiumCurrencyController, IShopController.IProductHandler, IInitializable, IDisposable
{
    public ReadOnlyReactiveProperty<int> CurrentAmount => premiumCurrencyController.CurrentAmount;

    public void Initialize() => shopController.RegisterRewardHandler(this);

    public void Dispose() => shopController.UnregisterRewardHandler(this);

    public async Task<bool> TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands, CancellationToken ct)
    {
        // Wanting 50 with only 20 held opens the offers with both numbers. Whatever the player
        // does there, the spend below is tried afterwards and its result alone decides.
        if (!premiumCurrencyController.HasEnoughToSpend(amount))
            await shopController.ShowPremiumCurrencyPurchaseOptions(amount, CurrentAmount.CurrentValue, ct);
        return premiumCurrencyController.TrySpend(amount, source, successCommands);
    }

    public bool HandlesProduct(IIAPProduct product) => product is IPremiumCurrencyShopProductConfig;

    public async Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct)
    {
        if (product is not IPremiumCurrencyShopProductConfig pack) return default;
        var loaded = await rewardsController.LoadRewardHandler(pack.RewardConfig, ct);
        // The flag must be set before the shop receives the handler. Other kinds of reward pass
        // through unchanged.
        foreach (var handler in loaded)
            if (handler is PremiumCurrencyShopRewardHandler gems) gems.IsDoublingAllowed = true;
        return loaded;
    }
}
