namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has been shown the chest slots.</summary>
public sealed class MarkChestSlotTutorialSeenCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenChestSlotTutorial = true;
}
