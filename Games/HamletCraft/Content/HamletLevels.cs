namespace Quandrel.HamletCraft.Content;

using Quandrel.Application;
using Quandrel.Runtime;
using static Quandrel.HamletCraft.HamletCraftLevelData;

/// <summary>What is to be built. Every village can be finished with what it starts with and earns on the way.</summary>
public static class HamletLevels
{
    public static readonly HamletCraftGameSettings Settings = new()
    {
        SoftCurrency = 90, Experience = 60,
        Levels =
        [
            Level([new(TaskType.Land, 3), new(TaskType.Villagers, 1), new(TaskType.BuildingHeight, 2)],
                Here(0, 0, 0, 0, 0), Here(0, 1, 1, 0, 0), Here(0, 2, 0, 0, -1), Here(1, 0, 0, 1, 0), Top(2, 1)),
            Level([new(TaskType.Land, 5), new(TaskType.Buildings, 3), new(TaskType.FarmCount, 1)], Here(0, 0, 0, 0, 0, isOnly: false)),
            Level([new(TaskType.Buildings, 4), new(TaskType.FarmCount, 2), new(TaskType.BuildingHeight, 3)]),
            Level([new(TaskType.Land, 6), new(TaskType.Villagers, 6), new(TaskType.FarmCount, 2), new(TaskType.Buildings, 8)]),
            Level([new(TaskType.BuildingHeight, 4), new(TaskType.Land, 7), new(TaskType.Villagers, 8)]),
            Level([new(TaskType.FarmCount, 3), new(TaskType.Buildings, 9), new(TaskType.BuildingHeight, 5)]),
            Level([new(TaskType.Land, 9), new(TaskType.Villagers, 7), new(TaskType.FarmCount, 3), new(TaskType.Buildings, 10)]),
            Level([new(TaskType.Buildings, 8), new(TaskType.BuildingHeight, 6), new(TaskType.Villagers, 11)]),
            Level([new(TaskType.Land, 10), new(TaskType.FarmCount, 4), new(TaskType.Villagers, 10)]),
            Level([new(TaskType.Villagers, 6), new(TaskType.Land, 9), new(TaskType.BuildingHeight, 6), new(TaskType.FarmCount, 3),
                new(TaskType.Buildings, 13)]),
        ],
        RandomLevelPool =
        [
            Level([new(TaskType.Land, 8), new(TaskType.Villagers, 9), new(TaskType.FarmCount, 3), new(TaskType.BuildingHeight, 4)]),
            Level([new(TaskType.BuildingHeight, 6), new(TaskType.FarmCount, 2), new(TaskType.Buildings, 12)]),
            Level([new(TaskType.FarmCount, 3), new(TaskType.Villagers, 10), new(TaskType.Land, 9)]),
            Level([new(TaskType.Buildings, 10), new(TaskType.Land, 10), new(TaskType.BuildingHeight, 5)]),
            Level([new(TaskType.Villagers, 12)]),
        ],
    };

    private static HamletCraftLevelData Level(HamletCraftLevelData.Task[] tasks, params FtueStep[] steps) =>
        new() { Tasks = tasks, FtueSteps = steps };

    private static FtueStep Here(int task, int progress, int x, int y, int z, bool isOnly = true) =>
        new(task, progress, new(x, y, z), CanOnlyBuildOnIndicator: isOnly);

    private static FtueStep Top(int task, int progress) => new(task, progress, default, PlaceIndicatorOnHighestBuilding: true);
}
