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

    public static Task WaitUntilFree(CancellationToken ct) =>
        WaitUntilFree([.. SaveStateFileAccess.Files, Path.Combine(Product.DataFolder, Preferences.FileName)], double.PositiveInfinity, ct);

    /// <param name="most">After so many seconds it goes on without them.</param>
    public static async Task WaitUntilFree(IReadOnlyList<string> paths, double most, CancellationToken ct)
    {
        double begin = Clock.RealTime;
        AssetInstance? notice = null;
        try
        {
            while (Clock.RealTime < begin + most && !paths.All(WholeFile.CanRead))
            {
                if (Clock.RealTime >= begin + SECONDS_OF_PATIENCE) notice ??= Assets.Instantiate(KEY);
                await Wait.Seconds(SECONDS_BETWEEN_LOOKS, ct);
            }
        }
        finally { notice?.Dispose(); }
    }
}
