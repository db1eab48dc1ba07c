/*
 * Gives each report its event name and parameters and passes it to the application's analytics
 * controller. Run and reward reports go through SendRun, which puts level and attempt in front;
 * the upgrade report goes straight to Send and carries neither.
 */
namespace Quandrel.FuseSprint.FuseSprintAnalytics;

using Quandrel.Application.Analytics;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class FuseSprintAnalyticsController(IAnalyticsController _analyticsController) : IFuseSprintAnalyticsController
{
    public void SendRunStarted(int levelNumber, int attemptNumber) => SendRun("fs_run_started", levelNumber, attemptNumber);

    public void SendRunFinished(int levelNumber, int attemptNumber) => SendRun("fs_run_finished", levelNumber, attemptNumber);

    public void SendRunFailed(int levelNumber, int attemptNumber) => SendRun("fs_run_failed", levelNumber, attemptNumber);

    /// <summary>
    /// The upgrade type goes out as it is given; whatever was not gained by an ad counts as coin.
    /// </summary>
    public void SendUpgradeDone(string upgradeType, bool byAd) =>
        Send("fs_upgrade_done", Dimensions.Type(upgradeType), Dimensions.Source(byAd ? "ad" : "coin"));

    public void SendRewardUIOpen(int levelNumber, int attemptNumber, bool hasAd) =>
        SendRun("fs_reward_ui_open", levelNumber, attemptNumber, TypeOf(hasAd));

    /// <summary>
    /// A watched ad outranks an error: with both flags set the result is "watched", and with
    /// neither it is "skipped".
    /// </summary>
    public void SendRewardUIClose(int levelNumber, int attemptNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError) => SendRun(
        "fs_reward_ui_close", levelNumber, attemptNumber, TypeOf(hasAd),
        Dimensions.Result(hasWatchedAd ? "watched" : hasWatchError ? "watch_error" : "skipped"));

    /// <summary>
    /// Shared by opening and closing, so that both events name the type alike.
    /// </summary>
    private static AnalyticsParameter TypeOf(bool hasAd) => Dimensions.Type(hasAd ? "ad" : "default");

    /// <summary>
    /// Without extras the event carries level and attempt alone.
    /// </summary>
    private void SendRun(string name, int levelNumber, int attemptNumber, params AnalyticsParameter[] more) =>
        Send(name, [Metrics.Level(levelNumber), Metrics.Attempt(attemptNumber), .. more]);

    private void Send(string name, params AnalyticsParameter[] parameters) => _analyticsController.SendEvent(new(name, parameters), false);
}
