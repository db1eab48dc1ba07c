/*
 * Sets out the fifty player levels with their costs and rewards, the contents of their chest, and
 * the experience that purchases and new items earn. Everything hangs on Table(), which makes new
 * rows on every call: Levels() wraps them in the registered config, Find() picks one row, and
 * Prizes collects the ids of hats, pets and items. Level() turns the few things a row states into
 * a full config and works out experience, coins and the opening of a game from the number alone.
 * Only level 1 is written without it.
 */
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
    /// <summary>
    /// The experience a level asks for is a base, a small step for each level and, past level 24, a
    /// further 16 for each level beyond it. Level 24 asks for 120 + 72 = 192, level 25 for 120 + 75
    /// + 16 = 211 and level 50 for 120 + 150 + 416 = 686.
    /// </summary>
    private const int Experience = 120, ExperiencePerLevel = 3, LastQuickLevel = 24, ExperiencePerSlowLevel = 16;
    /// <summary>
    /// LevelsPerFeast drives only the coins. The gems of every fifth level are written by hand in
    /// Table(), so a new rhythm has to be carried over there.
    /// </summary>
    private const int Coins = 100, MoreCoinsAtEachFeast = 5, LevelsPerFeast = 5;

    /// <summary>One after the other at first, then ever farther apart. The last ones wait for games that are still to come.</summary>
    private static readonly int[] WithGame = [2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 21, 24, 28, 32, 36, 40, 45];

    public override void Register()
    {
        // Hands over the method and not a finished config; both variants share it, so the two
        // can't drift apart.
        Assets.Register(
            PlayerLevelConfigsProvider.KEY, Levels, PlayerLevelConfigsProvider.DEFAULT_VARIANT, PlayerLevelConfigsProvider.GAME_HUB_VARIANT);
        // Each rarity is worth twice the one before. Set against the costs from Level(), the 126
        // of level 2 takes six grid purchases at 25, as five come to 125.
        Assets.Register(ExperienceFaucetConfigProvider.KEY, static () => new ExperienceFaucetConfig
        {
            _gridPurchase = 25, _obtainingNormalItem = 10, _obtainingRareItem = 20, _obtainingEpicItem = 40, _obtainingLegendaryItem = 80,
        });
    }

    /// <summary>
    /// A row is found by its place and not by its number: level 1 is index 0, and anything outside
    /// 1 to 50 throws an IndexOutOfRangeException.
    /// </summary>
    public static PlayerLevelUpConfig Find(int level) => Table()[level - 1];

    /// <summary>What only a level brings. Chests leave it out, or a player might own it already on reaching the level.</summary>
    public static IEnumerable<string> Prizes =>
        Table()
            .SelectMany(static level => level.RewardsAccessories.Concat(level.RewardsPet).Concat(level.RewardsItems.Select(static item => item.Id)));

    private static PlayerLevelConfigs Levels()
    {
        var levels = Table();
        // The highest level is read off the last row, so a row added at the end raises it without
        // another change.
        return new() { _playerLevelConfigs = levels, _maximumLevel = levels[^1].PlayerLevelConfigIsFor, _chestConfig = Chest() };
    }

    /// <summary>
    /// Rows have to rise by one with no gap, as Find() counts on their place and Levels() on the
    /// last of them. An item is named by the id it has in ItemsContent, not by the name players
    /// see.
    /// </summary>
    private static PlayerLevelUpConfig[] Table() =>
    [
        new() { _playerLevelConfigIsFor = 1, _levelUpTitle = "Fresh Arrival" },
        Level(2, "Curious Guest", pet: "Cat", chests: 1),
        Level(3, "Busy Bee", item: "Arcade"),
        Level(4, "Lucky Streak", hat: "Cap"),
        Level(5, "Best Friend", pet: "Dog", gems: 10, chests: 1),
        Level(6, "Island Hopper", item: "Palm"),
        Level(7, "Chest Cracker", chests: 1),
        Level(8, "Life of the Party", item: "Piano"),
        Level(9, "Thunder Maker", hat: "Viking"),
        Level(10, "Local Hero", item: "Fountain", gems: 15, chests: 1),
        Level(11, "Sweet Tooth", item: "Cake"),
        Level(12, "Stargazer", hat: "Wizard", item: "Telescope"),
        Level(13, "Lucky Thirteen", gems: 15, chests: 2),
        Level(14, "Reef Keeper", item: "Aquarium"),
        Level(15, "Dragon Friend", pet: "Dragon", gems: 20, chests: 2),
        Level(16, "Lord of the Waves", item: "Surfboard"),
        Level(17, "Storm Drummer", item: "Drum"),
        Level(18, "Treasure Nose", gems: 20, chests: 2),
        Level(19, "Master of the Remote", item: "Television"),
        Level(20, "Living Legend", pet: "Unicorn", gems: 25, chests: 2),
        Level(21, "High Flyer", item: "Birdhouse"),
        Level(22, "Golden Ear", item: "Gramophone"),
        Level(23, "World Traveller", item: "Globe"),
        Level(24, "Master Builder", item: "Sand Castle"),
        Level(25, "Night Owl", pet: "Owl", gems: 30, chests: 2),
        Level(26, "Rose Whisperer", item: "Flower Arch"),
        Level(27, "Spring in Person", item: "Blossom Tree"),
        Level(28, "Keeper of Time", item: "Clock"),
        Level(29, "Perfect Host", item: "Coffee Table"),
        Level(30, "Great Thinker", item: "Desk", gems: 40, chests: 2),
        Level(31, "Wild Rider", chests: 2),
        Level(32, "Honey Dealer", chests: 2),
        Level(33, "Chief Conductor", chests: 2),
        Level(34, "Garden Diplomat", chests: 2),
        Level(35, "Everybody's Neighbour", gems: 50, chests: 2),
        Level(36, "Orchard Baron", chests: 2),
        Level(37, "Warm Heart", chests: 2),
        Level(38, "Summer in Person", chests: 2),
        Level(39, "Cloud Collector", chests: 2),
        Level(40, "Founder of Feasts", gems: 60, chests: 3),
        Level(41, "Tea Time Champion", chests: 3),
        Level(42, "Whale Whisperer", chests: 3),
        Level(43, "Comet Catcher", chests: 3),
        Level(44, "Keeper of Secrets", chests: 3),
        Level(45, "Pride of the Island", gems: 75, chests: 3),
        Level(46, "Rainbow Painter", chests: 3),
        Level(47, "Captain of Calm", chests: 3),
        Level(48, "Grand Inventor", chests: 3),
        Level(49, "Heir to the Throne", chests: 4),
        Level(50, $"Ruler of {Product.Name}", hat: "Crown", gems: 100, chests: 5),
    ];

    /// <summary>
    /// The division drops the remainder and has to come before the multiplication: levels 5 to 9
    /// bring 100 + 1 * 5 = 105 coins and level 50 brings 150, whereas multiplying first would give
    /// level 9 a total of 109. A reward left out becomes an empty list and not null, so Prizes can
    /// join the lists unchecked.
    /// </summary>
    private static PlayerLevelUpConfig Level(
        int number, string title, string? hat = null, string? pet = null, string? item = null, int gems = 0, int chests = 0) => new()
    {
        _playerLevelConfigIsFor = number,
        _experienceNeededForLevelUp = Experience + ExperiencePerLevel * number + ExperiencePerSlowLevel * Math.Max(number - LastQuickLevel, 0),
        _softCurrencyReward = Coins + number / LevelsPerFeast * MoreCoinsAtEachFeast,
        _premiumCurrencyReward = gems,
        _unlocksGame = WithGame.Contains(number),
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
            Items(30, "Play Tent", "Toy Train", "Teddy", "Parasol", "Scarecrow", "Lantern", "Duck", "Dice"),
            Hats(15, "Propeller", "Frog", "Bunny", "Wreath", "Chef", "Beanie"),
            Pets(10, "Panda", "Penguin", "Fox"),
            Gems(10, 10),
        ],
    };
}
