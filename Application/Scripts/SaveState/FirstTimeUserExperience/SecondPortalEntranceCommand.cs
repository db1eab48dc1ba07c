namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has gone back to a game from the home.</summary>
public sealed class SecondPortalEntranceCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.SecondPortalEntranceDone = true;
}
