namespace Quandrel.Application.SaveState.AdsToken;

/// <summary>The base of changes of the ad tokens.</summary>
public abstract class AdsTokenSaveStateCommand : RecordSaveStateCommand<AdsTokenSaveState>
{
    protected sealed override ref AdsTokenSaveState? Member(ApplicationSaveState saveState) => ref saveState.AdsTokenSaveState;
}
