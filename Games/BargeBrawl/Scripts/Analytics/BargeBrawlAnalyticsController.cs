/*
 * Gives each game event its name and a list of shared metrics, then passes it on to the analytics
 * service. The public methods differ in which numbers they take, and all of them end in Send,
 * which wraps name and parameters into one event. Nothing is kept between calls, so the caller
 * must hand in the numbers as they stand at the moment of the event.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.Analytics;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class BargeBrawlAnalyticsController(IAnalyticsController _analyticsController) : IBargeBrawlAnalyticsController
{
    public void SendLevelStart(int totalLevelNumber, int attemptNumber) =>
        Send("bb_level_start", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber));

    public void SendEnemyRaftDefeat(
        int totalLevelNumber, int attemptNumber, int killCount, int playerRaftSize, int playerCannonCount, TimeSpan levelDuration) =>
        Send("bb_enemy_raft_defeat", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber), Metrics.Count(killCount),
            Metrics.Progress(playerRaftSize), Metrics.Ratio(playerCannonCount), Metrics.Duration(levelDuration));

    public void SendHomeIslandFocus(int totalLevelNumber, int attemptNumber, int playerRaftSize, int playerCannonCount, TimeSpan levelDuration) =>
        Send("bb_home_island_focus", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber),
            Metrics.Progress(playerRaftSize), Metrics.Ratio(playerCannonCount), Metrics.Duration(levelDuration));

    /// <summary>
    /// Raft size goes into Progress and the cannons into Ratio, as the plain integers that come in.
    /// Count holds the enemy rafts left here, whereas defeat, fail and cancel put the kills there:
    /// with 5 enemies and 3 sunk, a win sends 2 and a loss sends 3.
    /// </summary>
    public void SendLevelWin(
        int totalLevelNumber, int attemptNumber, int playerRaftSize, int playerCannonCount, int enemyRaftsLeftCount, TimeSpan levelDuration) =>
        Send("bb_level_win", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber),
            Metrics.Progress(playerRaftSize), Metrics.Ratio(playerCannonCount), Metrics.Duration(levelDuration), Metrics.Count(enemyRaftsLeftCount));

    public void SendLevelFail(int totalLevelNumber, int attemptNumber, int killCount, TimeSpan levelDuration) =>
        Send("bb_level_fail", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber), Metrics.Count(killCount),
            Metrics.Duration(levelDuration));

    public void SendLevelCancel(int totalLevelNumber, int attemptNumber, int killCount, int playerRaftSize, TimeSpan levelDuration) =>
        Send("bb_level_cancel", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber), Metrics.Count(killCount),
            Metrics.Progress(playerRaftSize), Metrics.Duration(levelDuration));

    private void Send(string name, params AnalyticsParameter[] parameters) => _analyticsController.SendEvent(new(name, parameters), false);
}
