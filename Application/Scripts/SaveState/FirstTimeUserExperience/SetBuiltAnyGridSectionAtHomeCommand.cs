namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has built a section of the home.</summary>
public sealed class SetBuiltAnyGridSectionAtHomeCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasBuiltAnyGridSectionAtHome = true;
}
