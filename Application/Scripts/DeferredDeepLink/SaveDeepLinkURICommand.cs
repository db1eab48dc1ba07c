/*
 * Stores the link and, in the same change, marks the evaluation done, so that no later start asks
 * again.
 */
namespace Quandrel.Application.DeferredDeepLink;

using Quandrel.Application.SaveState.Chests;

/// <summary>Keeps the link that was found.</summary>
public sealed class SaveDeepLinkURICommand(string deepLinkURI) : DeferredDeepLinkSaveStateCommand
{
    protected override void Execute(DeferredDeeplinkSaveState record)
    {
        record.DeeplinkURI = deepLinkURI;
        record.HasBeenEvaluated = true;
    }
}
