using Quandrel.Shared.Legacy;
using Quandrel.VillageFuse;

/// <summary>
/// The files of prototypes, among those of the older games and as safe as they are: written beside and replaced, and kept where they are damaged.
/// A name is a name: it never leads out of the folder.
/// </summary>
public static class FreeSaveSystem
{
    private const string VILLAGE_FUSE = "VillageFuseData";

    public static void SaveVillageFuseData(VillageFuseEngine engine) => Save(VILLAGE_FUSE, new VillageFuseSaveData(engine));

    /// <summary>None for a new player, and where the file is damaged.</summary>
    public static VillageFuseSaveData? LoadVillageFuseData() => SaveSystem.LoadIfThere<VillageFuseSaveData>(PersistentPath(VILLAGE_FUSE));

    public static string PersistentPath(string name) => SaveSystem.PersistentPath(Check(name));

    public static string StreamingPath(string name) => SaveSystem.StreamingPath(Check(name));

    public static bool Exists(string name) => SaveSystem.Exists(Check(name));

    public static void OpenSaveFolder() => SaveSystem.OpenSaveFolder();

    public static void Save<T>(string name, T data) => SaveSystem.Save(Check(name), data);

    public static void SaveToPath<T>(string filePath, T data) => SaveSystem.SaveToPath(filePath, data);

    public static T Load<T>(string name) => SaveSystem.Load<T>(Check(name));

    /// <summary>What is not there becomes the default, which is stored.</summary>
    public static T Load<T>(string name, T defaultValue) => SaveSystem.Load(Check(name), defaultValue);

    public static T LoadFromPath<T>(string filePath) => SaveSystem.LoadFromPath<T>(filePath);

    public static T[] LoadAll<T>(string folder) => SaveSystem.LoadAll<T>(Check(folder));

    public static void SaveHomeLayout(IHomeGrid grid, string levelName) => SaveSystem.SaveHomeLayout(grid, Check(levelName));

    public static void SaveHomeState(IHomeGrid grid, string levelName) => SaveSystem.SaveHomeState(grid, Check(levelName));

    public static HomeData? LoadHomeLayout(string levelName) => SaveSystem.LoadHomeLayout(Check(levelName));

    public static HomeData? LoadHomeState(string levelName) => SaveSystem.LoadHomeState(Check(levelName));

    /// <summary>A level that came with the game, in the form that its game knows.</summary>
    public static T? LoadLevel<T>(string levelName) where T : class => SaveSystem.LoadIfThere<T>(StreamingPath(levelName));

    public static T? LoadLevelProgress<T>(string levelName) where T : class => SaveSystem.LoadIfThere<T>(PersistentPath(levelName));

    public static void SaveGameData(Manager manager) => SaveSystem.SaveGameData(manager);

    public static GameData? LoadGameData() => SaveSystem.LoadGameData();

    private static string Check(string name) =>
        name.Length > 0 && name is not ("." or "..") && name.IndexOfAny(['/', '\\', ':']) < 0 ? name
            : throw new ArgumentException($"\"{name}\" is no name of a file.");
}
