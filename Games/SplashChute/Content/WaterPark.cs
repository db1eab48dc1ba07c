/*
 * Builds the toys, plants and marks of the water world, each as a static recipe whose function
 * joins parts from Kit into one Shape. Parts given TintA are coloured by whoever draws the mesh,
 * as PoolParts does with its floating rings; painted parts keep their colours. Curves are worked
 * out in the mesh's own small units, and scene objects scale them up. Surroundings keeps its own
 * figures for the height of several of these meshes, so a change of proportions here must be
 * matched there.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What one needs for a day on the water chute.</summary>
internal static class WaterPark
{
    /// <summary>Turned by so much, each next spike fits between all before.</summary>
    private const float Golden = 2.39996f;

    /// <summary>
    /// Stands above the recipes, as static fields are set in the order of the text. Multiplying x
    /// by each entry mirrors a part.
    /// </summary>
    private static readonly int[] Sides = [-1, 1];

    /// <summary>Lies flat, 1.9 wide; its eight fields take tint A and white in turn.</summary>
    public static readonly MeshRecipe SwimRing = new("Swim Ring", 1700, () =>
    {
        const int fields = 8, steps = 3;
        const float radius = .64f, tube = .29f;
        var ring = new Shape();
        // Taken once, outside the loop: stack memory is only given back when the function returns.
        Span<Vector3> arc = stackalloc Vector3[steps + 1];
        for (int field = 0; field < fields; field++)
        {
            for (int i = 0; i <= steps; i++)
            {
                // Step 3 of one field has the same angle as step 0 of the next, so the fields meet
                // without a gap. Field 1 runs from 45 to 90 degrees.
                var (sin, cos) = MathF.SinCos((field + i / (float)steps) * MathF.Tau / fields);
                arc[i] = new(cos * radius, tube, sin * radius);
            }

            var part = Kit.Tube(arc, tube, 10).Gloss(.55f);
            // The number of fields must stay even, or two fields of one colour would meet where
            // the ring closes.
            ring.Add(field % 2 == 0 ? part.TintA() : part.Paint(Palette.White));
        }

        return ring;
    })
    { Tint = Palette.Red };

    /// <summary>A sea urchin as a rubber toy: in its way nobody stays fast.</summary>
    public static readonly MeshRecipe Urchin = new("Urchin", 1900, () =>
    {
        const int spikes = 17;
        var urchin = Kit.Ball(.62f, 3).At(0, .55f, 0).Paint(0x3D2F68, Palette.HarmDark);
        for (int i = 0; i < spikes; i++)
        {
            // Equal steps in y give each spike an equal share of the ball's surface. Here y falls
            // from .957 for the first to -.407 for the last, which leaves the underside bare and
            // keeps the root's argument positive.
            float y = 1 - 1.45f * (i + .5f) / spikes, angle = i * Golden, flat = MathF.Sqrt(1 - y * y);
            var way = new Vector3(flat * MathF.Cos(angle), y, flat * MathF.Sin(angle));
            // Any vector not parallel to the spike will do to find a right angle. None of the
            // seventeen ways runs along this slanted one; a parallel one would give a zero vector,
            // which cannot be normalized.
            var side = Vector3.Normalize(Vector3.Cross(way, new(.3f, .2f, .9f)));
            // The spike is turned on the y axis, which is then laid along its way. Its foot starts
            // .56 from the middle, within the ball of .62, so no gap shows; its tip ends at 1.06.
            urchin.Add(Kit.Lathe([(.17f, 0, 0), (.10f, .2f, .1f), (0, .50f, 0)], 9, null, 1).Paint(Palette.Harm, Palette.HarmLight)
                .Onto(way * .56f + new Vector3(0, .55f, 0), side, way, Vector3.Cross(side, way)));
        }

        return urchin.Gloss(.45f);
    });

    /// <summary>A striped wing, 4.6 wide, flying towards +z. The bar for the hands is 1.1 below. Tint A colours every second stripe.</summary>
    public static readonly MeshRecipe HangGlider = new("Hang Glider", 2200, () =>
    {
        const int stripes = 7;
        const float half = 2.3f, wide = half * 2 / stripes;
        var wing = new Shape();
        for (int i = 0; i < stripes; i++)
        {
            var stripe = Kit.Box(wide, .07f, 1, .02f, 1, .34f).At(-half + (i + .5f) * wide, 0, 0);
            wing.Add(i % 2 == 0 ? stripe.TintA() : stripe.Paint(Palette.White));
        }

        // Bends the flat stripes together, before the frame is added, whose points are already
        // those of the finished wing.
        wing.Deform(static p =>
        {
            // Both edges sweep back towards the tips: the wing reaches from -.87 to 1.15 in the
            // middle, but only from about -.28 to -.1 at a tip. The cosine makes the rear edge
            // wavy.
            float tip = MathF.Abs(p.X) / half, front = 1.15f - 1.25f * tip, back = -.75f + .35f * tip - .12f * MathF.Cos(p.X * 4.1f);
            // Depth runs from -.5 to .5, so adding .5 gives the share from back to front. The
            // cosine over it is 0 at both edges, and so arches the cloth only between them; tips
            // droop by .16.
            return new(p.X, p.Y - .16f * tip * tip + .16f * (1 - tip) * MathF.Cos(p.Z * MathF.PI), float.Lerp(back, front, p.Z + .5f));
        });
        wing.Add(Kit.Tube([new(-half, -.14f, -.1f), new(0, .04f, 1.15f), new(half, -.14f, -.1f)], .055f, 7).Paint(Palette.White));
        foreach (int side in Sides) wing.Add(Kit.Tube([new(side * .7f, .05f, .1f), new(side * 1.02f, -1.1f, .35f)], .04f, 6).Paint(Palette.White));
        return wing.Add(Kit.Tube([new(-1.07f, -1.1f, .35f), new(1.07f, -1.1f, .35f)], .05f, 6).Paint(Palette.InkSoft)).Gloss(.25f);
    })
    { Tint = Palette.Red };

    /// <summary>A palm for distant beaches.</summary>
    public static readonly MeshRecipe PlainPalm = new("Plain Palm", 260, () =>
    {
        // The trunk leans with the square of its height: at 2 it stands .56 aside, which is where
        // the leaves are put.
        var palm = Kit.Lathe([(.17f, 0, 0), (.12f, 1, 0), (.09f, 2, 0)], 6, null, 1).Deform(static p => p with { X = p.X + p.Y * p.Y * .14f })
            .Paint(Palette.WoodDark, Palette.WoodLight);
        for (int i = 0; i < 7; i++)
        {
            var leaf = Kit.Sheet(1.15f, .5f, 3, 2).At(.57f, 0, 0).Deform(static p =>
            {
                // Widest near the middle of the leaf, 1.4 times the sheet, and about .68 at the
                // stalk and .63 at the tip. The clamp holds the share within 0 to 1 should a
                // corner lie just outside.
                float wide = .5f + .9f * MathF.Sin(Math.Clamp(p.X / 1.15f, 0, 1) * 2.8f + .2f);
                // Rises a little at first, highest near x = .18, then hangs to about -.77 at the
                // tip; both halves fold down from the middle rib.
                return new(p.X, p.Y + .3f * p.X - .85f * p.X * p.X - MathF.Abs(p.Z) * .4f, p.Z * wide);
            });
            // Turned while the stalk is still at the origin, and only then moved to the crown; the
            // other way round the leaves would circle the trunk's foot.
            palm.Add(leaf.PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight).TurnY(i * 360f / 7).At(.56f, 1.98f, 0));
        }

        return palm;
    });

    /// <summary>Eight fields in two colours, 2.2 wide.</summary>
    public static readonly MeshRecipe Parasol = new("Parasol", 250, () => new Shape(
        Kit.Lathe([(1.1f, 1.45f, 0), (.6f, 1.78f, 0), (0, 1.95f, 0)], 8, null, 1).Facet()
            .Paint((_, normal) => (int)MathF.Floor(MathF.Atan2(normal.Z, normal.X) / (MathF.PI / 4)) % 2 == 0 ? Palette.White : Palette.Red),
        Kit.Cylinder(.05f, 1.7f, .01f, 6).Paint(Palette.White)));

    /// <summary>The skirt of foam around a ring in the water.</summary>
    public static readonly MeshRecipe Foam = new("Ring Foam", 500, () =>
        Kit.Lathe([(.8f, .02f, 0), (1.13f, .02f, .05f), (1.02f, .17f, .08f), (.8f, .2f, 0)], 40,
            t => 1 + .05f * MathF.Sin(7 * t) + .035f * MathF.Sin(11 * t + 1), 1).Paint(Palette.White).Glow(.4f));

    /// <summary>Hot air in stripes, with a basket: 2 wide. Tint A.</summary>
    public static readonly MeshRecipe Balloon = new("Balloon", 900, static () => new Shape(
        Kit.Lathe([(.16f, -1.15f, 0), (.3f, -1, 0), (.8f, -.35f, .2f), (1, .3f, .5f), (.7f, .95f, .4f), (0, 1.2f, 0)], 20, null, 2)
            .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + .5f) * 10) % 2 == 0 ? Palette.White : Rgba.White)
            .TintA().Gloss(.25f),
        Kit.Torus(.95f, .06f, 20, 1).At(0, .2f, 0).Paint(Palette.White),
        Kit.Box(.36f, .3f, .36f, .05f, 1).At(0, -1.8f, 0).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Tube([new(-.16f, -1.5f, 0), new(-.22f, -1.05f, 0)], .02f, 4, cap: 1).Paint(Palette.WoodDark),
        Kit.Tube([new(.16f, -1.5f, 0), new(.22f, -1.05f, 0)], .02f, 4, cap: 1).Paint(Palette.WoodDark)));

    /// <summary>
    /// One unit wide, so the scale of a scene object is the star's width.
    /// </summary>
    public static readonly MeshRecipe Star = new("Night Star", 60, static () => Kit.Ball(.5f, 1).Paint(0xFFF8D8).Glow(1));

    /// <summary>Spans a chute from rim to rim; tint A.</summary>
    public static readonly MeshRecipe Hoop = new("Chute Hoop", 900, static () =>
    {
        const int fields = 9;
        var hoop = new Shape();
        for (int i = 0; i < fields; i++)
        {
            var arc = new Vector3[4];
            for (int k = 0; k < 4; k++)
            {
                // Goes over half a circle, from one rim at 0 to the other at pi; the odd number of
                // fields gives both feet tint A.
                var (sin, cos) = MathF.SinCos((i + k / 3f) * MathF.PI / fields);
                // The feet stand .1 outside the chute's half width. The fourth power lets the
                // sides bulge soon: halfway up, where the sine is .5, 2.44 of the 2.6 is already
                // added. Height goes from 2.7 to 12.7.
                arc[k] = new(cos * (Chute.HalfWidth + .1f + 2.6f * (1 - MathF.Pow(1 - sin, 4))), 2.7f + sin * 10, 0);
            }

            var part = Kit.Tube(arc, .34f, 7, cap: 1).Gloss(.4f);
            hoop.Add(i % 2 == 0 ? part.TintA() : part.Paint(Palette.White));
        }

        return hoop;
    });

    /// <summary>Marks where somebody comes down; lies flat, 5 wide.</summary>
    public static readonly MeshRecipe LandingRing = new("Landing Ring", 950, static () => new Shape(
        Kit.Lathe([(2.5f, 0, 0), (2.5f, .12f, .04f), (2.05f, .12f, .04f), (2.05f, 0, 0)], 36, null, 1).Paint(Palette.White).Glow(1),
        Kit.Lathe([(1.5f, 0, 0), (1.5f, .12f, .04f), (1.2f, .12f, .04f), (1.2f, 0, 0)], 28, null, 1).Paint(Palette.Yellow).Glow(1),
        Kit.Cylinder(.5f, .12f, .04f, 18).Paint(Palette.Yellow).Glow(1)));

    /// <summary>A piece of the posts that carry a chute, 1 high; tint A.</summary>
    public static readonly MeshRecipe PostPiece = new("Post Piece", 40, static () =>
        Kit.Lathe([(.45f, 0, 0), (.45f, 1, 0)], 10, null, 1).TintA().Gloss(.3f));
}
