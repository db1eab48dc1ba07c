namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has built enough of the home to enter the house.</summary>
public sealed class SetBuiltEnoughGridSectionAtHomeToAccessTheHouseCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse = true;
}
