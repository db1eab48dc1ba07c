namespace Quandrel.Shared.Rounds;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.Experience;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MultiplyRewardsByAd;

/// <summary>A prize that is paid already, and is now to be seen.</summary>
public sealed class Winnings
{
    private readonly List<ExperienceAdditionStep> _experience;
    private readonly List<ChestProgressionStep> _chestProgress;
    private readonly IMilestoneBarController _milestoneBarController;
    private readonly IChestRewardsController _chestRewardsController;

    internal Winnings(
        List<ExperienceAdditionStep> experience, List<ChestProgressionStep> chestProgress, IExtraRewardsByAdsHandler doubling,
        IMilestoneBarController milestoneBarController, IChestRewardsController chestRewardsController)
    {
        (_experience, _chestProgress, Doubling) = (experience, chestProgress, doubling);
        (_milestoneBarController, _chestRewardsController) = (milestoneBarController, chestRewardsController);
    }

    /// <summary>The offer to double the coins, for the screen that tells of the victory.</summary>
    public IExtraRewardsByAdsHandler Doubling { get; }

    /// <summary>The chest bar has moved: nobody can play while it is shown.</summary>
    public bool HasChestProgress => _chestProgress.Count > 0;

    /// <summary>All that is seen after the victory's own screen: coins and experience, then the chest bar with the chests it gave.</summary>
    public async Task Show(string source, CancellationToken ct)
    {
        await ShowGains(ct);
        await ShowChests(source, ct);
    }

    /// <summary>Coins and experience fly into the top bar. Nobody has to wait for it.</summary>
    public Task ShowGains(CancellationToken ct) => Wait.All(_milestoneBarController.ShowSoftCurrencyProgress(ct), ShowExperience(ct));

    public Task ShowExperience(CancellationToken ct) => _milestoneBarController.ShowExperienceProgress(_experience, ct);

    /// <summary>Nothing is shown when the chest bar did not move.</summary>
    /// <param name="source">Names the game in reports.</param>
    public Task ShowChests(string source, CancellationToken ct, float openingDelay = 0) =>
        HasChestProgress ? _chestRewardsController.ShowChestRewardProgress(_chestProgress, openingDelay, source, ct) : Task.CompletedTask;
}
