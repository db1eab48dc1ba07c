/*
 * Covers the start of a run, its two outcomes, upgrades, and the opening and closing of the reward
 * window.
 */
namespace Quandrel.FuseSprint.FuseSprintAnalytics;

/// <summary>What the game reports. Level and attempt numbers begin with 1.</summary>
public interface IFuseSprintAnalyticsController
{
    void SendRunStarted(int levelNumber, int attemptNumber);

    void SendRunFinished(int levelNumber, int attemptNumber);

    void SendRunFailed(int levelNumber, int attemptNumber);

    /// <summary>
    /// False for byAd means that coins paid for it.
    /// </summary>
    void SendUpgradeDone(string upgradeType, bool byAd);

    void SendRewardUIOpen(int levelNumber, int attemptNumber, bool hasAd);

    void SendRewardUIClose(int levelNumber, int attemptNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError);
}
