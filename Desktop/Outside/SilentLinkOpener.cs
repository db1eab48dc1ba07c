namespace Quandrel.Desktop;

using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Only writes the link down: for runs that nobody watches.</summary>
public sealed class SilentLinkOpener : ILinkOpener
{
    public void Open(string link) => Log.Info($"Link: {link}");
}
