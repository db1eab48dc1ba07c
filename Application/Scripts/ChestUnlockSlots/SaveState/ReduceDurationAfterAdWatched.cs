/*
 * Moves the saved end time of a chest forward and leaves its duration as it is, so a timer started
 * anew runs in full.
 */
namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Runtime;

/// <summary>Lets a running timer end sooner.</summary>
public sealed class ReduceDurationAfterAdWatched(ChestId id, TimeSpan reduction) : ChestSlotSaveStateCommand(id)
{
    protected override void Execute(ChestUnlockSlotSaveState slot, ChestUnlockDataSaveState data)
    {
        // An end at 12:00 less 30 minutes becomes 11:30. It may fall into the past, which counts
        // as ready.
        if (data.EndTimeUtc is { } endTime) data.EndTimeUtc = endTime - reduction;
        else Log.Warning($"Cannot reduce duration of {Guid} as it has not started yet");
    }

    protected override void WarnOfMissingSlot() =>
        Log.Warning($"Was not able to locate slot with guid of:{Guid}");
}
