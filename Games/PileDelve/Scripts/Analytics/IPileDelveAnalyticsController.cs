/*
 * Lets the game report attempts, boosts and reward screens without knowing how events are named or
 * sent, which PileDelveAnalyticsController settles.
 */
namespace Quandrel.PileDelve.Analytics;

/// <summary>What the game reports. Level numbers begin with 1.</summary>
public interface IPileDelveAnalyticsController
{
    void SendGameStarted(int totalLevelNumber, int attemptNumber);

    void BoostActivated(int levelNumber);

    void SendGameWon(int totalLevelNumber, int attemptNumber, int tapCount);

    void SendGameFailed(int totalLevelNumber, int attemptNumber, int tapCount);

    void SendRewardUIOpen(int levelNumber, int attemptNumber, bool hasAd);

    /// <summary>
    /// With both of the last two flags false, the close is reported as skipped.
    /// </summary>
    void SendRewardUIClose(int levelNumber, int attemptNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError);
}
