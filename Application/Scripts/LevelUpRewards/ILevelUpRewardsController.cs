namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Application.Rewards;
using Quandrel.Utils;

/// <summary>Gives and shows what a new level brings: prepare, level up, provide, show, in this order.</summary>
public interface ILevelUpRewardsController
{
    Task LoadConfigs(CancellationToken ct);

    Option<LevelUpRewardUIPackage> GetLevelUpRewards(int levelNumber);

    /// <summary>Shows the level's screen, then each of its chests.</summary>
    Task ShowUI(int levelToShow, IReadOnlyList<Option<IRewardHandler>> chestHandlers, CancellationToken ct);

    /// <summary>Stores everything that the level gives.</summary>
    void ProvideLevelRewards(int nextLevel, IReadOnlyList<Option<IRewardHandler>> rewardHandlers);

    /// <summary>Draws what the level's chests hold. The handlers belong to the caller until they are shown.</summary>
    Task<IReadOnlyList<Option<IRewardHandler>>> PrepareLevelUp(int nextLevel, CancellationToken ct);
}
