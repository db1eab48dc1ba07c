namespace Quandrel.Application.SaveState.ChestUnlocking;

/// <summary>The base of changes of the chest slots. The document has at least three after the first of them.</summary>
public abstract class EnsureValidSlotAmountSaveStateCommand : ApplicationSaveStateCommand
{
    private const int SlotAmount = 3;

    protected sealed override void Execute(ApplicationSaveState saveState)
    {
        var record = saveState.ChestUnlocks ??= new();
        var slots = record.ChestUnlockSlots ??= [];
        while (slots.Count < SlotAmount) slots.Add(new());
        Execute(record);
    }

    protected abstract void Execute(ChestUnlocksSaveState record);
}
