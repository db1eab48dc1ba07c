/*
 * Builds the meshes of garden landmarks: a portal, a pedestal, a fountain and a flower box. The
 * round ones repeat a part by index, either turning a finished part about the origin or working
 * out its points with sine and cosine. Heights of neighbouring parts depend on each other, such as
 * a water level and the jets that fall to it, so they must change together. The stars come from
 * Treasure.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Places in a garden that one walks up to. Fronts look along -z.</summary>
public static class Landmarks
{
    /// <summary>A ring of stone around a whirl of light: the way to everywhere. 1.9 tall.</summary>
    public static readonly MeshRecipe Portal = new("Portal", 5600, () =>
    {
        const float middle = 1.05f, radius = .72f;
        var portal = new Shape(
            Kit.Lathe([(0, 0, 0), (.86f, 0, .03f), (.84f, .13f, .03f), (0, .13f, 0)], 32).Scale(1, 1, .62f).Paint(Palette.StoneDark, Palette.Stone),
            Kit.Lathe([(0, .13f, 0), (.66f, .13f, .03f), (.64f, .25f, .03f), (0, .25f, 0)], 32).Scale(1, 1, .56f)
                .Paint(Palette.Stone, Palette.StoneLight));
        // A stone is pushed out to the ring, turned about the origin and only then lifted to the
        // middle; lifted first, it would swing about the ground. The extra 12.9 degrees are about
        // half a step of 25.7, so a joint and not a stone is at the top.
        for (int i = 0; i < 14; i++)
            portal.Add(Kit.Box(.37f, .30f, .34f, .05f, 1).At(0, radius - .02f, 0).TurnZ(i * 360f / 14 + 12.9f).At(0, middle, 0)
                .Paint(i % 2 == 0 ? Palette.VioletLight : Palette.StoneLight));
        portal.Add(Kit.Torus(radius + .12f, .10f, 36, 2).TurnX(90).At(0, middle, -.10f).Paint(Palette.VioletDark));
        portal.Add(Kit.Cylinder(radius, .04f, 0, 40).TurnX(90).At(0, middle, -.02f).Paint(Palette.VioletDeep).Glow(.8f));
        Rgba[] whirl = [Palette.Violet, Palette.Blue, Palette.Pink, Palette.Shallow, Palette.White];
        // One stack buffer serves all arms. It is allocated outside the loop because stack memory
        // is freed only on return, and each arm overwrites all 11 points before the tube is made.
        Span<Vector3> path = stackalloc Vector3[11];
        for (int arm = 0; arm < whirl.Length; arm++)
        {
            for (int i = 0; i < path.Length; i++)
            {
                // share runs from 0 to 1 over the 11 points, while the reach shrinks from about
                // .69 to .035. The point turns by 4.2 radians on the way, which bends the arm into
                // a spiral.
                float share = i / 10f, reach = radius * .96f * (1 - share * .95f);
                var (sin, cos) = MathF.SinCos(arm * MathF.Tau / whirl.Length + share * 4.2f);
                path[i] = new(cos * reach, sin * reach, -.03f);
            }

            portal.Add(Kit.Tube(path, .085f, 7, .02f).Scale(1, 1, .5f).At(0, middle, 0).Paint(whirl[arm]).Glow(.9f));
        }

        return portal.Add(Treasure.Star(.17f, .08f).TurnX(90).At(0, middle + .88f, -.20f).Paint(Palette.YellowDark, Palette.YellowLight).Gloss(.6f))
            .Occlude(.35f, .15f);
    });

    /// <summary>Where a chest is kept until it opens: 1 wide, top at 0.3.</summary>
    public static readonly MeshRecipe Pedestal = new("Pedestal", 1800, () =>
    {
        var pedestal = new Shape(
            Kit.Box(1.0f, .12f, 1.0f, .04f, 2).Paint(Palette.StoneDark, Palette.Stone), Kit.Box(.84f, .16f, .84f, .03f, 1).At(0, .10f, 0).TintA(),
            Kit.Box(.94f, .07f, .94f, .03f, 2).At(0, .23f, 0).Paint(Palette.StoneLight),
            Kit.Box(.70f, .012f, .70f, .005f, 1).At(0, .296f, 0).Paint(Palette.YellowLight).Gloss(.5f));
        // The star is stood upright, moved to the front face at -.42 and then turned about the
        // axis by quarters, which puts one on each side.
        for (int i = 0; i < 4; i++)
            pedestal.Add(Treasure.FlatStar(.065f, .03f).TurnX(-90).At(0, .18f, -.415f).TurnY(i * 90).Paint(Palette.Yellow).Gloss(.6f));
        return pedestal.Occlude(.4f, .15f);
    })
    { Tint = Palette.Blue };

    /// <summary>Two bowls of running water: 1.5 across.</summary>
    public static readonly MeshRecipe Fountain = new("Fountain", 5200, () =>
    {
        var fountain = new Shape(
            Kit.Lathe([(0, 0, 0), (.74f, 0, .03f), (.72f, .30f, .05f), (.60f, .30f, .04f), (.58f, .20f, 0), (0, .20f, 0)], 36).Paint(Inside(.20f)),
            Kit.Lathe([(0, .2f, 0), (.13f, .2f, .02f), (.08f, .34f, .05f), (.08f, .62f, .05f), (.16f, .70f, .03f), (0, .70f, 0)], 18)
                .Paint(Palette.Stone, Palette.StoneLight),
            Kit.Lathe([(0, .66f, 0), (.12f, .66f, .05f), (.37f, .84f, .04f), (.30f, .84f, .03f), (.27f, .79f, 0), (0, .79f, 0)], 30)
                .Paint(Inside(.79f)));
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // The jet leaves at the upper bowl's rim, .30 from the axis, and ends at y = .2, the
            // water level of the lower bowl.
            fountain.Add(Kit.Tube(Kit.Curve(3, new(cos * .30f, .82f, sin * .30f), new(cos * .42f, .80f, sin * .42f),
                new(cos * .48f, .55f, sin * .48f), new(cos * .50f, .2f, sin * .50f)), .03f, 6)
                .Paint(Palette.Shallow, Palette.White).Gloss(.8f).Glow(.2f));
        }

        fountain.Add(Kit.Lathe([(0, .79f, 0), (.07f, .79f, .02f), (.05f, 1.0f, .05f), (.08f, 1.10f, .05f), (0, 1.16f, 0)], 14)
            .Paint(Palette.Shallow, Palette.White).Gloss(.8f).Glow(.25f));
        return fountain.Occlude(.35f, .15f);

        // Makes a painter that colours as water what faces up within .005 of the level. The rims
        // face up too, but lie higher and stay stone. It compares model heights, so the bowls are
        // drawn at their final height and painted without being moved.
        static Func<Vector3, Vector3, Rgba> Inside(float level) => (p, n) => n.Y > .9f && MathF.Abs(p.Y - level) < .005f
            ? Palette.Sea : Rgba.Lerp(Palette.Stone, Palette.StoneLight, p.Y * 2);
    });

    /// <summary>Tulips in a wooden box: 0.9 wide.</summary>
    public static readonly MeshRecipe FlowerBox = new("Flower Box", 4800, () =>
    {
        Rgba[] petals = [Palette.Red, Palette.Yellow, Palette.Pink, Palette.White, Palette.Violet];
        var box = new Shape(Kit.Box(.92f, .26f, .40f, .035f, 1, .25f).Paint(Palette.WoodLight),
            Kit.Box(.82f, .03f, .30f, .01f, 1).At(0, .245f, 0).Paint(Palette.WoodDark));
        foreach (int side in FigureParts.Sides) box.Add(Kit.Box(.07f, .30f, .46f, .02f, 1).At(side * .44f, 0, 0).Paint(Palette.White));
        for (int i = 0; i < 9; i++)
        {
            // Nine stems zigzag between z = -.065 and .065. i * 7 % 4 runs 0, 3, 2, 1 and repeats,
            // for heights of .24, .375, .33 and .285.
            float x = -.33f + i * .0825f, z = i % 2 * .13f - .065f, high = .24f + i * 7 % 4 * .045f;
            // The stem starts inside the soil. The blossom shares the x of its tip and starts .01
            // below it, so they stay joined at any height.
            box.Add(
                Kit.Tube([new(x, .25f, z), new(x + .01f, .27f + high, z)], .018f, 6).Paint(Palette.LeafDark),
                Kit.Lathe([(0, 0, 0), (.07f, .02f, .05f), (.075f, .10f, .03f), (.035f, .15f, .01f), (0, .11f, 0)], 12,
                    t => 1 + .10f * MathF.Cos(3 * t), 2).At(x + .01f, .26f + high, z)
                    .Paint(petals[i * 3 % petals.Length]),
                Kit.Ball(1, 2).Scale(.022f, .13f, .05f).TurnZ(i % 2 == 0 ? 22 : -22).At(x + (i % 2 == 0 ? -.05f : .05f), .36f, z - .02f)
                    .Paint(Palette.Leaf, Palette.LeafLight));
        }

        return box.Occlude(.4f, .12f);
    });
}
