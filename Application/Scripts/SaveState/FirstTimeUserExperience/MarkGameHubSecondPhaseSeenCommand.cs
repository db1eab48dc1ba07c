namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Notes that the player has finished the second part of the hub's introduction.</summary>
public sealed class MarkGameHubSecondPhaseSeenCommand : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenGameHubSecondPhase = true;
}
