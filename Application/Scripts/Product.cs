namespace Quandrel.Application;

using System.Reflection;

/// <summary>What the game is called, which version runs, and where it keeps its files.</summary>
public static class Product
{
    public const string Name = "Tumblewick";

    public const string LogName = "log.txt";

    public static string Version { get; } = typeof(Product).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>The folder for saves and logs. Set it before the application starts, to play with files of its own.</summary>
    public static string DataFolder { get; set; } = Path.Combine(
        // a new user has none yet
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), Name);

    /// <summary>The folder of the level files that come with the game: all that lies in a folder "Levels" of one of the games.</summary>
    public static string LevelFolder { get; } = Path.Combine(AppContext.BaseDirectory, "Levels");
}
