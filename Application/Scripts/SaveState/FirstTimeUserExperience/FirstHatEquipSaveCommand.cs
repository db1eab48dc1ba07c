namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Stores whether the player has been given the first hat to wear.</summary>
public sealed class FirstHatEquipSaveCommand(bool isDone) : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.FirstHatEquipDone = isDone;
}
