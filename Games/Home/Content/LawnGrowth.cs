namespace Quandrel.Home.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What comes up on mown lawns by itself, and the stepping stones that lead from the gate to the house.</summary>
internal static class LawnGrowth
{
    /// <summary>What each of its flowers and tufts is called.</summary>
    public const string Plant = "Lawn Plant";

    private const float StoneStep = .82f, Swing = 1.15f, Bends = .45f, Turns = 4, Lush = 1.5f;

    private static readonly MeshRecipe Stone = new("Stepping Stone", 250, static () =>
        Kit.Lathe([(.30f, -.03f, 0), (.30f, .03f, .025f), (0, .03f, 0)], 20, static t => 1 + .07f * MathF.Sin(2 * t) + .05f * MathF.Sin(3 * t + 1), 2)
            .Paint(Palette.Cream));

    public static IEnumerable<SceneObject> On(Plot plot)
    {
        var half = plot.Size / 2;
        bool hasPath = plot.Middle.X == 0;
        if (hasPath)
            for (float z = -half.Y + StoneStep / 2; z < half.Y; z += StoneStep)
                yield return new SceneObject("Stone", position: new(PathAt(plot.Middle.Z + z), 0, z),
                    angles: new(0, z * 130, 0)) { SectionParts.Airy(Stone) };
        foreach (var plant in Ground.Growth(plot.X * 7 + plot.Z, 64, half.X - .3f, half.Y - .3f,
            (x, z) => !hasPath || MathF.Abs(x - PathAt(plot.Middle.Z + z)) > .7f))
        {
            plant.Name = Plant;
            plant.Transform.LocalScale *= Lush;
            yield return plant;
        }
    }

    /// <summary>The way winds around what usually stands in the middle.</summary>
    public static float PathAt(float z) => Swing * MathF.Cos((z - Turns) * Bends);
}
