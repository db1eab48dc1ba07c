/*
 * Lists the reports the game can make about levels, upgrades, selling, boosts and rewards.
 * TimberFellAnalyticsController turns each call into one event, and LevelReports gathers the
 * figures for the start, end and leaving of a level.
 */
namespace Quandrel.TimberFell.Analytics;

using Quandrel.TimberFell.PowerUp;

/// <summary>What the game reports. Level numbers are counts of completed levels.</summary>
public interface ITimberFellAnalyticsController
{
    void SendLevelStarted(int totalLevelNumber);

    void SendLevelCompleted(int totalLevelNumber, TimeSpan passedTimeSinceLevelStart, float relativeStrength);

    void SendLevelLeftForHome(int totalLevelNumber, TimeSpan passedTimeSinceLevelStart, float levelProgress, float relativeStrength);

    void SendUpgradeCompleted(int totalLevelNumber, string type, bool byAd);

    /// <summary>
    /// The log count is divided by the capacity for the event, so 5 logs of 20 are reported as
    /// 0.25.
    /// </summary>
    void SendStartSellLogs(int totalLevelNumber, int backpackLogCount, int backpackCapacity, float levelProgress);

    void SendStopSellLogs(int totalLevelNumber, int backpackLogCount, int backpackCapacity, float levelProgress);

    void SendUpgradeUIOpen(int totalLevelNumber, float levelProgress);

    void SendUpgradeUIClose(int totalLevelNumber, float levelProgress);

    void SendCollectPower(int totalLevelNumber, PowerUpType powerUpType);

    void SendRewardUIOpen(int totalLevelNumber, bool hasAd);

    /// <summary>
    /// An ad that was watched outranks an error: with both flags set, the event says it was
    /// watched.
    /// </summary>
    void SendRewardUIClose(int totalLevelNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError);
}
