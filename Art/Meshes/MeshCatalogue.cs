namespace Quandrel.Art;

using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

/// <summary>All meshes by name; makes them ahead of time while a loading screen shows.</summary>
public static class MeshCatalogue
{
    private static readonly ConcurrentDictionary<string, MeshRecipe> Recipes = [];

    /// <summary>What an assembly keeps in static fields.</summary>
    public static IReadOnlyCollection<MeshRecipe> Of(Assembly assembly)
    {
        // A recipe is known once its class has been initialised, which otherwise happens on first use.
        foreach (var type in assembly.GetTypes())
            if (!type.ContainsGenericParameters) RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        return [.. Recipes.Values.OrderBy(recipe => recipe.Name, StringComparer.Ordinal)];
    }

    public static Mesh Get(string name) =>
        Recipes.TryGetValue(name, out var recipe) ? recipe.Mesh : throw new KeyNotFoundException($"No mesh is called \"{name}\".");

    /// <summary>Makes meshes on worker threads, leaving a core to the game.</summary>
    public static Task Prepare(IEnumerable<MeshRecipe> recipes, CancellationToken ct)
    {
        var options = new ParallelOptions { CancellationToken = ct, MaxDegreeOfParallelism = Math.Clamp(Environment.ProcessorCount - 1, 1, 4) };
        return Worker.Run(() => Parallel.ForEach(recipes, options, recipe => _ = recipe.Mesh), ct);
    }

    internal static void Add(MeshRecipe recipe)
    {
        if (!Recipes.TryAdd(recipe.Name, recipe)) throw new InvalidOperationException($"Two meshes are called \"{recipe.Name}\".");
    }
}
