namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.SaveState.ChestUnlocking;

/// <summary>Counts one of the first chests, which open faster.</summary>
public sealed class IncreaseTutorialChestsGiven : EnsureValidSlotAmountSaveStateCommand
{
    protected override void Execute(ChestUnlocksSaveState record) => record.TutorialChestsGiven++;
}
