namespace Quandrel.Application.Rewards.Chest;

using Quandrel.Application.Chests.Config;

/// <summary>A chest that is opened at once.</summary>
public interface IChestRewardConfig
{
    IChestConfig ChestConfig { get; }
}
