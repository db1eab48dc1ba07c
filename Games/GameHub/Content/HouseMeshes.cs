/*
 * Builds the bare house as mesh recipes, one array for each kind of part and in it one recipe for
 * each style. Make walks HouseStyle.All for all of these arrays, so one index means the same style
 * in each of them. It builds no shape itself: it hands every recipe a delegate, which calls the
 * shape functions below with that style. In these shapes -Z is the front, and outlines for
 * Kit.Plate run counterclockwise.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>The bare house in its styles: floors, walls and the gable at the end of the hallway.</summary>
public static class HouseMeshes
{
    /// <summary>
    /// Walls move back by (RoomSize - Thick) / 2, so the far face of one that is Thick deep ends at
    /// RoomSize / 2, on the edge of its room. The terrace reaches the other way, from z = 0 to
    /// -TerraceDeep.
    /// </summary>
    public static readonly MeshRecipe[]
        RoomFloors = Make("Hub Room Floor", 900, static style => Tiles(RoomSize, RoomSize, 4, 4, style.Tile, style.SecondTile)),
        HallFloors = Make("Hub Hall Floor", 1500, HallFloor),
        FullWalls = Make(
            "Hub Full Wall", 700,
            static style => Wall(RoomSize, BackWall, style.Paint, style.Panel).At(0, 0, (RoomSize - Thick) / 2).Occlude(.4f, .3f)),
        LowWalls = Make(
            "Hub Low Wall", 400,
            static style => Wall(RoomSize, LowWall, style.Paint, style.Panel).At(0, 0, (RoomSize - Thick) / 2).Occlude(.4f, .3f)),
        HallWalls = Make("Hub Hall Wall", 2200, HallWallOf),
        Gables = Make("Hub Gable", 5200, GableOf),
        Terraces = Make("Hub Terrace", 1600, static style => new Shape(
            Planks(HouseWide + .3f, TerraceDeep, 12, style.Deck, style.SecondDeck).At(0, 0, -TerraceDeep / 2),
            Kit.Box(HouseWide + .4f, .25f, TerraceDeep + .1f, .06f, 1, 1).At(0, -.34f, -TerraceDeep / 2).Paint(Palette.CreamDark)));

    /// <summary>
    /// ConvertAll keeps the order of the styles: entry 3 of RoomFloors is named "Hub Room Floor
    /// Rose".
    /// </summary>
    private static MeshRecipe[] Make(string name, int budget, Func<HouseStyle, Shape> make) =>
        Array.ConvertAll(HouseStyle.All, style => new MeshRecipe($"{name} {style.Name}", budget, () => make(style)));

    private static Shape HallFloor(HouseStyle style)
    {
        var floor = new Shape(
            Tiles(HallWide, RoomSize, 3, 5, style.Tile, style.SecondTile),
            Kit.Box(1.18f, .03f, RoomSize, .014f, 1).Paint(Palette.White),
            Kit.Box(.96f, .04f, RoomSize, .014f, 1).Paint(style.Rug));
        // The marks lie a fifth of RoomSize apart, from -2/5 to 2/5. The next hallway's first one
        // follows after the same fifth, so the row runs on across the seam.
        for (int i = 0; i < 5; i++)
            floor.Add(
                Kit.Plate([new(-.26f, 0), new(0, -.26f), new(.26f, 0), new(0, .26f)], .02f).TurnX(90).At(0, .04f, (i - 2) * RoomSize / 5)
                    .Paint(style.RugMark));
        return floor;
    }

    /// <summary>Low, with a way through between two lamps.</summary>
    private static Shape HallWallOf(HouseStyle style)
    {
        const float half = RoomSize / 2;
        // The left piece runs from -half to DoorFrom, the right one from DoorTo to half, and what
        // lies between stays open. Both widths are positive only while -half < DoorFrom and DoorTo
        // < half.
        float near = half + DoorFrom, far = half - DoorTo;
        var wall = new Shape(
            Wall(near, HallWall, style.Paint, style.Panel).At(-half + near / 2, 0, 0),
            Wall(far, HallWall, style.Paint, style.Panel).At(half - far / 2, 0, 0));
        foreach (float at in (float[])[DoorFrom, DoorTo])
            wall.Add(
                Kit.Box(.3f, 1.02f, .3f, .05f, 1, .4f).At(at, 0, 0).Paint(Palette.White),
                Kit.Cylinder(.12f, .08f, .03f, 12).At(at, 1, 0).Paint(Palette.YellowDark).Gloss(.5f),
                Kit.Ball(.17f, 3).At(at, 1.22f, 0).Paint(0xFFE07A).Glow(.5f).Gloss(.6f));
        return wall.At(0, 0, half - Thick / 2).Occlude(.4f, .3f);
    }

    /// <summary>The end of the house, as wide as all of it, with a door that is only painted. Its foot is at the back of the last hallway.</summary>
    private static Shape GableOf(HouseStyle style)
    {
        const float high = 1.5f, half = HouseWide / 2 + .1f;
        float slope = MathF.Atan2(high, half) * 180 / MathF.PI;
        var gable = new Shape(
            Kit.Box(HouseWide, WallHigh, .2f, .03f, 1, .6f).Paint(style.Paint),
            Kit.Plate([new(-half, WallHigh - .1f), new(half, WallHigh - .1f), new(0, WallHigh + high)], .2f).Paint(style.Paint),
            Kit.Box(HallWide, .5f, .05f, .02f, 1).At(0, 0, -.11f).Paint(style.Panel),
            Kit.Plate(Arch(.60f, 1.55f), .08f).At(0, 0, -.14f).Paint(Palette.White),
            Kit.Plate(Arch(.47f, 1.42f), .08f).At(0, 0, -.17f).Paint(style.Rug),
            Kit.Cylinder(.17f, .05f, .015f, 18).TurnX(-90).At(0, 1.05f, -.19f).Paint(0xFFF0A8).Glow(.8f),
            Kit.Ball(.05f, 2).At(.34f, .8f, -.24f).Paint(Palette.Yellow).Gloss(.7f));
        foreach (int side in (int[])[-1, 1]) gable.Add(Window(style).At(side * (HallWide + RoomSize) / 2, .78f, -.08f));
        const int tiles = 10;
        float length = MathF.Sqrt(high * high + half * half) / tiles;
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < tiles; i++)
            {
                // The middle of tile i on its way from the ridge down: .05 for the first and .95
                // for the tenth, which sit 1.425 and .075 above WallHigh, less the drop of .02.
                float share = (i + .5f) / tiles;
                // Each tile is .05 longer than its part of the slope and lies 4 degrees flatter,
                // so its lower end rides over the upper end of the next.
                gable.Add(Kit.Box(length + .05f, .17f, .62f, .06f, 1).TurnZ(-side * slope + side * 4)
                    .At(side * half * share, WallHigh + high * (1 - share) - .02f, .02f).Paint(i % 2 == 0 ? style.Roof : style.SecondRoof));
            }

        return gable.Add(Kit.Ball(.2f, 3).At(0, WallHigh + high + .2f, 0).Paint(Palette.White).Gloss(.6f)).Occlude(.4f, .3f);
    }

    /// <summary>Warm light behind a cross, between shutters and over a box of flowers. Hidden as soon as a room stands before it.</summary>
    private static Shape Window(HouseStyle style)
    {
        var window = new Shape(
            Kit.Box(1.02f, .84f, .08f, .03f, 1).Paint(Palette.White),
            Kit.Box(.84f, .66f, .03f, .01f, 1).At(0, .09f, -.05f).Paint(0xFFE9A0).Glow(.45f),
            Kit.Box(.06f, .66f, .03f, .01f, 1).At(0, .09f, -.07f).Paint(Palette.White),
            Kit.Box(.84f, .06f, .03f, .01f, 1).At(0, .4f, -.07f).Paint(Palette.White),
            Kit.Box(1.16f, .2f, .2f, .04f, 1).At(0, -.16f, -.06f).Paint(style.Roof));
        foreach (int side in (int[])[-1, 1]) window.Add(Kit.Box(.34f, .84f, .07f, .03f, 1).At(side * .7f, 0, -.02f).Paint(style.Rug));
        for (int i = 0; i < 5; i++)
            window.Add(
                Kit.Ball(.1f, 1).At((i - 2) * .22f, .04f, -.07f).Paint(Palette.Grass),
                Kit.Ball(.065f, 1).At((i - 2) * .22f, .12f, -.13f).Paint(i % 2 == 0 ? Palette.Pink : Palette.White));
        return window;
    }

    /// <summary>
    /// The outline of a round-topped door, from the right foot over the top to the left one. high
    /// must be at least half, or the arc would begin below the feet.
    /// </summary>
    private static Vector2[] Arch(float half, float high)
    {
        var outline = new Vector2[13];
        (outline[0], outline[12]) = (new(half, 0), new(-half, 0));
        // Eleven points, 18 degrees apart, on a half circle about (0, high - half). Arch(.60,
        // 1.55) begins it at (.6, .95), has its top at (0, 1.55) for i = 5 and ends it at (-.6,
        // .95).
        for (int i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 10);
            outline[i + 1] = new(cos * half, high - half + sin * half);
        }

        return outline;
    }
}
