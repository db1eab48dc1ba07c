/*
 * Makes the hairstyles as mesh recipes. Most begin with Cut, a shell around HeadForm whose lower
 * edge is set by three heights and an optional wave, and add balls or tubes; Curls is melted from
 * balls instead. Hair wraps each of them with its name, tint and gloss. FitsUnderHat compares
 * meshes with a fixed list, and HatRack swaps a style that is not on it for Short while a hat is
 * worn.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hair for every head, measured from its middle; tint A is its colour.</summary>
public static class Hairs
{
    /// <summary>Lies close to the head: the one that fits under every hat.</summary>
    public static readonly MeshRecipe Short = Hair("Short", 600,
        () => Cut(.205f, .06f, -.12f, .038f, a => -.03f * MathF.Abs(MathF.Sin(a * 2.5f + .5f))));

    /// <summary>
    /// The wave is zero at each quarter turn and reaches ±.025 halfway between, so the edge swings
    /// without moving the three given heights.
    /// </summary>
    public static readonly MeshRecipe Bob = Hair("Bob", 600,
        () => Cut(.225f, -.15f, -.22f, .048f, a => .05f * MathF.Cos(a) * MathF.Abs(MathF.Sin(a))));

    public static readonly MeshRecipe Bun = Hair("Bun", 1100, () => new Shape(Cut(.225f, .03f, -.14f, .04f), Kit.Ball(.15f, 3).At(0, .44f, -.10f)));

    /// <summary>
    /// The sine's absolute value gives six scallops around the head and closes without a step. The
    /// two locks taper and curl forwards to opposite sides.
    /// </summary>
    public static readonly MeshRecipe Tuft = Hair("Tuft", 1000, () => new Shape(
        Cut(.22f, .08f, -.10f, .04f, a => -.02f * MathF.Abs(MathF.Sin(a * 3))),
        Kit.Tube([new(0, .32f, -.1f), new(0, .45f, -.06f), new(.03f, .52f, .04f), new(.09f, .52f, .14f)], .09f, 10, .035f),
        Kit.Tube([new(-.06f, .34f, -.02f), new(-.07f, .43f, .06f), new(-.10f, .46f, .16f)], .075f, 10, .03f)));

    /// <summary>Two bunches that bob beside the ears.</summary>
    public static readonly MeshRecipe Bunches = Hair("Bunches", 2100, () =>
    {
        var hair = Cut(.22f, .0f, -.16f, .042f, a => .04f * MathF.Cos(a) * MathF.Abs(MathF.Sin(a)));
        foreach (int side in FigureParts.Sides)
            hair.Add(
                Kit.Ball(1, 3).Scale(.12f, .19f, .12f).TurnZ(side * 28).At(side * .50f, -.05f, -.10f),
                Kit.Torus(.06f, .028f, 10).TurnZ(side * 50).At(side * .44f, .09f, -.10f).Paint(0xFFF3DC));
        return hair;
    });

    public static readonly MeshRecipe Curls = Hair("Curls", 1400, () =>
    {
        // The large ball fills the inside, so that the curls have something to melt into.
        var balls = new List<(Vector3, float)> { (new(0, .1f, -.06f), .40f) };
        for (int i = 0; i < 17; i++)
        {
            // Spreads directions along a spiral, from up .97 near the crown to -.12 just below the
            // middle. The factor flat keeps each direction at length 1.
            float up = 1 - 1.15f * (i + .5f) / 17, angle = i * Kit.Golden, flat = MathF.Sqrt(1 - up * up);
            var way = new Vector3(flat * MathF.Sin(angle), up, flat * MathF.Cos(angle));
            // The first six directions have Y above .62 and stay even in front, forming the
            // fringe.
            if (way.Z > .45f && way.Y < .62f) continue;       // the face stays free
            // The .93 sinks the centres below the head's surface, so the curls do not float.
            balls.Add((HeadForm.Towards(way) * .93f, .15f));
        }

        return Kit.Blob(Kit.Melt(.05f, [.. balls]), 1.2f, 3, .1f);
    });

    /// <summary>
    /// Must stay below the recipes: static fields are set from top to bottom, and higher up it
    /// would collect nulls.
    /// </summary>
    public static readonly MeshRecipe[] All = [Short, Bob, Bun, Tuft, Bunches, Curls];

    /// <summary>Buns and curls would come through the cloth.</summary>
    public static bool FitsUnderHat(Mesh? hair) => hair is null || hair == Short.Mesh || hair == Bob.Mesh || hair == Bunches.Mesh;

    private static MeshRecipe Hair(string name, int budget, Func<Shape> make) =>
        new("Hair " + name, budget, () => make().TintA().Gloss(.12f)) { Tint = Palette.Hairs[0] };

    /// <summary>
    /// The wave is added to the edge's height, so negative values make the hair longer.
    /// </summary>
    private static Shape Cut(float face, float sides, float back, float thick, Func<float, float>? wave = null) =>
        HeadForm.Shell(angle => HeadForm.Line(angle, face, sides, back) + (wave is null ? 0 : wave(angle)), thick);
}
