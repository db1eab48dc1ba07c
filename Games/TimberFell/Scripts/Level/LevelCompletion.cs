/*
 * Takes a level from free play to its paid reward. The flow waits for the player to enter the next
 * level's zone, sells the logs he still has, counts the level as completed and then pays. The
 * order matters, because the season and strength questions and the analytics need the count from
 * before the completion. Coins are stored before the reward screen opens, while the mirrored
 * counters catch up later.
 */
namespace Quandrel.TimberFell.Level;

using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>Waits until the player walks on to the next level, and pays him for this one.</summary>
public sealed class LevelCompletion(
    ILevelController levelController,
    ITriggerZonesController triggerZonesController,
    IWoodLogsController woodLogsController,
    IEconomyController economyController,
    IPrizeController prizeController,
    ISaveStateController saveStateController,
    IJoystickController joystickController,
    IUIController uiController,
    IUIBlockerController uiBlockerController,
    ITimberFellAnalyticsController analyticsController,
    LevelReports reports,
    LevelTask task)
{
    private const string CHEST_SOURCE = "tf";
    private const float ChestDelay = 0.05f;

    public async Task LevelCompleteFlow(CancellationToken ct)
    {
        // Read before the command below counts this level, so both reward events carry the earlier
        // number.
        int levelsBefore = saveStateController.GetCompletedTimberFellLevels();
        joystickController.SetJoystickEnabled(true);
        // The finally block turns the joystick off even when the wait is cancelled.
        try { await triggerZonesController.WaitUntilPlayerEnteredNextLevelZone(ct); }
        finally { joystickController.SetJoystickEnabled(false); }

        triggerZonesController.SetWaypointsAllowed(false);
        woodLogsController.StopCollecting();
        // The block covers just the sale and is lifted even if that fails.
        using (uiBlockerController.AddUIBlock(UIBlockType.Blocked)) await triggerZonesController.SellAllRemainingLogs(ct);

        // Both questions are answered from the stored count while the command is being built, thus
        // before it can change that count.
        saveStateController.ModifyState(new CompleteTimberFellLevelCommand(
            levelController.IsCurrentLevelLastInSeason, levelController.IsCurrentLevelLastBeforeReferenceStrengthUpdate),
            SerializationTime.NextFrame);
        reports.SendLevelCompletedAnalytics();
        // Without a loaded level config there are no rewards, and the flow ends here.
        foreach (var rewards in levelController.LevelRewards) await PayRewards(rewards, levelsBefore, ct);
    }

    private async Task PayRewards(LevelRewards rewards, int levelsBefore, CancellationToken ct)
    {
        economyController.GainLevelReward(rewards.GameCurrency);
        // The handle pays on top of the coins stored above: with a GameCurrency of 40, an increase
        // by 1 adds another 40.
        var winnings = prizeController.Pay(new(rewards.SoftCurrency, rewards.ExperienceAmount, ExperienceSource.TIMBERFELL_WIN)
        {
            Task = task.Current, GameEconomy = economyController.CreateEconomyHandle(rewards.GameCurrency), IsCountedAtOnce = true,
        });
        bool hasAd = winnings.Doubling.HasVideo;
        analyticsController.SendRewardUIOpen(levelsBefore, hasAd);
        var screen = new LevelRewardsUIHandle(rewards.SoftCurrency, rewards.GameCurrency, () => winnings.ShowExperience(ct), winnings.Doubling);
        await uiController.ShowUI(screen, ct);
        var result = screen.Result.Value;
        analyticsController.SendRewardUIClose(levelsBefore, hasAd,
            result == LevelRewardsUIHandle.ResultType.Watched, result == LevelRewardsUIHandle.ResultType.WatchError);

        // Brings the coins stored before the screen into the counters, whether or not a video
        // raised them.
        economyController.UpdateFromSaveState();
        await winnings.ShowChests(CHEST_SOURCE, ct, ChestDelay);
    }
}
