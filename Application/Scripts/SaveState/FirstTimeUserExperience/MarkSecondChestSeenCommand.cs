namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has seen a second chest.</summary>
public sealed class MarkSecondChestSeenCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenSecondChest = true;
}
