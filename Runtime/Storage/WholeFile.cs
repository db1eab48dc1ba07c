namespace Quandrel.Runtime;

/// <summary>Files that hold either all of their old content or all of the new, whenever the power fails.</summary>
public static class WholeFile
{
    private const int ReadAttempts = 10;
    private static readonly TimeSpan ReadPause = TimeSpan.FromMilliseconds(50);

    /// <summary>None where there is no file.</summary>
    public static string? Read(string path)
    {
        for (int attempt = 1; ; attempt++)
        {
            try { return File.Exists(path) ? File.ReadAllText(path) : null; }
            catch (IOException) when (attempt < ReadAttempts) { Thread.Sleep(ReadPause); }      // a virus scanner or a backup holds it for a moment
        }
    }

    /// <summary>Writes beside the file, through to the disk, and then takes its place.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        string next = path + ".new";
        using (var file = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        File.Move(next, path, overwrite: true);
    }
}
