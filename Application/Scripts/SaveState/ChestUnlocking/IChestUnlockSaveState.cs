namespace Quandrel.Application.SaveState.ChestUnlocking;

/// <summary>The slots in which chests wait to open.</summary>
public interface IChestUnlockSaveState
{
    IEnumerable<IChestUnlockSlotSaveState> ChestUnlockSlots { get; }
    int TutorialChestsGiven { get; }
}
