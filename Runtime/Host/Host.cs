namespace Quandrel.Runtime;

/// <summary>What the game knows of the program that runs it and of the place where it may keep files.</summary>
public static class Host
{
    public static string ProductName { get; } = typeof(Host).Assembly.GetCustomAttributes(false).OfType<System.Reflection.AssemblyProductAttribute>().First().Product;

    public static string Version { get; } = typeof(Host).Assembly.GetName().Version!.ToString(3);

    /// <summary>The folder for saves and logs. Set it before the first scene to play with other files.</summary>
    public static string DataFolder { get; set; } = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), ProductName);
}
