namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What stands and lies about in a scene, with the shade and the solid core that make it belong there.</summary>
public static class Scenery
{
    private const float PathStep = .8f, PathHeight = .006f;

    /// <param name="shade">The radius of the dark patch under it; about 1.3 times its own.</param>
    /// <param name="solid">The radius in which nobody can walk; 0 for small things.</param>
    public static SceneObject Stand(
        MeshRecipe thing, float x, float z, float turn = 0, float size = 1, float shade = .5f, float solid = 0, Rgba? tint = null)
    {
        var standing = new SceneObject(thing.Name, new Vector3(x, 0, z), new(0, turn, 0),
            size) { thing.Drawn(tint), new ContactShade { Radius = shade } };
        if (solid > 0) standing.Add(new CapsuleCollider { Radius = solid, Height = 2, Centre = new(0, 1, 0) });
        return standing;
    }

    /// <summary>A tree that one walks around; no two turn the same way.</summary>
    public static SceneObject Tree(MeshRecipe tree, float x, float z, float size = 1) => Stand(tree, x, z, x * 77 + z * 31, size, .8f, .3f);

    /// <summary>Where nobody misses its shadows, they needn't be drawn: they take as long as the thing itself.</summary>
    public static SceneObject Shadowless(this SceneObject thing)
    {
        foreach (var look in thing.GetAllInChildren<MeshRenderer>(includeInactive: true))
            if (look.CastsShadow) look.CastsShadow = false;
        return thing;
    }

    /// <summary>A patch of another green, or of anything else, on the ground. About 2 wide.</summary>
    public static SceneObject Patch(float x, float z, float size, Rgba? colour = null) =>
        new("Patch", new Vector3(x, 0, z), new(0, x * 60, 0), size) { Play.Patch.Airy(colour) };

    /// <summary>A trodden path through all the points (x, z), of uneven width like every path that feet have made.</summary>
    public static SceneObject Path(float width, Rgba colour, params ReadOnlySpan<Vector2> points)
    {
        var path = new SceneObject("Path", position: new(0, PathHeight, 0));
        for (int i = 1, number = 0; i < points.Length; i++)
        {
            int steps = Math.Max(1, (int)MathF.Round(Vector2.Distance(points[i - 1], points[i]) / (width * PathStep)));
            for (int step = i == 1 ? 0 : 1; step <= steps; step++, number++)
            {
                var at = Vector2.Lerp(points[i - 1], points[i], step / (float)steps);
                float size = width * (.62f + .07f * MathF.Sin(number * 2.4f));
                path.Add(new SceneObject("Step", new Vector3(at.X, number % 3 * .001f, at.Y), new(0, number * 137, 0),
                    size) { Play.Patch.Airy(colour) });
            }
        }

        return path;
    }
}
