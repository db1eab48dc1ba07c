/*
 * Builds the standing furniture of the rooms as mesh recipes, put together from simple solids and
 * ready-made parts. The themed rooms go through Room, which takes floor and furniture as
 * functions, adds panels along the back and the outer wall and occludes the whole; Paint and Site
 * skip it and have no floor. Everything is laid out for the left side, with +z at the back and -x
 * outwards, and RoomFurniture mirrors it for the right. RoomStyle keeps seats, solids and entries
 * as numbers of its own, so moving a piece here means changing them there too.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>
/// The furniture of the rooms that stands still, one mesh each. The toy larger than life that tells what is played there comes on top.
/// </summary>
public static class RoomMeshes
{
    /// <summary>
    /// Picked by position: Sweets takes 1 to 3 for its lollipops and Blocks 0 to 3 for its cubes,
    /// so a new order recolours both, and fewer than four entries would fail.
    /// </summary>
    internal static readonly Rgba[] Hues = [Palette.Violet, Palette.Blue, Palette.Mint, Palette.Yellow, Palette.Pink];

    /// <summary>
    /// The table's (.05, -.55) is also a solid and the entry in RoomStyle, and the stools at x -.82
    /// and .92 are its two seats.
    /// </summary>
    public static readonly MeshRecipe Diner = Room("Diner", 0x5CCDB4, Floor(0xFFF6E6, 0xFFB79A), static () => new(
        Part(Kitchen.ShortCounter).At(-.78f, 0, 1.05f), Part(Kitchen.Register).TurnY(15).At(-.42f, .96f, 1.05f),
        Part(Kitchen.Table).At(.05f, 0, -.55f), Part(Kitchen.Burger).At(-.17f, .78f, -.6f), Part(Kitchen.Drink).At(.27f, .78f, -.42f),
        Part(Kitchen.Stool).At(-.82f, 0, -.5f), Part(Kitchen.Stool).At(.92f, 0, -.5f)));

    public static readonly MeshRecipe Workshop = Room("Workshop", 0xE0A566,
        static () => Planks(RoomSize, RoomSize, 7, Palette.WoodLight, Palette.WoodPlank), static () =>
    {
        var room = new Shape(
            Kit.Lathe([(1.2f, 0, 0), (1.18f, .035f, .01f), (0, .035f, 0)], 36, null, 1).At(-.12f, 0, -.35f).Paint(0x7CCB58),
            Bench().At(.02f, 0, 1.18f), Sapling().At(-1.2f, 0, .5f),
            Part(Nature.Stump).Scale(1.5f).At(-.25f, .03f, -.1f), Stool(Palette.Red).At(.72f, 0, -.75f), Stool(Palette.Blue).At(-1.15f, 0, -.6f));
        // Steps of 2.4 radians, about 137 degrees, scatter the chips unevenly on an ellipse about
        // (-.25, -.15). Chip 1 lands near (-.71, .22). They lie at .035, the top of the green
        // disc.
        for (int i = 0; i < 9; i++)     // chips around the block
            room.Add(
                Kit.Box(.14f, .04f, .08f, .012f, 1).TurnY(i * 47).At(-.25f + .62f * MathF.Cos(i * 2.4f), .035f, -.15f + .55f * MathF.Sin(i * 2.4f))
                    .Paint(Palette.SandLight));
        return room;
    });

    /// <summary>
    /// Scale comes before At, so the smaller cloud shrinks about its own middle. The other way
    /// round its place would shrink too, from x .95 to .76.
    /// </summary>
    public static readonly MeshRecipe Rings = Room("Rings", 0x5FB9F0, Floor(0xE6F8FF, 0xBFE9FA), static () => new(
        Kit.Cylinder(1.02f, .14f, .05f, 36).At(-.1f, 0, .25f).Paint(Palette.White), Cushion(Palette.Yellow).At(1.1f, 0, -.8f),
        Cushion(Palette.Pink).At(-1.2f, 0, -.8f),
        CloudSign().At(-1, 1.1f, 1.45f), CloudSign().Scale(.8f).At(.95f, 1.25f, 1.45f)));

    public static readonly MeshRecipe Arena = Room("Arena", 0xFF8A80, Floor(0xFFEDE6, 0xFFC9B8), static () =>
    {
        var room = new Shape(
            Kit.Box(1.9f, .26f, 1.5f, .06f, 1).At(-.1f, 0, .45f).Paint(Palette.Blue),
            Kit.Box(1.7f, .04f, 1.3f, .015f, 1).At(-.1f, .25f, .45f).Paint(Palette.White),
            Part(Treasure.Trophy).Scale(.9f).At(1.25f, 0, 1.1f), Stool(Palette.Yellow).At(-1.1f, 0, -1), Stool(Palette.Red).At(.95f, 0, -1.1f));
        // The platform reaches from x -1.05 to .85 and from z -.3 to 1.2, so the four posts stand
        // just inside its corners.
        foreach (float x in (float[])[-1, .8f])
            foreach (float z in (float[])[-.2f, 1.1f])
                room.Add(Kit.Cylinder(.07f, 1, .03f, 12).At(x, 0, z).Paint(Palette.Red), Kit.Ball(.1f, 2).At(x, 1.02f, z).Paint(Palette.Yellow));
        // Ropes run along the front and the back only. At 1.8 long and centred on -.1 they reach
        // from -1 to .8, exactly from post to post; moving the posts means changing both numbers.
        foreach (float y in (float[])[.55f, .85f])
            foreach (float z in (float[])[-.2f, 1.1f]) room.Add(Kit.Box(1.8f, .05f, .05f, .02f, 1).At(-.1f, y, z).Paint(Palette.White));
        return room;
    });

    public static readonly MeshRecipe Sweets = Room("Sweets", 0xFF9DC8, Floor(0xFFF2F8, 0xFFCCE2), static () =>
    {
        var room = new Shape(
            Kit.Cylinder(.8f, .12f, .04f, 32).At(-.2f, 0, .6f).Paint(Palette.White),
            Kit.Cylinder(.7f, .03f, .01f, 32).At(-.2f, .11f, .6f).Paint(Palette.PinkLight),
            Part(Garden.Apple).Scale(1.6f).At(1.25f, 0, 1.1f), Cushion(Palette.Violet).At(-1.05f, 0, -.95f),
            Cushion(Palette.Mint).At(.8f, 0, -1.05f));
        // Stands them at x -1.35, -1.03 and -.71, each .05 further forward than the last.
        for (int i = 0; i < 3; i++) room.Add(Lollipop(Hues[i + 1]).At(-1.35f + i * .32f, 0, 1.25f - i * .05f));
        return room;
    });

    public static readonly MeshRecipe Blocks = Room("Blocks", 0xB9A4F8, Floor(0xF3EEFF, 0xD9CCFF), static () =>
    {
        // The stools are sunk by .06, which brings their cushions from .46 down to .4, the seat
        // height RoomStyle gives for this room.
        var room = new Shape(Stool(Palette.Mint).At(-1.05f, -.06f, -.9f), Stool(Palette.Pink).At(.75f, -.06f, -1.1f));
        (float X, float Y, float Z, float Size, int Hue)[] cubes =
            [(-.75f, 0, .85f, .8f, 0), (.15f, 0, .9f, .8f, 1), (-.35f, 0, .15f, .55f, 2), (.4f, 0, .2f, .45f, 3)];
        foreach (var (x, y, z, size, hue) in cubes) room.Add(Cube(size, Hues[hue]).At(x, y, z));
        return room;
    });

    /// <summary>
    /// Inside this class Harbour means this field, so the class with the barrel and the crate has
    /// to be written Art.Harbour.
    /// </summary>
    public static readonly MeshRecipe Harbour = Room("Harbour", 0x5AA9E6,
        static () => Planks(RoomSize, RoomSize, 8, 0xE8D2A8, 0xDDC294), static () => new(
        Kit.Lathe([(1.15f, 0, 0), (1.12f, .04f, .01f), (0, .04f, 0)], 36, null, 1).At(-.2f, 0, .5f).Paint(0x6FD3F2).Gloss(.8f),
        Part(Art.Harbour.Barrel).Scale(.8f).At(1.3f, 0, 1.25f), Part(Art.Harbour.Crate).Scale(.62f).At(-1.05f, 0, -1),
        Part(Art.Harbour.Crate).Scale(.62f).TurnY(30).At(.7f, 0, -1.15f)));

    public static readonly MeshRecipe Pool = Room("Pool", 0x48CFC4, Floor(0xEAFFFB, 0xBFF0E8), static () =>
    {
        // The water has a radius of 1.03 against the basin's inner 1.02, so that no gap shows at
        // the edge, and lies at .09, below the rim at .14.
        var room = new Shape(
            Kit.Lathe([(1.18f, 0, 0), (1.18f, .14f, .05f), (1.02f, .14f, .03f), (1.02f, .06f, 0)], 40, null, 2).At(-.2f, 0, -.2f)
                .Paint(Palette.White),
            Kit.Lathe([(1.03f, .09f, 0), (0, .09f, 0)], 40, null, 1).At(-.2f, 0, -.2f).Paint(0x58D6F5).Gloss(.9f));
        // Starts above the tower at (-1.1, 1.3) and ends .2 high, some .46 from the middle of the
        // pool and so well inside its rim.
        var slide = Kit.Curve(8, new(-1.1f, 1.45f, 1.25f), new(-1.25f, 1.1f, .6f), new(-.9f, .55f, .2f), new(-.55f, .2f, .1f));
        return room.Add(Kit.Tube(slide, .24f, 12).Paint(Palette.Yellow).Gloss(.6f),
            Kit.Cylinder(.42f, 1.3f, .05f, 20).At(-1.1f, 0, 1.3f).Paint(Palette.Orange),
            Kit.Cylinder(.5f, .1f, .04f, 20).At(-1.1f, 1.28f, 1.3f).Paint(Palette.White));
    });

    /// <summary>The screen of the machine: its sides in hundredths, and how far it leans back.</summary>
    public const float ScreenSize = 96, ScreenTilt = 24;

    /// <summary>A machine larger than life, ready for any game.</summary>
    public static readonly MeshRecipe Machine = Room("Machine", 0x7C8CF8, Floor(0xF1F3FF, 0xCDD6FF), static () => new(
        Kit.Cylinder(1.3f, .04f, .015f, 40).At(-.1f, 0, .1f).Paint(Palette.VioletLight),
        Kit.Box(1.34f, .82f, .95f, .12f, 2, .5f).At(-.1f, 0, .75f).Paint(Palette.Violet).Gloss(.4f),
        Kit.Box(1.34f, .16f, .5f, .06f, 1).TurnX(-12).At(-.1f, .74f, .2f).Paint(Palette.VioletDark).Gloss(.4f),
        Kit.Box(1.28f, 1.24f, .34f, .1f, 2, .5f).TurnX(ScreenTilt).At(-.1f, .7f, .34f).Paint(Palette.Violet).Gloss(.4f),
        Kit.Box(1.08f, 1.06f, .06f, .05f, 1).TurnX(ScreenTilt).At(-.1f, .82f, .2f).Paint(Palette.White).Glow(.5f),
        Kit.Cylinder(.03f, .2f, .01f, 10).At(-.45f, .86f, .12f).Paint(Palette.Ink),
        Kit.Ball(.09f, 2).At(-.45f, 1.08f, .12f).Paint(Palette.Red).Gloss(.7f),
        Kit.Cylinder(.08f, .07f, .02f, 16).At(.05f, .86f, .1f).Paint(Palette.Yellow),
        Kit.Cylinder(.08f, .07f, .02f, 16).At(.28f, .86f, .1f).Paint(Palette.Mint),
        Stool(Palette.Yellow).At(-1.1f, 0, -.95f), Stool(Palette.Pink).At(.9f, 0, -1.05f)));

    /// <summary>
    /// The buckets are .19 in radius at the rim and stand at least .39 apart, so they don't touch.
    /// </summary>
    public static readonly MeshRecipe Paint = new("Hub Paint", 1400, static () =>
        new Shape(Bucket(Palette.Pink), Bucket(Palette.Yellow).At(.36f, 0, .16f), Bucket(Palette.Blue).At(.3f, 0, -.26f)).Occlude(.4f, .2f));

    /// <summary>The builders are at it: boards, paint and a ladder.</summary>
    public static readonly MeshRecipe Site = new("Hub Building Site", 6500, static () =>
    {
        var room = new Shape(
            Ladder().TurnX(14).At(-1, 0, 1.05f), Part(Art.Harbour.Crate).At(.35f, 0, .45f),
            Part(Art.Harbour.Crate).Scale(.7f).TurnY(25).At(-.5f, 0, .55f),
            Bucket(Palette.Pink).At(-.45f, 0, -.2f), Bucket(Palette.Yellow).At(-.95f, 0, -.1f));
        // The division is between whole numbers: boards 0 and 1 lie on the ground at z -1 and
        // -.66, and board 2 gets y .11, one board's thickness, and z -.83, so it rests across
        // both.
        for (int i = 0; i < 3; i++)
            room.Add(Kit.Box(1.5f, .11f, .3f, .03f, 1, .4f).TurnY(-12).At(.3f, i / 2 * .11f, -1 + i % 2 * .34f + i / 2 * .17f)
                .Paint(Palette.WoodLight));
        return room.Occlude(.5f, .3f);
    });

    /// <summary>Furniture on a floor of its own, before panels in the room's hue at the back and the outer wall.</summary>
    private static MeshRecipe Room(string name, Rgba hue, Func<Shape> floor, Func<Shape> furniture) => new($"Hub Room {name}", 17000, () =>
    {
        // The inner faces of the walls lie at inner. A panel's back stops .005 short of that,
        // while the white rail on top reaches .005 beyond it and stands out .03 before the panel.
        const float inner = RoomSize / 2 - Thick, high = .47f, wide = RoomSize - 2 * Thick;
        // The floor is shrunk to end .15 short of the room's edge on each side. Occlude comes
        // last, over the joined shape, so that floor, panels and furniture count together.
        return new Shape(
            floor().Scale((RoomSize - .3f) / RoomSize, 1, (RoomSize - .3f) / RoomSize).At(0, .02f, 0),
            Kit.Box(wide, high, .05f, .015f, 1, .5f).At(0, 0, inner - .03f).Paint(hue),
            Kit.Box(.05f, high, wide, .015f, 1, .5f).At(-inner + .03f, 0, 0).Paint(hue),
            Kit.Box(wide, .06f, .09f, .02f, 1).At(0, high, inner - .04f).Paint(Palette.White),
            Kit.Box(.09f, .06f, wide, .02f, 1).At(-inner + .04f, high, 0).Paint(Palette.White),
            furniture()).Occlude(.5f, .3f);
    });

    /// <summary>
    /// Hands back a function, so the tiles are laid when the builder in Room calls it and not while
    /// the fields are being set up.
    /// </summary>
    private static Func<Shape> Floor(Rgba first, Rgba second) => () => Tiles(RoomSize, RoomSize, 4, 4, first, second);

    /// <summary>
    /// The cushion starts at .4, sunk .02 into the leg, and ends at .46, where the guests of the
    /// Workshop sit.
    /// </summary>
    private static Shape Stool(Rgba cushion) => new(
        Kit.Cylinder(.24f, .42f, .03f, 18).Paint(Palette.Wood), Kit.Cylinder(.25f, .06f, .025f, 18).At(0, .4f, 0).Paint(cushion));

    /// <summary>
    /// The outline runs from the axis at the bottom to the axis at the top, which closes the shape.
    /// It dips from .32 to .3 in the middle, the seat height of Rings.
    /// </summary>
    private static Shape Cushion(Rgba colour) => new(
        Kit.Lathe([(0, 0, 0), (.4f, 0, .12f), (.42f, .22f, .14f), (.2f, .32f, .1f), (0, .3f, 0)], 24, null, 3).Paint(colour),
        Kit.Ball(.05f, 1).At(0, .31f, 0).Paint(Palette.White));

    /// <summary>
    /// The disc's lower edge is at 1.05 - .24 = .81, so the stick of .9 ends inside it.
    /// </summary>
    private static Shape Lollipop(Rgba colour) => new(
        Kit.Cylinder(.035f, .9f, .01f, 8).Paint(Palette.White),
        Kit.Cylinder(.24f, .12f, .05f, 22).TurnX(-90).At(0, 1.05f, 0).Paint(colour).Gloss(.6f),
        Kit.Torus(.13f, .03f, 18).TurnX(90).At(0, 1.05f, -.07f).Paint(Palette.White));

    /// <summary>
    /// Three cones, with radii .47, .37 and .27, start at .42, .76 and 1.1. Each begins below the
    /// tip of the one before, and the trunk of .5 reaches into the lowest, so no gap opens.
    /// </summary>
    private static Shape Sapling()
    {
        var tree = new Shape(Kit.Cylinder(.25f, .26f, .04f, 16).Paint(Palette.Orange), Kit.Cylinder(.07f, .5f, .02f, 8).Paint(Palette.Bark));
        for (int i = 0; i < 3; i++)
            tree.Add(Kit.Lathe([(0, .04f, 0), (.47f - i * .1f, 0, .08f), (.05f, .58f - i * .05f, .05f), (0, .6f - i * .05f, 0)], 18, null, 2)
                .At(0, .42f + i * .34f, 0).Paint(Palette.Pine, Palette.PineLight));
        return tree;
    }

    /// <summary>
    /// The top ends at .72 + .13 = .85, where the log lies. The hammer is laid flat by TurnZ before
    /// TurnY swings it round on the bench.
    /// </summary>
    private static Shape Bench()
    {
        var bench = new Shape(
            Kit.Box(1.7f, .13f, .72f, .045f, 1, .4f).At(0, .72f, 0).Paint(Palette.WoodLight).Gloss(.2f),
            Kit.Box(1.5f, .08f, .56f, .03f, 1).At(0, .2f, 0).Paint(Palette.Blue),
            Part(Nature.Log).TurnY(8).At(-.25f, .85f, 0), Part(Tools.Hammer).TurnZ(90).TurnY(-30).At(.62f, .95f, -.12f),
            Kit.Box(.28f, .2f, .22f, .04f, 1).At(.62f, .28f, 0).Paint(Palette.Red));
        // Legs of .74 reach .02 into the top, and their outer sides, at .79 and .33, stay under
        // its edges at .85 and .36.
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) bench.Add(Kit.Box(.14f, .74f, .14f, .03f, 1).At(x * .72f, 0, z * .26f).Paint(Palette.Blue));
        return bench;
    }

    /// <summary>
    /// Rounding and dot grow with the size, so large and small cubes look alike. The dot sits .005
    /// before the front at -z, or it would share a plane with it.
    /// </summary>
    internal static Shape Cube(float size, Rgba hue) => new(
        Kit.Box(size, size, size, size * .16f, 2).Paint(hue).Gloss(.5f),
        Kit.Cylinder(size * .26f, .03f, .01f, 16).TurnX(-90).At(0, size / 2, -size / 2 - .005f).Paint(Palette.White).Glow(.4f));

    /// <summary>
    /// The balls overlap, so they melt into one body, which is flattened only afterwards.
    /// </summary>
    private static Shape CloudSign() =>
        Kit.Blob(Kit.Melt(.08f, (new(0, 0, 0), .2f), (new(-.24f, -.04f, 0), .14f), (new(.24f, -.03f, 0), .15f)), .7f, 2, .1f)
        .Scale(1, 1, .35f).Paint(Palette.White);

    private static Shape Ladder()
    {
        var ladder = new Shape();
        foreach (int side in (int[])[-1, 1]) ladder.Add(Kit.Box(.09f, 2f, .07f, .02f, 1, .5f).At(side * .25f, 0, 0).Paint(Palette.WoodLight));
        // Rungs sit at .28, .64, 1, 1.36 and 1.72. Being .46 wide, they reach .025 into each rail.
        for (int i = 0; i < 5; i++) ladder.Add(Kit.Box(.46f, .06f, .06f, .02f, 1).At(0, .28f + i * .36f, 0).Paint(Palette.WoodLight));
        return ladder;
    }

    /// <summary>
    /// The outline climbs the outside, crosses the rim at .3 and drops inside to .24. Only what
    /// faces up below .28 takes the paint: the rim faces up too but is too high, and the underside
    /// faces down.
    /// </summary>
    private static Shape Bucket(Rgba paint) => new(
        Kit.Lathe([(0, 0, 0), (.15f, 0, .02f), (.19f, .3f, .01f), (.16f, .3f, .01f), (.15f, .24f, 0), (0, .24f, 0)], 18, null, 1)
            .Paint((p, n) => n.Y > .9f && p.Y < .28f ? paint : Palette.StoneLight));
}
