namespace Quandrel.Runtime;

using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>Files that hold either all of their old content or all of the new, whenever the power fails.</summary>
public static partial class WholeFile
{
    private const int ReadAttempts = 10;
    private static readonly TimeSpan ReadPause = TimeSpan.FromMilliseconds(50);
    private static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);

    /// <summary>
    /// None where there is no file. Bytes that are no text throw <see cref="InvalidDataException"/>, a file that cannot be opened
    /// <see cref="IOException"/> or <see cref="UnauthorizedAccessException"/>.
    /// </summary>
    public static string? Read(string path)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                if (Open(path) is not { } file) return null;
                using var text = new StreamReader(file, Strict);
                return text.ReadToEnd();
            }
            catch (DecoderFallbackException error) { throw new InvalidDataException($"\"{path}\" holds bytes that are no text", error); }
            catch (IOException) when (attempt < ReadAttempts) { Thread.Sleep(ReadPause); }      // a virus scanner or a backup holds it for a moment
        }
    }

    /// <summary>False while another program holds the file, or somebody else's rights keep us out.</summary>
    public static bool CanRead(string path)
    {
        try
        {
            Open(path)?.Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>
    /// Writes beside the file, through to the disk, and then takes its place. When this returns, no power cut brings the old content back.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        path = Path.GetFullPath(path);
        string folder = Path.GetDirectoryName(path)!, next = path + ".new";
        LastingFolder.Create(folder);
        foreach (string place in (string[])[path, next])
            if (Directory.Exists(place)) PutAside(place);
        using (var file = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        LastingFolder.Replace(next, path);
    }

    /// <summary>
    /// Keeps what a file holds under the date of its last change. What cannot be read, and a folder in the file's place, is moved instead.
    /// </summary>
    public static void PutAside(string path)
    {
        if (Directory.Exists(path)) Directory.Move(path, DatedName(path));
        else if (File.Exists(path))
        {
            string dated = DatedName(path);
            byte[] content;
            try { content = File.ReadAllBytes(path); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                File.Move(path, dated);
                return;
            }

            Write(dated, content);
        }
    }

    /// <summary>Whether a file is one that was kept so, and not in use.</summary>
    public static bool IsPutAside(string path) => DatedEnding().IsMatch(Path.GetFileNameWithoutExtension(path));

    [GeneratedRegex(@" \d{4}-\d\d-\d\d \d\d\.\d\d\.\d\d( \(\d+\))?$")]
    private static partial Regex DatedEnding();

    private static FileStream? Open(string path)
    {
        if (Directory.Exists(path)) return null;
        try { return new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete); }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException) { return null; }
    }

    private static string DatedName(string path)
    {
        string date = File.GetLastWriteTimeUtc(path).ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture), ending = Path.GetExtension(path);
        string name = $"{Path.ChangeExtension(path, null)} {date}", dated = name + ending;
        for (int i = 2; Path.Exists(dated); i++) dated = $"{name} ({i}){ending}";
        return dated;
    }
}
