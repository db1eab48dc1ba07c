namespace Quandrel.Application.Platform;

using System.ComponentModel;
using System.Diagnostics;
using Quandrel.Runtime;

/// <summary>Hands links to the program that the player has chosen for their kind.</summary>
public sealed class DesktopLinkOpener : ILinkOpener
{
    /// <summary>Seconds after which the other program is taken to have the link.</summary>
    private const float Patience = 4;

    public async Task<bool> Open(string link)
    {
        if (StartOf(link) is not { } start)
        {
            Log.Error($"Not a link that may be opened: {link}");
            return false;
        }

        try
        {
            using var process = Process.Start(start);
            if (process is null || start.UseShellExecute) return true;
            double end = Clock.RealTime + Patience;
            await Wait.Until(() => process.HasExited || Clock.RealTime > end);
            return !process.HasExited || process.ExitCode == 0;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Warning($"Nothing here opens {link}: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// None for anything but pages and mail. The address travels as one argument, past any shell, so nothing in it can become a command.
    /// </summary>
    public static ProcessStartInfo? StartOf(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri) || !MayOpen(uri)) return null;
        if (OperatingSystem.IsWindows()) return new(uri.AbsoluteUri) { UseShellExecute = true };
        return new(OperatingSystem.IsMacOS() ? "open" : "xdg-open") { ArgumentList = { uri.AbsoluteUri } };
    }

    private static bool MayOpen(Uri uri) =>
        uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeMailto || (uri.IsFile && IsOwnPage(uri.LocalPath));

    private static bool IsOwnPage(string path) =>
        Path.GetExtension(path) == ".html" && Path.GetFullPath(path).StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal);
}
