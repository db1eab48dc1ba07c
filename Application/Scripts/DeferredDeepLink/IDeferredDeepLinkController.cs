namespace Quandrel.Application.DeferredDeepLink;

using Quandrel.Utils;

/// <summary>Finds out, once for each installation, through which link the player came.</summary>
public interface IDeferredDeepLinkController
{
    Task TryFetchDeferredDeepLink(TimeSpan timeOut, CancellationToken ct);

    Option<string> GetFetchedDeepLink();
}
