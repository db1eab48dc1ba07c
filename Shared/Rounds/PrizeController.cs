/*
 * Books a whole prize in one call to Pay and returns Winnings, which shows the booked steps later.
 * Coins come first, then experience, then the doubling offer, and the chest bar last.
 */
namespace Quandrel.Shared.Rounds;

using Quandrel.Application;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SoftCurrency;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.MultiplyRewardsByAd;

/// <summary>Pays coins, experience and progress of the chest bar, and prepares the offer to double the coins.</summary>
public sealed class PrizeController(
    ISoftCurrencyController softCurrencyController,
    IExperienceController experienceController,
    IChestRewardsController chestRewardsController,
    IMilestoneBarController milestoneBarController,
    IMultiplyRewardsByAdController multiplyRewardsByAdController,
    GameId gameId) : IPrizeController
{
    public Winnings Pay(Prize prize)
    {
        // A prize without coins leaves the currency alone, but experience, doubling offer and
        // chest bar are still handled below.
        if (prize.Coins > 0)
        {
            milestoneBarController.ShowSoftCurrency();
            softCurrencyController.AddSoftCurrency(prize.Coins, prize.IsCountedAtOnce);
        }

        // The steps are gathered in a list here, because Winnings plays them back after the
        // payment.
        var experience = experienceController.AddExperience(prize.Experience, prize.Source).ToList();
        var doubling = multiplyRewardsByAdController.CreateGenericDoubleRewardsHandler(prize.Coins, softCurrencyController, prize.GameEconomy);
        return new(experience, FillChestBar(prize), doubling, milestoneBarController, chestRewardsController);
    }

    /// <summary>
    /// Adds the prize's own progress to that of its task, and returns the steps for Winnings to
    /// show. An empty list makes HasChestProgress false, so no chest bar is shown.
    /// </summary>
    private List<ChestProgressionStep> FillChestBar(Prize prize)
    {
        var progress = prize.ChestProgress;
        foreach (var task in prize.Task)
        {
            LevelGameTaskUtils.IncreaseTaskProgress(task, 1);
            // Read after the increase, so the step that completes the task already counts: a prize
            // without ChestProgress then yields exactly one whole bar, and nothing while the task
            // is unfinished.
            if (task.IsFinished) progress += Permille.Whole;
        }

        return progress > default(Permille) ? [.. chestRewardsController.IncreaseChestProgression(gameId, progress)] : [];
    }
}
