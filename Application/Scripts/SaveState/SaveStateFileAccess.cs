namespace Quandrel.Application.SaveState;

using System.Globalization;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Keeps the save in one file, which at any moment holds a whole document: a new one is written beside it and then takes its place.
/// </summary>
public sealed class SaveStateFileAccess(string path) : ISaveStateFileAccess
{
    public const string SAVE_STATE_FILENAME = "save_state.json";

    private bool _mustKeepFile;

    public SaveStateFileAccess() : this(SaveFilePath) { }

    public static string SaveFilePath => Path.Combine(Product.DataFolder, SAVE_STATE_FILENAME);

    public Option<string> GetJson()
    {
        try { return WholeFile.Read(path).ToOption(); }
        catch (Exception error)
        {
            Log.Error(error, "The save cannot be read; it is kept beside a new one");
            KeepFile();
            return default;
        }
    }

    public void KeepFile() => Volatile.Write(ref _mustKeepFile, true);

    public void WriteJson(ReadOnlySpan<byte> json)
    {
        if (Interlocked.Exchange(ref _mustKeepFile, false))
        {
            try { PutFileAside(); }
            catch
            {
                KeepFile();
                throw;
            }
        }

        WholeFile.Write(path, json);
    }

    /// <summary>Copies the file under the date of its last change. One that cannot be read is moved instead.</summary>
    private void PutFileAside()
    {
        if (!File.Exists(path)) return;
        string dated = DatedPath();
        byte[] content;
        try { content = File.ReadAllBytes(path); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            File.Move(path, dated);
            return;
        }

        WholeFile.Write(dated, content);
    }

    private string DatedPath()
    {
        string date = File.GetLastWriteTimeUtc(path).ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture);
        string name = Path.Combine(Path.GetDirectoryName(path) ?? "", $"{Path.GetFileNameWithoutExtension(path)} {date}");
        string dated = $"{name}.json";
        for (int i = 2; File.Exists(dated); i++) dated = $"{name} ({i}).json";
        return dated;
    }
}
