namespace Quandrel.Application.Rewards.Chest;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.Shop;

/// <summary>A chest that is opened at once.</summary>
public interface IChestRewardConfig
{
    IChestConfig ChestConfig { get; }

    /// <summary>What the chest looks like.</summary>
    ChestPurchaseUIHandle.ChestAnimationType ChestType { get; }
}
