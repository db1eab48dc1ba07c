using System.Buffers;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.ExceptionServices;
using System.Text;
using System.Text.Json;
using Quandrel.Application;
using Quandrel.Application.SaveNotices;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The files of the older games, apart from the application's save and as safe: each holds all of its old content or all of the new,
/// whenever the power fails. Beside each lies a copy from when it was last read; what is damaged comes from there, and the damaged file is kept.
/// What another program holds is not damaged: nothing takes its place before it has been read.
/// </summary>
public static class SaveSystem
{
    public const string GAMEDATA_SAVEFILE = "GameData";
    private const string Ending = ".json", GoodEnding = ".good.json", Unfinished = ".new";
    private const double MostSecondsOfWaiting = 30, SecondsBetweenTries = 3;

    private sealed class FileTroubles : IWorldSystem
    {
        /// <summary>The files that could not be opened, or not be put aside: nothing is stored over them.</summary>
        public HashSet<string> Untouchable { get; } = [];

        /// <summary>What the disk has refused, by file, until it takes it.</summary>
        public Dictionary<string, byte[]> Refused { get; } = [];

        public void Attach(World world) { }
    }

    private static FileTroubles Troubles => World.Current.Get<FileTroubles>();

    /// <summary>Where the player's own files lie.</summary>
    public static string PersistentPath(string name) => Path.Combine(Product.DataFolder, name + Ending);

    /// <summary>Where the layouts lie that come with the game; written only by those who build it.</summary>
    public static string StreamingPath(string name) => Path.Combine(Product.LevelFolder, name + Ending);

    public static bool Exists(string name) => File.Exists(PersistentPath(name));

    /// <summary>
    /// Await it behind the cover, before a scene that may read one of the files. A backup or a virus scanner holds them for a moment; after a
    /// while the player is told why he waits, and in the end the scene comes without them.
    /// </summary>
    public static async Task WaitUntilFree(CancellationToken ct)
    {
        if (!Directory.Exists(Product.DataFolder)) return;
        string[] files = [.. Directory.GetFiles(Product.DataFolder, "*" + Ending)
            .Where(static file => !WholeFile.IsPutAside(file) && !IsOfApplication(file))];
        await FilesInUse.WaitUntilFree(files, MostSecondsOfWaiting, ct);
    }

    /// <summary>For developers.</summary>
    public static void OpenSaveFolder() =>
        Process.Start(new ProcessStartInfo(new Uri(Product.DataFolder).AbsoluteUri) { UseShellExecute = true })?.Dispose();

    // ---- any record ------------------------------------------------------------------------------------------------

    /// <summary>Fails when there is no such file, or nothing in it can be read.</summary>
    public static T Load<T>(string name) => LoadFromPath<T>(PersistentPath(name));

    /// <summary>What cannot be loaded becomes the default, which is stored. A damaged file is kept beside it.</summary>
    public static T Load<T>(string name, T defaultValue)
    {
        try { return Load<T>(name); }
        catch (Exception error)
        {
            string path = PersistentPath(name);
            if (error is not FileNotFoundException)
            {
                if (!Protect(path, error)) return defaultValue;
                if (TryLoadGood(path, out T? good)) return good;
            }

            Log.Info($"No saved {typeof(T).FullName} with name {name} found. Saving default value...");
            Save(name, defaultValue);
            Log.Info($"Default {name} of type {typeof(T).FullName} saved");
            return defaultValue;
        }
    }

    public static T LoadFromPath<T>(string filePath)
    {
        if (!Troubles.Refused.TryGetValue(filePath, out byte[]? text))
            text = Encoding.UTF8.GetBytes(WholeFile.Read(filePath) ?? throw new FileNotFoundException("Save file not found", filePath));
        byte[]? good = IsAuthored(filePath) ? [] : ReadGood(filePath);
        var record = SaveStateJson.Read<T>(text, out bool isWhole, older: good.AsSpan().SequenceEqual(text) ? default : good);
        if (record is null) throw new InvalidDataException($"\"{filePath}\" is empty");
        if (IsAuthored(filePath)) return record;
        Troubles.Untouchable.Remove(filePath);
        if (isWhole) KeepAsGood(filePath, good, text);
        else if (good is null) Troubles.Untouchable.Add(filePath);      // the next start can mend what this one cannot
        else Replace(filePath, record);
        return record;
    }

    /// <summary>All files of a folder below the player's own, by name.</summary>
    public static T[] LoadAll<T>(string folder)
    {
        var files = Directory.GetFiles(Product.DataFolder + "/" + folder + "/");
        Array.Sort(files, StringComparer.Ordinal);
        return [.. files.Where(IsInUse).Select(LoadFromPath<T>)];
    }

    public static void Save<T>(string name, T data) => SaveToPath(PersistentPath(name), data);

    public static void SaveToPath<T>(string filePath, T data)
    {
        if (Troubles.Untouchable.Contains(filePath))
        {
            Log.Warning($"\"{Path.GetFileName(filePath)}\" stays as it is: what it holds could not be read");
            return;
        }

        var text = new ArrayBufferWriter<byte>();
        SaveStateJson.Write(text, data ?? throw new ArgumentNullException(nameof(data)));
        if (TryWrite(filePath, text.WrittenSpan.ToArray()) is { } error) ExceptionDispatchInfo.Throw(error);
    }

    // ---- purse, homes and levels -----------------------------------------------------------------------------------

    public static void SaveGameData(Manager m) => Save(GAMEDATA_SAVEFILE, new GameData(m));

    /// <summary>None for a new player, and where the file is damaged.</summary>
    public static GameData? LoadGameData() => LoadIfThere<GameData>(PersistentPath(GAMEDATA_SAVEFILE));

