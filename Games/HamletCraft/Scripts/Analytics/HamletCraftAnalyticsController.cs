/*
 * Gives each happening in the village an event name and parameters and hands them to the shared
 * analytics controller through Send. Finished tasks and won levels both end with the figures from
 * Village, so they describe the village alike.
 */
namespace Quandrel.HamletCraft.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the village into events.</summary>
public sealed class HamletCraftAnalyticsController(IAnalyticsController analyticsController) : IHamletCraftAnalyticsController
{
    public void SendLevelStarted(int levelNumber) => Send("hc_level_started", Metrics.Level(levelNumber));

    public void SendTaskComplete(
        int levelNumber, int taskID, HamletCraftLevelData.TaskType taskType, int groundBlockCount, int buildingBlockCount, int coins) =>
        Send("hc_task_complete", [
            Metrics.Level(levelNumber), Dimensions.Id(taskID.ToInvariantString()), Dimensions.Type(taskType.ToString()),
            .. Village(groundBlockCount, buildingBlockCount, coins),
        ]);

    public void SendLevelWon(int levelNumber, int groundBlockCount, int buildingBlockCount, int coins) =>
        Send("hc_level_won", [Metrics.Level(levelNumber), .. Village(groundBlockCount, buildingBlockCount, coins)]);

    /// <summary>
    /// Gives the number of blocks, the share of them that are buildings, and the coins. Six pieces
    /// of land and two building blocks make a count of 8 and a ratio of .25; without blocks the
    /// ratio is 0 instead of a division by zero.
    /// </summary>
    private static AnalyticsParameter[] Village(int groundBlockCount, int buildingBlockCount, int coins)
    {
        int count = groundBlockCount + buildingBlockCount;
        return [Metrics.Count(count), Metrics.Ratio(count == 0 ? 0 : buildingBlockCount / (float)count), Metrics.GameCurrency(coins)];
    }

    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), false);
}
