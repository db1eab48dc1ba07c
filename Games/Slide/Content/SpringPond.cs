namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A tub of planks high above the wood, out of which the flume runs. The player waits in it on his leaf.
/// </summary>
internal static class SpringPond
{
    private const float Radius = 7.2f, Wall = .5f, Below = 1.4f, Rim = .55f, TreesOff = 3, LegsDeep = 15;

    /// <summary>Of its water, from the beginning of the flume, and how far above it one sits.</summary>
    private const float Level = -.16f, Sits = .14f;

    /// <summary>Where the player waits, from the beginning of the flume.</summary>
    public static readonly Vector3 Seat = new(0, Level + Sits, -2.5f);

    /// <summary>Where the flume begins, it has no wall.</summary>
    private const float Gate = Radius * .86f;

    private const int Legs = 6, Staves = 40;

    /// <summary>Leaves around who waits, from the beginning of the flume (x, z).</summary>
    private static readonly Vector2[] Drifting =
        [new(-1.55f, -1.4f), new(1.6f, -1.75f), new(-2.6f, -2.8f), new(2.7f, -3.1f), new(-1.6f, -4.4f), new(1.5f, -4.8f), new(-3.5f, -.8f),
            new(3.4f, -.9f), new(.1f, -5.4f), new(-2.9f, -5.2f)];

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

    private static readonly MeshRecipe Water = new("Spring Water", 700, static () =>
    {
        var water = new Shape(
            Kit.Lathe([(Radius * 1.02f, 0, 0), (Radius * .8f, 0, 0), (Radius * .5f, 0, 0), (0, 0, 0)], Staves, null, 1)
                .Paint(static (p, _) => Rgba.Lerp(Deep, Shallow, new Vector2(p.X, p.Z).Length() / Radius)).Gloss(.5f),
            Kit.Lathe([(Radius * 1.02f, .02f, 0), (Radius * .95f, .02f, 0)], Staves, static t => 1 + .012f * MathF.Sin(9 * t), 1).Paint(Palette.White)
                .Glow(.3f));
        for (int i = 0; i < 34; i++)        // it draws towards the flume
        {
            var (x, z) = MathF.SinCos(i * Kit.Golden);
            float far = Radius * .88f * MathF.Sqrt((i + .5f) / 34), thin = .05f + i % 3 * .02f, size = .35f + i % 4 * .12f;
            int first = water.Corners.Length;
            foreach (var (aside, along) in ((float, float)[])[(-thin, 0), (0, size), (thin, 0), (0, -size)])
                water.Corner(new(x * far + aside - x * far * .1f * along, .03f, z * far + along), Vector3.UnitY);
            water.Quad(first, first + 1, first + 2, first + 3);
        }

        return water.Glow(.2f);
    });

    private static Vector3 Middle => Flume.Way.At(0).Place - new Vector3(0, 0, Radius + .1f);

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Spring Pond", Middle)
        {
            new SceneObject("Tub") { Tub.Airy() }, new SceneObject("Water", new Vector3(0, Level, 0)) { Water.Airy() },
        };
        for (int i = 0; i < Drifting.Length; i++)
            yield return new SceneObject("Afloat", Flume.Way.At(0).Place + new Vector3(Drifting[i].X, Level + .1f, Drifting[i].Y),
                new(0, i * 67, 0), .26f + i % 3 * .05f)
            {
                Autumn.LooseLeaf.Airy(RedWood.Crowns[i % RedWood.Crowns.Length]), new Afloat { Liveliness = .4f },
            };
    }

    /// <summary>Whether a tree that ends there would grow through it.</summary>
    public static bool IsOver(Vector3 top)
    {
        var off = top - Middle;
        return off.Y > -Below - 1 && new Vector2(off.X, off.Z).Length() < Radius + TreesOff;
    }
}
