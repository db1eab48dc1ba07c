namespace Quandrel.Application.Content;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.Experience;
using Quandrel.Runtime;
using static Quandrel.Application.Content.ChestPools;

/// <summary>
/// The player levels. Each of the first opens a game, all bring coins and something to look forward to, and every fifth is a feast. Those of
/// the first hour come every three minutes, later ones ever more slowly.
/// Four hats and five pets are won here and nowhere else.
/// </summary>
public sealed class PlayerLevelsContent : Content
{
    private const int Experience = 125, ExperiencePerLevel = 4, LastQuickLevel = 24, ExperiencePerSlowLevel = 18;
    private const int Coins = 100, MoreCoinsAtEachFeast = 5, LevelsPerFeast = 5, LastLevelWithGame = 10;

    public override void Register()
    {
        Assets.Register(
            PlayerLevelConfigsProvider.KEY, Levels, PlayerLevelConfigsProvider.DEFAULT_VARIANT, PlayerLevelConfigsProvider.GAME_HUB_VARIANT);
        Assets.Register(ExperienceFaucetConfigProvider.KEY, static () => new ExperienceFaucetConfig
        {
            _gridPurchase = 25, _obtainingNormalItem = 10, _obtainingRareItem = 20, _obtainingEpicItem = 40, _obtainingLegendaryItem = 80,
        });
    }

    public static PlayerLevelUpConfig Find(int level) => Table()[level - 1];

    /// <summary>Hats and pets that only a level brings. Chests leave them out, or a player might own them already on reaching it.</summary>
    public static IEnumerable<string> Prizes => Table().SelectMany(static level => level.RewardsAccessories.Concat(level.RewardsPet));

    private static PlayerLevelConfigs Levels()
    {
        var levels = Table();
        return new() { _playerLevelConfigs = levels, _maximumLevel = levels[^1].PlayerLevelConfigIsFor, _chestConfig = Chest() };
    }

    private static PlayerLevelUpConfig[] Table() =>
    [
        new() { _playerLevelConfigIsFor = 1, _levelUpTitle = "Fresh Arrival" },
        Level(2, "Curious Guest", pet: "Cat", chests: 1),
        Level(3, "Busy Bee", item: "Arcade"),
        Level(4, "Lucky Streak", hat: "Cap"),
        Level(5, "Best Friend", pet: "Dog", gems: 10, chests: 1),
        Level(6, "Island Hopper", item: "Campfire"),
        Level(7, "Chest Cracker", chests: 1),
        Level(8, "Life of the Party", item: "Piano"),
        Level(9, "Thunder Maker", hat: "Viking"),
        Level(10, "Local Hero", item: "Fountain", gems: 15, chests: 1),
        Level(11, "Sweet Tooth", item: "Toy Dispenser"),
        Level(12, "Stargazer", hat: "Wizard", item: "Telescope"),
        Level(13, "Lucky Thirteen", gems: 15, chests: 2),
        Level(14, "Reef Keeper", item: "Aquarium"),
        Level(15, "Dragon Friend", pet: "Dragon", gems: 20, chests: 2),
        Level(16, "Captain Bubbles", item: "Bathtub"),
        Level(17, "Crowd Pleaser", item: "Goal"),
        Level(18, "Treasure Nose", gems: 20, chests: 2),
        Level(19, "Master of Play", item: "Ball Pit"),
        Level(20, "Living Legend", pet: "Unicorn", gems: 25, chests: 2),
        Level(21, "High Flyer", item: "Trampoline"),
        Level(22, "Golden Ear", item: "Gramophone"),
        Level(23, "World Traveller", item: "Globe"),
        Level(24, "Storm Drummer", item: "Drum"),
        Level(25, "Night Owl", pet: "Owl", gems: 30, chests: 2),
        Level(26, "Chief Conductor", item: "Toy Train"),
        Level(27, "Rose Whisperer", item: "Flower Arch"),
        Level(28, "Lord of the Waves", item: "Surfboard"),
        Level(29, "Keeper of Time", item: "Clock"),
        Level(30, "Everybody's Neighbour", item: "Barbecue", gems: 40, chests: 3),
        Level(31, "Wild Rider", item: "Rocking Horse"),
        Level(32, "Honey Dealer", item: "Beehive"),
        Level(33, "Master Builder", item: "Sand Castle"),
        Level(34, "Garden Diplomat", item: "Gnome"),
        Level(35, "Island Dreamer", item: "Palm", gems: 50, chests: 3),
        Level(36, "Orchard Baron", item: "Apple Tree"),
        Level(37, "Warm Heart", item: "Fireplace"),
        Level(38, "Summer in Person", item: "Pool"),
        Level(39, "Heir to the Throne", gems: 50, chests: 4),
        Level(40, $"Ruler of {Product.Name}", hat: "Crown", gems: 100, chests: 5),
    ];

    private static PlayerLevelUpConfig Level(
        int number, string title, string? hat = null, string? pet = null, string? item = null, int gems = 0, int chests = 0) => new()
    {
        _playerLevelConfigIsFor = number,
        _experienceNeededForLevelUp = Experience + ExperiencePerLevel * number + ExperiencePerSlowLevel * Math.Max(number - LastQuickLevel, 0),
        _softCurrencyReward = Coins + number / LevelsPerFeast * MoreCoinsAtEachFeast,
        _premiumCurrencyReward = gems,
        _unlocksGame = number <= LastLevelWithGame,
        _rewardsItems = item is null ? [] : [new() { Id = item, Amount = 1 }],
        _rewardsAccessories = hat is null ? [] : [hat],
        _rewardsPet = pet is null ? [] : [pet],
        _rewardsChests = chests == 0 ? [] : [new() { Id = "Level", Amount = chests }],
        _levelUpTitle = title,
    };

    /// <summary>Coins and furniture can always be drawn, also by those who own every hat and pet.</summary>
    private static ChestConfig Chest() => new()
    {
        _rewardPools =
        [
            Coins(35, 100, 150, 200),
            Items(30, "Sofa", "Bookshelf", "Floor Lamp", "Plant", "Television", "Bench", "Tree", "Flower Box", "Dice"),
            Hats(15, "Propeller", "Frog", "Bunny", "Wreath", "Chef", "Beanie"),
            Pets(10, "Panda", "Penguin", "Fox"),
            Gems(10, 10),
        ],
    };
}
