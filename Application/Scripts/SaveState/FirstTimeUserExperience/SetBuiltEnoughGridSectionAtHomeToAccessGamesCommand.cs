namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has built enough of the home to enter games.</summary>
public sealed class SetBuiltEnoughGridSectionAtHomeToAccessGamesCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasBuiltEnoughGridSectionAtHomeToAccessGames = true;
}
