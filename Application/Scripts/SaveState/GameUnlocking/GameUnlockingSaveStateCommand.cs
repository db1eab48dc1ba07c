namespace Quandrel.Application.SaveState.GameUnlocking;

/// <summary>The base of changes of the order in which games unlock.</summary>
public abstract class GameUnlockingSaveStateCommand : RecordSaveStateCommand<GameUnlockingSaveState>
{
    protected sealed override ref GameUnlockingSaveState? Member(ApplicationSaveState saveState) => ref saveState.GameUnlockingSaveState;
}
