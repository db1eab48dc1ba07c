namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has been shown how to place items.</summary>
public sealed class MarkItemTutorialSeenCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenItemTutorial = true;
}
