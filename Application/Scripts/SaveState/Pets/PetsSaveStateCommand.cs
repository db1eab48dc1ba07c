namespace Quandrel.Application.SaveState.Pets;

/// <summary>The base of changes of the pets record.</summary>
public abstract class PetsSaveStateCommand : RecordSaveStateCommand<PetsSaveState>
{
    protected sealed override ref PetsSaveState? Member(ApplicationSaveState saveState) => ref saveState.PetsSaveState;
}
