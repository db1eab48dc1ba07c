namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Runtime;

/// <summary>Sets when a chest will open, whether its timer ran before or not.</summary>
public sealed class StartTimeOnSlotSaveStateCommand(ChestId id, DateTime endTime) : ChestSlotSaveStateCommand(id)
{
    protected override void Execute(ChestUnlockSlotSaveState slot, ChestUnlockDataSaveState data) => data.EndTimeUtc = endTime;

    protected override void WarnOfMissingSlot() =>
        Log.Warning($"Was not able to locate slot with guid of:{Guid}");
}
