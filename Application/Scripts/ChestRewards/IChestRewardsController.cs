namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.Chests;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Rewards;
using Quandrel.Utils;

/// <summary>Fills the chest bar and opens chests.</summary>
public interface IChestRewardsController
{
    /// <summary>Stores the progress at once. The steps are for <see cref="ShowChestRewardProgress"/>.</summary>
    IEnumerable<ChestProgressionStep> IncreaseChestProgression(GameId gameId, Permille increase);

    /// <summary>Shows the bar as it fills and, for each chest gained, the player's choice.</summary>
    Task ShowChestRewardProgress(IEnumerable<ChestProgressionStep> chestProgresssion, float openingDelay, string source, CancellationToken ct);

    /// <summary>Opens a chest on the spot. The actions run before its reward is claimed.</summary>
    Task<Option<IRewardConfig>> OpenHiddenChest(ChestId chestId, CancellationToken ct, IReadOnlyList<Action> preclaimActions);

    /// <summary>Draws a reward; the handler is loaded, not yet claimed, and belongs to the caller.</summary>
    Task<Option<IRewardHandler>> RollChestReward(IChestConfig chestConfig, CancellationToken ct);
}
