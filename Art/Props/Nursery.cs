/*
 * Builds the models of large nursery toys out of simple solids, held as static recipes that pair a
 * name with a lambda returning a finished Shape. A builder usually sizes and turns a part about
 * its own origin, moves it into place with At, colours it and adds it to one growing shape. Add
 * changes that shape in place, which is why the loops can drop its result. Occlude closes the
 * chain once the parts are together. Boxes, cylinders and cones stand on their origin while balls
 * are centred on it, so heights add up differently for the two.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Toys that are large enough to share a room with. Fronts look along -z.</summary>
public static class Nursery
{
    /// <summary>
    /// Blocks and BallPit index these six entries with % 6, so a change of length means changing
    /// both divisors. Static fields are set in text order, so standing first means it is filled
    /// before the recipes are created.
    /// </summary>
    private static readonly Rgba[] Bright = [Palette.Red, Palette.Yellow, Palette.Blue, Palette.Mint, Palette.Orange, Palette.Violet];

    /// <summary>Sits and waits for a hug: 0.95 tall.</summary>
    public static readonly MeshRecipe Teddy = new("Teddy", 5100, () =>
    {
        // Unit balls become ellipsoids, so the Scale values are half sizes. The face is layered by
        // depth: the head's front is at z -.24, the muzzle's at -.20 - .08 = -.28 and the nose's
        // at -.275 - .03 = -.305, so each shows in front of the last.
        var teddy = new Shape(Kit.Ball(1, 4).Scale(.27f, .30f, .24f).At(0, .32f, .02f).TintA(),
            Kit.Ball(1, 2).Scale(.18f, .20f, .08f).At(0, .30f, -.17f).Paint(Palette.Cream),
            Kit.Ball(1, 4).Scale(.27f, .24f, .24f).At(0, .72f, 0).TintA(),
            Kit.Ball(1, 2).Scale(.13f, .10f, .08f).At(0, .66f, -.20f).Paint(Palette.Cream),
            Kit.Ball(1, 2).Scale(.045f, .032f, .03f).At(0, .70f, -.275f).Paint(Palette.Ink));
        // The turns take their sign from side, so arms and legs mirror instead of leaning the same
        // way. An eye sits at z -.215 because the head's surface at x .10, y .77 lies near -.217,
        // which leaves about half the eye outside.
        foreach (int side in FigureParts.Sides)
            teddy.Add(
                Kit.Ball(1, 2).Scale(.10f, .10f, .06f).At(side * .20f, .92f, .02f).TintA(),
                Kit.Ball(1, 2).Scale(.06f, .06f, .03f).At(side * .20f, .92f, -.03f).Paint(Palette.PinkLight),
                Kit.Ball(1, 2).Scale(.035f, .045f, .02f).At(side * .10f, .77f, -.215f).Paint(Palette.Ink),
                Kit.Ball(1, 2).Scale(.09f, .18f, .09f).TurnZ(side * 38).At(side * .29f, .42f, -.06f).TintA(),
                Kit.Ball(1, 2).Scale(.11f, .11f, .20f).TurnY(-side * 22).At(side * .20f, .12f, -.22f).TintA(),
                Kit.Ball(1, 2).Scale(.075f, .08f, .03f).At(side * .26f, .13f, -.405f).Paint(Palette.Cream));
        // Ground and Occlude come after the bow so that they work on the complete toy. Before
        // Ground its lowest point is the legs' .12 - .11 = .01.
        return teddy.Add(Kit.Ball(1, 2).Scale(.10f, .065f, .05f).TurnZ(20).At(.09f, .53f, -.21f).Paint(Palette.Red),
            Kit.Ball(1, 2).Scale(.10f, .065f, .05f).TurnZ(-20).At(-.09f, .53f, -.21f).Paint(Palette.Red),
            Kit.Ball(.04f, 2).At(0, .53f, -.24f).Paint(Palette.RedDark)).Ground().Occlude(.4f, .12f);
    })
    { Tint = 0xD89A5E };

    /// <summary>A castle that took all afternoon: 1.4 wide.</summary>
    public static readonly MeshRecipe Blocks = new("Blocks", 2400, () =>
    {
        var castle = new Shape();
        foreach (int side in FigureParts.Sides)
        {
            // The + 1 keeps the index from going negative when side is -1. That tower takes
            // entries 0, 2, 4 (red, blue, orange) and the other 2, 4, 0, so blocks at the same
            // height differ. The turns are -4, 0 and 4 degrees.
            for (int i = 0; i < 3; i++) castle.Add(Kit.Box(.30f, .30f, .30f, .03f, 1).TurnY(i * 4 - 4).At(side * .42f, i * .30f, 0)
                .Paint(Bright[(i * 2 + side + 1) % 6]).Gloss(.4f));
            castle.Add(Kit.Cone(.20f, .02f, .26f, .02f, 4).TurnY(45).At(side * .42f, .90f, 0).Paint(Palette.Red).Gloss(.4f));
        }

        // The heights chain, so changing one block moves those above it: .60 + .28 = .88, + .30 =
        // 1.18, + .24 = 1.42. The yellow block is .54 wide because the towers' inner faces are at
        // .42 - .15 = .27 on either side. The lying cylinder is raised by its own radius, .12.
        return castle.Add(
            Kit.Box(.54f, .28f, .28f, .03f, 1).At(0, .60f, 0).Paint(Palette.Yellow).Gloss(.4f),
            Kit.Box(.26f, .30f, .26f, .03f, 1).TurnY(8).At(0, .88f, 0).Paint(Palette.Blue).Gloss(.4f),
            Kit.Cylinder(.13f, .24f, .02f, 20).At(0, 1.18f, 0).Paint(Palette.Mint).Gloss(.4f),
            Kit.Cone(.17f, .01f, .24f, .01f, 20).At(0, 1.42f, 0).Paint(Palette.Orange).Gloss(.4f),
            Kit.Box(.26f, .26f, .26f, .03f, 1).TurnY(34).At(.80f, 0, -.34f).Paint(Palette.Violet).Gloss(.4f),
            Kit.Cylinder(.12f, .26f, .02f, 20).TurnX(90).TurnY(50).At(-.68f, .12f, -.42f).Paint(Palette.Orange).Gloss(.4f))
            .Occlude(.4f, .15f);
    });

    /// <summary>Looks along -z; 1.1 long.</summary>
    public static readonly MeshRecipe RockingHorse = new("Rocking Horse", 5400, () =>
    {
        // The neck tube starts inside the body and ends inside the head, so neither end shows.
        // Moving the body or head needs the curve's end points moved too.
        var horse = new Shape(Kit.Ball(1, 4).Scale(.21f, .21f, .36f).At(0, .62f, .04f).TintA(),
            Kit.Tube(Kit.Curve(3, new(0, .66f, -.22f), new(0, .86f, -.36f), new(0, 1.02f, -.40f)), .13f, 12, .11f).TintA(),
            Kit.Ball(1, 3).Scale(.12f, .13f, .19f).TurnX(24).At(0, 1.05f, -.50f).TintA(),
            Kit.Ball(1, 3).Scale(.09f, .08f, .08f).At(0, .97f, -.63f).Paint(Palette.Cream),
            Kit.Box(.34f, .06f, .30f, .03f, 2).At(0, .80f, .04f).Paint(Palette.Red),
            Kit.Tube([new(-.24f, 1.02f, -.44f), new(.24f, 1.02f, -.44f)], .026f, 8).Paint(Palette.Yellow));
        // The mane follows the back of the neck down, from y 1.16, z -.40 to y .76, z -.22.
        for (int i = 0; i < 5; i++) horse.Add(Kit.Ball(.075f, 2).At(0, 1.16f - i * .10f, -.40f + i * .045f).Paint(Palette.Orange));
        horse.Add(Kit.Tube(Kit.Curve(3, new(0, .70f, .38f), new(0, .72f, .54f), new(0, .48f, .60f)), .06f, 9, .03f).Paint(Palette.Orange));
        foreach (int side in FigureParts.Sides)
        {
            horse.Add(Kit.Ball(1, 1).Scale(.035f, .08f, .03f).At(side * .07f, 1.18f, -.44f).TintA(),
                Kit.Ball(1, 2).Scale(.02f, .035f, .03f).At(side * .115f, 1.07f, -.54f).Paint(Palette.Ink),
                Kit.Tube(Kit.Curve(4, new(side * .24f, .20f, -.58f), new(side * .24f, .05f, -.30f), new(side * .24f, .035f, .10f),
                    new(side * .24f, .08f, .40f), new(side * .24f, .22f, .62f)), .036f, 8).Paint(Palette.Blue));
            // The factors splay a leg: for z .28 the top is at .224 and the foot at .322, while x
            // goes from .11 to .23. The feet end at y .08 beside x .24, where the rockers run, so
            // the two must move together.
            foreach (float z in (ReadOnlySpan<float>)[-.20f,
                .28f]) horse.Add(Kit.Tube([new(side * .11f, .56f, z * .8f), new(side * .23f, .08f, z * 1.15f)], .058f, 9, .05f).TintA());
        }

        return horse.Occlude(.35f, .15f);
    })
    { Tint = Palette.White };

    /// <summary>Striped, with a flag, and no grown-ups allowed: 1.5 wide.</summary>
    public static readonly MeshRecipe PlayTent = new("Play Tent", 3200, () =>
    {
        const int sides = 12;
        var tent = new Shape();
        for (int i = 0; i < sides; i++)
        {
            // Panels 8 and 9 would stand at 165 and 195 degrees, either side of 180, where a panel
            // set out at z .72 comes round to -.72. The gap therefore faces the front.
            if (i is 8 or 9) continue;      // the door
            // Deform runs while the panel still stands at its own origin. At the top, y 1.52, it
            // narrows the width from .40 to .04 and leans the panel in by .64, which leaves it .08
            // from the centre. The 1.52 in the lambda repeats the box height and must follow it.
            // TurnY comes after At, so it carries the panel round the tent.
            tent.Add(Kit.Box(.40f, 1.52f, .05f, .015f, 1, .3f).Deform(static p => new(p.X * (1 - p.Y / 1.52f * .90f), p.Y, p.Z - p.Y * .42f))
                .At(0, 0, .72f).TurnY(i * 30 + 15 - 90)
                .Paint(i % 2 == 0 ? Palette.White : Palette.Blue));
        }

        tent.Add(Kit.Cylinder(.62f, .04f, .01f, 24).Paint(Palette.YellowLight), Kit.Cylinder(.03f, .40f, .01f, 8).At(0, 1.46f, 0).Paint(Palette.Wood),
            Kit.Plate([new(0, 1.66f), new(0, 1.86f), new(.26f, 1.76f)], .03f).Paint(Palette.Red));
        return tent.Add(Kit.Ball(.14f, 2).At(.14f, .16f, .1f).Paint(Palette.Red),
            Kit.Box(.34f, .12f, .30f, .055f, 2).At(-.18f, .04f, .05f).Paint(Palette.Pink)).Occlude(.4f, .2f);
    });

    /// <summary>Goes round and round and is never late: 1.5 across.</summary>
    public static readonly MeshRecipe Train = new("Toy Train", 7200, () =>
    {
        const float radius = .58f;
        var toy = new Shape(Kit.Torus(radius - .07f, .018f, 40, 1).At(0, .05f, 0).Paint(Palette.StoneDark),
            Kit.Torus(radius + .07f, .018f, 40, 1).At(0, .05f, 0).Paint(Palette.StoneDark));
        // Twenty sleepers at 18 degrees close the circle. Their .26 length reaches from radius .45
        // to .71, past the rails at .51 and .65.
        for (int i = 0; i < 20; i++) toy.Add(Kit.Box(.07f, .05f, .26f, .012f, 1).At(0, 0, radius).TurnY(i * 18).Paint(Palette.Wood));
        toy.Add(Wagon(0, Palette.Red, isEngine: true), Wagon(-42, Palette.Yellow, false), Wagon(-80, Palette.Blue, false));
        return toy.Add(Kit.Cone(.20f, .01f, .42f, .02f, 14).At(.04f, .05f, .06f).Paint(Palette.PineDark, Palette.PineLight),
            Kit.Cone(.14f, .01f, .30f, .02f, 12).At(-.18f, .05f, -.08f).Paint(Palette.PineDark, Palette.PineLight)).Occlude(.3f, .1f);

        // Builds a wagon about the origin, lengthwise along x, pushes it out to z -radius and only
        // then turns it. So angle is its place on the track, and the wagon stays in line with the
        // rails there.
        static Shape Wagon(float angle, Rgba colour, bool isEngine)
        {
            var wagon = new Shape(Kit.Box(.32f, .07f, .17f, .02f, 1).At(0, .10f, 0).Paint(Palette.Ink));
            if (isEngine)
                wagon.Add(Kit.Cylinder(.085f, .22f, .02f, 16).TurnZ(90).At(.15f, .25f, 0).Paint(colour).Gloss(.6f),
                    Kit.Box(.12f, .26f, .18f, .025f, 1).At(-.10f, .16f, 0).Paint(colour).Gloss(.6f),
                    Kit.Box(.16f, .04f, .22f, .015f, 1).At(-.10f, .41f, 0).Paint(Palette.Yellow),
                    Kit.Cone(.03f, .045f, .14f, .01f, 10).At(.09f, .31f, 0).Paint(Palette.Yellow));
            else wagon.Add(Kit.Box(.28f, .14f, .17f, .025f, 1).At(0, .16f, 0).Paint(colour).Gloss(.6f),
                Kit.Ball(.06f, 2).At(-.06f, .32f, 0).Paint(Palette.Mint), Kit.Ball(.06f, 2).At(.06f, .32f, 0).Paint(Palette.Pink));
            // The -.015 takes off half of the wheel's .03 width, which centres the wheels on z
            // .095 and -.095.
            foreach (int x in FigureParts.Sides)
                foreach (int z in FigureParts.Sides) wagon.Add(Kit.Cylinder(.048f, .03f, .008f, 12).TurnX(90).At(x * .10f, .10f, z * .095f - .015f)
                    .Paint(Palette.Yellow));
            return wagon.At(0, 0, -radius).TurnY(angle);
        }
    });

    public static readonly MeshRecipe Drum = new("Drum", 3400, () =>
    {
        var drum = new Shape(Kit.Cylinder(.33f, .40f, .02f, 28).At(0, .04f, 0).TintA().Gloss(.5f),
            Kit.Torus(.33f, .035f, 28, 2).At(0, 0, 0).Paint(Palette.Yellow).Gloss(.7f),
            Kit.Torus(.33f, .035f, 28, 2).At(0, .40f, 0).Paint(Palette.Yellow).Gloss(.7f),
            Kit.Cylinder(.32f, .02f, .005f, 28).At(0, .44f, 0).Paint(Palette.Cream));
        // Even laces climb from .07 to .41 and odd ones come back down, so a lace starts where the
        // last one ended. The count must stay even for the zigzag to close: lace 11 ends at .07,
        // where lace 0 begins.
        for (int i = 0; i < 12; i++)
        {
            var (s0, c0) = MathF.SinCos(i * MathF.Tau / 12);
            var (s1, c1) = MathF.SinCos((i + 1) * MathF.Tau / 12);
            drum.Add(Kit.Tube([new(c0 * .345f, i % 2 == 0 ? .07f : .41f, s0 * .345f),
                new(c1 * .345f, i % 2 == 0 ? .41f : .07f, s1 * .345f)], .012f, 5)
                .Paint(Palette.White));
        }

        return drum.Add(Stick(.10f, 28), Stick(-.08f, -20)).Occlude(.35f, .12f);

        // Turns the stick about its own middle before moving it; the other way round it would
        // swing about the drum's axis. The ball's underside is at .49 - .04 = .45, just inside the
        // skin, whose top is .46.
        static Shape Stick(float x, float turn) =>
            new Shape(Kit.Tube([new(0, 0, -.20f), new(0, 0, .16f)], .018f, 7).Paint(Palette.Wood),
                Kit.Ball(.04f, 2).At(0, 0, .17f).Paint(Palette.WoodLight))
            .TurnY(turn).At(x, .49f, 0);
    })
    { Tint = Palette.Red };

    /// <summary>Deep enough to lose a shoe in: 1.5 across.</summary>
    public static readonly MeshRecipe BallPit = new("Ball Pit", 11400, () =>
    {
        var pit = new Shape(Kit.Lathe([(0, 0, 0), (.74f, 0, .10f), (.76f, .42f, .10f), (.60f, .42f, .10f), (.60f, .18f, 0), (0, .18f, 0)], 36)
            .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + .5f) * 12) % 2 == 0 ? Palette.White : Palette.Mint)
            .Gloss(.4f));
        for (int i = 0; i < 54; i++)
        {
            // The square root spreads the balls evenly over the area instead of crowding the
            // middle: reach grows from .054 for ball 0 to .557 for ball 53. The highest possible
            // top is .27 + .05 + .095 = .415, just under the rim at .42.
            float reach = MathF.Sqrt((i + .5f) / 54) * .56f, angle = i * Kit.Golden;
            pit.Add(Kit.Ball(.095f, 2).At(MathF.Cos(angle) * reach, .27f + .05f * MathF.Sin(i * 1.7f), MathF.Sin(angle) * reach)
                .Paint(Bright[i % 6]).Gloss(.5f));
        }

        return pit.Occlude(.35f, .12f);
    });

    /// <summary>Hop: 1.5 across.</summary>
    public static readonly MeshRecipe Trampoline = new("Trampoline", 3000, () =>
    {
        var jumper = new Shape(Kit.Torus(.68f, .07f, 40, 2).At(0, .30f, 0).TintA().Gloss(.4f),
            Kit.Lathe([(.66f, .37f, 0), (0, .345f, 0)], 36, null, 1).Paint(Palette.InkSoft),
            Treasure.FlatStar(.24f, .02f).At(0, .35f, 0).Paint(Palette.YellowLight));
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            jumper.Add(Kit.Tube([new(cos * .68f, .34f, sin * .68f), new(cos * .70f, .03f, sin * .70f)], .034f, 8)
                .Paint(Palette.StoneLight).Gloss(.6f));
        }

        return jumper.Occlude(.4f, .2f);
    })
    { Tint = Palette.Blue };

    /// <summary>A box that will not close any more: 0.95 wide.</summary>
    public static readonly MeshRecipe ToyChest = new("Toy Chest", 2700, () => new Shape(
        Kit.Box(.94f, .42f, .50f, .04f, 2, .4f).At(0, .02f, 0).TintA(), Kit.Box(.98f, .06f, .54f, .025f, 1).At(0, .40f, 0).Paint(Palette.White),
        Kit.Box(.84f, .04f, .40f, .01f, 1).At(0, .44f, 0).Paint(Palette.WoodDark),
        Kit.Box(.98f, .46f, .07f, .03f, 2).TurnX(16).At(0, .44f, .27f).TintA(),
        Treasure.FlatStar(.12f, .03f).TurnX(90).At(0, .22f, -.268f).Paint(Palette.Yellow),
        Kit.Ball(.15f, 3).At(-.26f, .55f, -.02f).Paint(Palette.Red).Gloss(.6f),
        Kit.Box(.20f, .20f, .20f, .025f, 1).TurnY(28).TurnX(12).At(.04f, .44f, -.04f).Paint(Palette.Mint),
        Kit.Ball(1, 3).Scale(.13f, .12f, .11f).At(.30f, .60f, 0).Paint(0xD89A5E), Kit.Ball(.045f, 2).At(.21f, .71f, 0).Paint(0xD89A5E),
        Kit.Ball(.045f, 2).At(.39f, .71f, 0).Paint(0xD89A5E),
        Kit.Ball(1, 2).Scale(.06f, .045f, .04f).At(.30f, .57f, -.10f).Paint(Palette.Cream),
        Kit.Ball(.018f, 1).At(.26f, .63f, -.10f).Paint(Palette.Ink),
        Kit.Ball(.018f, 1).At(.34f, .63f, -.10f).Paint(Palette.Ink))
            .Occlude(.4f, .15f))
    { Tint = Palette.Orange };

    /// <summary>The largest duck of the house: 1.1 tall.</summary>
    public static readonly MeshRecipe Duck = new("Giant Duck", 3500, () =>
    {
        // This Paint covers body, head and tail at once, so parts with other colours are added
        // after it. The body reaches down to .32 - .34 = -.02, below zero until Ground is called.
        var duck = new Shape(Kit.Ball(1, 4).Scale(.46f, .34f, .50f).At(0, .32f, .06f), Kit.Ball(.29f, 4).At(0, .80f, -.16f),
            Kit.Cone(.17f, .02f, .30f, .03f, 14).TurnX(52).At(0, .40f, .44f))
            .Paint(Palette.Yellow).Gloss(.7f);
        foreach (int side in FigureParts.Sides)
            duck.Add(Kit.Ball(1, 2).Scale(.09f, .17f, .28f).TurnX(-14).At(side * .42f, .40f, .12f).Paint(Palette.YellowDark).Gloss(.6f),
                Kit.Ball(1, 2).Scale(.05f, .07f, .03f).At(side * .13f, .88f, -.405f).Paint(Palette.Ink).Gloss(.8f),
                Kit.Ball(.018f, 1).At(side * .115f, .905f, -.43f).Paint(Palette.White));
        return duck.Add(Kit.Ball(1, 2).Scale(.14f, .045f, .13f).At(0, .78f, -.46f).Paint(Palette.Orange).Gloss(.6f),
            Kit.Ball(1, 2).Scale(.11f, .035f, .10f).At(0, .73f, -.44f).Paint(Palette.OrangeDark).Gloss(.6f)).Ground()
            .Occlude(.3f, .15f);
    });
}
