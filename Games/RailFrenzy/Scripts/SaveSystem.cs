namespace Quandrel.RailFrenzy;

using Quandrel.Application;

/// <summary>The files of the boards, which come with the game.</summary>
public static class SaveSystem
{
    private static string PlayerFile => Path.Combine(Product.DataFolder, "player.data");

    /// <summary>For those who build boards.</summary>
    public static void SaveLevel(CellGrid grid) => global::SaveSystem.SaveToPath(PathOf(grid.levelName), new LevelData(grid));

    /// <summary>None when there is no such board.</summary>
    public static LevelData? LoadLevel(string levelName) => global::SaveSystem.LoadIfThere<LevelData>(PathOf(levelName));

    /// <summary>In a file of its own, which no ride asks for.</summary>
    public static void SavePlayerData(GameManager manager) => global::SaveSystem.SaveToPath(PlayerFile, new PlayerData { currency = manager.coins });

    /// <summary>None before anything was stored.</summary>
    public static PlayerData? LoadPlayerData() => global::SaveSystem.LoadIfThere<PlayerData>(PlayerFile);

    /// <summary>A name stays a name, and never leads out of the folder.</summary>
    private static string PathOf(string name) => global::SaveSystem.StreamingPath(Path.GetFileName(name));
}
