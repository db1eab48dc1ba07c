namespace Quandrel.Application.IAP.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.IAP;

/// <summary>The base of changes of the purchase record.</summary>
public abstract class IAPSaveStateCommand : RecordSaveStateCommand<IAPSaveState>
{
    protected sealed override ref IAPSaveState? Member(ApplicationSaveState saveState) => ref saveState.IAPSaveState;
}
