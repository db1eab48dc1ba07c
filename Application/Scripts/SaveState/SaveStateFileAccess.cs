namespace Quandrel.Application.SaveState;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Keeps the save in one file, which at any moment holds a whole document: a new one is written beside it and then takes its place.
/// </summary>
public sealed class SaveStateFileAccess(string path) : ISaveStateFileAccess
{
    public const string SAVE_STATE_FILENAME = "save_state.json";
    private const string GOOD_ENDING = ".good.json";

    private readonly string _goodPath = Path.ChangeExtension(path, GOOD_ENDING);
    private bool _mustKeepFile;

    public SaveStateFileAccess() : this(SaveFilePath) { }

    public static string SaveFilePath => Path.Combine(Product.DataFolder, SAVE_STATE_FILENAME);

    /// <summary>All that a start may have to read.</summary>
    public static IReadOnlyList<string> Files => [SaveFilePath, Path.ChangeExtension(SaveFilePath, GOOD_ENDING)];

    public Option<string> GetJson() => WholeFile.Read(path).ToOption();

    public Option<string> GetGoodJson() => WholeFile.Read(_goodPath).ToOption();

    public void KeepFile() => Volatile.Write(ref _mustKeepFile, true);

    public void WriteJson(ReadOnlySpan<byte> json)
    {
        if (Interlocked.Exchange(ref _mustKeepFile, false))
        {
            try { WholeFile.PutAside(path); }
            catch
            {
                KeepFile();
                throw;
            }
        }

        WholeFile.Write(path, json);
    }

    public void WriteGoodJson(ReadOnlySpan<byte> json) => WholeFile.Write(_goodPath, json);
}
