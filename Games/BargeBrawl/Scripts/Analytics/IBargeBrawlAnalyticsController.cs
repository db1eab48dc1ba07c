/*
 * Declares the reports a level makes on its way: its start, each enemy raft sunk, the look at the
 * home island, and its end. Many of the arguments are integers side by side, so two that are
 * swapped still compile.
 */
namespace Quandrel.BargeBrawl;

/// <summary>What the game reports. Levels and attempts are counted from 1.</summary>
public interface IBargeBrawlAnalyticsController
{
    void SendLevelStart(int totalLevelNumber, int attemptNumber);

    void SendEnemyRaftDefeat(
        int totalLevelNumber, int attemptNumber, int killCount, int playerRaftSize, int playerCannonCount, TimeSpan levelDuration);

    void SendHomeIslandFocus(int totalLevelNumber, int attemptNumber, int playerRaftSize, int playerCannonCount, TimeSpan levelDuration);

    void SendLevelWin(
        int totalLevelNumber, int attemptNumber, int playerRaftSize, int playerCannonCount, int enemyRaftsLeftCount, TimeSpan levelDuration);

    void SendLevelFail(int totalLevelNumber, int attemptNumber, int killCount, TimeSpan levelDuration);

    void SendLevelCancel(int totalLevelNumber, int attemptNumber, int killCount, int playerRaftSize, TimeSpan levelDuration);
}
