namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>
/// Another program may hold the player's files: a backup for a moment, an editor for longer. Nothing begins before they can be read;
/// until then the loading screen is up, and after a while it says why.
/// </summary>
public static class FilesInUse
{
    private const string KEY = "Application/FilesInUse";
    private const double SECONDS_OF_PATIENCE = 4, SECONDS_BETWEEN_LOOKS = 0.25;

    public static async Task WaitUntilFree(CancellationToken ct)
    {
        double end = Clock.RealTime + SECONDS_OF_PATIENCE;
        AssetInstance? notice = null;
        try
        {
            while (!WholeFile.CanRead(SaveStateFileAccess.SaveFilePath) || !WholeFile.CanRead(Path.Combine(Product.DataFolder, Preferences.FileName)))
            {
                if (Clock.RealTime >= end) notice ??= Assets.Instantiate(KEY);
                await Wait.Seconds(SECONDS_BETWEEN_LOOKS, ct);
            }
        }
        finally { notice?.Dispose(); }
    }
}
