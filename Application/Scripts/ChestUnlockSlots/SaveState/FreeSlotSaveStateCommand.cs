/*
 * Clears the data of the slot that the base class finds by the chest's id. The slot itself stays
 * in the record.
 */
namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Runtime;

/// <summary>Empties the slot of a chest.</summary>
public sealed class FreeSlotSaveStateCommand(ChestId id) : ChestSlotSaveStateCommand(id)
{
    /// <summary>
    /// Null is what marks a slot as empty for OccupyFirstAvailableSlotSaveStateCommand.
    /// </summary>
    protected override void Execute(ChestUnlockSlotSaveState slot, ChestUnlockDataSaveState data) => slot.Data = null;

    protected override void WarnOfMissingSlot() =>
        Log.Warning($"Was not able to locate slot with guid of:{Guid}");
}
