/*
 * Puts fixed level and chest slot configs in place of the game's own, so that tests can work out
 * results by hand. BindRoundNumbers binds one provider for each config, and Levels builds the
 * table that the first of them serves. Expected bars, coins and rewards in the level tests rest on
 * these values, so a change here shifts them.
 */
namespace Quandrel.Tests.Application.Kit;

using Quandrel.AddressableResources;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Content;
using Quandrel.Application.Experience;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Levels and chests with numbers that are easy to reckon with, whatever the game is balanced to.</summary>
public static class RoundNumbers
{
    /// <summary>
    /// Levels 2 to 10 unlock a game each; level 1 and levels 11 to 20 bring only coins.
    /// </summary>
    private const int LastLevel = 20, LastLevelWithGame = 10;

    /// <summary>Level N takes 50 N of experience and brings 100 N coins; a chest takes an hour, and a video saves half of it.</summary>
    public static void BindRoundNumbers(this Bindings bindings)
    {
        bindings.BindInstance<IAddressableResourcesProvider<IPlayerLevelConfigs>>(new Only<IPlayerLevelConfigs>(Levels()));
        bindings.BindInstance<IAddressableResourcesProvider<IChestUnlockSlotsConfig>>(new Only<IChestUnlockSlotsConfig>(new ChestUnlockSlotsConfig
        {
            _slots =
            [
                new() { _chestType = ChestConfigTypes.DEFAULT },
                new() { _chestType = ChestConfigTypes.TUTORIAL, _chestUnlockCost = 10, _secondsToUnlockChest = 60 },
            ],
        }));
    }

    private static PlayerLevelConfigs Levels()
    {
        // Level 4, for example, takes 200 experience, counted from level 3, and brings 400 coins.
        var levels = Enumerable.Range(1, LastLevel).Select(static number => new PlayerLevelUpConfig
        {
            _playerLevelConfigIsFor = number, _experienceNeededForLevelUp = 50 * number, _softCurrencyReward = 100 * number,
            _unlocksGame = number is > 1 and <= LastLevelWithGame, _levelUpTitle = $"Title {number}",
        }).ToArray();
        // The index is one below the level: levels[4] is level 5, levels[6] is level 7 and
        // levels[7] is level 8.
        levels[4]._rewardsPet = ["Dog"];
        levels[4]._premiumCurrencyReward = 10;
        levels[4]._rewardsChests = [new() { Id = "Level", Amount = 1 }];
        levels[6]._rewardsChests = [new() { Id = "Level", Amount = 2 }];
        levels[7]._rewardsItems = [new() { Id = "Piano", Amount = 1 }];
        return new() { _playerLevelConfigs = levels, _maximumLevel = LastLevel, _chestConfig = new() { _rewardPools = [ChestPools.Coins(1, 100)] } };
    }

    /// <summary>
    /// Serves its one asset whatever labels are asked for, in tasks that are already complete, so
    /// loading needs no frame.
    /// </summary>
    private sealed class Only<T>(T asset) : IAddressableResourcesProvider<T> where T : class
    {
        public Task<Option<T>> Get(IEnumerable<string> labels, CancellationToken ct) => Get(ct);

        public Task<Option<T>> Get(CancellationToken ct) => Task.FromResult(new Option<T>(asset));

        public Task<IReadOnlyList<T>?> GetAll(CancellationToken ct) => Task.FromResult<IReadOnlyList<T>?>([asset]);
    }
}
