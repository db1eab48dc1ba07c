namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has paid towards a section of the home.</summary>
public sealed class SetSpentSoftCurrencyOnAnyGridSectionCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSpentSoftCurrencyOnAnyGridSection = true;
}
