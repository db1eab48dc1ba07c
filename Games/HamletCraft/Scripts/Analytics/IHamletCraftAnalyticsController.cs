namespace Quandrel.HamletCraft.Analytics;

/// <summary>What the game reports. Level numbers begin with 1.</summary>
public interface IHamletCraftAnalyticsController
{
    void SendLevelStarted(int levelNumber);

    void SendTaskComplete(
        int levelNumber, int taskID, HamletCraftLevelData.TaskType taskType, int groundBlockCount, int buildingBlockCount, int coins);

    void SendLevelWon(int levelNumber, int groundBlockCount, int buildingBlockCount, int coins);
}
