/*
 * Builds the meshes of a diner: food, packaging, kitchen machines and seating. Recipes hold
 * lambdas that layer Kit primitives upwards, and loops place repeated parts such as seeds, fries,
 * keys and patties by arithmetic on the index. That makes the result the same at each build, since
 * no random source is used here. Counter and ShortCounter share CounterOf and differ in length;
 * BurgerBox takes its star from Treasure.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Everything in a diner, from the grill to the napkins.</summary>
public static class Kitchen
{
    public static readonly MeshRecipe Burger = new("Burger", 1800, () =>
    {
        // Each layer starts slightly below the top of the one beneath: lettuce at .065 on a bun of
        // .07, patty at .09, cheese at .152, upper bun at .17. The lettuce edge has seven waves
        // over 35 steps, five to a wave. The cheese is a square whose corners reach about .21 from
        // the centre, so they peep out past the patty's .185.
        var burger = new Shape(
            Kit.Lathe([(0, 0, 0), (.17f, 0, .04f), (.18f, .07f, .03f), (0, .07f, 0)], 18, null, 2).Paint(0xE9A24E),
            Kit.Lathe([(.15f, .065f, 0), (.205f, .07f, .012f), (.205f, .10f, .012f), (.15f, .10f, 0)], 35, t => 1 + .06f * MathF.Sin(7 * t), 1)
                .Paint(0x7ED04B),
            Kit.Lathe([(.15f, .09f, 0), (.185f, .09f, .03f), (.185f, .155f, .03f), (0, .155f, 0)], 18, null, 2).Paint(0x8A4B2C),
            Kit.Box(.30f, .02f, .30f, .008f, 1).TurnY(20).At(0, .152f, 0).Paint(Palette.Yellow),
            Kit.Lathe([(0, .17f, 0), (.185f, .17f, .03f), (.17f, .275f, .09f), (0, .305f, 0)], 18).Paint(0xD98835, 0xF9C473).Gloss(.35f));
        for (int i = 0; i < 7; i++)
        {
            // The seeds wind outwards from .03 to .114 from the centre, staying on the crown of
            // the bun.
            float r = .03f + .014f * i;
            // The height drops with the square of r to follow the dome: .303 - .114 * .114 * 2.4
            // is about .272 for the outermost seed. TurnX makes the button face up, and TurnY
            // gives each seed another heading before it is moved.
            burger.Add(Kit.Button(.013f, .02f, .01f, 6).TurnX(-90).TurnY(i * 50)
                .At(r * MathF.Cos(i * Kit.Golden), .303f - r * r * 2.4f, r * MathF.Sin(i * Kit.Golden)).Paint(Palette.Cream));
        }

        return burger.Occlude(.4f, .06f);
    });

    /// <summary>The plain form, for towers and heaps of burgers: the same size.</summary>
    public static readonly MeshRecipe PlainBurger = new("Plain Burger", 250, () => new Shape(
        Kit.Lathe([(.16f, 0, 0), (.18f, .07f, 0)], 12, null, 1).Paint(0xE9A24E),
        Kit.Lathe([(.18f, .07f, 0), (.21f, .085f, 0), (.18f, .10f, 0)], 12, null, 1).Paint(0x7ED04B),
        Kit.Lathe([(.185f, .10f, 0), (.185f, .155f, 0)], 12, null, 1).Paint(0x8A4B2C),
        Kit.Lathe([(.16f, .155f, 0), (.2f, .16f, 0), (.19f, .175f, 0)], 12, null, 1).Paint(Palette.Yellow),
        Kit.Lathe([(.185f, .17f, 0), (.17f, .275f, .09f), (0, .305f, 0)], 12, null, 2).Paint(0xD98835, 0xF9C473).Gloss(.35f)).Occlude(.4f, .06f));

    /// <summary>Four burgers to take away, 0.5 wide; a red stripe and a white lid.</summary>
    public static readonly MeshRecipe BurgerBox = new("Burger Box", 200, () => new Shape(
        Kit.Box(.44f, .24f, .44f, .025f, 1).Taper(1.12f, 1.12f).Paint(Palette.White),
        Kit.Box(.50f, .08f, .50f, .025f, 1).At(0, .235f, 0).Paint(Palette.Red),
        Treasure.FlatStar(.11f, .012f).At(0, .316f, 0).Paint(Palette.Yellow)).Occlude(.4f, .15f));

    public static readonly MeshRecipe Fries = new("Fries", 500, () =>
    {
        var fries = new Shape(Kit.Box(.18f, .22f, .11f, .02f, 1).Taper(1.25f, 1.2f).Paint(Palette.Red));
        // i % 5 - 2 is the column, -2 to 2, and sets both place and lean: column -2 stands at x =
        // -.08 and tips 10 degrees outwards, so the fries fan out. The first five form one row and
        // the other four the second. Lengths cycle through .26, .285, .31 and .335.
        for (int i = 0; i < 9; i++)
            fries.Add(Kit.Box(.034f, .26f + i * 5 % 4 * .025f, .034f, .008f, 1).TurnZ((i % 5 - 2) * -5)
                .At((i % 5 - 2) * .04f, .10f, i < 5 ? .02f : -.02f).Paint(i % 2 == 0 ? Palette.Yellow : Palette.YellowLight));
        return fries.Occlude(.3f, .08f);
    });

    /// <summary>
    /// The lid starts at .235, just under the cup's edge at .24, and the straw starts at .26,
    /// inside the lid, so neither joint shows a gap.
    /// </summary>
    public static readonly MeshRecipe Drink = new("Drink", 400, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.075f, 0, .01f), (.10f, .24f, 0), (0, .24f, 0)], 16, null, 1).Paint(Palette.Red),
        Kit.Lathe([(.10f, .235f, 0), (.112f, .25f, .008f), (.095f, .275f, .008f), (0, .275f, 0)], 16, null, 1).Paint(Palette.White),
        Kit.Tube([new(.02f, .26f, 0), new(.03f, .37f, 0), new(.08f, .41f, 0)], .013f, 6).Paint(Palette.White)).Gloss(.2f).Occlude(.3f, .1f));

    /// <summary>Crumpled leftovers.</summary>
    public static readonly MeshRecipe Trash = new("Trash", 250, () => new Shape(
        Kit.Rock(3, .11f, 9, .05f, 1).At(-.04f, .09f, 0).Paint(Palette.White),
        Kit.Rock(5, .08f, 9, .05f, 1).At(.10f, .07f, .05f).Paint(Palette.CreamDark),
        Kit.Lathe([(0, 0, 0), (.05f, 0, 0), (.065f, .15f, 0), (0, .13f, 0)], 10, null, 1).TurnZ(78).At(.03f, .065f, -.11f).Paint(Palette.Red))
            .Ground().Occlude(.3f, .1f));

    /// <summary>Carries two rows of anything; tint A.</summary>
    public static readonly MeshRecipe Tray = new("Tray", 250, () => new Shape(
        Kit.Box(.62f, .035f, .44f, .014f, 1).TintA(), Kit.Box(.62f, .065f, .03f, .013f, 1).At(0, 0, .215f).TintA(),
        Kit.Box(.62f, .065f, .03f, .013f, 1).At(0, 0, -.215f).TintA(),
        Kit.Box(.03f, .065f, .44f, .013f, 1).At(.305f, 0, 0).TintA(), Kit.Box(.03f, .065f, .44f, .013f, 1).At(-.305f, 0, 0).TintA())
            .Gloss(.4f))
    { Tint = Palette.Blue };

    /// <summary>The front looks along -z, the worktop lies at 0.96.</summary>
    public static readonly MeshRecipe Counter = new("Counter", 1500, () => CounterOf(2.4f));
    /// <summary>
    /// Built by the same method as Counter, so a change to CounterOf alters both. At this length
    /// there is room for one front panel.
    /// </summary>
    public static readonly MeshRecipe ShortCounter = new("Short Counter", 1200, () => CounterOf(1.2f));

    public static readonly MeshRecipe Register = new("Register", 500, () =>
    {
        // The white panel and its glowing plate get the same turn of -10 degrees, which keeps them
        // parallel; change both together.
        var till = new Shape(
            Kit.Box(.44f, .14f, .38f, .03f, 1).TintA(), Kit.Box(.40f, .17f, .20f, .03f, 1).TurnX(14).At(0, .12f, .06f).TintA(),
            Kit.Box(.26f, .15f, .05f, .02f, 1).TurnX(-10).At(0, .27f, .05f).Paint(Palette.White),
            Kit.Box(.21f, .10f, .02f, .006f, 1).TurnX(-10).At(0, .295f, .083f).Paint(0x9BE7C0).Glow(.3f));
        // i % 3 is the column and the integer i / 3 the row, which gives two rows of three keys.
        // They start at .135, sunk .005 into the casing. The last key is the red one.
        for (int i = 0; i < 6; i++) till.Add(Kit.Box(.05f, .025f, .05f, .01f, 1).At(-.08f + i % 3 * .08f, .135f, -.13f + i / 3 * .07f)
            .Paint(i == 5 ? Palette.Red : Palette.White));
        return till.Gloss(.3f).Occlude(.4f, .1f);
    })
    { Tint = Palette.Yellow };

    public static readonly MeshRecipe Grill = new("Grill", 2600, () =>
    {
        // The hot plate ends at .92, and the patties below start at .91 so that they rest in it
        // without a gap.
        var grill = new Shape(
            Kit.Box(2f, .88f, .95f, .07f, 2, .3f).Paint(Palette.StoneLight).Gloss(.5f),
            Kit.Box(1.8f, .08f, .78f, .03f, 1).At(0, .84f, 0).Paint(Palette.Ink).Gloss(.3f),
            Kit.Box(1.9f, .42f, .1f, .04f, 1).At(0, .88f, .44f).Paint(Palette.Stone).Gloss(.5f));
        // TurnX(-90) points the knobs along -z, out of the front. They start at -.47, just inside
        // the body's face at -.475.
        for (int i = 0; i < 4; i++) grill.Add(Kit.Cylinder(.065f, .06f, .02f, 12).TurnX(-90).At(-.6f + i * .4f, .62f, -.47f).Paint(Palette.Red)
            .Gloss(.5f));
        // Three columns at x = -.56, 0 and .56, two rows at z = -.19 and .19. The raw one, i = 4,
        // is in the middle of the rear row.
        for (int i = 0; i < 6; i++)     // patties, one of them raw
            grill.Add(Kit.Lathe([(.17f, 0, 0), (.17f, .08f, .035f), (0, .08f, 0)], 16, null, 2).At(-.56f + i % 3 * .56f, .91f, -.19f + i / 3 * .38f)
                .Paint(i == 4 ? 0xE07B66 : (Rgba)0x94502F));
        return grill.Occlude(.5f, .25f);
    });

    /// <summary>Tint A colours rim and foot ring; the top lies at 0.78.</summary>
    public static readonly MeshRecipe Table = new("Table", 1400, () => new Shape(
        Kit.Cylinder(.75f, .12f, .055f, 36).At(0, .65f, 0).TintA().Gloss(.35f),
        Kit.Lathe([(.67f, 0, 0), (.67f, .03f, .012f), (0, .03f, 0)], 36, null, 1).At(0, .755f, 0).Paint(0xFFF9EC).Gloss(.2f),
        Kit.Lathe([(0, 0, 0), (.36f, 0, .03f), (.10f, .1f, .08f), (.09f, .7f, 0)], 20).Paint(Palette.Yellow))
            .Occlude(.5f, .3f))
    { Tint = Palette.Red };

    /// <summary>Seat at 0.46.</summary>
    public static readonly MeshRecipe Stool = new("Stool", 700, () => new Shape(
        Kit.Cylinder(.255f, .13f, .06f, 22).At(0, .33f, 0).TintA().Gloss(.3f),
        Kit.Lathe([(0, 0, 0), (.23f, 0, .03f), (.07f, .08f, .05f), (.07f, .35f, 0)], 16, null, 2).Paint(Palette.StoneLight))
            .Occlude(.5f, .2f))
    { Tint = Palette.Red };

    /// <summary>A bin with a bag that hangs over its rim, and paper that looks out of it.</summary>
    public static readonly MeshRecipe TrashCan = new("Trash Can", 1700, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.28f, 0, .03f), (.36f, .80f, .02f), (0, .80f, 0)], 22, null, 2).TintA(),
        Kit.Torus(.285f, .03f, 22, 1).Paint(Palette.White),
        Kit.Lathe([(.375f, .62f, 0), (.40f, .84f, .05f), (.31f, .84f, .04f), (.27f, .72f, 0), (0, .70f, 0)], 24,
            static angle => 1 + .035f * MathF.Sin(angle * 9), 2)
            .Paint(Palette.Ink),
        Kit.Rock(3, .13f, 9, .05f, 1).At(-.10f, .82f, .06f).Paint(Palette.White),
        Kit.Rock(5, .11f, 9, .05f, 1).At(.12f, .80f, -.04f).Paint(Palette.CreamDark),
        Kit.Lathe([(0, 0, 0), (.055f, 0, 0), (.075f, .22f, 0), (0, .2f, 0)], 10, null, 1).TurnZ(-24).At(.04f, .74f, .12f).Paint(Palette.Red))
            .Occlude(.4f, .2f))
    { Tint = Palette.Mint };

    /// <summary>Speech bubble facing -z, its tail at the origin; a small model 0.32 above shows the order.</summary>
    public static readonly MeshRecipe Bubble = new("Bubble", 750, () => new Shape(
        Kit.Box(.78f, .66f, .16f, .075f, 3).At(0, .17f, 0).Paint(Palette.White),
        Kit.Lathe([(0, 0, 0), (.03f, 0, .03f), (.12f, .22f, 0)], 12, null, 2).Scale(1, 1, .55f).Paint(Palette.White)).Glow(.55f));

    private static Shape CounterOf(float length)
    {
        // The worktop runs from .84 to .96, overlapping the body by .02. It is .16 longer than the
        // body and the dark plinth .04, so the given length is that of the body, not the full
        // width.
        var counter = new Shape(
            Kit.Box(length, .86f, .8f, .07f, 2, .3f).Paint(Palette.Red), Kit.Box(length + .04f, .1f, .86f, .03f, 1).Paint(Palette.WoodDark),
            Kit.Box(length + .16f, .12f, 1.0f, .055f).At(0, .84f, 0).Paint(Palette.WoodLight).Gloss(.3f));
        // The cast cuts off the fraction, so only whole panels fit: 2.4 / .72 gives 3 and 1.2 /
        // .72 gives 1. They are centred, at -.72, 0 and .72 for three and at 0 for one. A length
        // under .72 gives none, and the loop is skipped.
        int panels = (int)(length / .72f);
        for (int i = 0; i < panels; i++) counter.Add(Kit.Box(.56f, .46f, .07f, .03f, 1).Paint(Palette.RedLight)
            .At((i - (panels - 1) / 2f) * .72f, .22f, -.40f));
        return counter.Occlude(.5f, .3f);
    }
}
