namespace Quandrel.Art;

using System.Reflection;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

/// <summary>
/// Knows all recipes. Lets workers make what a scene has just asked for, and lets go of what no game shows any more: so a game costs
/// nothing while others are played.
/// </summary>
public static class MeshCatalogue
{
    private const int MostWorkers = 4;

    /// <summary>The game that is left, the selection, and the same game once more: it opens at once.</summary>
    private const int GamesKept = 2;

    private static readonly List<WeakReference<MeshRecipe>> Recipes = [];       // scenes may have recipes of their own, which go with them

    private static readonly TaskFactory Workshop = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Clamp(Environment.ProcessorCount - 1, 1, MostWorkers)).ConcurrentScheduler);

    private static int unfinished;

    /// <summary>
    /// Whether workers make each mesh as soon as somebody asks for it; until then it is not seen. Otherwise who looks at it first makes
    /// it, so that a play-through goes the same way every time.
    /// </summary>
    public static bool MakesAhead { get; set; }

    /// <summary>Whether something that was asked for is not there yet.</summary>
    public static bool IsBusy => Volatile.Read(ref unfinished) > 0;

    /// <summary>What assemblies keep in static fields, and all else that is known by now.</summary>
    public static IReadOnlyList<MeshRecipe> Of(params IEnumerable<Assembly> assemblies)
    {
        // A recipe is known once its class has been initialised, which otherwise happens on first use.
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
            if (!type.ContainsGenericParameters) RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        return [.. Living().OrderBy(static recipe => recipe.Name, StringComparer.Ordinal)];
    }

    /// <summary>Between two games: forgets what none of the latest has asked for, unless it is still shown.</summary>
    public static void LetGo()
    {
        foreach (var recipe in Living()) recipe.LetGo(GamesKept);
    }

    internal static void Add(MeshRecipe recipe)
    {
        lock (Recipes) Recipes.Add(new(recipe));
    }

    internal static void MakeAhead(Mesh mesh)
    {
        if (!MakesAhead) return;
        mesh.IsOnItsWay = true;
        Interlocked.Increment(ref unfinished);
        Workshop.StartNew(() =>
        {
            try { _ = mesh.Vertices; }
            finally
            {
                mesh.IsOnItsWay = false;
                Interlocked.Decrement(ref unfinished);
            }
        }).Forget();
    }

    private static List<MeshRecipe> Living()
    {
        var living = new List<MeshRecipe>();
        lock (Recipes)
        {
            Recipes.RemoveAll(static recipe => !recipe.TryGetTarget(out _));
            foreach (var known in Recipes)
                if (known.TryGetTarget(out var recipe)) living.Add(recipe);
        }

        return living;
    }
}
