namespace Quandrel.Application.Content;

using Quandrel.Application.Chests;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Runtime;
using static Quandrel.Application.Content.ChestPools;
using Pool = Quandrel.Application.Chests.Config.ChestConfig.ChestRewardPoolConfig;

/// <summary>What is in the chests, and how long they take to open.</summary>
public sealed class ChestConfigContent : Content
{
    /// <summary>The chest that most players open most of the time.</summary>
    public const string Generic = "Generic Chest Config";

    /// <summary>One of them is the first thing that a chest ever brings. No later one that is won has them: a second looks like a fault.</summary>
    public static readonly string[] FirstThings = ["Toy Dispenser", "Rocking Horse", "Trampoline", "Guitar", "Goal"];

    /// <summary>What a video takes off a chest's clock. The keys for it say so.</summary>
    public const int MinutesPerVideo = 5;

    private const string Label = "Chest", HubPrefix = "GameHub/";

    public override void Register()
    {
        Assets.Register(ChestUnlockSlotsConfigProvider.KEY, static () => new ChestUnlockSlotsConfig
        {
            _secondsReducedByAd = MinutesPerVideo * 60,
            _slots =
            [
                // One is won every five minutes. Home runs one clock at a time, and opens the chest for free when half of it is over.
                new() { _chestType = ChestConfigTypes.DEFAULT, _secondsToUnlockChest = 600 },
                new() { _chestType = ChestConfigTypes.TUTORIAL, _chestUnlockCost = 10, _secondsToUnlockChest = 60 },     // free as soon as it is home
            ],
        });

        Add("First Tutorial Chest Config", static () =>
            [Hats(1, "Frog", "Propeller", "Pirate", "Bunny", "Chef"), AllHats(LastResort), Coins(LastResort, 250)]);
        Add("Second Tutorial Chest Config", static () => [Items(1, FirstThings)]);
        Add(Generic, static () =>
        [
            Coins(15, 100, 150, 200),
            AllItems(45),
            AllHats(15),
            AllPets(10),
            Gems(5, 5, 10, 20),
        ]);
    }

    /// <summary>The hub opens the same chests under names of its own.</summary>
    private static void Add(string name, Func<List<Pool>> pools) =>
        Assets.Register(name, () => new ChestConfig { _rewardPools = pools() }, Label, HubPrefix + name);
}
