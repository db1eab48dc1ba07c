namespace Quandrel.Application.DeferredDeepLink;

using Quandrel.Application.SaveState.Chests;

/// <summary>Remembers that the search is over although it found nothing.</summary>
public sealed class SaveDeepLinkEvaluationFailedCommand : DeferredDeepLinkSaveStateCommand
{
    protected override void Execute(DeferredDeeplinkSaveState record) => record.HasBeenEvaluated = true;
}
