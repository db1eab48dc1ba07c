/*
 * Builds the meshes of toys, instruments and other showpieces for a home. Each recipe's lambda
 * assembles Kit primitives into a Shape, often with loops that work out positions from an index.
 * Fish serves Aquarium and Duck serves Bathtub; both are modelled about their own origin and then
 * placed by the caller. Candy is a colour list shared by ToyDispenser and Piano. The one random
 * source, in Bathtub, has a fixed seed.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What makes a home worth showing to friends. Fronts look along -z.</summary>
public static class Leisure
{
    /// <summary>
    /// ToyDispenser wraps by the list's length, but Piano picks entries 0, 2, 4 and 6 by a fixed 7,
    /// so the list needs at least seven colours.
    /// </summary>
    private static readonly Rgba[] Candy = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Pink, Palette.Violet, Palette.Orange];

    /// <summary>Half a unit wide; six on top.</summary>
    public static readonly MeshRecipe Dice = new("Dice", 2600, () =>
    {
        // half is half the cube's edge: the distance of a face from the centre, and also the lift
        // that stands the cube on y = 0. step spreads the dots, whose coordinates are -1, 0 or 1.
        const float half = .25f, step = .125f;
        var dice = new Shape(Kit.Box(.5f, .5f, .5f, .07f, 3).TintA().Gloss(.5f));
        // Faces are listed as six, one, two, three, four, five, and turns must keep the same
        // order. The turns send them to top, bottom, +z, +x, -x and -z, so opposite sides add up
        // to seven.
        Vector2[][] faces =
        [
            [new(-1, 0), new(1, 0), new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)], [new(0, 0)], [new(-1, -1), new(1, 1)],
            [new(-1, -1), new(0, 0), new(1, 1)], [new(-1, -1), new(1, 1), new(-1, 1), new(1, -1)],
            [new(-1, -1), new(1, 1), new(0, 0), new(-1, 1), new(1, -1)],
        ];
        (int X, int Y)[] turns = [(-90, 0), (90, 0), (0, 0), (0, 90), (0, -90), (0, 180)];
        // Dots are laid on the +z face of a cube centred on the origin, turned to their own face
        // and only then lifted by half. Index 1 is the side with a single dot, which is red.
        for (int face = 0; face < faces.Length; face++)
            foreach (var dot in faces[face])
                dice.Add(Kit.Button(.043f, .043f, .012f, 10).At(dot.X * step, dot.Y * step, half).TurnX(turns[face].X).TurnY(turns[face].Y)
                    .At(0, half, 0)
                    .Paint(face == 1 ? Palette.Red : Palette.Ink));
        return dice.Occlude(.3f, .1f);
    });

    /// <summary>A small football goal, open towards -z: 1.7 wide, 1 high.</summary>
    public static readonly MeshRecipe Goal = new("Goal", 3200, () =>
    {
        const float wide = .80f, high = .95f, deep = .62f, top = .30f;
        var goal = new Shape(Kit.Tube([new(-wide, .05f, 0), new(-wide, high, 0), new(wide, high, 0), new(wide, .05f, 0)], .05f, 10)
            .Paint(Palette.White).Gloss(.4f));
        foreach (int side in FigureParts.Sides)
            goal.Add(Kit.Tube([new(side * wide, high, 0), new(side * wide, high - .02f, top), new(side * wide, .05f, deep),
                new(side * wide, .05f, 0)], .034f, 8)
                .TintA());
        goal.Add(Kit.Tube([new(-wide, .05f, deep), new(wide, .05f, deep)], .034f, 8).TintA());
        // Net strings that run from the crossbar down the back, at x = -.6 to .6 in steps of .2.
        // The outermost places, -.8 and .8, are left to the side frames.
        for (int i = 1; i < 8; i++)
        {
            float x = -wide + i * wide / 4;
            goal.Add(Kit.Tube([new(x, high, .02f), new(x, high - .03f, top), new(x, .05f, deep)], .012f, 4).Paint(Palette.White));
        }

        // share stops at 5/6, since the lowest line of the net is already the thick bar on the
        // ground.
        for (int i = 0; i < 6; i++)
        {
            float share = i / 6f;
            // Finds the point on the sloping back at this share: i = 3 gives y = .485 and z = .46.
            // The string then runs from one post back to that depth, across and forward to the
            // other post, so it follows the slope of the sides.
            var back = Vector3.Lerp(new(0, high - .03f, top), new(0, .05f, deep), share);
            goal.Add(Kit.Tube([new(-wide, back.Y, .03f), new(-wide, back.Y, back.Z), new(wide, back.Y, back.Z), new(wide, back.Y, .03f)], .012f, 4)
                .Paint(Palette.White));
        }

        return goal;
    })
    { Tint = Palette.Red };

    /// <summary>A glass ball full of sweets on a painted foot, with a chute.</summary>
    public static readonly MeshRecipe ToyDispenser = new("Toy Dispenser", 6100, () =>
    {
        const float middle = 1.02f;
        // The globe's lowest point is 1.02 - .37 = .65, so it sits .05 deep in the foot, which
        // ends at .70. The cap and its knob are placed from middle and move with the globe; the
        // foot and chute are not.
        var machine = new Shape(
            Kit.Lathe([(0, 0, 0), (.34f, 0, .03f), (.32f, .09f, .03f), (.17f, .16f, .04f), (.16f, .34f, .04f), (.33f, .46f, .04f),
                (.31f, .68f, .04f), (0, .70f, 0)],
                28).TintA().Gloss(.5f),
            Kit.Ball(.37f, 4).At(0, middle, 0).Paint(0xBFE9FF, 0xF2FCFF).Gloss(1),
            Kit.Lathe([(0, 0, 0), (.21f, 0, .02f), (.19f, .07f, .03f), (.05f, .11f, .02f), (0, .115f, 0)], 24).At(0, middle + .33f, 0).TintA()
                .Gloss(.5f),
            Kit.Ball(.05f, 2).At(0, middle + .47f, 0).Paint(Palette.Yellow).Gloss(.7f),
            Kit.Cylinder(.10f, .05f, .015f, 18).TurnX(-90).At(0, .60f, -.29f).Paint(Palette.StoneLight).Gloss(.6f),
            Kit.Box(.15f, .04f, .04f, .015f, 1).TurnZ(25).At(0, .585f, -.36f).Paint(Palette.Yellow).Gloss(.6f),
            Kit.Box(.20f, .11f, .12f, .025f, 1).At(0, .42f, -.30f).Paint(Palette.StoneLight).Gloss(.5f),
            Kit.Box(.13f, .06f, .03f, .01f, 1).At(0, .445f, -.355f).Paint(Palette.Ink));

        // Sweets lie against the glass, up to a little above its middle.
        for (int i = 0, n = 62; i < n; i++)
        {
            // y climbs from -.93 to about .20 on a unit sphere, and ring is the radius of the
            // sphere at that height. y must stay within -1 and 1, or the root is not a number. The
            // turn of 2.39996 radians, about 137.5 degrees, keeps sweets from lining up in
            // columns.
            float y = -.93f + 1.15f * i / n, ring = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            // Centres lie .335 from the middle and a sweet has a radius of .062, so it reaches
            // .397 and shows through the globe's surface at .37.
            machine.Add(Kit.Ball(.062f, 1).At(ring * cos * .335f, middle + y * .335f, ring * sin * .335f).Paint(Candy[i % Candy.Length]).Gloss(.6f));
        }

        return machine.Occlude(.35f, .12f);
    })
    { Tint = Palette.Red };

    /// <summary>A toy piano with a song on its stand: 1.2 wide.</summary>
    public static readonly MeshRecipe Piano = new("Piano", 2600, () =>
    {
        var piano = new Shape(
            Kit.Box(1.20f, 1.04f, .36f, .06f, 2).At(0, .04f, .12f).TintA(),
            Kit.Box(1.30f, .09f, .46f, .035f, 2).At(0, 1.05f, .10f).TintA().Paint(0xFFF0FF),
            Kit.Box(1.20f, .16f, .34f, .04f, 2).At(0, .50f, -.20f).TintA(),
            Kit.Box(.50f, .30f, .03f, .01f, 1).TurnX(12).At(0, .74f, -.10f).Paint(Palette.White));
        foreach (int side in FigureParts.Sides)
            piano.Add(Kit.Box(.12f, .52f, .12f, .03f, 1).At(side * .53f, 0, -.29f).TintA(),
                Kit.Box(.10f, .26f, .34f, .03f, 1).At(side * .55f, .52f, -.20f).TintA());
        // Ten white keys, .096 apart and .088 wide, centred from x = -.432 to .432.
        for (int i = 0; i < 10; i++)
        {
            float x = -.432f + i * .096f;
            piano.Add(Kit.Box(.088f, .05f, .25f, .012f, 1).At(x, .64f, -.235f).Paint(Palette.White).Gloss(.4f));
            // A black key sits half a pitch to the right of its white one, and .03 higher. Keys 2
            // and 6 of each seven have none, which gives the usual groups of two and three: here
            // after keys 0, 1, 3, 4, 5, 7 and 8.
            if (i % 7 is not (2 or 6) && i < 9) piano.Add(Kit.Box(.05f, .05f, .14f, .012f, 1).At(x + .048f, .67f, -.175f).Paint(Palette.Ink)
                .Gloss(.4f));
        }

        for (int i = 0; i < 4; i++) piano.Add(Kit.Ball(.028f, 1).Scale(1.2f, 1, .5f).At(-.16f + i * .105f, .86f + i % 2 * .07f, -.125f)
            .Paint(Candy[i * 2 % 7]));
        return piano.Occlude(.4f, .15f);
    })
    { Tint = Palette.VioletDark };

    /// <summary>Two fish and a castle behind glass, on a chest of drawers: 1.2 wide.</summary>
    public static readonly MeshRecipe Aquarium = new("Aquarium", 4500, () =>
    {
        var tank = new Shape(
            Kit.Box(1.24f, .46f, .52f, .04f, 1, .3f).Paint(Palette.WoodLight), Kit.Box(.54f, .28f, .04f, .015f, 1).At(-.29f, .09f, -.26f).TintA(),
            Kit.Box(.54f, .28f, .04f, .015f, 1).At(.29f, .09f, -.26f).TintA(), Kit.Ball(.028f, 1).At(-.06f, .23f, -.29f).Paint(Palette.Yellow),
            Kit.Ball(.028f, 1).At(.06f, .23f, -.29f).Paint(Palette.Yellow),
            Kit.Box(1.10f, .66f, .06f, .01f, 1).At(0, .48f, .17f).Paint(Palette.Blue, Palette.Shallow).Glow(.35f),
            Kit.Box(1.10f, .10f, .38f, .03f, 1).At(0, .48f, 0).Paint(Palette.Sand),
            Kit.Box(1.20f, .07f, .48f, .025f, 1).At(0, 1.13f, 0).Paint(Palette.White));
        // The corner posts run from .45 to 1.15, so they reach into both the cabinet, which ends
        // at .46, and the lid, which starts at 1.13.
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides) tank.Add(Kit.Box(.05f, .70f, .05f, .015f, 1).At(x * .565f, .45f, z * .205f).Paint(Palette.White));
        tank.Add(Kit.Cylinder(.09f, .26f, .015f, 12).At(.33f, .56f, .06f).Paint(Palette.PinkLight),
            Kit.Cone(.12f, .01f, .14f, .015f, 12).At(.33f, .81f, .06f).Paint(Palette.Violet),
            Kit.Ball(.035f, 2).Scale(1, 1.4f, .5f).At(.33f, .65f, -.02f).Paint(Palette.Ink));
        for (int i = 0; i < 4; i++)
        {
            float x = -.46f + i * .1f;
            tank.Add(Kit.Tube(Kit.Curve(2, new(x, .55f, .08f), new(x + .03f, .68f, .08f), new(x - .02f, .80f + i % 3 * .05f, .07f)), .024f, 6, .01f)
                .Paint(Palette.LeafDark, Palette.LeafLight));
        }

        // Fish looks along -x. The second is mirrored with a scale of -1 to look the other way,
        // and this comes before At, or its position would be mirrored too.
        tank.Add(Fish(.21f, Palette.Orange).At(-.08f, .86f, -.06f), Fish(.15f, Palette.Yellow).Scale(-1, 1, 1).At(.16f, 1.0f, -.02f));
        // Bubbles rise ahead of the orange fish, swaying by .03 and growing from .02 to .032.
        for (int i = 0; i < 3; i++) tank.Add(Kit.Ball(.02f + i * .006f, 1).At(-.26f + i % 2 * .03f, .90f + i * .075f, -.06f).Paint(Palette.White)
            .Glow(.5f));
        return tank.Occlude(.35f, .12f);
    })
    { Tint = Palette.Mint };

    /// <summary>Looks up at the stars over one's left shoulder.</summary>
    public static readonly MeshRecipe Telescope = new("Telescope", 2900, () =>
    {
        var telescope = new Shape(Kit.Ball(.075f, 2).At(0, .84f, 0).Paint(Palette.Yellow).Gloss(.7f));
        // Three legs, 120 degrees apart, spread from .05 at the yellow joint to .36 at the floor.
        // The .5 turns the whole tripod.
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            telescope.Add(Kit.Tube([new(cos * .05f, .82f, sin * .05f), new(cos * .36f, .03f, sin * .36f)], .034f, 8).Paint(Palette.Wood),
                Kit.Ball(.045f, 1).At(cos * .36f, .04f, sin * .36f).Paint(Palette.Ink));
        }

        // The tube is built upright along y as a Shape of its own, so that one pair of turns tilts
        // its parts together. TurnX leans its upper end towards -z and TurnY swings it towards -x;
        // the lift onto the joint comes last, because the turns work about the origin.
        return telescope.Add(
            new Shape(
                Kit.Cylinder(.085f, .30f, .015f, 20).At(0, -.56f, 0).Paint(Palette.Yellow).Gloss(.7f),
                Kit.Cylinder(.115f, .46f, .02f, 20).At(0, -.30f, 0).TintA().Gloss(.4f),
                Kit.Cylinder(.15f, .40f, .02f, 20).At(0, .14f, 0).TintA().Gloss(.4f),
                Kit.Torus(.15f, .025f, 20, 2).At(0, .12f, 0).Paint(Palette.Yellow).Gloss(.7f),
                Kit.Torus(.15f, .03f, 20, 2).At(0, .50f, 0).Paint(Palette.Yellow).Gloss(.7f),
                Kit.Cylinder(.13f, .03f, .01f, 20).At(0, .535f, 0).Paint(Palette.Shallow).Gloss(1),
                Kit.Cylinder(.055f, .10f, .012f, 14).At(0, -.64f, 0).Paint(Palette.Ink)).TurnX(-52).TurnY(28).At(0, 1.02f, 0)).Ground()
                    .Occlude(.35f, .15f);
    })
    { Tint = Palette.Blue };

    /// <summary>Full to the brim with foam; a duck keeps watch.</summary>
    public static readonly MeshRecipe Bathtub = new("Bathtub", 5700, () =>
    {
        // A round profile stretched to an oval by 1.35 and .78. The painter finds the water by its
        // upward face near y = .52; the rim at .63 fails the height test and stays white.
        var tub = new Shape(
            Kit.Lathe([(0, .10f, 0), (.36f, .10f, .12f), (.50f, .56f, .02f), (.56f, .56f, .03f), (.56f, .63f, .03f), (.46f, .63f, .03f),
                (.44f, .52f, 0), (0, .52f, 0)], 36, null, 2)
                .Scale(1.35f, 1, .78f).Paint((p, n) => n.Y > .9f && p.Y is > .5f and < .54f ? Palette.Shallow : Palette.White).Gloss(.7f));
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides) tub.Add(Kit.Ball(.065f, 2).Scale(1, 1.2f, 1).At(x * .36f, .075f, z * .19f).Paint(Palette.Yellow)
                .Gloss(.7f));
        // The fixed seed gives the same foam at each build. A number is drawn for the size even
        // when the ball is then skipped, so moving the skip or adding a draw changes the balls
        // that follow.
        var random = new Random(5);
        for (int i = 0; i < 17; i++)
        {
            // The square root spreads the balls evenly over the area instead of crowding them in
            // the middle. The same 1.35 and .78 as for the tub fit them to its oval.
            float angle = i * 2.4f, reach = MathF.Sqrt(i / 17f) * .36f, size = .085f + .05f * random.NextSingle();
            float x = MathF.Cos(angle) * reach * 1.35f, z = MathF.Sin(angle) * reach * .78f;
            // Keeps a patch free of foam for the duck, which is set at x = -.34.
            if (x < -.18f && MathF.Abs(z) < .16f) continue;
            tub.Add(Kit.Ball(size, 2).At(x, .55f + .05f * random.NextSingle(), z).Paint(0xE6F7FF, 0xFFFFFF).Glow(.15f));
        }

        return tub.Add(Duck().At(-.34f, .53f, -.02f),
            Kit.Tube(Kit.Curve(3, new(.66f, .56f, 0), new(.68f, .86f, 0), new(.58f, .92f, 0), new(.50f, .82f, 0)), .035f, 8).Paint(Palette.Yellow)
                .Gloss(.8f)).Ground().Occlude(.4f, .15f);
    });

    /// <summary>A round, friendly face to lie on: 1.8 across.</summary>
    public static readonly MeshRecipe BearRug = new("Bear Rug", 1600, () =>
    {
        // Features are stacked by height: the face ends at .07, the eyes start at .06 and their
        // glints at .08, inside the eyes that end at .09. Keep such overlaps when changing a
        // thickness, or a feature sinks out of sight or floats.
        var rug = Disc(0, 0, .80f, .70f, 0, .07f).TintA();
        foreach (int side in FigureParts.Sides)
            rug.Add(
                Disc(side * .60f, .56f, .27f, .27f, 0, .06f).TintA(), Disc(side * .60f, .56f, .16f, .16f, .05f, .025f).Paint(Palette.PinkLight),
                Disc(side * .30f, .12f, .075f, .10f, .06f, .03f).Paint(Palette.Ink),
                Disc(side * .275f, .155f, .025f, .03f, .08f, .016f).Paint(Palette.White),
                Disc(side * .52f, -.10f, .11f, .08f, .06f, .02f).Paint(Palette.Blush));
        return rug.Add(Disc(0, -.22f, .32f, .24f, .055f, .035f).Paint(Palette.Cream), Disc(0, -.12f, .10f, .07f, .08f, .03f).Paint(Palette.Ink),
            Kit.Tube(Kit.Curve(3, new(-.11f, .095f, -.27f), new(-.05f, .095f, -.325f), new(0, .095f, -.27f), new(.05f, .095f, -.325f),
                new(.11f, .095f, -.27f)), .016f, 6)
                .Paint(Palette.Ink)).Occlude(.3f, .1f);

        // Draws a disc of radius 1 and scales it to an ellipse. The vertical scale is 1, so thick
        // stays the true thickness whatever the width. Pieces wider than .2 get 28 steps round the
        // edge and smaller ones 14. The profile starts at the outer edge and so draws no
        // underside.
        static Shape Disc(float x, float z, float wide, float deep, float y, float thick) =>
            Kit.Lathe([(1, 0, 0), (1, thick, thick * .6f), (0, thick, 0)], wide > .2f ? 28 : 14, null, 1).Scale(wide, 1, deep).At(x, y, z);
    })
    { Tint = Palette.Wood };

    /// <summary>
    /// Modelled at unit size with the nose towards -x and the tail at .52. Scaling comes last, so
    /// size shrinks the offsets between the parts too. There is one eye, on the -z side; mirroring
    /// in x leaves it facing the front.
    /// </summary>
    private static Shape Fish(float size, Rgba colour) => new Shape(
        Kit.Ball(1, 3).Scale(.5f, .34f, .2f).Paint(colour), Kit.Ball(1, 2).Scale(.2f, .24f, .07f).TurnZ(35).At(.52f, .10f, 0).Paint(colour),
        Kit.Ball(1, 2).Scale(.2f, .24f, .07f).TurnZ(-35).At(.52f, -.10f, 0).Paint(colour),
        Kit.Ball(1, 2).Scale(.2f, .12f, .05f).At(.02f, .34f, 0).Paint(Palette.White),
        Kit.Ball(1, 2).Scale(.09f, .11f, .05f).At(-.26f, .08f, -.17f).Paint(Palette.White),
        Kit.Ball(1, 1).Scale(.05f, .07f, .03f).At(-.28f, .08f, -.21f).Paint(Palette.Ink)).Scale(size);

    /// <summary>
    /// Looks along -x. Body, head and tail are painted yellow together; beak and eyes are added
    /// after that step, because painting the joined shape would cover their own colours.
    /// </summary>
    private static Shape Duck() => new Shape(
        Kit.Ball(1, 2).Scale(.12f, .085f, .10f).At(0, .07f, 0), Kit.Ball(.075f, 2).At(-.06f, .20f, 0),
        Kit.Cone(.05f, .01f, .08f, .01f, 8).TurnZ(-60).At(.09f, .09f, 0))
            .Paint(Palette.Yellow).Gloss(.6f).Add(Kit.Ball(1, 2).Scale(.045f, .018f, .035f).At(-.135f, .185f, 0).Paint(Palette.Orange),
                Kit.Ball(.014f, 1).At(-.105f, .225f, -.045f).Paint(Palette.Ink),
            Kit.Ball(.014f, 1).At(-.105f, .225f, .045f).Paint(Palette.Ink));
}
