namespace Quandrel.Art;

using System.Collections.Concurrent;
using Quandrel.Runtime;

/// <summary>
/// A named shape that is made once, on first use, and then shared by all who ask for that name.
/// Goes wherever a mesh is wanted: <c>new MeshRenderer { Mesh = Nature.Tree }</c>.
/// </summary>
public sealed class MeshRecipe(string name, int budget, Func<Shape> make)
{
    private static readonly ConcurrentDictionary<string, Lazy<Mesh>> Made = [];

    private Mesh? mesh;

    public string Name => name;

    /// <summary>The most triangles that the shape may have; by its size on screen and how many copies stand about.</summary>
    public int Budget => budget;

    /// <summary>Any thread may ask; one makes it, the others wait.</summary>
    public Mesh Mesh => mesh ??= Made.GetOrAdd(name, _ => new(() => make().ToMesh(name))).Value;

    public static implicit operator Mesh(MeshRecipe recipe) => recipe.Mesh;
}
