/*
 * Registers the reward calendar as one config object, put together from small helpers that each
 * wrap an amount or a chest in its reward type. Building it also loads the generic chest's config,
 * so that asset must be registered by then.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.Chest;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Runtime;

/// <summary>The calendar of daily rewards, in weeks: the first one welcomes, then two others take turns.</summary>
public sealed class DailyLoginRewardsConfigContent : Content
{
    public override void Register() => Assets.Register(DailyLoginRewardsConfigProvider.KEY, static () => new DailyLoginRewardsConfig
    {
        _firstSequences = [Week(Coins(100), Gems(5), Coins(200), Chest(), Coins(300), Gems(10), GreatChest())],
        _repeatingSequencePool =
        [
            Week(Coins(150), Gems(5), Coins(250), Chest(), Coins(350), Gems(10), GreatChest()),
            Week(Coins(150), Coins(250), Gems(8), Chest(), Gems(8), Coins(400), Gems(25)),
        ],
    });

    /// <summary>
    /// Give it seven days, in order: the calendar's screen has six boxes in its grid and one place
    /// for the last day.
    /// </summary>
    private static RewardSequence Week(params List<RewardConfig> days) => new() { _dailyRewards = days };

    private static SoftCurrencyRewardConfig Coins(int amount) => new() { _amount = amount };

    private static PremiumCurrencyRewardConfig Gems(int amount) => new() { _amount = amount, _name = "Gems" };

    /// <summary>Worth coming back for: what it holds is alive, or worn.</summary>
    private static ChestRewardConfig GreatChest() => new()
    {
        _chestConfig = new() { _rewardPools = [ChestPools.AllPets(50), ChestPools.AllHats(50), ChestPools.Gems(0.001f, 50)] },
    };

    /// <summary>
    /// Takes its contents from the shared config, unlike GreatChest, which lists its own pools; a
    /// change there reaches the fourth day of all three weeks.
    /// </summary>
    private static ChestRewardConfig Chest()
    {
        using var chest = Assets.Load<ChestConfig>(ChestConfigContent.Generic);
        return new() { _chestConfig = chest.Result };
    }
}
