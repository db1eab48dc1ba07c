namespace Quandrel.Desktop;

using System.Reflection;
using Quandrel.Runtime;

/// <summary>Everything that the application and its games bring along, found in the assemblies beside the program.</summary>
public static class AllContent
{
    public static IReadOnlyList<Assembly> Assemblies { get; } =
    [
        .. Directory.GetFiles(AppContext.BaseDirectory, "Quandrel.*.dll")
            .Order(StringComparer.Ordinal)
            .Select(static file => Assembly.Load(Path.GetFileNameWithoutExtension(file))),
    ];

    /// <summary>Registers all scenes, templates, screens and configs with the current world.</summary>
    public static void Register()
    {
        foreach (var assembly in Assemblies) Content.RegisterAll(assembly);
    }
}
