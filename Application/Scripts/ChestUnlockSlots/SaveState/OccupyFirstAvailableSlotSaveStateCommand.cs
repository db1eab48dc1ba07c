/*
 * Stores the chest's id, type and duration in the first slot without data. No end time is set, as
 * the timer starts with a later command.
 */
namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Runtime;

/// <summary>Puts a chest into the first empty slot; its timer does not run yet.</summary>
public sealed class OccupyFirstAvailableSlotSaveStateCommand(ChestId id, string config, TimeSpan duration) : EnsureValidSlotAmountSaveStateCommand
{
    protected override void Execute(ChestUnlocksSaveState record)
    {
        // Without an id or an empty slot it only warns; the caller must read the state to learn of
        // it. The cast drops fractions: 90.9 seconds become 90.
        if (id.Guid.ToString() is { } guid && record.ChestUnlockSlots!.Find(static slot => slot is { Data: null }) is { } free)
            free.Data = new() { Guid = guid, Config = config, DurationInSeconds = (int)duration.TotalSeconds };
        else Log.Warning("Was not able to succesfully save chest to chest unlock slot");
    }
}
