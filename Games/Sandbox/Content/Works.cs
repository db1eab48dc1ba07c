/*
 * Describes buildings, props and markers as mesh recipes, each with a name, a number and a static
 * function that puts a shape together from Kit primitives. The functions do not call one another
 * and share only fixed colours. The order in a chain matters: a piece that is shifted and then
 * turned swings round the origin, which is how one side becomes four. Boxes are placed by their
 * underside, so the top of a tier is its y plus its height.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is built, defended and used in the dunes. All stand on y = 0, unless it says otherwise.</summary>
public static class Works
{
    /// <summary>How high the axle of a <see cref="SquirterHead"/> lies over the foot of its tower.</summary>
    public const float Axle = 2.28f;

    /// <summary>From its axle to its mouth.</summary>
    public const float Nozzle = .98f;

    /// <summary>
    /// Static fields are set in the order they are written, so these stay above the recipes that
    /// read them. Coral and CoralLight colour both the tower and the castle; a change here shows on
    /// both.
    /// </summary>
    private static readonly Rgba Coral = 0xE56F5C, CoralLight = 0xFF9C7E, Paste = 0xFFE3CF;

    /// <summary>A square cake, 1 wide, that everybody wants.</summary>
    public static readonly MeshRecipe Cake = new("Party Cake", 4600, static () =>
    {
        // Each tier starts slightly below the top of the one before, so that no gap shows: the
        // first cake layer ends at .05 + .30 = .35 and the filling starts at .33. The icing ends
        // at .84.
        var cake = new Shape(Kit.Cylinder(.62f, .05f, .02f, 28).Paint(Palette.White).Gloss(.6f),
            Kit.Box(.94f, .30f, .94f, .06f, 2).At(0, .05f, 0).Paint(0xF2B36B, 0xFFD79A),
            Kit.Box(.96f, .09f, .96f, .04f, 2).At(0, .33f, 0).Paint(Palette.PinkDark),
            Kit.Box(.94f, .28f, .94f, .06f, 2).At(0, .41f, 0).Paint(0xF2B36B, 0xFFD79A),
                Kit.Box(1.0f, .20f, 1.0f, .09f, 3).At(0, .64f, 0).Paint(Palette.PinkLight, Palette.White).Gloss(.5f));
        // Twelve drips of icing, three to a side: i / 3 picks the side, i % 3 the place along it,
        // at -.3, 0 or .3.
        for (int i = 0; i < 12; i++)
        {
            int side = i / 3;
            // i * 7 % 3 runs 0, 1, 2 along a side, so the drips measure .16, .22 and .28 and are
            // set at .56, .51 and .46: the longer one is, the lower it hangs. The shift comes
            // before TurnY, so that the turn carries the drip to its side.
            cake.Add(Kit.Capsule(.075f, .16f + i * 7 % 3 * .06f, 8).At(i % 3 * .3f - .3f, .56f - i * 7 % 3 * .05f, -.475f).TurnY(side * 90)
                .Paint(Palette.PinkLight, Palette.White).Gloss(.5f));
        }

        foreach (var (x, z) in ((float, float)[])[(-.26f, -.26f), (.26f, -.26f), (-.26f, .26f), (.26f, .26f)])
            cake.Add(Kit.Ball(.105f, 2).At(x, .90f, z).Paint(Palette.Red).Gloss(.9f));
        // The candle starts at .83, just inside the icing, and ends at 1.13. The flame is .07 *
        // 1.3 = .091 high from its middle at 1.22, so it just touches the candle's tip.
        return cake.Add(Kit.Cylinder(.045f, .30f, .01f, 10).At(0, .83f, 0).Paint(Palette.BlueLight, Palette.White),
            Kit.Ball(.07f, 2).Scale(.8f, 1.3f, .8f).At(0, 1.22f, 0).Paint(Palette.Orange, Palette.YellowLight).Glow(1));
    });

    /// <summary>A white line around a cell: room for a block.</summary>
    public static readonly MeshRecipe Square = new("Block Square", 300, static () =>
    {
        const float side = .88f, line = .09f, high = .035f;
        var square = new Shape();
        // Four bars laid like a pinwheel: each is .88 - .09 = .79 long and shifted by half a line,
        // so it runs from x = -.35 to .44. It fills one corner and ends where the next bar begins;
        // with full-length bars the corners would overlap.
        for (int i = 0; i < 4; i++)
            square.Add(Kit.Box(side - line, high, line, .012f, 1).At(line / 2, 0, (side - line) / 2).TurnY(i * 90));
        return square.Paint(Palette.White).Glow(.3f);
    });

    /// <summary>The tower of a water gun, 2 x 2 x 2 with battlements.</summary>
    public static readonly MeshRecipe SquirterTower = new("Squirter Tower", 1750, static () =>
    {
        // The wall rises from .45, inside the foot that ends at .5, to 1.75, inside the slab that
        // starts at 1.72.
        var tower = new Shape(Kit.Box(1.96f, .5f, 1.96f, .07f, 1).Paint(0xE8CBD2, 0xFFF4E4),
            Kit.Box(1.72f, 1.3f, 1.72f, .06f, 1).At(0, .45f, 0).Paint(Paste));
        // 32 bricks: four rows on four sides, two to a row. Even rows sit at x = -.48 and .38, odd
        // ones at -.38 and .48, which staggers the joints. The top row ends at .51 + 3 * .31 + .26
        // = 1.70, just under the slab. At z = -.85 a brick reaches -.90 and so stands out .04 from
        // the wall.
        for (int row = 0; row < 4; row++)
            for (int side = 0; side < 4; side++)
                for (int i = 0; i < 2; i++)
                    tower.Add(Kit.Box(.80f, .26f, .10f, .03f, 1).At((i - .5f) * .86f + (row % 2 - .5f) * .10f, .51f + row * .31f, -.85f)
                        .TurnY(side * 90).Paint(Coral, CoralLight));
        tower.Add(Kit.Box(1.98f, .16f, 1.98f, .05f, 1).At(0, 1.72f, 0).Paint(Paste));
        // For an entry of 1, a battlement spans .54 to .98, just within the slab's edge at .99.
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides) tower.Add(Kit.Box(.44f, .30f, .44f, .06f, 1).At(x * .76f, 1.84f, z * .76f).Paint(Coral, CoralLight));
        // Occlude comes last, once all parts are in the shape.
        return tower.Occlude(.35f, .25f);
    });

    /// <summary>Its axle at the origin; squirts along +z.</summary>
    public static readonly MeshRecipe SquirterHead = new("Squirter Head", 3100, static () => new Shape(
        Kit.Cylinder(.30f, .34f, .05f, 20).At(0, -.52f, 0).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Ball(.46f, 3).Scale(1, .94f, 1.06f).Paint(Palette.BlueDark, Palette.BlueLight).Gloss(.9f),
        Kit.Lathe([(.24f, 0, .02f), (.20f, .42f, .04f), (.17f, .55f, .02f), (.29f, .66f, .04f), (.29f, .74f, .03f), (.16f, .74f, .02f),
            (.14f, .6f, 0), (0, .6f, 0)], 20).TurnX(90)
            .At(0, 0, .26f).Paint(Palette.White).Gloss(.6f),
        Kit.Torus(.24f, .05f, 20).TurnX(90).At(0, 0, .50f).Paint(Palette.RedLight).Gloss(.6f),
        Kit.Ball(.15f, 2).At(.20f, .25f, .30f).Paint(Palette.White).Gloss(.6f),
        Kit.Ball(.15f, 2).At(-.20f, .25f, .30f).Paint(Palette.White).Gloss(.6f),
        Kit.Ball(.07f, 2).At(.21f, .27f, .42f).Paint(Palette.Ink).Gloss(.9f), Kit.Ball(.07f, 2).At(-.21f, .27f, .42f).Paint(Palette.Ink).Gloss(.9f),
        Kit.Tube(Kit.Curve(4, new(0, .1f, -.40f), new(0, .02f, -.72f), new(.12f, -.34f, -.74f), new(.2f, -.62f, -.5f)), .07f, 8)
            .Paint(Palette.GrassDark)));

    /// <summary>A shot: a drop that flies along +z, its middle at the origin.</summary>
    public static readonly MeshRecipe Shot = new("Water Shot", 250, static () =>
        Kit.Lathe([(0, -.42f, 0), (.10f, -.12f, .1f), (.19f, .12f, .1f), (.12f, .26f, .05f), (0, .28f, 0)], 12).TurnX(90).Paint(0x2FB9E6, 0xA8F6F2)
            .Gloss(.8f).Glow(.5f));

    /// <summary>Presses sand into bricks, about 2 wide; its mouth looks towards +x, its door towards -x.</summary>
    public static readonly MeshRecipe Press = new("Brick Press", 3500, static () =>
    {
        // The cone is turned over to make a funnel, wide end up. It then hangs down from y = 1.88
        // to 1.38, a little into the body, which ends at 1.41. The last two boxes are the door and
        // the mouth; being .10 thick at .72, they stand out .07 from the body's sides at .7.
        var press = new Shape(Kit.Box(1.9f, .30f, 1.5f, .08f, 2).Paint(Palette.WoodDark, Palette.Wood),
            Kit.Box(1.4f, 1.15f, 1.2f, .14f, 3).At(0, .26f, 0).Paint(Palette.VioletDark, Palette.VioletLight).Gloss(.4f),
            Kit.Cone(.62f, .20f, .50f, .05f, 20).TurnX(180).At(.28f, 1.88f, 0).Paint(Palette.Stone, Palette.White).Gloss(.5f),
            Kit.Cylinder(.15f, .75f, .03f, 14).At(-.42f, 1.3f, .30f).Paint(Palette.StoneDark, Palette.Stone),
            Kit.Torus(.17f, .05f, 16).At(-.42f, 2.02f, .30f).Paint(Palette.White),
            Kit.Box(.10f, .60f, .74f, .04f, 2).At(-.72f, .34f, 0).Paint(0xFFB45E).Glow(.7f),
                Kit.Box(.10f, .60f, .74f, .04f, 2).At(.72f, .34f, 0).Paint(Palette.Ink));
        // The eyes are on the -z side. A pupil reaches z = -.69 - .08 = -.77 and the white only
        // -.73, so the pupil is not swallowed by it.
        foreach (int side in FigureParts.Sides) press.Add(Kit.Ball(.17f, 2).At(side * .24f, 1.02f, -.56f).Paint(Palette.White).Gloss(.6f),
            Kit.Ball(.08f, 2).At(side * .22f, 1.02f, -.69f).Paint(Palette.Ink).Gloss(.9f));
        // The middle point of the curve lies lower than its ends, .64 against .72, which makes it
        // a smile.
        return press.Add(Kit.Tube(Kit.Curve(4, new(-.2f, .72f, -.62f), new(0, .64f, -.64f), new(.2f, .72f, -.62f)), .035f, 6).Paint(Palette.Ink))
            .Occlude(.4f, .2f);
    });

    /// <summary>Where blocks are handed over, 2.2 wide; tint A is its rim.</summary>
    public static readonly MeshRecipe Mat = new("Storage Mat", 500, static () => new Shape(
        Kit.Box(2.2f, .07f, 2.2f, .03f, 1).TintA().Glow(.25f), Kit.Box(1.94f, .03f, 1.94f, .01f, 1).At(0, .055f, 0).Paint(0xFFF7EA)));

    /// <summary>The arrows on a mat, pointing to +z as on a conveyor; tint A.</summary>
    public static readonly MeshRecipe Chevrons = new("Mat Arrows", 180, static () =>
    {
        var arrows = new Shape();
        // Three arrows, at z = -.54, 0 and .54. Each is .62 long from tip to tail, more than the
        // step between them, but they nest: an arm is .24 thick along z, which leaves .30 free.
        // The plate is turned flat before it is shifted; the other way round, the turn would stack
        // the arrows in height.
        for (int i = -1; i <= 1; i++)
            arrows.Add(Kit.Plate([new(-.62f, -.12f), new(0, .26f), new(.62f, -.12f), new(.62f, -.36f), new(0, .02f), new(-.62f, -.36f)], .02f)
                .TurnX(90).Ground().At(0, 0, i * .54f));
        return arrows.TintA().Glow(.4f);
    });

    /// <summary>A bar that fills up, 1.2 long, its middle at the origin; tint A.</summary>
    public static readonly MeshRecipe Progress = new("Progress Bar", 60,
        static () => Kit.Box(1.2f, .22f, .10f, .045f, 1).At(0, -.11f, 0).TintA().Glow(.6f));

    /// <summary>Behind what a building site wants; several of them make a long one. Its middle at the origin.</summary>
    public static readonly MeshRecipe Sign = new("Wanted Sign", 120, static () => new Shape(
        Kit.Box(.97f, .92f, .06f, .025f, 1).At(0, -.46f, .02f).Paint(Palette.White),
        Kit.Box(.95f, .76f, .06f, .02f, 1).At(0, -.38f, 0).Paint(Palette.BlueDark, Palette.Blue)).Glow(.2f));

    /// <summary>A hole in the beach from which hungry visitors come, 2 wide.</summary>
    public static readonly MeshRecipe Burrow = new("Burrow", 1100, static () => new Shape(
        Kit.Lathe([(1.05f, 0, 0), (.86f, .24f, .12f), (.66f, .26f, .08f), (.56f, .05f, .02f), (0, .04f, 0)], 30,
            static t => 1 + .04f * MathF.Sin(3 * t) + .03f * MathF.Sin(5 * t + 1), 2)
            .Paint(0xE0BFC6, 0xFFF4E4), Kit.Cylinder(.57f, .09f, .02f, 24).Paint(0x4A2F52)));

    /// <summary>3 x 3: a castle of sand with four towers and a flag.</summary>
    public static readonly MeshRecipe Castle = new("Dune Castle", 5600, static () =>
    {
        Rgba low = 0xE9C3A8, high = 0xFFF0D2;
        // From the ground up: foot to .35, keep from .3 to 1.45, round tower from 1.35 to 2.85,
        // roof from 2.8 to 3.75, pole from 3.6 to 4.5. The flag spans 4.0 to 4.44, so it stays
        // below the pole's tip. Whoever changes one height has to move all that stands above it.
        var castle = new Shape(Kit.Box(2.9f, .35f, 2.9f, .10f, 2).Paint(low, high),
            Kit.Box(2.2f, 1.15f, 2.2f, .08f, 1).At(0, .3f, 0).Paint(low, high),
            Kit.Box(.72f, .86f, .12f, .10f, 3).At(0, .32f, -1.10f).Paint(0x7C4A44),
            Kit.Cylinder(.62f, 1.5f, .06f, 20).At(0, 1.35f, 0).Paint(low, high),
            Kit.Cone(.78f, .04f, .95f, .05f, 20).At(0, 2.8f, 0).Paint(Coral, CoralLight),
            Kit.Cylinder(.03f, .9f, .01f, 8).At(0, 3.6f, 0).Paint(Palette.White),
            Kit.Plate([new(0, .22f), new(.62f, 0), new(0, -.22f)], .05f).At(.02f, 4.22f, 0).Paint(Palette.VioletDeep));
        // Battlements on the front and back of the keep only, four each, at x = -.93, -.31, .31
        // and .93. Their outer faces, .96 + .14 = 1.1, are flush with its walls.
        for (int i = 0; i < 8; i++) castle.Add(Kit.Box(.28f, .22f, .28f, .04f, 1).At((i % 4 - 1.5f) * .62f, 1.42f, i < 4 ? -.96f : .96f)
            .Paint(low, high));
        // One corner tower for each pair of entries. The window's -.43 is not multiplied by z, so
        // on every tower it looks to -z, the side of the gate, and lies just at the wall of radius
        // .44.
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides)
                castle.Add(Kit.Cylinder(.44f, 1.75f, .05f, 18).At(x * 1.1f, .2f, z * 1.1f).Paint(low, high),
                    Kit.Cone(.56f, .03f, .72f, .04f, 18).At(x * 1.1f, 1.92f, z * 1.1f).Paint(Coral, CoralLight),
                    Kit.Box(.14f, .34f, .05f, .06f, 2).At(x * 1.1f, 1.2f, z * 1.1f - .43f).Paint(0x7C4A44));
        return castle.Occlude(.4f, .3f);
    });

    /// <summary>2 x 2: a basin in which water springs.</summary>
    public static readonly MeshRecipe Fountain = new("Oasis Fountain", 2400, static () => new Shape(
        Kit.Lathe([(.98f, 0, .05f), (.96f, .46f, .06f), (.80f, .46f, .05f), (.78f, .30f, 0), (0, .30f, 0)], 28).Paint(0x9D95C4, 0xE9E6FA).Gloss(.3f),
        Kit.Cylinder(.80f, .06f, .02f, 28).At(0, .33f, 0).Paint(0x5FE3E6).Glow(.35f).Gloss(.8f),
        Kit.Lathe([(.20f, .3f, .03f), (.12f, .9f, .05f), (.46f, 1.12f, .05f), (.44f, 1.2f, .03f), (.1f, 1.1f, 0), (0, 1.1f, 0)], 24)
            .Paint(0x9D95C4, 0xE9E6FA).Gloss(.3f),
        Kit.Cylinder(.38f, .05f, .02f, 24).At(0, 1.12f, 0).Paint(0x8AF2EC).Glow(.45f),
        Kit.Lathe([(0, 1.1f, 0), (.10f, 1.2f, .05f), (.07f, 1.6f, .04f), (.17f, 1.72f, .06f), (0, 1.82f, 0)], 14).Paint(0x8AF2EC, Palette.White)
            .Glow(.6f)).Occlude(.35f, .2f));
}
