namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;

/// <summary>The base of changes of the slot that holds a certain chest.</summary>
public abstract class ChestSlotSaveStateCommand(ChestId id) : EnsureValidSlotAmountSaveStateCommand
{
    /// <summary>The chest's id as the record has it; empty for an invalid one.</summary>
    protected string Guid => id.Guid.ToString() ?? "";

    protected sealed override void Execute(ChestUnlocksSaveState record)
    {
        if (id.Guid.ToString() is { } guid)
            foreach (var slot in record.ChestUnlockSlots!)
            {
                if (slot?.Data is not { } data || data.Guid != guid) continue;
                Execute(slot, data);
                return;
            }

        WarnOfMissingSlot();
    }

    protected abstract void Execute(ChestUnlockSlotSaveState slot, ChestUnlockDataSaveState data);

    protected abstract void WarnOfMissingSlot();
}
