namespace Quandrel.Application.Rewards;

using Quandrel.Application.Items;
using Quandrel.Runtime;

/// <summary>One piece of an item.</summary>
public interface IItemRewardConfig : IRewardConfig
{
    AssetReference<ItemConfig> ItemConfig { get; }
}
