/*
 * Builds garden and beach models as static recipes, in which a lambda assembles solids into one
 * Shape and returns it. Some are built from others: Swing joins SwingFrame and SwingSeat through
 * SwingHeight, AppleTree hands a finished tree to Laden, and VegetableBed and Wheelbarrow set in
 * models from Garden and Nature. Order matters in the chains. Deform comes before At because it
 * works in the part's own coordinates, a paint function sees positions as they are when Paint is
 * called, and a Paint over the whole shape must come before parts with other colours are added.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What stands on lawns, terraces and beaches. Fronts look along -z; tint A colours cloth and paint.</summary>
public static class Outdoors
{
    /// <summary>Three strokes long: 3.9 x 2.9, with a ring afloat.</summary>
    public static readonly MeshRecipe Pool = new("Pool", 6000, () =>
    {
        const float wide = 3.9f, deep = 2.9f, rim = .26f;
        // The water is .3 smaller than the pool, so its edge at 1.8 lies under the long rim, whose
        // inner side is at 1.95 - .26 = 1.69. The sine is brought into 0 to 1 before it is used as
        // the blend.
        var pool = new Shape(Kit.Sheet(wide - .3f, deep - .3f, 12, 9).At(0, .10f, 0)
            .Paint(static (p, _) => Rgba.Lerp(0x3FC8EE, 0x9DEBF2, .5f + .5f * MathF.Sin(p.X * 4 + MathF.Sin(p.Z * 5) * 1.4f))).Gloss(1).Glow(.15f));
        // Taking the rim's width off before halving keeps the outer edge on the stated size: (2.9
        // - .26) / 2 + .13 = 1.45, half of deep. The same loop sets the two ladder rails at x 1.5
        // - .14 and 1.5 + .14, arching from the water over the rim.
        foreach (int side in FigureParts.Sides)
            pool.Add(Kit.Box(wide, .16f, rim, .05f, 2, .6f).At(0, 0, side * (deep - rim) / 2).Paint(Palette.White),
                Kit.Box(rim, .16f, deep, .05f, 2, .6f).At(side * (wide - rim) / 2, 0, 0).Paint(Palette.White),
                Kit.Tube(Kit.Curve(3, new(1.5f + side * .14f, .08f, 1.0f), new(1.5f + side * .14f, .52f, 1.12f), new(1.5f + side * .14f, .50f, 1.36f),
                    new(1.5f + side * .14f, .12f, 1.42f)), .03f, 8).Paint(Palette.StoneLight).Gloss(.9f));
        // The ring is painted after At, so the lambda adds .85 and .35 to bring the angle back to
        // the ring's own centre. Those numbers must follow the At call. Eight stripes, an even
        // count, let the colours alternate across the seam as well.
        pool.Add(Kit.Torus(.30f, .10f, 28).At(-.85f, .06f, -.35f)
            .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.Z + .35f, p.X + .85f) / MathF.Tau + .5f) * 8) % 2 == 0
                ? Palette.Red : Palette.White)
                .Gloss(.5f));
        // The ball's centre ends up at .06 + .14 = .20 and its underside at 0, so with the water
        // at .10 its lowest quarter is under.
        return pool.Add(Ball(.20f).At(.45f, .06f, .35f)).Occlude(.25f, .12f);
    });

    public static readonly MeshRecipe DeckChair = new("Deck Chair", 2200, () =>
    {
        var chair = new Shape();
        foreach (int side in FigureParts.Sides)
            chair.Add(Kit.Tube([new(side * .34f, .04f, -.62f), new(side * .34f, .34f, .10f), new(side * .34f, .92f, .60f)], .035f, 8)
                .Paint(Palette.WoodLight),
                Kit.Tube([new(side * .38f, .04f, .46f), new(side * .38f, .46f, -.14f)], .032f, 8).Paint(Palette.WoodPlank));
        // Five slats of .125 side by side make the cloth. Deform bends them along z: a lift of
        // .30, a back that rises behind z -.35, and a sine that sags the seat. Max is needed
        // because Pow of a negative number to 1.5 is NaN. The front end, z -.63, comes out near
        // .305 and the back end, z .63, near .65.
        for (int i = 0; i < 5; i++)
            chair.Add(Kit.Box(.125f, .04f, 1.26f, .015f, 1, .12f)
                .Deform(static p => new(p.X,
                    p.Y + .30f + .36f * MathF.Pow(MathF.Max(0, (p.Z + .35f) / 1f), 1.5f) - .06f * MathF.Sin((p.Z + .6f) * 2.6f), p.Z * .92f))
                .At(-.25f + i * .125f, 0, -.02f).Paint(i % 2 == 0 ? Palette.White : Palette.Red));
        return chair.Occlude(.35f, .2f);
    });

    /// <summary>1.9 across and 2 tall.</summary>
    public static readonly MeshRecipe Parasol = new("Parasol", 2300, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.26f, 0, .03f), (.24f, .09f, .03f), (.05f, .13f, .02f)], 20).Paint(Palette.StoneLight),
        Kit.Cylinder(.035f, 1.95f, .01f, 10).Paint(Palette.White),
        Kit.Lathe([(.94f, 1.42f, 0), (.97f, 1.48f, .02f), (.50f, 1.82f, .3f), (.03f, 1.97f, .02f), (0, 1.97f, 0)], 32,
            static t => 1 + .025f * MathF.Cos(8 * t))
            .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + .5f) * 8) % 2 == 0 ? Palette.White : Palette.Orange),
        Kit.Ball(.06f, 2).At(0, 2.0f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Lathe([(0, 1.90f, 0), (.90f, 1.44f, 0)], 24, null, 1).Paint(Palette.CreamDark)).Occlude(.2f, .2f));

    /// <summary>Sausages for everybody.</summary>
    public static readonly MeshRecipe Barbecue = new("Barbecue", 2900, () =>
    {
        var fire = new Shape(Kit.Lathe([(0, .46f, 0), (.18f, .48f, .1f), (.36f, .72f, .03f), (.32f, .72f, .01f), (0, .66f, 0)], 28)
            .TintA().Gloss(.6f),
            Kit.Cylinder(.30f, .02f, .005f, 26).At(0, .685f, 0).Paint(Palette.Orange).Glow(.8f));
        // Three legs, 120 degrees apart, spread from radius .16 under the bowl to .32 at the
        // ground.
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            fire.Add(Kit.Tube([new(cos * .16f, .54f, sin * .16f), new(cos * .32f, .03f, sin * .32f)], .028f, 8).Paint(Palette.InkSoft));
        }

        // The bars' ends lie at most .336 from the centre, so they stay inside the bowl's .36 rim.
        // They pass over the glowing disc, whose top is at .705.
        for (int i = 0; i < 7; i++) fire.Add(Kit.Tube([new(-.27f + i * .09f, .735f, -.2f), new(-.27f + i * .09f, .735f, .2f)], .01f, 5)
            .Paint(Palette.Stone));
        // A sausage's underside is at .775 - .038 = .737, slightly below the bars' tops at .745,
        // so it rests on them without a gap.
        for (int i = 0; i < 3; i++) fire.Add(Kit.Tube(Kit.Curve(2, new(-.16f + i * .13f, .775f, -.13f), new(-.13f + i * .13f, .78f, 0),
            new(-.16f + i * .13f, .775f, .12f)), .038f, 8).Paint(0xC96A3E).Gloss(.6f));
        return fire.Add(Kit.Tube(Kit.Curve(3, new(.34f, .70f, .08f), new(.50f, .72f, 0), new(.34f, .70f, -.08f)), .022f, 7).Paint(Palette.Wood))
            .Occlude(.3f, .15f);
    })
    { Tint = Palette.Red };

    /// <summary>Over the ground, where the ropes hang from the beam.</summary>
    public const float SwingHeight = 1.72f;

    /// <summary>Hangs from its origin.</summary>
    public static readonly MeshRecipe SwingSeat = new("Swing Seat", 700, static () =>
    {
        // Heights are measured down from the beam, so the origin is the point to turn about when
        // the seat swings. The seat starts at .44 - 1.72 = -1.28, and the ropes stop at -1.24,
        // inside its .06 thickness.
        var seat = new Shape(Kit.Box(.78f, .06f, .30f, .025f, 2).At(0, .44f - SwingHeight, 0).TintA());
        foreach (int side in FigureParts.Sides)
            seat.Add(Kit.Tube([new(side * .30f, 0, 0), new(side * .30f, .48f - SwingHeight, 0)], .016f, 6).Paint(Palette.SandDark));
        return seat;
    })
    { Tint = Palette.Red };

    /// <summary>A beam with ivy, for the seat to hang from: 1.7 wide.</summary>
    public static readonly MeshRecipe SwingFrame = new("Swing Frame", 3000, () =>
    {
        // TurnZ(90) lays the beam towards -x from where it is put, so At moves it by .85, half its
        // length, to centre it.
        var swing = new Shape(Kit.Cylinder(.06f, 1.70f, .02f, 12).TurnZ(90).At(.85f, SwingHeight, 0).Paint(Palette.WoodLight));
        foreach (int side in FigureParts.Sides)
        {
            foreach (int z in FigureParts.Sides) swing.Add(Kit.Tube([new(side * .74f, SwingHeight, 0), new(side * .82f, .04f, z * .42f)], .055f, 10)
                .Paint(Palette.WoodPlank));
        }

        // The remainders break up the row: leaves alternate by .03 in height and step through z
        // -.04, 0 and .04. Blossoms are spaced .16 against the leaves' .18, so they drift along
        // the ivy instead of repeating one spot.
        for (int i = 0; i < 9; i++)
            swing.Add(Kit.Ball(1, 2).Scale(.10f, .07f, .10f).At(-.72f + i * .18f, 1.79f + i % 2 * .03f, i % 3 * .04f - .04f)
                .Paint(i % 2 == 0 ? Palette.Leaf : Palette.LeafLight),
                Kit.Ball(.035f, 1).At(-.66f + i * .16f, 1.83f, -.09f).Paint(i % 2 == 0 ? Palette.Pink : Palette.White));
        return swing.Occlude(.3f, .2f);
    });

    /// <summary>Both in one, where nobody swings.</summary>
    public static readonly MeshRecipe Swing = new("Swing", 3600,
        static () => SwingFrame.Shape().Add(SwingSeat.Shape().At(0, SwingHeight, 0))) { Tint = Palette.Red };

    /// <summary>
    /// The fruit goes onto a finished tree, so Laden's height and spacing limits have to suit the
    /// size of Nature.RoundTree.
    /// </summary>
    public static readonly MeshRecipe AppleTree = new("Apple Tree", 6000, () => Laden(Nature.RoundTree.Shape(), 13, .085f, Palette.Red));

    /// <summary>All petals, no leaves.</summary>
    public static readonly MeshRecipe BlossomTree = new("Blossom Tree", 5400, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.23f, 0, .02f), (.15f, .22f, .2f), (.12f, 1.0f, 0), (0, 1.0f, 0)], 14).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Crown(6, .86f, 11, 4).Scale(1.05f, .92f, 1).At(0, 1.50f, 0).PaintLeaves(0xE873A0, 0xFF9FC0, 0xFFD6E4)).Occlude(.5f, .35f));

    /// <summary>Carrots, cabbages and one proud pumpkin: 1.9 x 0.95.</summary>
    public static readonly MeshRecipe VegetableBed = new("Vegetable Bed", 7400, () =>
    {
        // The soil is .16 high and the boards .22, which leaves a .06 edge round the bed. The side
        // boards' inner faces at .43 - .04 = .39 overlap the soil's .40, so no gap opens there.
        var bed = new Shape(Kit.Box(1.78f, .16f, .80f, .03f, 1, .3f).Paint(0x9A6240));
        foreach (int side in FigureParts.Sides)
            bed.Add(Kit.Box(1.94f, .22f, .08f, .025f, 1).At(0, 0, side * .43f).Paint(Palette.WoodLight),
                Kit.Box(.08f, .22f, .94f, .025f, 1).At(side * .93f, 0, 0).Paint(Palette.WoodPlank));
        for (int i = 0; i < 4; i++)
        {
            bed.Add(Kit.Ball(1, 2).Scale(.06f, .05f, .06f).At(-.72f + i * .19f, .17f, -.20f).Paint(Palette.Orange));
            // The first At lifts the leaf by its half height so that its foot is at the origin.
            // TurnZ then tilts it about that foot, TurnY fans the four leaves out, and the last At
            // plants them on the carrot. The i * 30 keeps the bunches from looking alike.
            for (int leaf = 0; leaf < 4; leaf++) bed.Add(Kit.Ball(1, 1).Scale(.028f, .11f, .022f).At(0, .11f, 0).TurnZ(26).TurnY(leaf * 90 + i * 30)
                .At(-.72f + i * .19f, .19f, -.20f).Paint(Palette.Leaf, Palette.LeafLight));
        }

        for (int i = 0; i < 3; i++)
        {
            bed.Add(Kit.Ball(.11f, 3).At(-.66f + i * .27f, .23f, .18f).Paint(0xB9EB7E));
            // The leaf is set .10 out from the middle before it is tilted and turned, so the five
            // stand in a ring, 72 degrees apart, round the cabbage's ball.
            for (int leaf = 0; leaf < 5; leaf++) bed.Add(Kit.Ball(1, 2).Scale(.10f, .12f, .03f).At(0, .08f, .10f).TurnX(12).TurnY(leaf * 72)
                .At(-.66f + i * .27f, .15f, .18f).Paint(Palette.Leaf, 0x9FE06A));
        }

        return bed.Add(Garden.Pumpkin.Shape().At(.52f, .12f, .06f), Garden.Pumpkin.Shape().Scale(.6f).At(.20f, .14f, -.20f)).Occlude(.35f, .12f);
    });

    /// <summary>Scares nobody, waves at everybody: 1.6 tall.</summary>
    public static readonly MeshRecipe Scarecrow = new("Scarecrow", 4200, () =>
    {
        // The crossbar is moved by .62, half of its 1.24, to centre it. Hat and band share the -5
        // degree tilt and need changing together. The torso is flattened to .7 in z, and the patch
        // at z -.165 sits just in front of it.
        var man = new Shape(Kit.Cylinder(.045f, 1.0f, .01f, 10).Paint(Palette.Wood),
            Kit.Cylinder(.038f, 1.24f, .01f, 10).TurnZ(90).At(.62f, .92f, 0).Paint(Palette.Wood),
            Kit.Lathe([(0, 0, 0), (.26f, 0, .03f), (.17f, .50f, .06f), (0, .52f, 0)], 18).Scale(1, 1, .7f).At(0, .50f, 0).TintA(),
            Kit.Ball(1, 4).Scale(.21f, .20f, .19f).At(0, 1.18f, 0).Paint(Palette.Sand),
            Kit.Lathe([(0, 0, 0), (.38f, 0, .015f), (.36f, .04f, .015f), (.19f, .05f, .02f), (.13f, .24f, .05f), (0, .25f, 0)], 24).TurnZ(-5)
                .At(0, 1.30f, 0).Paint(Palette.SandDark),
            Kit.Cylinder(.185f, .05f, .01f, 20).TurnZ(-5).At(0, 1.35f, 0).Paint(Palette.Red),
            Kit.Cone(.035f, .005f, .13f, .005f, 8).TurnX(-90).At(0, 1.17f, -.18f).Paint(Palette.Orange),
            Kit.Tube(Kit.Curve(2, new(-.08f, 1.10f, -.175f), new(0, 1.07f, -.185f), new(.08f, 1.10f, -.175f)), .012f, 5).Paint(Palette.Ink),
            Kit.Box(.12f, .12f, .03f, .01f, 1).TurnZ(10).At(.06f, .66f, -.165f).Paint(Palette.Yellow));
        // TurnZ(side * 90) points the sleeve's narrow end at the body, leaving the wide cuff,
        // radius .12, at x .52. The straw starts inside that cuff and fans out to .68, with its
        // ends alternating between z -.06 and .06.
        foreach (int side in FigureParts.Sides)
        {
            man.Add(Kit.Ball(.028f, 1).At(side * .08f, 1.21f, -.175f).Paint(Palette.Ink),
                Kit.Lathe([(0, 0, 0), (.12f, 0, .02f), (.09f, .36f, .03f), (0, .36f, 0)], 14).TurnZ(side * 90).At(side * .52f, .92f, 0).TintA());
            for (int i = 0; i < 4; i++)
                man.Add(Kit.Tube([new(side * .52f, .92f, 0), new(side * .68f, .86f + i * .04f, -.06f + i % 2 * .12f)], .014f, 5)
                .Paint(Palette.YellowLight));
        }

        return man.Occlude(.3f, .12f);
    })
    { Tint = Palette.Blue };

    /// <summary>Busy, busy, busy.</summary>
    public static readonly MeshRecipe Beehive = new("Beehive", 3800, () =>
    {
        var hive = new Shape(Kit.Box(.56f, .07f, .56f, .025f, 1).At(0, .26f, 0).Paint(Palette.WoodLight));
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides) hive.Add(Kit.Cylinder(.034f, .28f, .01f, 8).At(x * .20f, 0, z * .20f).Paint(Palette.Wood));
        // The square makes the rings shrink faster towards the top: .235, .222, .183, .118 and
        // .027. The last radius is less than the ring's own thickness of .062, so it closes the
        // dome without a hole.
        for (int i = 0; i < 5; i++) hive.Add(Kit.Torus(.235f - i * i * .013f, .062f, 24, 2).At(0, .32f + i * .105f, 0)
            .Paint(i % 2 == 0 ? Palette.Yellow : Palette.YellowDark));
        hive.Add(Kit.Cylinder(.20f, .48f, .02f, 16).At(0, .32f, 0).Paint(Palette.YellowDark),
            Kit.Ball(1, 2).Scale(.085f, .085f, .04f).At(0, .46f, -.285f).Paint(Palette.Ink));
        // Each entry is the centre of a bee. The dark band is a box, which stands on its origin,
        // so it is lowered by .037, half its height, to ring the body evenly.
        foreach (var (x, y, z) in ((float, float, float)[])[(.30f, .72f, -.22f), (-.26f, .90f, -.10f), (.10f, .98f, -.20f)])
            hive.Add(Kit.Ball(1, 2).Scale(.05f, .036f, .036f).At(x, y, z).Paint(Palette.Yellow),
                Kit.Box(.018f, .074f, .074f, .008f, 1).At(x, y - .037f, z).Paint(Palette.Ink),
                Kit.Ball(1, 1).Scale(.02f, .035f, .05f).At(x, y + .045f, z).Paint(Palette.White));
        return hive.Occlude(.3f, .1f);
    });

    public static readonly MeshRecipe Wheelbarrow = new("Wheelbarrow", 4200, () =>
    {
        // The wheel is raised by its radius, .17, so that it touches the ground. The x offsets of
        // .04 and .045 are half the widths of wheel and hub, which centres both and leaves the hub
        // .005 proud on either side.
        var barrow = new Shape(Kit.Box(.62f, .30f, .66f, .03f, 1).Taper(1.35f, 1.25f).At(0, .24f, .04f).TintA().Gloss(.4f),
            Kit.Box(.70f, .05f, .74f, .02f, 1).At(0, .52f, .04f).Paint(0x9A6240),
            Kit.Cylinder(.17f, .08f, .025f, 22).TurnZ(90).At(.04f, .17f, -.50f).Paint(Palette.InkSoft),
            Kit.Cylinder(.08f, .09f, .01f, 14).TurnZ(90).At(.045f, .17f, -.50f).Paint(Palette.Yellow));
        foreach (int side in FigureParts.Sides)
            barrow.Add(Kit.Tube([new(side * .08f, .18f, -.54f), new(side * .26f, .26f, 0), new(side * .34f, .46f, .74f)], .028f, 8)
                .Paint(Palette.WoodLight), Kit.Tube([new(side * .27f, .28f, .24f), new(side * .30f, .03f, .30f)], .028f, 8).Paint(Palette.Wood));
        // The division i / 4 is whole, so it picks the row: four flowers in front, three behind,
        // shifted by .07. Flower 5 stands at x -.24 + .16 + .07 = -.01, z .12. TintA(0) follows
        // Paint so that the barrow's own tint leaves the flower colours alone.
        for (int i = 0; i < 7; i++) barrow.Add(Nature.Flower.Shape().Scale(1.25f).At(-.24f + i % 4 * .16f + i / 4 * .07f, .54f, -.12f + i / 4 * .24f)
            .Paint(i % 3 == 0 ? Palette.Yellow : i % 3 == 1 ? Palette.Pink : Palette.White).TintA(0));
        return barrow.Occlude(.3f, .12f);
    })
    { Tint = Palette.MintDark };

    public static readonly MeshRecipe Scoreboard = new("Scoreboard", 1100, () =>
    {
        var board = new Shape(Kit.Box(1.36f, .74f, .10f, .04f, 2).At(0, .78f, 0).TintA(),
            Kit.Box(1.20f, .58f, .05f, .02f, 1).At(0, .86f, -.05f).Paint(Palette.Ink));
        // Besides placing posts and panels left and right, side picks the digit, a narrow bar for
        // 1 or a wide block for 0, and sets the colon's dots at y 1.03 and 1.17.
        foreach (int side in FigureParts.Sides)
            board.Add(Kit.Box(.09f, .86f, .09f, .02f, 1).At(side * .50f, 0, 0).Paint(Palette.White),
                Kit.Box(.30f, .36f, .03f, .02f, 1).At(side * .32f, .97f, -.08f).Paint(Palette.YellowLight).Glow(.5f),
                Kit.Box(side < 0 ? .05f : .16f, .24f, .02f, .008f, 1).At(side * .32f, 1.03f, -.10f).Paint(Palette.Ink),
                Kit.Ball(.035f, 1).At(0, 1.10f + side * .07f, -.08f).Paint(Palette.White).Glow(.5f));
        // The lit box turns the wide block into a 0. It leaves a dark margin of .05 above and
        // below, and its front at -.1245 stands ahead of the digit's at -.11, or it would be
        // hidden.
        return board.Add(Kit.Box(.07f, .14f, .025f, .008f, 1).At(.32f, 1.08f, -.112f).Paint(Palette.YellowLight).Glow(.5f)).Occlude(.3f, .15f);
    })
    { Tint = Palette.Blue };

    /// <summary>Two sleeping bags and a view: 1.9 wide.</summary>
    public static readonly MeshRecipe Tent = new("Tent", 2500, () =>
    {
        var tent = new Shape(Kit.Box(1.74f, .04f, 1.7f, .015f, 1).Paint(Palette.SandDark));
        // The roof panels start at x .90 and lean in by 36 degrees: 1.62 * sin 36 is about .95 and
        // 1.62 * cos 36 about 1.31, so they meet over the middle at y 1.33, the height of the
        // ridge pole. The front triangles stop .36 from the centre at the bottom, which leaves the
        // doorway.
        foreach (int side in FigureParts.Sides)
            tent.Add(Kit.Box(.05f, 1.62f, 1.66f, .02f, 1, .4f).TurnZ(side * 36).At(side * .90f, .02f, 0).TintA(),
                Kit.Plate([new(0, 1.28f), new(side * .88f, .04f), new(side * .36f, .04f)], .03f).At(0, 0, -.78f).TintA(.8f),
                Kit.Tube([new(side * .95f, .03f, -.95f), new(side * .5f, .62f, -.80f)], .012f, 5).Paint(Palette.White));
        // The back wall is one full triangle, unlike the split front. Changing the roof's angle or
        // length means refitting both, as well as the poles.
        return tent.Add(Kit.Plate([new(0, 1.28f), new(-.88f, .04f), new(.88f, .04f)], .03f).At(0, 0, .78f).TintA(),
            Kit.Tube([new(0, 1.33f, -.86f), new(0, 1.33f, .84f)], .045f, 8).Paint(Palette.WoodLight),
            Kit.Tube([new(0, .03f, -.84f), new(0, 1.36f, -.84f)], .028f, 7).Paint(Palette.WoodLight),
            Kit.Box(.46f, .14f, 1.0f, .06f, 2).At(-.28f, .05f, .1f).Paint(Palette.Blue),
            Kit.Box(.46f, .14f, 1.0f, .06f, 2).At(.28f, .05f, .1f).Paint(Palette.Red))
            .Ground().Occlude(.4f, .25f);
    })
    { Tint = Palette.Orange };

    /// <summary>Built before the tide: 1 wide.</summary>
    public static readonly MeshRecipe SandCastle = new("Sand Castle", 3600, () =>
    {
        var castle = new Shape(Kit.Lathe([(0, 0, 0), (.56f, 0, .05f), (.48f, .14f, .06f), (0, .16f, 0)], 26, static t => 1 + .05f * MathF.Sin(3 * t)),
            Kit.Box(.50f, .30f, .44f, .03f, 1).At(0, .12f, 0), Turret(0, .04f, .16f, .62f));
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides) castle.Add(Turret(x * .27f, z * .24f, .12f, .42f));
        // The sand colours cover everything built so far, so door, flag and starfish are added
        // afterwards. The door's centre is just ahead of the wall's front at -.22.
        return castle.Paint(0xE9BE78, 0xFFE3A6)
            .Add(Kit.Box(.12f, .17f, .02f, .01f, 1).At(0, .13f, -.225f).Paint(Palette.WoodDark),
                Kit.Cylinder(.012f, .28f, .003f, 6).At(0, .78f, .04f).Paint(Palette.White),
            Kit.Plate([new(0, .92f), new(0, 1.06f), new(.19f, .99f)], .02f).At(0, 0, .04f).Paint(Palette.Red),
            Treasure.FlatStar(.10f, .04f).TurnX(20).At(.42f, .10f, -.34f).Paint(Palette.Orange)).Occlude(.35f, .12f);

        // Builds a tower about the origin and moves it last, so that the battlements turn about
        // the tower's own axis and not the castle's. The base goes to y .12, a little inside the
        // mound, whose top is at .14 to .16.
        static Shape Turret(float x, float z, float radius, float high)
        {
            var turret = Kit.Cone(radius, radius * .86f, high, .01f, 16);
            // Six blocks at 60 degrees close the ring. They start .01 below the tower's top, which
            // avoids a visible seam, and their width scales with radius so that thick and thin
            // towers look alike.
            for (int i = 0; i < 6; i++) turret.Add(Kit.Box(radius * .42f, .07f, .05f, .012f, 1).At(0, high - .01f, radius * .76f).TurnY(i * 60));
            return turret.At(x, .12f, z);
        }
    });

    public static readonly MeshRecipe Surfboard = new("Surfboard", 1300, () => new Shape(
        Kit.Ball(1, 4).Scale(.26f, .92f, .045f).At(0, .90f, 0).TintA().Gloss(.7f),
        Kit.Box(.05f, 1.5f, .095f, .02f, 1, .3f).At(0, .16f, 0).Paint(Palette.White).Gloss(.7f),
        Kit.Box(.36f, .10f, .085f, .03f, 1).At(0, 1.18f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Lathe([(0, 0, 0), (.34f, 0, .05f), (.22f, .12f, .08f), (0, .14f, 0)], 18).Paint(Palette.SandDark, Palette.SandLight)).TurnX(0).Ground()
            .Occlude(.3f, .15f))
    { Tint = Palette.Mint };

    /// <summary>
    /// The paint function finds the water by shape: the surface must face up, lie above .66 and be
    /// within .33 of the axis, which leaves out the foot and the rim at .38. The rest blends from
    /// stone to white with height. Changing the profile means checking these limits.
    /// </summary>
    public static readonly MeshRecipe BirdBath = new("Bird Bath", 1700, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.24f, 0, .03f), (.22f, .07f, .02f), (.08f, .16f, .05f), (.07f, .52f, .05f), (.40f, .68f, .03f), (.38f, .74f, .02f),
            (.32f, .71f, 0), (0, .69f, 0)], 30)
            .Paint(static (p, n) => n.Y > .85f && p.Y > .66f && new Vector2(p.X, p.Z)
                .Length() < .33f ? Palette.Shallow : Rgba.Lerp(Palette.Stone, Palette.White, p.Y)).Gloss(.3f)).Occlude(.35f, .15f));

    /// <summary>A tiny house on a post, with a perch.</summary>
    public static readonly MeshRecipe Birdhouse = new("Birdhouse", 900, () => new Shape(
        Kit.Cylinder(.045f, 1.0f, .01f, 10).Paint(Palette.Wood), Kit.Box(.38f, .34f, .34f, .03f, 1).At(0, .98f, 0).TintA(),
        Kit.Plate([new(-.19f, 1.30f), new(.19f, 1.30f), new(0, 1.50f)], .33f).TintA(),
        Kit.Box(.32f, .05f, .46f, .02f, 1).TurnZ(-46).At(.115f, 1.36f, 0).Paint(Palette.Red),
        Kit.Box(.32f, .05f, .46f, .02f, 1).TurnZ(46).At(-.115f, 1.36f, 0).Paint(Palette.Red),
        Kit.Cylinder(.07f, .02f, .004f, 16).TurnX(-90).At(0, 1.18f, -.165f).Paint(Palette.Ink),
        Kit.Cylinder(.014f, .13f, .004f, 7).TurnX(-90).At(0, 1.06f, -.16f).Paint(Palette.WoodLight)).Occlude(.3f, .12f))
    { Tint = Palette.YellowLight };

    /// <summary>Knows all about mushrooms: 0.9 tall.</summary>
    public static readonly MeshRecipe Gnome = new("Gnome", 2700, () =>
    {
        // The beard's profile is narrow at the bottom and widest near the top, so it hangs to a
        // point, and Scale halves its depth so it lies against the chest.
        var gnome = new Shape(Kit.Lathe([(0, 0, 0), (.18f, 0, .03f), (.21f, .20f, .12f), (.12f, .42f, .06f), (0, .44f, 0)], 20).TintA(),
            Kit.Torus(.185f, .024f, 20, 1).At(0, .16f, 0).Paint(Palette.WoodDark),
            Kit.Ball(1, 3).Scale(.15f, .14f, .14f).At(0, .50f, 0).Paint(Palette.Skins[0]),
            Kit.Lathe([(0, 0, 0), (.19f, 0, .03f), (.14f, .14f, .1f), (.02f, .42f, .02f), (0, .42f, 0)], 18).TurnX(8).At(0, .55f, .01f)
                .Paint(Palette.Red),
            Kit.Lathe([(0, 0, 0), (.02f, .02f, .02f), (.15f, .22f, .08f), (0, .26f, 0)], 16).Scale(1, 1, .5f).At(0, .24f, -.13f).Paint(Palette.White),
            Kit.Ball(.036f, 2).At(0, .50f, -.15f).Paint(Palette.Blush));
        foreach (int side in FigureParts.Sides)
            gnome.Add(Kit.Ball(.018f, 1).At(side * .055f, .54f, -.135f).Paint(Palette.Ink),
                Kit.Ball(1, 2).Scale(.06f, .13f, .06f).TurnZ(side * 24).At(side * .20f, .30f, -.04f).TintA(),
                Kit.Ball(1, 2).Scale(.08f, .055f, .11f).At(side * .09f, .04f, -.10f).Paint(Palette.WoodDark));
        // The boots reach down to .04 - .055 = -.015, so the figure is below zero until Ground is
        // called.
        return gnome.Ground().Occlude(.3f, .1f);
    })
    { Tint = Palette.Blue };

    /// <summary>Roses over one's head: 1.7 wide, to walk through.</summary>
    public static readonly MeshRecipe FlowerArch = new("Flower Arch", 6500, () =>
    {
        var arch = new Shape();
        Span<Vector3> way = stackalloc Vector3[17];
        for (int i = 0; i < way.Length; i++)
        {
            // The middle stretch, t from .3 to .7, is the arc and the rest the two posts. Clamp
            // holds the angle at 0 or pi on the posts, so one formula gives x -.76 and .76 there.
            // At t .5 the angle is a quarter turn, so x is 0 and y is 1.3 + .70 = 2.0.
            float t = i / 16f, angle = MathF.PI * Math.Clamp((t - .3f) / .4f, 0, 1);
            way[i] = new(-MathF.Cos(angle) * .76f, t < .3f ? t / .3f * 1.3f : t > .7f ? (1 - t) / .3f * 1.3f : 1.3f + MathF.Sin(angle) * .70f, 0);
        }

        foreach (int side in FigureParts.Sides) arch.Add(Kit.Tube(way, .035f, 7).At(0, .02f, side * .16f).Paint(Palette.White));
        for (int i = 0; i < 34; i++)
        {
            // Whole division picks the segment and the float remainder the place in it: i 10 gives
            // segment 4 and a fraction of .71. The last, i 33, uses points 15 and 16, so the index
            // stays within the 17 points.
            var at = Vector3.Lerp(way[i * 16 / 34], way[Math.Min(16, i * 16 / 34 + 1)], i * 16 / 34f % 1);
            // Sines of unrelated steps scatter the leaves but come out the same on each build. The
            // .17 in z spreads them over both tubes, at -.16 and .16.
            var out1 = new Vector3(MathF.Sin(i * 2.4f) * .07f, MathF.Cos(i * 1.9f) * .06f, MathF.Sin(i * 4.1f) * .17f);
            arch.Add(Kit.Ball(1, 1).Scale(.13f, .11f, .13f).At(at + out1 + new Vector3(0, .06f, 0))
                .Paint(i % 3 == 0 ? Palette.LeafLight : Palette.Leaf));
            // Blossoms go further out than the leaves, by half again, and .10 towards the front,
            // so the leaves don't bury them. Even steps still meet all three remainders of 3: 0,
            // 2, 4 give white, red, pink.
            if (i % 2 == 0) arch.Add(Kit.Ball(.062f, 2).At(at + out1 * 1.5f + new Vector3(0, .10f, -.10f))
                .Paint(i % 3 == 0 ? Palette.White : i % 3 == 1 ? Palette.Pink : Palette.Red));
        }

        return arch.Ground().Occlude(.3f, .15f);
    });

    /// <summary>Fruit all over a crown.</summary>
    private static Shape Laden(Shape tree, int count, float size, Rgba colour)
    {
        var places = new List<Vector3>();
        // A copy taken before fruit is added, so that no fruit grows on another fruit. The tree
        // needs at least one corner for the pick below.
        var corners = tree.Corners.ToArray();
        // The fixed seed repeats the same picks, so the tree looks the same each time it is built.
        var random = new Random(4);
        // The limit on tries ends the search when the crown has no room left, so the tree can
        // carry fewer fruits than count.
        for (int i = 0; i < 4000 && places.Count < count; i++)
        {
            var corner = corners[random.Next(corners.Length)];
            // Skips corners below 1.1, which keeps fruit off the lower tree, and those facing
            // nearly straight up or clearly down. Fruits also keep .34 apart, measured between the
            // corners they grow from.
            if (corner.Position.Y < 1.1f || corner.Normal.Y is < -.3f or > .75f
                || places.Exists(other => Vector3.Distance(other, corner.Position) < .34f)) continue;
            places.Add(corner.Position);
            // The centre is pushed out by .6 of the radius, so .4 of it stays sunk in the leaves:
            // for size .085 that is .051 out and .034 in.
            tree.Add(Kit.Ball(size, 2).At(corner.Position + corner.Normal * size * .6f).Paint(colour).Gloss(.7f));
        }

        return tree;
    }

    /// <summary>
    /// Paints six wedges, so the three colours come round twice. An angle of exactly pi gives 6,
    /// and 6 % 3 is 0, the same colour as the first wedge. Painting happens while the ball is still
    /// centred on the y axis, so callers can move it without disturbing the pattern.
    /// </summary>
    private static Shape Ball(float radius) => Kit.Ball(radius, 3).At(0, radius * .7f, 0)
        .Paint(static (p, _) => ((int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + .5f) * 6) % 3) switch
        {
            0 => Palette.Red,
            1 => Palette.White,
            _ => Palette.Blue
        }).Gloss(.6f);
}
