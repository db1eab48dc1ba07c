/*
 * Builds a named event with its metrics and dimensions for each report and hands it to the
 * application's analytics controller. The public methods differ only in the name and parameters
 * they choose; all of them go out through Send. Levels and attempts are passed on as they come, so
 * the caller has to count them from 1.
 */
namespace Quandrel.SplashChute.Analytics;

using System.Globalization;
using Quandrel.Application.Analytics;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class SplashChuteAnalyticsController(IAnalyticsController _analyticsController) : ISplashChuteAnalyticsController
{
    public void SendSlideStarted(int totalLevelNumber, int attemptNumber) =>
        Send("sp_level_started", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber));

    /// <summary>
    /// The place travels as a text dimension, 2 becoming "Rank 2"; the invariant culture keeps that
    /// text the same in every language.
    /// </summary>
    public void SendSlideWon(int totalLevelNumber, int attemptNumber, int rank, TimeSpan duration, double flyRatio) =>
        Send("sp_level_won", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber),
            Dimensions.Rank(string.Format(CultureInfo.InvariantCulture, "Rank {0}", rank)), Metrics.Duration(duration), Metrics.Ratio(flyRatio));

    public void SendSlideFailed(int totalLevelNumber, int attemptNumber, TimeSpan duration, double flyRatio) =>
        Send("sp_level_failed", Metrics.Level(totalLevelNumber), Metrics.Attempt(attemptNumber), Metrics.Duration(duration), Metrics.Ratio(flyRatio));

    public void SendRewardUIOpen(int levelNumber, int attemptNumber, bool hasAd) =>
        Send("sp_reward_ui_open", Metrics.Level(levelNumber), Metrics.Attempt(attemptNumber), TypeOf(hasAd));

    /// <summary>
    /// A watched ad outweighs an error: the result is watch_error only if nothing was watched, and
    /// skipped if neither flag is set, even where no ad was on offer.
    /// </summary>
    public void SendRewardUIClose(int levelNumber, int attemptNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError) =>
        Send("sp_reward_ui_close", Metrics.Level(levelNumber), Metrics.Attempt(attemptNumber), TypeOf(hasAd),
            Dimensions.Result(hasWatchedAd ? "watched" : hasWatchError ? "watch_error" : "skipped"));

    private static AnalyticsParameter TypeOf(bool hasAd) => Dimensions.Type(hasAd ? "ad" : "default");

    private void Send(string name, params AnalyticsParameter[] parameters) => _analyticsController.SendEvent(new(name, parameters), false);
}
