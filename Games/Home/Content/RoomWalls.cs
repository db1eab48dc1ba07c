/*
 * Shapes the walls from simple solids and hands them out as recipes, which RoomLook draws in the
 * two colours of its room. A recipe joins the plain wall with its windows and either gable and
 * shelf or paintings, then calls Occlude last, on the whole. A wall is built with its foot at y =
 * 0, its middle at x = 0 and its face at z = -Thick / 2; RoomLook moves it by half its thickness,
 * so that the face comes to lie in z = 0. Daylight and Frame are shapes of their own, but follow
 * the same constants.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The walls that all rooms share, seen from -z: panels (tint A) below a white rail, paint (tint B) above. The back wall ends in a gable with a shelf
/// below it, so that the house is known as one from every garden.
/// </summary>
internal static class RoomWalls
{
    public const float High = 2.1f, Thick = .24f;
    /// <summary>
    /// 16 cells of half a unit make 8 units. It stays a whole number because Wall sets one panel
    /// into each unit.
    /// </summary>
    public const int Length = Plot.Width / 2;

    /// <summary>Where things stand under the roof, before a wall's face.</summary>
    public const float ShelfTop = High + .1f, ShelfMiddle = -.17f;

    /// <summary>
    /// ShelfMiddle is minus half of ShelfDeep, written out: whoever changes one has to change the
    /// other.
    /// </summary>
    private const float Rail = .72f, Rise = 1.8f, Half = Length / 2f, ShelfDeep = .34f, ShelfWide = 5.8f;
    private const int Tiles = 7;

    /// <summary>From the middle of a back wall to the middle of each window.</summary>
    private const float WindowAside = 2.4f;

    /// <summary>
    /// The side wall is longer by Thick, 8.24 units. RoomLook shifts it by half of that thickness
    /// towards -x, so it runs from -4.24 to 4, and what is over closes the corner.
    /// </summary>
    public static readonly MeshRecipe
        Back = new("Home Wall", 9500, static () => Wall(Length)
            .Add(Window().At(-WindowAside, 0, -Thick / 2), Window().At(WindowAside, 0, -Thick / 2), Gable(), Shelf()).Occlude(.35f, .25f)),
        Side = new("Home Side Wall", 6000, static () => Wall(Length + Thick).Add(
            Window().At(0, 0, -Thick / 2), Paintings.Hill().At(-2.1f, 1.32f, -Thick / 2), Paintings.Star().At(2.05f, 1.32f, -Thick / 2),
            Paintings.Heart().At(2.85f, 1.36f, -Thick / 2)).Occlude(.35f, .25f));

    /// <summary>What falls through the panes of both windows, slanting over the floor before them.</summary>
    private static readonly MeshRecipe Panes = new("Daylight", 40, static () =>
    {
        // The rear panes end at far: 1.9 + .8 + .1 + .8 = 3.6. There the slant is 0, so the light
        // lies straight before its window; at near it has moved by (1.9 - 3.6) * .45, about .77
        // towards -x.
        const float near = 1.9f, far = 3.6f, wide = .62f, deep = .8f, bar = .1f, slant = .45f;
        var light = new Shape();
        foreach (int window in FigureParts.Sides)
            for (int pane = 0; pane < 4; pane++)
            {
                // Panes 0 and 1 lie side by side, 2 and 3 behind them: pane / 2 has to stay a
                // whole division. Around a window's middle they reach from -.67 to -.05 and from
                // .05 to .67, with the bar between.
                float left = window * WindowAside + (pane % 2 - 1) * (wide + bar) + bar / 2, front = near + pane / 2 * (deep + bar);
                // Triangles name corners by their index in the whole shape, so the count is taken
                // before this pane adds its four.
                int first = light.Corners.Length;
                foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (wide, 0), (wide, deep), (0, deep)])
                    light.Corner(new(left + x + (front + z - far) * slant, 0, front + z), Vector3.UnitY);
                light.Triangle(first, first + 1, first + 2);
                light.Triangle(first, first + 2, first + 3);
            }

        return light.TintA().Glow(.6f);
    });

    /// <summary>Over the middle of a room's floor.</summary>
    public static SceneObject Daylight() => new("Daylight", position: new(0, .0075f, 0)) { Panes.Airy(Palette.Cream.Fade(.6f)) };

    /// <summary>
    /// Each layer is a little deeper and longer than the paint behind it: panels stand out by .025,
    /// their raised fields by .045, the rail by .06. Faces in one plane would flicker.
    /// </summary>
    private static Shape Wall(float length)
    {
        var wall = new Shape(
            Kit.Box(length, High, Thick, .05f, 1, .5f).TintB(), Kit.Box(length + .02f, Rail, Thick + .05f, .04f, 1, .5f).TintA(),
            Kit.Box(length + .04f, .09f, Thick + .12f, .03f, 1, 1).At(0, Rail, 0).Paint(Palette.White),
            Kit.Box(length + .14f, .14f, Thick + .14f, .045f, 1, 1).At(0, High - .03f, 0).Paint(Palette.White),
            Kit.Box(length + .04f, .12f, Thick + .12f, .03f, 1, 1).Paint(Palette.White));
        // Centres go from -3.5 to 3.5. It counts by Length, not by the length asked for, so a side
        // wall has the same eight, with .12 more left free at both ends.
        for (int i = 0; i < Length; i++) wall.Add(Kit.Box(.72f, .40f, Thick + .09f, .03f, 1).At(i - (Length - 1) / 2f, .22f, 0).TintA(.8f));
        return wall;
    }

    /// <summary>Under tiles in the colour of the panels, with a round window in the middle and a chimney.</summary>
    private static Shape Gable()
    {
        // The gable starts this far inside the wall. It also leaves its outermost edge .2 high,
        // where the roof has come down to High.
        const float below = .2f;
        // Both bars cross in the middle of the round window, at High + .95: a box stands on its
        // lower edge, so they start half their height below that, at .58 and .925.
        var gable = new Shape(
            Kit.Cylinder(.47f, .08f, .03f, 28).TurnX(-90).At(0, High + .95f, -.09f).Paint(Palette.White),
            Kit.Cylinder(.37f, .05f, .01f, 28).TurnX(-90).At(0, High + .95f, -.14f).Paint(0xFFE9A0).Glow(.45f),
            Kit.Box(.05f, .74f, .04f, .01f, 1).At(0, High + .58f, -.20f).Paint(Palette.White),
            Kit.Box(.74f, .05f, .04f, .01f, 1).At(0, High + .925f, -.20f).Paint(Palette.White),
            Kit.Box(.46f, 1.1f, .40f, .04f, 1).At(2.1f, High + .55f, .12f).Paint(0xE98F72),
            Kit.Box(.60f, .14f, .54f, .04f, 1).At(2.1f, High + 1.6f, .12f).Paint(Palette.White));
        // About 24 degrees, and 4.39 units of roof shared by seven tiles: .63 each.
        float slope = MathF.Atan2(Rise, Half) * 180 / MathF.PI, tile = MathF.Sqrt(Rise * Rise + Half * Half) / Tiles;
        foreach (int side in FigureParts.Sides)
        {
            for (int i = 0; i < Half; i++)
                gable.Add(Kit.Plate(
                    [new(side * i, High - below), new(side * (i + 1), High - below), new(side * (i + 1), Slope(i + 1)), new(side * i, Slope(i))],
                    Thick - .04f).TintB().Glow(.12f));
            for (int i = 0; i < Tiles; i++)
            {
                // The middle of the tile, measured level and not along the roof. Tiles lie 4
                // degrees flatter than the slope and are .06 longer than their share, so that each
                // laps over the next one down.
                float x = (i + .5f) * Half / Tiles;
                gable.Add(Kit.Box(tile + .06f, .17f, .54f, .06f, 1).TurnZ(-side * (slope - 4)).At(side * x, Slope(x) - .04f, .06f)
                    .TintA(i % 2 == 0 ? 1 : .78f));
            }
        }

        return gable.Add(Kit.Ball(.17f, 3).At(0, High + Rise + .12f, 0).Paint(Palette.White).Gloss(.6f));

        // Takes the distance from the middle, not a signed x: 3.9 at 0, 3 at 2, and High again at
        // Half.
        static float Slope(float x) => High + Rise * (1 - x / Half);
    }

    /// <summary>The bare timber of a back wall and its gable.</summary>
    public static Shape Frame()
    {
        const float thick = .17f;
        const int posts = 6;
        var frame = new Shape(Beam(new(-Half, thick / 2), new(Half, thick / 2)), Beam(new(-Half, High), new(Half, High)),
            Beam(new(0, High), new(0, High + Rise)));
        for (int i = 0; i < posts; i++)
        {
            // Thick is taken off first, so that the outer posts stand at 3.915 and end flush with
            // the wall at 4. The float divisor keeps i / (posts - 1f) from being cut to 0.
            float x = (i / (posts - 1f) - .5f) * (Length - thick);
            frame.Add(Beam(new(x, 0), new(x, High)));
        }

        foreach (int side in FigureParts.Sides)
            frame.Add(Beam(new(side * (Half + .2f), High - .1f), new(0, High + Rise)), Beam(new(side * Half / 2, High), new(0, High + Rise / 2)),
                Beam(new(side * (Half - .1f), .15f), new(side * (Half - 1.5f), High)));
        return frame.Occlude(.3f, .2f);

        static Shape Beam(Vector2 from, Vector2 to)
        {
            // The box stands upright on its foot; it is turned by its angle from the vertical,
            // then moved to where the beam starts. A way of (8, 0) gives 90 degrees, and the minus
            // lays it towards +x.
            var way = to - from;
            return Kit.Box(thick, way.Length(), thick, .03f, 1, 1).Paint(Palette.WoodLight, Palette.WoodPlank)
                .TurnZ(-MathF.Atan2(way.X, way.Y) * 180 / MathF.PI).At(from.X, from.Y, 0);
        }
    }

    private static Shape Shelf()
    {
        float front = -Thick / 2;
        // Lowered by its own thickness, so that its upper side is at ShelfTop, where things are
        // set down.
        var shelf = Kit.Box(ShelfWide, .08f, ShelfDeep, .03f, 1, .7f).At(0, ShelfTop - .08f, front - ShelfDeep / 2).Paint(Palette.WoodLight);
        for (int i = 0; i < 4; i++)
            shelf.Add(Kit.Box(.08f, .20f, ShelfDeep - .06f, .025f, 1).At((i - 1.5f) * 1.75f, ShelfTop - .27f, front - ShelfDeep / 2 + .04f)
                .Paint(Palette.Wood));
        return shelf;
    }

    /// <summary>Between curtains.</summary>
    private static Shape Window()
    {
        // Built around the wall's face at z = 0; RoomWalls' recipes move it there. Frame, pane and
        // bar each reach further to the front, to -.04, -.06 and -.075, or the one behind would
        // hide them. Curtains take tint A and so match the panels of any room.
        var window = new Shape(
            Kit.Box(1.06f, .86f, .08f, .035f, 2).At(0, .95f, 0).Paint(Palette.White),
            Kit.Box(.88f, .68f, .06f, .02f, 1).At(0, 1.04f, -.03f).Paint(0x9BE3FF, 0xE4FAFF).Glow(.55f).Gloss(.8f),
            Kit.Box(.05f, .68f, .05f, .015f, 1).At(0, 1.04f, -.05f).Paint(Palette.White),
            Kit.Box(1.16f, .07f, .18f, .025f, 1).At(0, .90f, -.06f).Paint(Palette.White),
            Kit.Box(1.42f, .17f, .13f, .04f, 1).At(0, 1.72f, -.06f).TintA());
        foreach (int side in FigureParts.Sides)
            window.Add(
                Kit.Box(.17f, .78f, .09f, .04f, 1).At(side * .58f, .97f, -.05f).TintA(.85f),
                Kit.Box(.13f, .74f, .10f, .04f, 1).At(side * .44f, 1.0f, -.06f).TintA(.7f));
        return window;
    }
}
