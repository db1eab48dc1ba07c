namespace Quandrel.HamletCraft;

using Quandrel.Application;
using Quandrel.Runtime;

/// <summary>What is to be built in one level, and what that pays.</summary>
public sealed class HamletCraftLevelData
{
    public Task[] Tasks = [];

    /// <summary>This level pays its own rewards in place of the usual ones.</summary>
    public bool OverrideDefaultLevelRewards;

    public int SoftCurrency = 100;
    public int Experience = 100;
    public Permille ChestProgression = new(500);
    public FtueStep[] FtueSteps = [];

    /// <summary>What a task counts, over the whole village.</summary>
    public enum TaskType
    {
        Villagers = 0,

        /// <summary>Storeys of houses.</summary>
        Buildings = 1,
        Land = 2,

        /// <summary>Of the highest house.</summary>
        BuildingHeight = 3,

        /// <summary>Fields that are worked right now.</summary>
        FarmCount = 4,
    }

    public readonly record struct Task(TaskType Type, int Amount);

    /// <summary>Shows a new player where to build next.</summary>
    /// <param name="TaskIndex">The task in which it holds,</param>
    /// <param name="TaskProgress">and how much of that task is done then.</param>
    /// <param name="PlaceIndicatorOnHighestBuilding">On top of the highest house, whatever the coordinates say.</param>
    /// <param name="CanOnlyBuildOnIndicator">Every other tap does nothing.</param>
    public readonly record struct FtueStep(
        int TaskIndex, int TaskProgress, Vector3Int IndicatorCoordinates, bool PlaceIndicatorOnHighestBuilding = false,
        bool CanOnlyBuildOnIndicator = false);
}
