/*
 * Gathers the figures for three level events from the save, the clock, the level and the player,
 * and passes them to the analytics controller. The start is reported once per level, guarded by a
 * tracked count in the save; the other two go out on every call. All three read the completed
 * count at the moment of the call, so calling before or after that count rises changes the number
 * sent.
 */
namespace Quandrel.TimberFell.Analytics;

using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;

/// <summary>Tells when a level begins, ends, and is left.</summary>
public sealed class LevelReports(
    ITimberFellAnalyticsController analyticsController,
    ISaveStateController saveStateController,
    ITimeController timeController,
    ILevelController levelController,
    IPlayerCharacterController playerCharacterController)
{
    private const uint Decimals = 2;

    private int CompletedLevelCount => saveStateController.GetCompletedTimberFellLevels();

    /// <summary>
    /// Without a record there is no start date, and the time is zero.
    /// </summary>
    private TimeSpan PassedTimeSinceLevelStartOrZero =>
        saveStateController.GetTimberFellSaveState().Match(record => timeController.UtcNow - record.CurrentLevelStartDate,
            static () => TimeSpan.Zero);

    /// <summary>A level that is taken up again was reported before.</summary>
    public void SendLevelStartedAnalytics()
    {
        // Equal counts mean this level's start is already reported. With no record at all the
        // check is false, and the report goes out.
        if (saveStateController.GetTimberFellSaveState().Exists(static record => record.CompletedLevelCount == record.TrackedLevelCount)) return;
        saveStateController.ModifyState(new UpdateTrackedLevelTimberFellCommand(timeController.UtcNow), SerializationTime.NextFrame);
        analyticsController.SendLevelStarted(CompletedLevelCount);
    }

    public void SendLevelCompletedAnalytics() => analyticsController.SendLevelCompleted(
        CompletedLevelCount, PassedTimeSinceLevelStartOrZero, playerCharacterController.GetRelativePlayerStrength());

    /// <summary>
    /// Progress is rounded here already; the strength goes on as it is and is rounded by
    /// TimberFellAnalyticsController.
    /// </summary>
    public void SendLevelSuspendedAnalytics() => analyticsController.SendLevelLeftForHome(
        CompletedLevelCount, PassedTimeSinceLevelStartOrZero, levelController.CurrentLevelProgress.RoundToPrecision(Decimals),
        playerCharacterController.GetRelativePlayerStrength());
}
