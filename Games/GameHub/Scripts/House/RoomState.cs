/*
 * Holds the changing state of one room and reports each change to its subscribers. A room runs
 * from locked, through teased, to paid with StartUnlock, which only sets an end time;
 * UpdateUnlockTimerStatus later notes that this time has passed, and CompleteUnlock finally
 * unlocks it. Passing the end time does not unlock the room by itself. The teaser depends on the
 * room before, so it has to be refreshed with UpdateTeaserBasedOnPreviousRoom when either room
 * changes.
 */
namespace Quandrel.GameHub.House;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Time;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IRoomState"/>
public sealed class RoomState(
    int roomIndex,
    int styleIndex,
    int requiredPlayerLevel,
    int unlockCost,
    TimeSpan unlockDuration,
    ReadOnlyReactiveProperty<bool> canBeUnlocked,
    bool isLocked,
    bool isTeased,
    Option<DateTime> unlockEndTime,
    Option<GameId> assignedGame) : IRoomState
{
    /// <summary>
    /// _isPastUnlockEndTime starts false even if the given end time is long over, and only
    /// UpdateUnlockTimerStatus raises it. Nothing here sets it back.
    /// </summary>
    private readonly ReactiveProperty<bool> _isLocked = new(isLocked), _isTeased = new(isTeased), _isPastUnlockEndTime = new(false);
    private readonly ReactiveProperty<Option<DateTime>> _unlockEndTime = new(unlockEndTime);
    private readonly ReactiveProperty<Option<GameId>> _assignedGame = new(assignedGame);

    public int RoomIndex { get; } = roomIndex;
    public int StyleIndex { get; } = styleIndex;
    public int RequiredPlayerLevel { get; } = requiredPlayerLevel;
    public int UnlockCost { get; } = unlockCost;
    public TimeSpan UnlockDuration { get; } = unlockDuration;
    public ReadOnlyReactiveProperty<bool> IsLocked => _isLocked;
    public ReadOnlyReactiveProperty<bool> IsTeased => _isTeased;
    public ReadOnlyReactiveProperty<bool> CanBeUnlocked { get; } = canBeUnlocked;
    public ReadOnlyReactiveProperty<Option<DateTime>> UnlockEndTime => _unlockEndTime;
    public ReadOnlyReactiveProperty<bool> IsPastUnlockEndTime => _isPastUnlockEndTime;
    public ReadOnlyReactiveProperty<Option<GameId>> AssignedGame => _assignedGame;

    public void StartUnlock(DateTime unlockEndTime) => _unlockEndTime.Value = new(unlockEndTime);

    /// <summary>
    /// Does not look at the end time; whether the room is due is for the caller to check.
    /// </summary>
    public void CompleteUnlock() => _isLocked.Value = false;

    public void AssignGame(GameId gameId) => _assignedGame.Value = new(gameId);

    public void RemoveGame() => _assignedGame.Value = default;

    /// <summary>A room is shown to be next as soon as the one before it is paid for.</summary>
    public void UpdateTeaserBasedOnPreviousRoom(IRoomState previousRoom) =>
        _isTeased.Value = IsLocked.CurrentValue && (!previousRoom.IsLocked.CurrentValue || previousRoom.UnlockEndTime.CurrentValue.HasValue);

    /// <summary>
    /// Meant to be called repeatedly: without an end time the loop body does not run, and setting
    /// true again notifies nobody. The exact end counts as past, so an end of 12:00:00 is reached
    /// at 12:00:00.
    /// </summary>
    public void UpdateUnlockTimerStatus(ITimeController timeController)
    {
        foreach (var end in _unlockEndTime.Value)
            if (timeController.UtcNow >= end) _isPastUnlockEndTime.Value = true;
    }

    public void ReduceBuildTimer(DateTime newEndTime, ITimeController timeController)
    {
        // The new end is stored before the check, so that one which is already over is reported at
        // once and not only at the next regular check.
        StartUnlock(newEndTime);
        UpdateUnlockTimerStatus(timeController);
    }
}
