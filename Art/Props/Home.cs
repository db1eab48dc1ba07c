/*
 * Builds the meshes of indoor furniture and of walls. Most pieces are one recipe whose lambda
 * stacks Kit primitives from the floor at y = 0 upwards, with small overlaps so that no gap shows
 * at a joint. Parts marked with TintA or TintB are left to a tint, and many recipes set their own
 * Tint next to the lambda. Walls differ: the Walls array holds a recipe for each length, Wall
 * picks one, and WallOf builds its shape.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Furniture. Fronts look along -z; tint A colours cloth and paint.</summary>
public static class Home
{
    /// <summary>1 wide, 1.9 long; the head lies at +z, the mattress top at 0.46.</summary>
    public static readonly MeshRecipe Bed = new("Bed", 2200, () => new Shape(
        Kit.Box(1.0f, .20f, 1.86f, .04f, 1, .35f).At(0, .10f, 0).Paint(Palette.WoodLight),
        Kit.Box(1.08f, .88f, .12f, .055f, 2).At(0, 0, .93f).Paint(Palette.WoodLight),
        Kit.Box(1.08f, .46f, .12f, .055f, 2).At(0, 0, -.93f).Paint(Palette.WoodLight),
        Kit.Box(.96f, .20f, 1.76f, .07f, 2).At(0, .27f, 0).Paint(Palette.White),
        Kit.Box(1.03f, .22f, 1.18f, .08f, 2).At(0, .29f, -.29f).TintA(), Kit.Box(1.04f, .225f, .20f, .08f, 2).At(0, .292f, .26f).Paint(Palette.White),
        Kit.Box(.66f, .16f, .36f, .075f, 2).TurnX(-10).At(0, .43f, .64f).Paint(Palette.White)).Occlude(.5f, .25f))
    { Tint = Palette.Pink };

    /// <summary>1.5 wide, seat at 0.42.</summary>
    public static readonly MeshRecipe Sofa = new("Sofa", 2900, () =>
    {
        var sofa = new Shape(Kit.Box(1.5f, .26f, .72f, .07f, 2).At(0, .08f, 0).TintA(), Kit.Box(1.5f, .80f, .24f, .10f, 2).At(0, .08f, .30f).TintA());
        // The seat cushions span .005 to .565 on their side, which leaves a seam of .01 in the
        // middle and ends just short of the armrest at .57. The feet are .10 high and reach .02
        // into the body.
        foreach (int side in FigureParts.Sides)
            sofa.Add(
                Kit.Box(.22f, .56f, .74f, .09f, 2).At(side * .68f, .08f, 0).TintA(),
                Kit.Box(.56f, .16f, .52f, .065f, 2).At(side * .285f, .28f, -.08f).TintA().Paint(0xF4EEFF),
                Kit.Cylinder(.045f, .1f, .01f, 8).At(side * .64f, 0, -.26f).Paint(Palette.Wood),
                Kit.Cylinder(.045f, .1f, .01f, 8).At(side * .64f, 0, .30f).Paint(Palette.Wood));
        return sofa.Add(Kit.Box(.34f, .34f, .13f, .06f, 2).TurnX(14).TurnZ(8).At(-.36f, .44f, .09f).Paint(Palette.Yellow)).Occlude(.5f, .2f);
    })
    { Tint = Palette.Mint };

    /// <summary>Seat at 0.46.</summary>
    public static readonly MeshRecipe Chair = new("Chair", 350, () =>
    {
        var chair = new Shape(Kit.Box(.48f, .09f, .46f, .035f, 1).At(0, .37f, 0).Paint(Palette.WoodLight),
            Kit.Box(.40f, .05f, .38f, .024f, 1).At(0, .44f, 0).TintA(),
            Kit.Box(.44f, .17f, .07f, .03f, 1).At(0, .78f, .21f).Paint(Palette.WoodLight));
        // Front legs end at .40, inside the seat that starts at .37. The rear ones run on to .92,
        // because they also carry the backrest at .78.
        foreach (int x in FigureParts.Sides)
            chair.Add(Kit.Box(.07f, .40f, .07f, .02f, 1).At(x * .19f, 0, -.18f).Paint(Palette.WoodLight),
                Kit.Box(.07f, .92f, .07f, .02f, 1).At(x * .19f, 0, .20f).Paint(Palette.WoodLight));
        return chair.Occlude(.5f, .2f);
    })
    { Tint = Palette.Red };

    public static readonly MeshRecipe Desk = new("Desk", 650, () =>
    {
        var desk = new Shape(Kit.Box(1.2f, .09f, .62f, .035f, 1, .35f).At(0, .69f, 0).Paint(Palette.WoodLight),
            Kit.Box(.40f, .64f, .54f, .03f, 1, .3f).At(.36f, .05f, 0).TintA());
        // Drawer fronts start at .09, .29 and .49. Each is .17 high, so gaps of .03 remain, and a
        // knob at .175 + i * .20 sits at half the height of its drawer.
        for (int i = 0; i < 3; i++) desk.Add(Kit.Box(.33f, .17f, .05f, .02f, 1).At(.36f, .09f + i * .20f, -.26f).Paint(Palette.White),
            Kit.Ball(.025f, 1).At(.36f, .175f + i * .20f, -.295f).Paint(Palette.Yellow));
        // Legs stand only at the -x end; the drawer block carries the other.
        foreach (int z in FigureParts.Sides) desk.Add(Kit.Box(.08f, .70f, .08f, .02f, 1).At(-.52f, 0, z * .24f).Paint(Palette.WoodLight));
        return desk.Occlude(.5f, .25f);
    })
    { Tint = Palette.Blue };

    public static readonly MeshRecipe Bookshelf = new("Bookshelf", 1400, () =>
    {
        // Books step through this list by two. As seven is odd, the seven places of a row get
        // seven different colours; an even count would repeat some.
        Rgba[] covers = [Palette.Red, Palette.Blue, Palette.Yellow, Palette.Mint, Palette.Violet, Palette.Pink, Palette.Orange];
        var shelf = new Shape(Kit.Box(.94f, 1.5f, .05f, .015f, 1, .4f).At(0, 0, .13f).Paint(Palette.WoodPlank));
        foreach (int side in FigureParts.Sides) shelf.Add(Kit.Box(.07f, 1.54f, .34f, .024f, 1).At(side * .47f, 0, 0).Paint(Palette.WoodLight));
        // Four boards make three compartments: row 3 is the top board and gets no books.
        for (int row = 0; row < 4; row++)
        {
            shelf.Add(Kit.Box(.92f, .06f, .32f, .02f, 1).At(0, row * .49f, 0).Paint(Palette.WoodLight));
            // A place stays empty where (i + row * 3) % 8 is 5: place 5 in row 0, place 2 in row
            // 1, none in row 2. One book per row leans by 8 degrees, at i = 4, 3 and 2. Heights
            // run from .30 to .375, below the .43 that is free between boards.
            for (int i = 0; i < 7 && row < 3; i++)
                if ((i + row * 3) % 8 != 5)
                    shelf.Add(Kit.Box(.09f, .30f + (i * 3 + row) % 4 * .025f, .22f, .012f, 1).TurnZ((i + row) % 6 == 4 ? 8 : 0)
                        .At(-.35f + i * .115f, .06f + row * .49f, -.02f).Paint(covers[(i * 2 + row * 3) % covers.Length]));
        }

        return shelf.Occlude(.5f, .15f);
    });

    public static readonly MeshRecipe FloorLamp = new("Floor Lamp", 450, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.19f, 0, .02f), (.04f, .06f, .03f), (.03f, 1.2f, 0)], 16, null, 2).Paint(Palette.WoodLight),
        Kit.Lathe([(.27f, 1.10f, 0), (.17f, 1.45f, .02f), (0, 1.46f, 0)], 20, null, 1).TintA().Glow(.35f),
        Kit.Lathe([(0, 1.13f, 0), (.26f, 1.10f, 0)], 20, null, 1).Paint(Palette.YellowLight).Glow(.9f))
            .Occlude(.3f, .2f))
    { Tint = Palette.YellowLight };

    /// <summary>
    /// The soil at .28 and the pot's rim at .34 both face up, so the painter needs the height test
    /// as well to darken only the soil. The foliage is scaled before At, which keeps .52 a true
    /// height.
    /// </summary>
    public static readonly MeshRecipe Plant = new("Plant", 3700, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.17f, 0, .03f), (.25f, .34f, .03f), (.21f, .34f, .02f), (.2f, .28f, 0), (0, .28f, 0)], 22, null, 2)
            .Paint((p, n) => n.Y > .9f && p.Y < .3f ? Palette.WoodDark : Palette.White).Gloss(.3f),
        Nature.Foliage(7, 34, (new(0, 0, 0), .62f), (new(.3f, .2f, .1f), .44f), (new(-.3f, .15f, -.1f), .44f), (new(0, .45f, 0), .42f)).Scale(.42f)
            .At(0, .52f, 0)).Occlude(.5f, .2f));

    /// <summary>
    /// The screen's front lies at z = -.045, .015 ahead of the casing's at -.03; at equal depth the
    /// two faces would fight.
    /// </summary>
    public static readonly MeshRecipe Television = new("Television", 650, () => new Shape(
        Kit.Box(1.1f, .34f, .40f, .04f, 1, .3f).Paint(Palette.WoodLight), Kit.Box(.48f, .22f, .04f, .015f, 1).At(-.26f, .06f, -.20f).TintA(),
        Kit.Box(.48f, .22f, .04f, .015f, 1).At(.26f, .06f, -.20f).TintA(),
        Kit.Box(.86f, .56f, .10f, .04f, 2).At(0, .42f, .02f).Paint(Palette.InkSoft).Gloss(.4f),
        Kit.Box(.76f, .46f, .03f, .012f, 1).At(0, .47f, -.03f).Paint(0x4FC3E8, 0xBDF1F0).Glow(.5f).Gloss(.8f),
        Kit.Box(.30f, .09f, .16f, .02f, 1).At(0, .34f, .02f).Paint(Palette.InkSoft)).Occlude(.4f, .2f))
    { Tint = Palette.Orange };

    /// <summary>A machine with a glowing screen and a stick; what game it shows is told by its tint.</summary>
    public static readonly MeshRecipe Arcade = new("Arcade", 900, () => new Shape(
        Kit.Plate([new(-.36f, 0), new(.34f, 0), new(.34f, 1.62f), new(-.20f, 1.62f), new(-.26f, 1.36f), new(-.10f, 1.28f), new(-.16f, .88f),
            new(-.40f, .76f)], .70f).TurnY(-90).TintA(),
        Kit.Box(.58f, .42f, .05f, .02f, 1).TurnX(10).At(0, .88f, -.155f).Paint(0x4FC3E8, 0xC9F7F2).Glow(.7f).Gloss(.8f),
        Kit.Box(.60f, .20f, .05f, .02f, 1).TurnX(-13).At(0, 1.39f, -.24f).Paint(Palette.YellowLight).Glow(.7f),
        Kit.Cylinder(.016f, .10f, .004f, 8).At(-.15f, .82f, -.28f).Paint(Palette.Ink),
        Kit.Ball(.042f, 2).At(-.15f, .94f, -.28f).Paint(Palette.Red).Gloss(.7f),
        Kit.Cylinder(.04f, .05f, .012f, 12).At(.06f, .80f, -.29f).Paint(Palette.Yellow),
        Kit.Cylinder(.04f, .05f, .012f, 12).At(.18f, .81f, -.26f).Paint(Palette.Mint)).Occlude(.4f, .2f))
    { Tint = Palette.Violet };

    /// <summary>A pet's bed, 0.9 across.</summary>
    public static readonly MeshRecipe Basket = new("Basket", 800, () => new Shape(
        Kit.Torus(.36f, .10f, 26).Scale(1, .9f, 1).TintA(),
        Kit.Lathe([(.36f, .06f, 0), (.30f, .10f, .04f), (0, .11f, 0)], 22, null, 2).Paint(Palette.YellowLight)).Occlude(.4f, .15f))
    { Tint = Palette.Blue };

    /// <summary>
    /// The recipes are created once, when the class is initialised, so asking Wall twice for a
    /// length gives the same object. Index 0 holds length 1; a length below 1 or above 12 makes
    /// Wall throw an index error.
    /// </summary>
    private static readonly MeshRecipe[] Walls = [.. Enumerable.Range(1, 12)
        .Select(length => new MeshRecipe($"Wall {length}", 1400, () => WallOf(length)))];

    /// <summary>A wall along x, 1 to 12 long and 2.9 tall: panels (tint A) below a white rail, plain paint (tint B) above.</summary>
    public static MeshRecipe Wall(int length) => Walls[length - 1];

    private static Shape WallOf(int length)
    {
        // The layers differ in depth, from .30 for the plain wall to .46 for the top moulding, so
        // no two front faces coincide. The rail starts at 1.08 and covers the upper edge of the
        // panelling at 1.10.
        var wall = new Shape(
            Kit.Box(length, 2.9f, .3f, .06f, 1, 1).TintB(), Kit.Box(length, 1.1f, .36f, .05f, 1, 1).TintA(),
            Kit.Box(length, .12f, .44f, .04f, 1).At(0, 1.08f, 0).Paint(Palette.White),
            Kit.Box(length, .18f, .46f, .06f, 1).At(0, 2.80f, 0).Paint(Palette.White),
            Kit.Box(length, .16f, .42f, .05f, 1).Paint(Palette.White));
        // One raised panel per unit of length, centred on the wall: length 3 gives x = -1, 0, 1
        // and length 4 gives -1.5 to 1.5. The float division keeps those halves. A depth of .40
        // lets the panel show on both sides of the wall.
        for (int i = 0; i < length; i++) wall.Add(Kit.Box(.74f, .62f, .40f, .05f, 1).At(i - (length - 1) / 2f, .28f, 0).TintA(.82f));
        return wall;
    }
}
