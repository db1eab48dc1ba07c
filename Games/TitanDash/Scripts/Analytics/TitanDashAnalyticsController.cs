/*
 * Translates each call into one named event with its parameters and hands it to the analytics
 * controller through Send. It keeps no state: callers supply level, attempt and amounts each time.
 * Level turns indices into numbers, Source turns enums into text, and SendUpgrade serves both
 * upgrades. The general parameters Count and Ratio mean different things from event to event, so
 * they can be read only together with the event's name.
 */
namespace Quandrel.TitanDash.Analytics;

using Quandrel.Application.Analytics;
using static Quandrel.Application.Analytics.AnalyticsParameters;
using static Quandrel.TitanDash.TitanDashStatic;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class TitanDashAnalyticsController(IAnalyticsController analyticsController) : ITitanDashAnalyticsController
{
    public void ShowMenu(int level, int attempt) => Send("tq_show_menu", Level(level), Metrics.Attempt(attempt));

    public void StartLevel(int level, int attempt) => Send("tq_start_level", Level(level), Metrics.Attempt(attempt));

    public void StartFight(int level, int attempt, float ratio) =>
        Send("tq_start_fight", Level(level), Metrics.Attempt(attempt), Metrics.Ratio(ratio));

    /// <summary>
    /// Count is the runner's size here, and Ratio his own remaining health; in the event for a
    /// death in the fight, Ratio is the titan's.
    /// </summary>
    public void FightWon(int level, int attempt, int size, float ratio) =>
        Send("tq_fight_won", Level(level), Metrics.Ratio(ratio), Metrics.Attempt(attempt), Metrics.Count(size));

    /// <summary>
    /// The share of the road goes out as Ratio just as it comes in, without scaling.
    /// </summary>
    public void PlayerDiedRunning(int level, int attempt, int size, float completePercentage, DeathSource source) =>
        Send("tq_player_died_running",
            Level(level), Source(source), Metrics.Attempt(attempt), Metrics.Count(size), Metrics.Ratio(completePercentage));

    public void PlayerDiedFighting(int level, int attempt, int size, float ratio) =>
        Send("tq_player_died_fighting", Level(level), Metrics.Ratio(ratio), Metrics.Attempt(attempt), Metrics.Count(size));

    /// <summary>
    /// What the wall hit came to travels as the source, and Count holds the coins collected, not a
    /// size.
    /// </summary>
    public void WinResultScreen(int level, int attempt, ScoreWallHitState wallHit, float multiplier, int coinsCollected, int coinsInBank) =>
        Send("tq_win_result_screen", Level(level), Metrics.Multiplier(multiplier), Metrics.Attempt(attempt),
            Metrics.Count(coinsCollected), Metrics.GameCurrency(coinsInBank), Source(wallHit));

    public void KickLevelUpgrade(int kickLevel, int level, int attempt, int cost, int coinsInBank, PurchaseSource source) =>
        SendUpgrade("tq_kick_level_upgrade", kickLevel, level, attempt, cost, coinsInBank, source);

    public void WallLevelUpgrade(int wallLevel, int level, int attempt, int cost, int coinsInBank, PurchaseSource source) =>
        SendUpgrade("tq_wall_level_upgrade", wallLevel, level, attempt, cost, coinsInBank, source);

    public void CloseFailScreen(int level, int attempt, CloseSource source, float completePercentage) =>
        Send("tq_close_fail_screen", Level(level), Metrics.Attempt(attempt), Metrics.Ratio(completePercentage), Source(source));

    public void ReviveAdRewarded(int level, int attempt, DeathSource source, float completePercentage) =>
        Send("tq_revive_ad_rewarded", Level(level), Metrics.Attempt(attempt), Metrics.Ratio(completePercentage), Source(source));

    public void WinResultScreenClose(int level, int attempt) => Send("tq_win_result_screen_close", Level(level), Metrics.Attempt(attempt));

    /// <summary>
    /// Count is the reward here, beside the multiplier and the coins in the bank.
    /// </summary>
    public void WinAdMultiplierRewarded(int level, int attempt, int multiplier, int reward, int coinsInBank) =>
        Send("tq_win_screen_multiplier_ad_rewarded", Level(level), Metrics.Attempt(attempt), Metrics.Multiplier(multiplier),
            Metrics.Count(reward), Metrics.GameCurrency(coinsInBank));

    public void EnterRageMode(int level, int attempt, float completePercentage) =>
        Send("tq_enter_rage_mode", Level(level), Metrics.Attempt(attempt), Metrics.Ratio(completePercentage));

    /// <summary>
    /// Index 0 is reported as level 1. Callers must pass the index, or the number is one too high;
    /// attempts, in contrast, go out as given.
    /// </summary>
    private static AnalyticsParameter Level(int index) => Metrics.Level(index + 1);

    /// <summary>
    /// Sends the name of the enum member, so renaming a member of DeathSource, CloseSource,
    /// PurchaseSource or ScoreWallHitState changes the reported value.
    /// </summary>
    private static AnalyticsParameter Source<T>(T source) where T : struct, Enum => Dimensions.Source(source.ToString());

    /// <summary>
    /// Upgrade levels count from 0 as well: kick level 1 bought at level index 7 is reported as
    /// Count 2 and level 8.
    /// </summary>
    private void SendUpgrade(string name, int upgradeLevel, int level, int attempt, int cost, int coinsInBank, PurchaseSource source) =>
        Send(name, Metrics.Count(upgradeLevel + 1), Level(level), Metrics.Attempt(attempt), Metrics.CurrencyCost(cost),
            Metrics.GameCurrency(coinsInBank), Source(source));

    /// <summary>
    /// The one way out for all events, so a parameter that every event should carry can be added
    /// here.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), false);
}
