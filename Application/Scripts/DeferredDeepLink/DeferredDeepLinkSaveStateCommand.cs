/*
 * Points link commands at their record in the application's save state.
 */
namespace Quandrel.Application.DeferredDeepLink;

using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.Chests;

/// <summary>The base of changes of the link record.</summary>
public abstract class DeferredDeepLinkSaveStateCommand : RecordSaveStateCommand<DeferredDeeplinkSaveState>
{
    /// <summary>
    /// Returned by reference, so the base reaches the field itself, null included.
    /// </summary>
    protected sealed override ref DeferredDeeplinkSaveState? Member(ApplicationSaveState saveState) => ref saveState.DeferredDeeplinkSaveState;
}
