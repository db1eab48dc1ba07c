namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has entered the hub.</summary>
public sealed class MarkGameHubSeenCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenGameHub = true;
}
