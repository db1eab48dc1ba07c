/*
 * Adds to a shop product the boost token reward that its purchase pays out.
 */
namespace Quandrel.Application.BoostTokens.Shop;

using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Application.Shop;

/// <summary>A pack of boost tokens.</summary>
public interface IBoostTokensShopProductConfig : IShopProductConfig
{
    IBoostTokensRewardConfig RewardConfig { get; }
}
