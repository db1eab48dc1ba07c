using System.Buffers;
using System.Diagnostics;
using System.Text;
using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The files of the older games, apart from the application's save and as safe: each holds all of its old content or all of the new,
/// whenever the power fails, and what is damaged is kept beside a new one.
/// </summary>
public static class SaveSystem
{
    public const string GAMEDATA_SAVEFILE = "GameData";
    private const string Ending = ".json", Unfinished = ".new";

    /// <summary>Where the player's own files lie.</summary>
    public static string PersistentPath(string name) => Path.Combine(Product.DataFolder, name + Ending);

    /// <summary>Where the layouts lie that come with the game; written only by those who build it.</summary>
    public static string StreamingPath(string name) => Path.Combine(Product.LevelFolder, name + Ending);

    public static bool Exists(string name) => File.Exists(PersistentPath(name));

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
            Log.Info($"No saved {typeof(T).FullName} with name {name} found. Saving default value...");
            if (error is not FileNotFoundException) PutAside(PersistentPath(name), error);
            Save(name, defaultValue);
            Log.Info($"Default {name} of type {typeof(T).FullName} saved");
            return defaultValue;
        }
    }

    public static T LoadFromPath<T>(string filePath)
    {
        if (WholeFile.Read(filePath) is not { } json) throw new FileNotFoundException("Save file not found", filePath);
        var record = SaveStateJson.Read<T>(Encoding.UTF8.GetBytes(json), out bool isWhole);
        if (record is null) throw new InvalidDataException($"\"{filePath}\" is empty");
        if (!isWhole && !IsAuthored(filePath))
        {
            WholeFile.PutAside(filePath);
            SaveToPath(filePath, record);       // or it would be put aside at each start
        }

        return record;
    }

    /// <summary>All files of a folder below the player's own, by name.</summary>
    public static T[] LoadAll<T>(string folder)
    {
        var files = Directory.GetFiles(Product.DataFolder + "/" + folder + "/");
        Array.Sort(files, StringComparer.Ordinal);
        return [.. files.Where(static file => !file.EndsWith(Unfinished, StringComparison.Ordinal)).Select(LoadFromPath<T>)];
    }

    public static void Save<T>(string name, T data) => SaveToPath(PersistentPath(name), data);

    public static void SaveToPath<T>(string filePath, T data)
    {
        var text = new ArrayBufferWriter<byte>();
        SaveStateJson.Write(text, data ?? throw new ArgumentNullException(nameof(data)));
        WholeFile.Write(filePath, text.WrittenSpan);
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

    /// <summary>None where there is no such file, and where it is damaged; then it is kept beside a new one.</summary>
    public static T? LoadIfThere<T>(string path) where T : class
    {
        try { return LoadFromPath<T>(path); }
        catch (FileNotFoundException)
        {
            Log.Info("No such file in " + path);
            return null;
        }
        catch (Exception error)
        {
            PutAside(path, error);
            return null;
        }
    }

    private static void PutAside(string path, Exception error)
    {
        Log.Error(error, $"\"{Path.GetFileName(path)}\" cannot be read, and is kept beside a new one");
        if (!IsAuthored(path)) WholeFile.PutAside(path);
    }

    private static bool IsAuthored(string path) => path.StartsWith(Product.LevelFolder, StringComparison.Ordinal);
}
