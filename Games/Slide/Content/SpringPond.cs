namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A tub of planks high above the wood, out of which the flume runs. Everybody waits in it on his leaf, and friends cheer on its quay.
/// </summary>
internal static class SpringPond
{
    private const float Radius = 7.2f, Wall = .5f, Below = 1.4f, Rim = .55f, TreesOff = 3, LegsDeep = 15;

    /// <summary>Of its water, from the beginning of the flume, and how far above it one sits.</summary>
    private const float Level = -.16f, Afloat = .1f;

    /// <summary>Where the player and those around him wait, from the beginning of the flume: one sees whom he is up against.</summary>
    public static readonly Vector3[] Seats = [new(0, Level + Afloat, -.9f), new(1.65f, Level + Afloat, -4), new(-1.65f, Level + Afloat, -4),
        new(1.25f, Level + Afloat, -6.8f), new(-1.25f, Level + Afloat, -6.8f)];

    /// <summary>Where the flume begins, it has no wall.</summary>
    private const float Gate = Radius * .86f;

    /// <summary>The quay behind those who wait: from where to where it lies, and how high.</summary>
    private const float QuayFront = -1.5f, QuayBack = -4.4f, QuayHigh = .5f, QuayHalf = 4.3f, Pole = 3.45f;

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

    private static readonly MeshRecipe Quay = new("Spring Quay", 2600, static () =>
    {
        const int planks = 9;
        const float wide = QuayHalf * 2 / planks;
        var quay = new Shape();
        for (int i = 0; i < planks; i++)
            quay.Add(Kit.Box(wide - .06f, .18f, QuayFront - QuayBack, .05f, 1)
                .At(-QuayHalf + (i + .5f) * wide, QuayHigh - .18f, (QuayFront + QuayBack) / 2).Paint(i % 2 == 0 ? (Rgba)0xFDE6D4 : 0xF0C9B0));
        foreach (int side in FigureParts.Sides)
        {
            for (int i = 0; i < 3; i++)
                quay.Add(Birch(new(side * (.7f + i * 1.6f), -1, QuayFront + .02f), QuayHigh + (i == 2 ? .5f : -.1f), .17f));
            quay.Add(Birch(new(side * Pole, -1, QuayBack + .4f), 4.3f, .15f));
        }

        return quay.Gloss(.15f);
    });

    /// <summary>Those who came to see them off: where on the quay they stand.</summary>
    private static readonly (PetKind Kind, float X)[] Cheering = [(Pets.Fox, -2.5f), (Pets.Panda, 0), (Pets.Bunny, 2.5f)];

    private static Vector3 Middle => Flume.Way.At(0).Place - new Vector3(0, 0, Radius + .1f);

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Spring Pond", Middle)
        {
            new SceneObject("Tub") { Tub.Airy() }, new SceneObject("Water", new Vector3(0, Level, 0)) { Water.Airy() },
        };
        yield return new SceneObject("Quay", Middle) { Quay.Drawn() };
        foreach (var seat in Seats)
            yield return new SceneObject("Ripple", Flume.Way.At(0).Place + seat - new Vector3(0, Afloat - .035f, 0))
            {
                Waves.Ripple.Airy(Shallow), new Sinking { After = seat == Seats[0] ? 0 : FlumeScene.PlayerFirst }
            };
        yield return Flag(-Pole, Palette.Yellow);
        yield return Flag(Pole, Palette.Orange);
        foreach (var (kind, x) in Cheering)
        {
            var friend = Pet.Create(kind);
            (friend.Transform.LocalPosition, friend.Transform.LocalScale) = (Middle + new Vector3(x, QuayHigh, QuayFront - .9f), new(1.8f));
            friend.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
            yield return friend;
        }
    }

    /// <summary>Whether a tree that ends there would grow through it.</summary>
    public static bool IsOver(Vector3 top)
    {
        var off = top - Middle;
        return off.Y > -Below - 1 && new Vector2(off.X, off.Z).Length() < Radius + TreesOff;
    }

    private static SceneObject Flag(float x, Rgba colour) =>
        new("Leaf Flag", Middle + new Vector3(x, 3.5f, QuayBack + .6f), new(-90, 0, x * 5), .66f) { Autumn.LeafBoat.Drawn(colour, Palette.White) };

    private static Shape Birch(Vector3 foot, float top, float thick)
    {
        var trunk = Kit.Tube([foot, foot with { Y = top }], thick, 9, thick * .8f, 1).Paint(0xF5C9C4, 0xFFFBF4);
        for (float y = foot.Y + 1.2f; y < top - .1f; y += .55f)
            trunk.Add(Kit.Ball(.5f, 1).Scale(.14f, .05f, .05f).At(foot.X + thick * .3f * MathF.Sin(y * 9), y, foot.Z + thick * .88f).Paint(0x6B4A5E));
        return trunk;
    }
}
