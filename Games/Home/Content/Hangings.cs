/*
 * Builds five wall decorations, each a SceneObject with one hanging mesh and a row of smaller
 * things on the shelf above it. The static recipes hold the shapes; the public methods pass one of
 * them to Hang together with its place on the wall and six looks with their sizes. Hang puts the
 * mesh into a child of its own, so that its offset doesn't move the shelf, and spreads the six to
 * both sides of the middle. Negative z points into the room, so a part that must show in front of
 * another has the lower z.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What hangs on the walls of the rooms: it gives each its own face. All hang in front of z = 0, with their windows left free.</summary>
internal static class Hangings
{
    /// <summary>
    /// Pennants go through this list in turn, while the three jars of PantryBoard take entries 1 to
    /// 3. It needs at least four colours, and a new order shows in both.
    /// </summary>
    private static readonly Rgba[] Party = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.Pink, Palette.Blue];

    private static readonly MeshRecipe Pennants = new("Home Bunting", 1200, static () =>
    {
        // Half of this count, 11, is also the divisor in the sine below. Change both together, or
        // the string no longer ends at the height where it began.
        const int flags = 22;
        const float step = .34f;
        var bunting = new Shape();
        Span<Vector3> line = stackalloc Vector3[flags + 1];
        // One point more than there are flags, as each flag hangs between two. x runs from -11 *
        // .34 = -3.74 to 3.74, and the absolute sine gives two sags of nearly .2 that meet at y =
        // 0 where i is 11.
        for (int i = 0; i <= flags; i++) line[i] = new((i - flags / 2f) * step, -.2f * MathF.Abs(MathF.Sin(i * MathF.PI / 11)), 0);
        bunting.Add(Kit.Tube(line, .018f, 5).Paint(Palette.White));
        for (int i = 0; i < flags; i++)
        {
            // The upper corners follow the slope of the string, and .03 taken off at each end
            // leaves .06 between neighbours. The tip hangs .27 below the midpoint of the two.
            Vector2 left = new(line[i].X + .03f, line[i].Y), right = new(line[i + 1].X - .03f, line[i + 1].Y);
            bunting.Add(Kit.Plate([left, right, (left + right) / 2 - new Vector2(0, .27f)], .03f).Paint(Party[i % Party.Length]));
        }

        return bunting;
    });

    /// <summary>Two boards with plates, jars and a row of pans below.</summary>
    private static readonly MeshRecipe PantryBoard = new("Pantry Board", 3600, static () =>
    {
        // Half the depth of .26 forward, so that the back of the board lies at z = 0, against the
        // wall.
        var board = new Shape(Kit.Box(2.3f, .07f, .26f, .025f, 1).At(0, 0, -.13f).Paint(Palette.WoodLight));
        for (int i = 0; i < 4; i++)
            board.Add(Kit.Lathe([(0, 0, 0), (.19f, 0, .02f), (.19f, .035f, .015f), (0, .03f, 0)], 20, null, 1).TurnX(-78)
                .At(-.85f + i * .36f, .26f, -.08f)
                .Paint(i % 2 == 0 ? Palette.White : Palette.MintLight).Gloss(.5f));
        for (int i = 0; i < 3; i++)
            board.Add(Kit.Cylinder(.10f, .24f, .03f, 14).At(.52f + i * .25f, .07f, -.13f).Paint(Party[i + 1]).Gloss(.4f),
                Kit.Cylinder(.105f, .06f, .02f, 14).At(.52f + i * .25f, .29f, -.13f).Paint(Palette.White));
        for (int i = 0; i < 4; i++)
        {
            // Sizes alternate between .15 and .18. As the size is also taken off the height, the
            // centres lie at -.41 and -.44 and the upper rims of all pans stay level at -.26,
            // where the handles are.
            float x = -.78f + i * .52f, size = .15f + i % 2 * .03f;
            board.Add(Kit.Box(.05f, .24f, .03f, .012f, 1).At(x, -.26f, -.06f).Paint(Palette.WoodDark),
                Kit.Cylinder(size, .06f, .02f, 18).TurnX(-90).At(x, -.26f - size, -.03f).Paint(i % 2 == 0 ? Palette.Red : Palette.Yellow).Gloss(.6f));
        }

        return board;
    });

    /// <summary>A moon and its stars, which glow.</summary>
    private static readonly MeshRecipe NightSky = new("Night Sky", 1600, static () =>
    {
        var sky = Kit.Lathe([(0, 0, 0), (.30f, 0, .03f), (.30f, .06f, .03f), (0, .06f, 0)], 26, null, 2).TurnX(-90)
            .Paint(Palette.YellowLight).Glow(.6f);
        // The cast gives the list its tuple type, which a collection expression doesn't have by
        // itself in a foreach.
        foreach (var (x, y, size) in ((float, float, float)[])[(-.95f, .1f, .14f), (-.6f, -.24f, .09f), (.62f, .16f, .10f), (.98f, -.14f, .15f),
            (-1.3f, -.2f, .08f), (1.35f, .2f, .08f)])
            sky.Add(Treasure.FlatStar(size, .05f).TurnX(90).At(x, y, -.02f).Paint(Palette.YellowLight).Glow(.6f));
        return sky;
    });

    private static readonly MeshRecipe Rainbow = new("Rainbow", 2500, static () =>
    {
        Rgba[] bows = [Palette.Red, Palette.Orange, Palette.Yellow, Palette.Mint, Palette.Blue];
        var rainbow = new Shape();
        // One buffer serves all five bows: it is filled anew in each round, and Tube has to be
        // done with the points before the next.
        Span<Vector3> arc = stackalloc Vector3[15];
        for (int bow = 0; bow < bows.Length; bow++)
        {
            float radius = .80f - bow * .1f;
            for (int i = 0; i < arc.Length; i++)
            {
                // Dividing by 14 rather than 15 lets the last point reach the full half circle: i
                // = 0 is the right foot, 7 the top and 14 the left foot.
                var (sin, cos) = MathF.SinCos(MathF.PI * i / (arc.Length - 1));
                arc[i] = new(cos * radius, sin * radius, -.03f);
            }

            rainbow.Add(Kit.Tube(arc, .052f, 6).Paint(bows[bow]));
        }

        // Three balls on each side cover the feet of the bows, which end at y = 0 between .4 and
        // .8 from the middle.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            rainbow.Add(Kit.Ball(.17f, 2).At(side * .62f, 0, -.06f), Kit.Ball(.13f, 2).At(side * .82f, -.03f, -.06f),
                Kit.Ball(.13f, 2).At(side * .42f, -.03f, -.06f));
        return rainbow;
    });

    /// <summary>A round mirror between two lamps, with a towel.</summary>
    private static readonly MeshRecipe Mirror = new("Bath Mirror", 1500, static () =>
    {
        // The glass sits .05 before the frame, or it would vanish inside it. The white band is a
        // little wider and deeper than the towel, .405 against .40, so that their faces don't
        // coincide and flicker.
        var mirror = new Shape(
            Kit.Cylinder(.44f, .06f, .025f, 30).TurnX(-90).Paint(Palette.White),
            Kit.Cylinder(.36f, .03f, .01f, 30).TurnX(-90).At(0, 0, -.05f).Paint(0x9BDDF5, 0xEAFBFF).Gloss(1).Glow(.3f),
            Kit.Box(.48f, .05f, .05f, .02f, 1).At(1.0f, .16f, -.06f).Paint(Palette.Yellow).Gloss(.7f),
            Kit.Box(.40f, .58f, .07f, .03f, 1).At(1.0f, -.38f, -.07f).Paint(Palette.Pink),
            Kit.Box(.405f, .08f, .075f, .03f, 1).At(1.0f, -.28f, -.07f).Paint(Palette.White));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            mirror.Add(Kit.Ball(.09f, 2).At(side * .62f, .08f, -.10f).Paint(Palette.YellowLight).Glow(.9f));
        return mirror;
    });

    public static SceneObject Bunting() => Hang(Pennants, 0, 2.04f, -.33f,
        (Art.Home.Plant, .62f), (Rooms.Globe, .62f), (Rooms.Gramophone, .56f), (Nursery.Teddy, .62f), (Nursery.Drum, .62f), (Art.Home.Plant, .56f));

    public static SceneObject Pantry() => Hang(PantryBoard, 0, 1.34f, -.04f,
        (Crockery.JamJar, .28f), (Art.Home.Plant, .6f), (Crockery.Teapot, .24f), (Crockery.MilkCarton, .2f), (Crockery.JamJar, .32f),
        (Crockery.Cup, .5f));

    public static SceneObject Stars() => Hang(NightSky, 0, 1.38f, -.04f,
        (Rooms.Globe, .56f), (Nursery.Teddy, .6f), (Art.Home.Plant, .6f), (Nursery.Teddy, .66f), (Rooms.Gramophone, .5f), (Art.Home.Plant, .56f));

    public static SceneObject Bow() => Hang(Rainbow, 0, 1.02f, -.04f,
        (Nursery.Drum, .6f), (Nursery.Blocks, .42f), (Nursery.Teddy, .68f), (Nursery.Drum, .66f), (Nursery.Teddy, .6f), (Nursery.Blocks, .36f));

    /// <summary>
    /// Hung .2 to the left because the towel makes the shape lopsided: it reaches about 1.24 to the
    /// right but only .71 to the left.
    /// </summary>
    public static SceneObject Washing() => Hang(Mirror, -.2f, 1.34f, -.04f,
        (Art.Home.Plant, .56f), (Nursery.Duck, .34f), (Crockery.JamJar, .32f), (Art.Home.Plant, .62f), (Nursery.Duck, .38f), (Crockery.Cup, .5f));

    /// <param name="shelf">What stands over it under the roof, from left to right and with its size; the round window stays free.</param>
    private static SceneObject Hang(MeshRecipe thing, float aside, float up, float before, params ReadOnlySpan<(MeshRecipe Look, float Size)> shelf)
    {
        const float first = .85f, step = .75f;
        var wall = new SceneObject(thing.Name) { new SceneObject("Hanging", position: new(aside, up, before)) { thing.Airy() } };
        for (int i = 0; i < shelf.Length; i++)
        {
            // Six things get the numbers -2.5 to 2.5 and stand at ±.85, ±1.6 and ±2.35, which
            // leaves a gap of 1.7 in the middle. Keep the count even: an odd one yields a number
            // 0, which CopySign takes as positive and puts at .475, inside that gap.
            float number = i - (shelf.Length - 1) / 2f, x = MathF.CopySign(first + (MathF.Abs(number) - .5f) * step, number);
            wall.Add(new SceneObject("On the Shelf", new Vector3(x, RoomWalls.ShelfTop, RoomWalls.ShelfMiddle), scale: shelf[i].Size)
            {
                shelf[i].Look.Airy(),
            });
        }

        return wall;
    }
}
