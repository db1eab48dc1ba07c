namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Runtime;

/// <summary>Remembers that the player has seen a chest in its slot.</summary>
public sealed class MarkSlotAsBeingSeenSaveStateCommand(ChestId id) : ChestSlotSaveStateCommand(id)
{
    protected override void Execute(ChestUnlockSlotSaveState slot, ChestUnlockDataSaveState data) => data.HasSlotBeenSeen = true;

    protected override void WarnOfMissingSlot() =>
        Log.Warning($"Was not able to mark slot as being seen:{Guid}");
}
