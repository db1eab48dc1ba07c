namespace Quandrel.Runtime;

/// <summary>Files that hold either all of their old content or all of the new, whenever the power fails.</summary>
public static class WholeFile
{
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
