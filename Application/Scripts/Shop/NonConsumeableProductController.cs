/*
 * Registers itself with the shop as a product handler for as long as it lives, between Initialize
 * and Dispose. The shop asks HandlesProduct first and then Handle, which has the rewards
 * controller load the product's reward.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.Rewards;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Grants what can be bought once.</summary>
public sealed class NonConsumeableProductController(IShopController shopController, IRewardsController rewardsController)
    : INonConsumeableProductController, IShopController.IProductHandler, IInitializable, IDisposable
{
    public void Initialize() => shopController.RegisterRewardHandler(this);

    public void Dispose() => shopController.UnregisterRewardHandler(this);

    public bool HandlesProduct(IIAPProduct product) => product is INonConsumableRewardShopProductConfig;

    /// <summary>
    /// The cast relies on HandlesProduct having said yes; another product type would throw an
    /// InvalidCastException.
    /// </summary>
    public Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct) =>
        rewardsController.LoadRewardHandler(((INonConsumableRewardShopProductConfig)product).RewardConfig, ct);
}
