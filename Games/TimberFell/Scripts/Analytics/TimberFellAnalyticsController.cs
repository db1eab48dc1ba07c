/*
 * Maps each report to a named event with typed parameters. The public methods choose the name and
 * the parameters, and all of them end in Send, which puts the level number in front and passes the
 * event on. Both selling events share SendSelling, so their parameters stay alike. Ratios and
 * progress are rounded to two decimals on the way. The event names and the short words used as
 * values are what the receiving side sees, so renaming one splits its data.
 */
namespace Quandrel.TimberFell.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.TimberFell.PowerUp;
using Quandrel.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class TimberFellAnalyticsController(IAnalyticsController analyticsController) : ITimberFellAnalyticsController
{
    /// <summary>
    /// Shared by the opening and closing of the reward screen, so that both events carry the same
    /// type. The upgrade event has its own pair, "ad" and "coin".
    /// </summary>
    private const string WithAd = "ad", WithoutAd = "default";
    private const uint Decimals = 2;

    public void SendLevelStarted(int totalLevelNumber) => Send("tf_level_started", totalLevelNumber);

    public void SendLevelCompleted(int totalLevelNumber, TimeSpan passedTimeSinceLevelStart, float relativeStrength) =>
        Send("tf_level_completed", totalLevelNumber, Metrics.Duration(passedTimeSinceLevelStart), Ratio(relativeStrength));

    public void SendLevelLeftForHome(int totalLevelNumber, TimeSpan passedTimeSinceLevelStart, float levelProgress, float relativeStrength) =>
        Send("tf_level_left", totalLevelNumber, Metrics.Duration(passedTimeSinceLevelStart), Ratio(relativeStrength), Progress(levelProgress));

    public void SendUpgradeCompleted(int totalLevelNumber, string type, bool byAd) =>
        Send("tf_upgrade_done", totalLevelNumber, Dimensions.Type(type), Dimensions.Source(byAd ? "ad" : "coin"));

    public void SendStartSellLogs(int totalLevelNumber, int backpackLogCount, int backpackCapacity, float levelProgress) =>
        SendSelling("tf_start_sell_logs", totalLevelNumber, backpackLogCount, backpackCapacity, levelProgress);

    public void SendStopSellLogs(int totalLevelNumber, int backpackLogCount, int backpackCapacity, float levelProgress) =>
        SendSelling("tf_stop_sell_logs", totalLevelNumber, backpackLogCount, backpackCapacity, levelProgress);

    public void SendUpgradeUIOpen(int totalLevelNumber, float levelProgress) => Send("tf_upgrade_ui_open", totalLevelNumber, Progress(levelProgress));

    public void SendUpgradeUIClose(int totalLevelNumber, float levelProgress) =>
        Send("tf_upgrade_ui_close", totalLevelNumber, Progress(levelProgress));

    /// <summary>
    /// A kind of boost not listed here is still sent, as "(unknown)"; a new one needs its own case
    /// to be told apart.
    /// </summary>
    public void SendCollectPower(int totalLevelNumber, PowerUpType powerUpType) =>
        Send("tf_collect_power", totalLevelNumber, Dimensions.Type(powerUpType switch
    {
        PowerUpType.StrengthBoost => "strength",
        PowerUpType.SpeedBoost => "speed",
        _ => "(unknown)",
    }));

    public void SendRewardUIOpen(int totalLevelNumber, bool hasAd) =>
        Send("tf_reward_ui_open", totalLevelNumber, Dimensions.Type(hasAd ? WithAd : WithoutAd));

    /// <summary>
    /// The result is chosen in order: watched, then error, then skipped. Skipped therefore also
    /// covers a screen that had no ad to offer.
    /// </summary>
    public void SendRewardUIClose(int totalLevelNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError) =>
        Send("tf_reward_ui_close", totalLevelNumber, Dimensions.Type(hasAd ? WithAd : WithoutAd),
            Dimensions.Result(hasWatchedAd ? "watched" : hasWatchError ? "watch_error" : "skipped"));

    /// <summary>
    /// The cast comes before the division; between whole numbers, 7 logs of 20 would give 0 instead
    /// of 0.35.
    /// </summary>
    private void SendSelling(string name, int totalLevelNumber, int logs, int capacity, float levelProgress) =>
        Send(name, totalLevelNumber, Metrics.Count(logs), Ratio((float)logs / capacity), Progress(levelProgress));

    /// <summary>
    /// A third of a load, 0.3333, is sent as 0.33, which keeps the number of different values
    /// small.
    /// </summary>
    private static AnalyticsParameter Ratio(float value) => Metrics.Ratio(value.RoundToPrecision(Decimals));

    private static AnalyticsParameter Progress(float value) => Metrics.Progress(value.RoundToPrecision(Decimals));

    /// <summary>
    /// The level is placed first in every event, then the parameters in the order given: an upgrade
    /// by ad in level 3 sends level 3, the type, and "ad" as source.
    /// </summary>
    private void Send(string name, int level, params ReadOnlySpan<AnalyticsParameter> parameters) =>
        analyticsController.SendEvent(new(name, [Metrics.Level(level), .. parameters]), false);
}
