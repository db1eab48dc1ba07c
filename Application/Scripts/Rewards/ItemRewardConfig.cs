/*
 * Points to the item by an asset reference, which the handler loads when the reward is loaded.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Items;
using Quandrel.Runtime;

/// <inheritdoc cref="IItemRewardConfig"/>
public sealed class ItemRewardConfig : RewardConfig, IItemRewardConfig
{
    public required AssetReference<ItemConfig> _itemConfig;

    public AssetReference<ItemConfig> ItemConfig => _itemConfig;
}
