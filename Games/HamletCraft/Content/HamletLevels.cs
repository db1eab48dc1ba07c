/*
 * Holds the game's settings: the purse at the start, ten levels in order, and a pool of five more.
 * Two Level overloads make the entries. The one that begins with coins sets its own rewards, the
 * other sets none but can take steps that guide the player. Here and Top make those steps.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Application;
using Quandrel.Runtime;
using static Quandrel.HamletCraft.HamletCraftLevelData;

/// <summary>
/// What is to be built. No purse lasts to the end: who wants to go on soon leaves land free for fields, and builds upwards.
/// </summary>
public static class HamletLevels
{
    /// <summary>
    /// Tasks are counted from 0 within their level, and a guiding step names the task and the
    /// progress at which it applies. So changing the order or the numbers of the tasks in a guided
    /// level means changing its steps too.
    /// </summary>
    public static readonly HamletCraftGameSettings Settings = new()
    {
        SoftCurrency = 90, Experience = 60, StartingCoins = 40,
        Levels =
        [
            Level([new(TaskType.Land, 3), new(TaskType.Villagers, 1), new(TaskType.BuildingHeight, 2)],
                Here(0, 0, 0, 0, 0), Here(0, 1, -1, 0, 0), Here(0, 2, 0, 0, -1), Here(1, 0, -1, 1, 0), Top(2, 1)),
            // The last task begins with how to turn the village, so it must not be done already when it comes.
            Level([new(TaskType.Land, 5), new(TaskType.Buildings, 3), new(TaskType.Land, 8)], Here(0, 0, 0, 0, 0, isOnly: false)),
            Level([new(TaskType.Buildings, 4), new(TaskType.FarmCount, 2), new(TaskType.BuildingHeight, 4), new(TaskType.Villagers, 8)]),
            Level(100, new(TaskType.Land, 6), new(TaskType.Villagers, 6), new(TaskType.FarmCount, 2), new(TaskType.Buildings, 13)),
            Level(110, new(TaskType.BuildingHeight, 4), new(TaskType.Land, 9), new(TaskType.FarmCount, 3), new(TaskType.Villagers, 13)),
            Level(120, new(TaskType.Buildings, 7), new(TaskType.FarmCount, 2), new(TaskType.Land, 11), new(TaskType.BuildingHeight, 6)),
            Level(130, new(TaskType.Land, 10), new(TaskType.Villagers, 10), new(TaskType.BuildingHeight, 6), new(TaskType.Buildings, 15)),
            Level(140, new(TaskType.Buildings, 9), new(TaskType.BuildingHeight, 6), new(TaskType.FarmCount, 3), new(TaskType.Villagers, 16)),
            Level(150, new(TaskType.Land, 11), new(TaskType.Villagers, 9), new(TaskType.FarmCount, 3), new(TaskType.Buildings, 16)),
            Level(160, new(TaskType.Villagers, 7), new(TaskType.Land, 11), new(TaskType.BuildingHeight, 6), new(TaskType.FarmCount, 3),
                new(TaskType.Buildings, 18)),
        ],
        RandomLevelPool =
        [
            Level(150, new(TaskType.Land, 8), new(TaskType.Villagers, 9), new(TaskType.FarmCount, 3), new(TaskType.BuildingHeight, 5)),
            Level(150, new(TaskType.BuildingHeight, 6), new(TaskType.FarmCount, 2), new(TaskType.Buildings, 13)),
            Level(150, new(TaskType.Villagers, 7), new(TaskType.FarmCount, 2), new(TaskType.Land, 12)),
            Level(150, new(TaskType.Buildings, 10), new(TaskType.Land, 10), new(TaskType.BuildingHeight, 6)),
            Level(150, [new(TaskType.Villagers, 12)]),
        ],
    };

    /// <summary>A greater village, which pays more.</summary>
    private static HamletCraftLevelData Level(int coins, params HamletCraftLevelData.Task[] tasks) =>
        new() { Tasks = tasks, OverrideDefaultLevelRewards = true, SoftCurrency = coins, Experience = coins * 2 / 3 };

    /// <summary>
    /// Sets no rewards, so the override stays as it is by default. With coins given, experience is
    /// two thirds in whole numbers: 110 coins give 73. A level without steps gets an empty array,
    /// not null.
    /// </summary>
    private static HamletCraftLevelData Level(HamletCraftLevelData.Task[] tasks, params FtueStep[] steps) =>
        new() { Tasks = tasks, FtueSteps = steps };

    /// <summary>
    /// In the first level Here(0, 1, -1, 0, 0) asks for the second piece of land at (-1, 0, 0), and
    /// Here(1, 0, -1, 1, 0) later puts a house on top of that same piece.
    /// </summary>
    private static FtueStep Here(int task, int progress, int x, int y, int z, bool isOnly = true) =>
        new(task, progress, new(x, y, z), CanOnlyBuildOnIndicator: isOnly);

    /// <summary>
    /// The place is left at default because the flag asks for the highest building instead.
    /// </summary>
    private static FtueStep Top(int task, int progress) => new(task, progress, default, PlaceIndicatorOnHighestBuilding: true);
}