    public static void SaveHomeState(IHomeGrid grid, string levelName) => Save(levelName, new HomeData(grid));

    public static void SaveHomeLayout(IHomeGrid grid, string levelName) => SaveToPath(StreamingPath(levelName), new HomeData(grid));

    public static HomeData? LoadHomeState(string levelName) => LoadIfThere<HomeData>(PersistentPath(levelName));

    public static HomeData? LoadHomeLayout(string levelName) => LoadIfThere<HomeData>(StreamingPath(levelName));

    public static void SaveLevelProgress(ILevelGrid grid, string levelName) => Save(levelName, new LevelData(grid));

    public static void SaveLevel(ILevelGrid grid, string levelName) => SaveToPath(StreamingPath(levelName), new LevelData(grid));

    public static LevelData? LoadLevelProgress(string levelName) => LoadIfThere<LevelData>(PersistentPath(levelName));

    public static LevelData? LoadLevel(string levelName) => LoadIfThere<LevelData>(StreamingPath(levelName));

    /// <summary>None where there is no such file, and where it cannot be read.</summary>
    public static T? LoadIfThere<T>(string path) where T : class
    {
        try { return LoadFromPath<T>(path); }
        catch (FileNotFoundException)
        {
            Log.Info("No such file in " + path);
            return null;
        }
        catch (Exception error) { return Protect(path, error) && TryLoadGood(path, out T? good) ? good : null; }
    }

    // ---- safety ----------------------------------------------------------------------------------------------------

    /// <summary>Sees to it that nothing is lost of a file that cannot be read.</summary>
    /// <returns>Whether another may take its place.</returns>
    private static bool Protect(string path, Exception error)
    {
        string name = Path.GetFileName(path);
        if (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, $"\"{name}\" cannot be opened, and stays as it is");
            Troubles.Untouchable.Add(path);
            return false;
        }

        Log.Error(error, $"\"{name}\" cannot be read, and is kept beside a new one");
        return !IsAuthored(path) && TryPutAside(path);
    }

    /// <summary>A text that is refused is not lost: it is read from memory until the disk takes it.</summary>
    private static Exception? TryWrite(string path, byte[] text)
    {
        try
        {
            WholeFile.Write(path, text);
            Troubles.Refused.Remove(path);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            bool isFirst = Troubles.Refused.Count == 0;
            Troubles.Refused[path] = text;
            if (isFirst) TryAgain().Forget();
            return error;
        }
    }

    private static async Task TryAgain()
    {
        while (Troubles.Refused.Count > 0)
        {
            await Wait.Seconds(SecondsBetweenTries);
            foreach (var (path, text) in Troubles.Refused.ToArray()) TryWrite(path, text);
        }
    }

    /// <summary>The copy, in the place of a damaged file.</summary>
    private static bool TryLoadGood<T>(string path, [NotNullWhen(true)] out T? record)
    {
        record = default;
        byte[]? text = ReadGood(path);
        if (text is null) Troubles.Untouchable.Add(path);       // a new file would in the end replace the copy
        if (text is not { Length: > 0 }) return false;
        try { record = SaveStateJson.Read<T>(text, out _); }
        catch (JsonException error) { Log.Error(error, $"The copy of \"{Path.GetFileName(path)}\" is damaged, too"); }
        if (record is null) return false;
        SaveRepairs.Untold = SaveRecovery.Mended;
        Store(path, record);
        return true;
    }

    /// <summary>Puts what was mended in the place of the damaged file, or that would be mended at each start.</summary>
    private static void Replace<T>(string path, T mended)
    {
        SaveRepairs.Untold = SaveRecovery.Mended;
        if (TryPutAside(path)) Store(path, mended);
    }

    private static void Store<T>(string path, T mended)
    {
        try { SaveToPath(path, mended); }
        catch (Exception error) when (error is IOException
            or UnauthorizedAccessException) { Log.Error(error, $"The mended \"{Path.GetFileName(path)}\" cannot be stored"); }
    }

    private static bool TryPutAside(string path)
    {
        try
        {
            WholeFile.PutAside(path);
            Troubles.Untouchable.Remove(path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, $"There is no room to keep the damaged \"{Path.GetFileName(path)}\"; it stays where it is");
            Troubles.Untouchable.Add(path);
            return false;
        }
    }

    /// <summary>Empty where there is no copy, or a damaged one. None where another program holds it.</summary>
    private static byte[]? ReadGood(string path)
    {
        try
        {
            var text = Encoding.UTF8.GetBytes(WholeFile.Read(GoodPath(path)) ?? "");
            using var _ = JsonDocument.Parse(text.Length == 0 ? "{}"u8.ToArray() : text);
            return text;
        }
        catch (Exception error) when (error is InvalidDataException or JsonException) { return []; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return null; }
    }

    private static void KeepAsGood(string path, byte[]? good, byte[] text)
    {
        if (good.AsSpan().SequenceEqual(text)) return;
        try { WholeFile.Write(GoodPath(path), text); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no new copy of \"{Path.GetFileName(path)}\": {error.Message}");
        }
    }

    private static string GoodPath(string path) => Path.ChangeExtension(path, GoodEnding);

    private static bool IsAuthored(string path) => path.StartsWith(Product.LevelFolder, StringComparison.Ordinal);

    /// <summary>Neither a copy nor what a write has left behind that never ended.</summary>
    private static bool IsInUse(string path) =>
        !path.EndsWith(Unfinished, StringComparison.Ordinal) && !path.EndsWith(GoodEnding, StringComparison.Ordinal) && !WholeFile.IsPutAside(path);

    private static bool IsOfApplication(string path) => SaveStateFileAccess.Files.Contains(path) || Path.GetFileName(path) == Preferences.FileName;
}
