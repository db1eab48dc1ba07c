namespace Quandrel.Application.Shop;

using Quandrel.Application.Rewards;

/// <summary>Something that can be bought once.</summary>
public interface INonConsumableRewardShopProductConfig : IShopProductConfig
{
    IRewardConfig RewardConfig { get; }
}
