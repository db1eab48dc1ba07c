namespace Quandrel.Desktop;

using System.Reflection;
using Quandrel.Runtime;

/// <summary>Everything that the application and its games bring along, found in the assemblies that the program was built with.</summary>
public static class AllContent
{
    private const string OurPrefix = "Quandrel.";

    public static IReadOnlyList<Assembly> Assemblies { get; } =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Select(Path.GetFileNameWithoutExtension)
            .Where(static name => name!.StartsWith(OurPrefix, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)
            .Select(static name => Assembly.Load(name!)),
    ];

    /// <summary>Registers all scenes, templates, screens and configs with the current world.</summary>
    public static void Register()
    {
        foreach (var assembly in Assemblies) Content.RegisterAll(assembly);
    }
}
