namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A tub of planks high above the wood, out of which the flume runs. Everybody waits over it, and leaves drift in it.</summary>
internal static class SpringPond
{
    private const float Radius = 7.2f, Wall = .5f, Below = 1.4f, Level = -.16f, Rim = .55f, TreesOff = 3, LegsDeep = 15;

    /// <summary>Where the flume begins, it has no wall.</summary>
    private const float Gate = Radius * .86f;

    /// <summary>By then nobody looks down past the first rider any more, and they would lie before him.</summary>
    private const float LeavesGo = .6f;

    private const int Legs = 6, Staves = 40;

    private static readonly Rgba Shallow = 0xA4F3F3, Deep = 0x62DDF0;

    private static readonly MeshRecipe Tub = new("Spring Tub", 1500, static () =>
    {
        var tub = new Shape(
            Kit.Lathe([(Radius * .9f, -Below, 0), (Radius + Wall, -Below * .8f, .1f), (Radius + Wall, Rim, .12f), (Radius, Rim, .12f),
                (Radius, -.2f, 0)], Staves, null, 1).Paint(static (p, _) =>
                    (int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + .5f) * Staves) % 2 == 0 ? (Rgba)0xFDE6D4 : 0xEBC1AC).Gloss(.2f)
                .Deform(static p => p.Z > Gate ? p with { Y = MathF.Min(p.Y, -.3f) } : p));
        for (int i = 0; i < Legs; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / Legs);
            var foot = new Vector3(x, 0, z) * Radius * .8f;
            tub.Add(Kit.Tube([foot with { Y = -Below }, foot * 1.15f - new Vector3(0, LegsDeep, 0)], .3f, 7, .4f, 1).Paint(0x94697A, 0xB98B92));
        }

        return tub;
    });

    private static readonly MeshRecipe Water = new("Spring Water", 520, static () => new Shape(
        Ring(1.02f, .96f, Palette.White), Ring(.96f, .74f, Shallow), Ring(.74f, .72f, Palette.White), Ring(.72f, .46f, Deep),
        Ring(.46f, .44f, Palette.White), Ring(.44f, 0, Shallow)).Gloss(.5f).Glow(.15f));

    /// <summary>Leaves for whoever comes next, where we look down past the first rider: their colour, place and size.</summary>
    private static readonly (Rgba Leaf, float X, float Z, float Size)[] Drifting =
        [(Palette.Red, -1.3f, 5.5f, .75f), (Palette.Pink, 1.2f, 4.6f, .8f), (Palette.Violet, -3.4f, 2, .9f)];

    private static Vector3 Middle => Flume.Way.At(0).Place - new Vector3(0, 0, Radius + .1f);

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Spring Pond", Middle)
        {
            new SceneObject("Tub") { Tub.Airy() }, new SceneObject("Water", new Vector3(0, Level, 0)) { Water.Airy() },
        };
        foreach (var (leaf, x, z, size) in Drifting)
            yield return new SceneObject("Drifting Leaf", Middle + new Vector3(x, Level + .05f, z), new(0, x * 70, 0), size)
            {
                new Sinking { After = LeavesGo }, new SceneObject("Look") { Autumn.LeafBoat.Airy(leaf, Palette.White), new Afloat { Liveliness = 2 } },
            };
    }

    /// <summary>Whether a tree that ends there would grow through it.</summary>
    public static bool IsOver(Vector3 top)
    {
        var off = top - Middle;
        return off.Y > -Below - 1 && new Vector2(off.X, off.Z).Length() < Radius + TreesOff;
    }

    /// <summary>Both edges are parts of the radius.</summary>
    private static Shape Ring(float outer, float inner, Rgba colour) =>
        Kit.Lathe([(outer * Radius, 0, 0), (inner * Radius, .01f, 0)], Staves, null, 1).Paint(colour);
}
