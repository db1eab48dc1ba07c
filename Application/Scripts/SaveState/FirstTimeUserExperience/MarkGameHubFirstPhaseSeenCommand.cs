namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has finished the first part of the hub's introduction.</summary>
public sealed class MarkGameHubFirstPhaseSeenCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenGameHubFirstPhase = true;
}
