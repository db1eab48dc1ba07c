namespace Quandrel.Desktop;

using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Only writes the link down: for runs that nobody watches.</summary>
public sealed class SilentLinkOpener : ILinkOpener
{
    public Task<bool> Open(string link)
    {
        Log.Info($"Link: {link}");
        return Task.FromResult(true);
    }
}
