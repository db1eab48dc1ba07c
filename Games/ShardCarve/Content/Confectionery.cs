/*
 * Builds the meshes of three large sweets and of the candle out of simple solids. Each recipe
 * holds a function that returns its finished Shape, with the parts set on each other by
 * hand-reckoned heights; parts overlap a little, so that no gap shows between them. What is marked
 * TintA goes with the recipe's Tint where one is given, the rest has its own paint.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is baked for somebody who has outgrown cottages; and the candle of the whole cake.</summary>
internal static class Confectionery
{
    /// <summary>Three cakes on each other under icing (tint A), with berries: 3.3 tall.</summary>
    public static readonly MeshRecipe Tiers = new("Tier Cake", 4800, static () =>
    {
        var cake = new Shape();
        // The height on which the next tier stands: 0, 1.1, 2.05, and 2.85 for the cherry.
        float foot = 0;
        foreach (var (radius, height, berries) in ((float, float, int)[])[(1.25f, 1.1f, 9), (.88f, .95f, 7), (.52f, .8f, 0)])
        {
            cake.Add(Kit.Lathe([(0, 0, 0), (radius, 0, .05f), (radius, height, .05f), (0, height, 0)], 32, null, 1).At(0, foot, 0)
                .Paint(Palette.Cream, Palette.White));
            var icing = Kit.Lathe([(0, height - .02f, 0), (radius + .03f, height - .34f, .02f), (radius + .07f, height - .3f, .05f),
                (radius + .05f, height + .06f, .09f), (0, height + .06f, 0)], 45, null, 1);
            // Nine drips: below height - .2 the rim is pulled down by up to .16 where the sine is
            // positive, and left alone in between. On the lowest tier its edge at .76 hangs down
            // to .60. This has to come before At, as the heights are counted from the tier's own
            // foot.
            cake.Add(icing.Deform(p => p.Y < height - .2f ? p with { Y = p.Y - .16f * MathF.Max(0, MathF.Sin(MathF.Atan2(p.Z, p.X) * 9)) } : p)
                .At(0, foot, 0).TintA().Gloss(.5f));
            // Raised before the berries are set, since they lie on top of this tier.
            foot += height;
            for (int i = 0; i < berries; i++)
            {
                // SinCos gives the sine first, so the ring starts at +z. It keeps .14 within the
                // edge, which leaves room for the tier above: on the lowest, berries reach in to
                // .99, and the next tier's icing ends at .95.
                var (x, z) = MathF.SinCos(i * MathF.Tau / berries);
                cake.Add(Kit.Ball(.12f, 1).At(x * (radius - .14f), foot + .12f, z * (radius - .14f)).Paint(Palette.Red).Gloss(.9f));
            }
        }

        return cake.Add(Kit.Ball(.24f, 3).At(0, foot + .26f, 0).Paint(Palette.Red).Gloss(.95f)).Occlude(.3f, .2f);
    })
    { Tint = Palette.Pink };

    /// <summary>A keep between four towers with pointed roofs (tint A): 4.2 tall.</summary>
    public static readonly MeshRecipe Castle = new("Sugar Castle", 5200, static () =>
    {
        var castle = new Shape(Kit.Box(2.3f, 1.5f, 1.9f, .08f, 1).Paint(0xFFE3EE, Palette.White),
            Kit.Box(1.2f, 1.1f, 1.1f, .08f, 1).At(0, 1.45f, 0).Paint(0xFFE3EE, Palette.White),
            Roof(.92f, 1.5f).At(0, 2.52f, 0));
        // Five battlements, .42 apart from -.84 to .84, along the front edge of the keep and sunk
        // .03 into its top.
        for (int i = 0; i < 5; i++) castle.Add(Kit.Box(.26f, .24f, .24f, .05f, 1).At((i - 2) * .42f, 1.47f, .82f).Paint(Palette.White));
        // One tower for each pair of side and end. The window's .43 isn't multiplied by the end,
        // so that the rear towers, too, have theirs towards +z, where the gate is.
        foreach (int side in FigureParts.Sides)
            foreach (int end in FigureParts.Sides)
                castle.Add(Kit.Cylinder(.44f, 2.1f, .06f, 18).At(side * 1.2f, 0, end * .95f).Paint(0xFFD3E2, Palette.White),
                    Roof(.62f, 1.1f).At(side * 1.2f, 2.08f, end * .95f),
                    Kit.Button(.11f, .17f, .05f, 12).At(side * 1.2f, 1.5f, end * .95f + .43f).Paint(Palette.BlueDark));
        return castle.Add(Kit.Button(.36f, .5f, .06f, 18).At(0, .42f, .95f).Paint(0x8A5334),
            Kit.Button(.15f, .2f, .05f, 14).At(0, 2.05f, .55f).Paint(Palette.BlueDark)).Gloss(.25f).Occlude(.3f, .2f);

        // The foot of the roof is its origin; the yellow ball on the tip adds about .16 to the
        // height.
        static Shape Roof(float radius, float height) => Kit.Cone(radius, .03f, height, .04f, 20).TintA().Gloss(.6f)
            .Add(Kit.Ball(.1f, 2).At(0, height + .06f, 0).Paint(Palette.Yellow).Gloss(.9f));
    })
    { Tint = Palette.Violet };

    /// <summary>For the birthday: a bunch on strings, 3.7 tall.</summary>
    public static readonly MeshRecipe Balloons = new("Party Balloons", 2600, static () =>
    {
        (Vector3 Place, Rgba Colour)[] bunch =
            [(new(0, 3.1f, 0), Palette.Red), (new(-.72f, 2.75f, .1f), Palette.Yellow), (new(.7f, 2.7f, .15f), Palette.Blue),
                (new(-.34f, 2.2f, .42f), Palette.Mint), (new(.42f, 2.05f, .45f), Palette.Violet)];
        var all = Kit.Cylinder(.22f, .2f, .05f, 16).Paint(Palette.Pink);
        // Each string starts in the weight, runs close to the others at 1.1 and ends .55 under its
        // balloon's middle, inside the knot, which reaches from -.5 to -.6. For the red one that
        // is 2.55.
        foreach (var (place, colour) in bunch)
            all.Add(Kit.Lathe([(.02f, -.52f, 0), (.08f, -.6f, 0), (.05f, -.5f, .02f), (.36f, -.08f, .25f), (.36f, .22f, .25f), (0, .5f, .1f)], 16,
                null, 1).At(place.X, place.Y, place.Z).Paint(colour).Gloss(.8f),
                Kit.Tube(Kit.Curve(4, new(0, .15f, 0), place with { X = place.X * .5f, Y = 1.1f, Z = place.Z * .3f },
                    place with { Y = place.Y - .55f }), .012f, 4).Paint(Palette.White));
        return all;
    });

    /// <summary>Stands in the middle of everything: 7.4 tall; tint A is its stripes.</summary>
    public static readonly MeshRecipe GrandCandle = new("Grand Candle", 3600, static () =>
    {
        const float radius = .62f, tall = 5.8f;
        var candle = Kit.Lathe([(0, 0, 0), (1.0f, 0, .08f), (1.0f, .3f, .1f), (radius, .34f, .06f), (radius, tall, .14f), (0, tall - .1f, 0)], 30,
            null, 2).Paint(Palette.White);
        Span<Vector3> way = stackalloc Vector3[61];
        // The stripe climbs from .5 to 5.5 in 60 steps of .42 radians, 25.2 in all, or about four
        // turns. The 60 below is one less than the number of points: change both together, or the
        // stripe ends at another height.
        for (int i = 0; i < way.Length; i++)
        {
            var (x, z) = MathF.SinCos(i * .42f);
            // The middle of the tube lies on the wax, so that half of it stands out.
            way[i] = new(x * radius, .5f + i * (tall - .8f) / 60, z * radius);
        }

        // The wick ends at 6.18 and the flame starts at 6.0, so that it sits around the wick.
        return candle.Add(Kit.Tube(way, .11f, 8).TintA()).Gloss(.4f).Add(Kit.Cylinder(.07f, .5f, .02f, 8).At(0, tall - .12f, 0).Paint(Palette.Ink),
            Kit.Lathe([(0, 0, 0), (.36f, .26f, .26f), (.26f, .7f, .3f), (0, 1.35f, 0)], 18, null, 2).At(0, tall + .2f, 0)
                .Paint(Palette.Orange, Palette.YellowLight).Glow(1));
    })
    { Tint = Palette.Red };
}
