namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>The base of changes of the steps of a new player's way.</summary>
public abstract class FirstTimeUserExperienceSaveStateCommand : RecordSaveStateCommand<FirstTimeUserExperienceSaveState>
{
    protected sealed override ref FirstTimeUserExperienceSaveState? Member(ApplicationSaveState saveState) =>
        ref saveState.FirstTimeUserExperienceSaveState;
}
