namespace Quandrel.Runtime;

/// <summary>
/// Keeps a second copy of the program out of a folder, as long as this one lives. The system frees the seat however the program ends.
/// </summary>
public sealed class FolderSeat : IDisposable
{
    private const string FileName = "in-use";

    /// <summary>What a file that somebody else has opened for himself answers: Windows, Linux, macOS.</summary>
    private static readonly int[] Taken = [unchecked((int)0x80070020), 11, 35];

    private readonly FileStream? file;

    private FolderSeat(FileStream? file) => this.file = file;

    /// <summary>None when another copy has the folder. Where no file can be made at all, nobody is kept out.</summary>
    public static FolderSeat? Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new(new(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0));
        }
        catch (IOException error) when (Taken.Contains(error.HResult)) { return null; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Nothing keeps a second copy out of \"{folder}\": {error.Message}");
            return new(null);
        }
    }

    public void Dispose() => file?.Dispose();
}
