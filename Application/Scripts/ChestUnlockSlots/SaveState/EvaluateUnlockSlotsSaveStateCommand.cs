/*
 * Adds no change of its own: running it leaves only the base class's work on the slots, which
 * SetupController needs before reading them.
 */
namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.SaveState.ChestUnlocking;

/// <summary>Makes sure that there are slots.</summary>
public sealed class EvaluateUnlockSlotsSaveStateCommand : EnsureValidSlotAmountSaveStateCommand
{
    protected override void Execute(ChestUnlocksSaveState record) { }
}
