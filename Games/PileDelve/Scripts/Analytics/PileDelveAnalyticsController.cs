/*
 * Gives each report an event name beginning with "pd_" and wraps its numbers as level, attempt and
 * count metrics. The public methods keep no state and only choose name and parameters; all of them
 * go through Send, which builds the event and passes it to the shared analytics controller.
 * Callers must hand in level numbers that already begin with 1, because nothing is added here.
 */
namespace Quandrel.PileDelve.Analytics;

using Quandrel.Application.Analytics;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class PileDelveAnalyticsController(IAnalyticsController analyticsController) : IPileDelveAnalyticsController
{
    private const string WithAd = "ad", WithoutAd = "default";

    public void SendGameStarted(int totalLevelNumber, int attemptNumber) =>
        Send("pd_level_started", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber));

    public void BoostActivated(int levelNumber) => Send("pd_boost_activated", Metrics.Level(levelNumber));

    public void SendGameWon(int totalLevelNumber, int attemptNumber, int tapCount) =>
        Send("pd_level_won", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber), Metrics.Count(tapCount));

    public void SendGameFailed(int totalLevelNumber, int attemptNumber, int tapCount) =>
        Send("pd_level_failed", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber), Metrics.Count(tapCount));

    /// <summary>The two types are the other way round than at the closing: whoever reads the reports counts on it.</summary>
    public void SendRewardUIOpen(int levelNumber, int attemptNumber, bool hasAd) =>
        Send("pd_reward_ui_open", Metrics.Level(levelNumber), Metrics.Attempt(attemptNumber), Dimensions.Type(hasAd ? WithoutAd : WithAd));

    /// <summary>
    /// A watched video outranks an error: with both flags true the result is "watched", and
    /// "skipped" is left only when both are false.
    /// </summary>
    public void SendRewardUIClose(int levelNumber, int attemptNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError) =>
        Send("pd_reward_ui_close", Metrics.Level(levelNumber), Metrics.Attempt(attemptNumber), Dimensions.Type(hasAd ? WithAd : WithoutAd),
            Dimensions.Result(hasWatchedAd ? "watched" : hasWatchError ? "watch_error" : "skipped"));

    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), false);
}
