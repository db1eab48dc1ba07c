namespace Quandrel.Application.SaveState.Hats;

/// <summary>The base of changes of the hats record.</summary>
public abstract class HatsSaveStateCommand : RecordSaveStateCommand<HatsSaveState>
{
    protected sealed override ref HatsSaveState? Member(ApplicationSaveState saveState) => ref saveState.HatsSaveState;
}
