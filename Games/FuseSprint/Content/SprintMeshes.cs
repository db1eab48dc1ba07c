namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A toy stadium: the track with what stands on it, its runners' clothes, and those who cheer. What stands looks along -z, towards the runners.
/// </summary>
internal static class SprintMeshes
{
    /// <summary>A piece of track is so long, and can be walked on so wide.</summary>
    public const float PieceLength = 10, TrackWidth = 7.8f;

    public const int Lanes = 6;
    public const float LaneWidth = TrackWidth / Lanes;

    /// <summary>How far the lawn lies below the track.</summary>
    public const float LawnDepth = .55f;

    public const float GateWidth = 3.7f, GateHeight = 1.75f, WallHeight = 1.5f;

    public static ReadOnlySpan<int> Sides => [-1, 1];

    private static readonly Rgba[] LanePaint = [0x55B4F3, 0x68C1F8];

    /// <summary>Six lanes between white lines and striped kerbs; its top is y = 0 and it leads from z = 0 forwards.</summary>
    public static readonly MeshRecipe Track = new("Sprint Track", 1900, static () =>
    {
        const int stripes = 8;
        const float stripe = PieceLength / stripes;
        var track = Kit.Box(TrackWidth + .1f, .5f, PieceLength, .02f, 1, 2.6f).At(0, -.525f, PieceLength / 2);
        for (int lane = 0; lane < Lanes; lane++)
        {
            float x = LaneMiddle(lane);
            track.Add(Kit.Box(LaneWidth - .10f, .2f, PieceLength, .012f, 1, 2.6f).At(x, -.2f, PieceLength / 2).Paint(LanePaint[lane % 2]));
            track.Add(Kit.Plate([new(-.30f, -.22f), new(0, .10f), new(.30f, -.22f), new(.30f, .04f), new(0, .36f), new(-.30f, .04f)], .03f)
                .TurnX(90).At(x, 0, lane % 2 * 5 + 2.5f).Paint(0x8AD2FC));
        }

        foreach (int side in Sides)
            for (int i = 0; i < stripes; i++)
                track.Add(Kit.Box(.36f, .74f, stripe, .09f, 1).At(side * (TrackWidth / 2 + .2f), -.6f, (i + .5f) * stripe)
                    .Paint(i % 2 == 0 ? Palette.White : Palette.Red).Gloss(.4f));
        return track;
    });

    /// <summary>
    /// What is painted on every other piece of the track, as wide as two lanes, in the middle of z = 0: a star in a ring; a wreath of confetti.
    /// </summary>
    public static readonly MeshRecipe[] Prints =
    [
        new("Track Star", 900, static () => new Shape(
            Kit.Torus(1.02f, .07f, 28, 1).Scale(1, .05f, 1).Paint(0x9ADAFD), Kit.Torus(1.22f, .03f, 28, 1).Scale(1, .08f, 1).Paint(Palette.White),
            Treasure.FlatStar(.78f, .012f).Paint(Palette.YellowLight))),
        new("Track Confetti", 900, static () =>
        {
            Rgba[] colours = [Palette.YellowLight, Palette.PinkLight, Palette.White, 0x9AE9D2, 0xB9A6FF];
            var confetti = new Shape();
            for (int i = 0; i < 34; i++)
            {
                var (x, z) = MathF.SinCos(i * Kit.Golden);
                float far = 3.4f * MathF.Sqrt((i + .5f) / 34);
                confetti.Add(Kit.Sheet(.20f, .11f, 1, 1).TurnY(i * 67).At(x * far, .012f, z * far * .9f).Paint(colours[i % colours.Length]));
            }

            return confetti;
        }),
    ];

    /// <summary>Black and white squares across the track, 1.3 deep.</summary>
    public static readonly MeshRecipe FinishLine = new("Finish Line", 600, static () =>
    {
        var line = new Shape();
        const float cell = LaneWidth / 2;
        for (int row = 0; row < 2; row++)
            for (int column = 0; column < Lanes * 2; column++)
                line.Add(Kit.Sheet(cell, cell, 1, 1).At((column - Lanes + .5f) * cell, .015f, row * cell)
                    .Paint((row + column) % 2 == 0 ? Palette.Ink : Palette.White));
        return line;
    });

    /// <summary>What bars a lane: 1.16 wide; tint A.</summary>
    public static readonly MeshRecipe Block = new("Sprint Block", 500, static () => new Shape(
        Kit.Box(1.16f, 1.04f, .96f, .11f, 2).TintA(), Kit.Box(.90f, .76f, .1f, .045f, 1).At(0, .14f, -.47f).TintA(.72f)).Gloss(.45f)
        .Occlude(.35f, .2f));

    /// <summary>The cracks of a block that has taken half of its hits; gold shines through them.</summary>
    public static readonly MeshRecipe Cracks = new("Block Cracks", 900, static () => new Shape(
        Crack([new(-.58f, .86f), new(-.40f, .74f), new(-.36f, .58f), new(-.20f, .52f)]),
        Crack([new(.22f, 1.02f), new(.28f, .86f), new(.42f, .78f), new(.40f, .60f), new(.56f, .50f)]),
        Crack([new(-.56f, .22f), new(-.38f, .26f), new(-.30f, .12f), new(-.12f, .16f), new(-.04f, .02f)]),
        Crack([new(.42f, .78f), new(.57f, .84f)])));

    /// <summary>Two posts and a beam; tint A.</summary>
    public static readonly MeshRecipe Gate = new("Sprint Gate", 900, static () =>
    {
        var gate = Kit.Box(GateWidth, .30f, .30f, .10f, 2).At(0, GateHeight - .3f, 0).TintA();
        foreach (int side in Sides)
            gate.Add(
                Kit.Box(.26f, GateHeight, .30f, .10f, 1).At(side * (GateWidth / 2 - .13f), 0, 0).TintA(),
                Kit.Box(.40f, .26f, .46f, .09f, 1).At(side * (GateWidth / 2 - .13f), 0, 0));
        return gate.Gloss(.5f);
    });

    /// <summary>What fills a gate, to be drawn half clear.</summary>
    public static readonly MeshRecipe GatePane = new("Sprint Gate Pane", 60,
        static () => Kit.Box(GateWidth - .5f, GateHeight - .3f, .08f, .03f, 1).At(0, .05f, 0).TintA().Glow(.5f));

    /// <summary>One of the walls behind the finish, between white rims; tint A.</summary>
    public static readonly MeshRecipe Wall = new("Sprint Wall", 1000, static () =>
    {
        var wall = Kit.Box(TrackWidth - .1f, .26f, 1.24f, .10f, 2, 3).At(0, WallHeight - .26f, 0).Gloss(.4f);
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 6 - row; i++)
                wall.Add(Kit.Box(LaneWidth - .07f, .60f, 1, .08f, 1).At((i - (5 - row) / 2f) * LaneWidth, row * .62f, 0)
                    .TintA(1 - (i + row) % 2 * .16f).Gloss(.4f));
        foreach (int side in Sides)
            wall.Add(Kit.Box(LaneWidth / 2 - .09f, .60f, 1, .08f, 1).At(side * 2.75f * LaneWidth, .62f, 0).TintA(.84f).Gloss(.4f));
        return wall;
    });

    /// <summary>What is left of such a wall when somebody has run through its middle; tint A.</summary>
    public static readonly MeshRecipe BrokenWall = new("Broken Sprint Wall", 1000, static () =>
    {
        const float brick = LaneWidth - .07f;
        var wall = new Shape();
        foreach (int side in Sides)
            wall.Add(
                Kit.Box(1.62f, .26f, 1.24f, .10f, 1).TurnZ(side * 3).At(side * 3.04f, WallHeight - .26f, 0).Gloss(.4f),
                Kit.Box(brick, .60f, 1, .08f, 1).At(side * 1.5f * LaneWidth, 0, 0).TintA(.84f),
                Kit.Box(brick, .60f, 1, .08f, 1).At(side * 2.5f * LaneWidth, 0, 0).TintA(),
                Kit.Box(brick, .60f, 1, .08f, 1).TurnZ(side * 4).At(side * 2 * LaneWidth, .64f, 0).TintA(),
                Kit.Box(LaneWidth / 2 - .09f, .60f, 1, .08f, 1).At(side * 2.75f * LaneWidth, .62f, 0).TintA(.84f),
                Kit.Box(.62f, .34f, .44f, .08f, 1).TurnY(side * 34).At(side * 1.7f, 0, 1.1f).TintA(),
                Kit.Box(.44f, .30f, .40f, .08f, 1).TurnY(side * -20).At(side * 1.1f, 0, .5f).TintA(.84f));
        return wall.Gloss(.4f);
    });

    /// <summary>The jagged flash behind two who become one, 2 across; it faces -z.</summary>
    public static readonly MeshRecipe Flash = new("Fusing Flash", 250, static () => new Shape(
        Jagged(1, .02f).Paint(Palette.YellowLight), Jagged(.74f, .02f).At(0, 0, -.04f)).Glow(1));

    /// <summary>For this everybody runs: 3.4 tall, its star looks along -z.</summary>
    public static readonly MeshRecipe Cup = new("Sprint Cup", 4500, static () =>
    {
        var cup = new Shape(
            Kit.Lathe([(0, 0, 0), (1.1f, 0, .1f), (.95f, .55f, .1f), (0, .55f, 0)], 32).Paint(Palette.WoodDark),
            Kit.Lathe([(0, .55f, 0), (.66f, .55f, .1f), (.25f, 1, .16f), (.28f, 1.3f, .16f), (1.05f, 1.9f, .66f), (1.24f, 3.4f, .1f),
                (1.05f, 3.4f, .1f), (.82f, 2.2f, .3f), (0, 2.2f, 0)], 32).Paint(Palette.Yellow),
            Treasure.FlatStar(.55f, .2f).TurnX(90).At(0, 2.65f, -1.36f).Paint(Palette.White));
        foreach (int side in Sides)
            cup.Add(Kit.Tube(Kit.Curve(6, new(side * 1.1f, 3.1f, 0), new(side * 1.7f, 3.1f, 0), new(side * 1.8f, 2.5f, 0),
                new(side * 1.45f, 2, 0), new(side * .9f, 1.87f, 0)), .14f, 10).Paint(Palette.YellowLight));
        return cup.Gloss(.75f).Occlude(.3f, .1f);
    });

    /// <summary>A pole with a ball on its top and a ribbon around it, 4.4 tall; tint A.</summary>
    public static readonly MeshRecipe Pylon = new("Finish Pylon", 900, static () =>
    {
        var pylon = new Shape(Kit.Cylinder(.52f, .5f, .12f, 18).TintA(), Kit.Ball(.42f, 3).At(0, 4.2f, 0).Paint(Palette.Yellow).Gloss(.8f));
        for (int i = 0; i < 6; i++)
            pylon.Add(Kit.Lathe([(.26f, 0, 0), (.26f, .56f, 0)], 14).At(0, .5f + i * .56f, 0).Paint(i % 2 == 0 ? Palette.White : Palette.Ink));
        return pylon.Gloss(.4f);
    });

    /// <summary>Three steps to sit on, 6 long, rising towards +x; tint A.</summary>
    public static readonly MeshRecipe Stand = new("Grandstand", 500, static () =>
    {
        var stand = new Shape();
        for (int row = 0; row < 3; row++)
            stand.Add(
                Kit.Box(1.1f, .7f + row * .7f, 5.94f, .07f, 1).At(row * 1.05f, 0, 0).Paint(row % 2 == 0 ? Palette.White : 0xE9F1FB),
                Kit.Box(.5f, .12f, 5.8f, .05f, 1).At(row * 1.05f + .12f, .68f + row * .7f, 0).TintA());
        for (int i = 0; i < 4; i++)
            stand.Add(Kit.Box(.06f, .46f, 1.36f, .025f, 1).At(-.56f, .14f, (i - 1.5f) * 1.48f).TintA(i % 2 == 0 ? 1 : .35f));
        return stand.Add(Kit.Box(.2f, 3.1f, 5.94f, .08f, 1).At(2.74f, 0, 0).TintA()).Gloss(.3f);
    });

    /// <summary>Somebody who cheers, 1.1 tall: plain, for rows of dozens. Tint A is the jumper, tint B the skin.</summary>
    public static readonly MeshRecipe Fan = new("Fan", 500, static () =>
    {
        var fan = new Shape(
            Kit.Box(.46f, .50f, .36f, .13f, 1).TintA(),
            Kit.Box(.60f, .52f, .54f, .20f, 1).At(0, .44f, 0).TintB(),
            Kit.Box(.68f, .27f, .62f, .13f, 1).At(0, .76f, .02f).TintA().Paint(0xFFE9E0));
        foreach (int side in Sides)
            fan.Add(
                Kit.Box(.13f, .46f, .14f, .05f, 1).TurnZ(side * -24).At(side * .28f, .30f, 0).TintA(),
                Kit.Sheet(.075f, .12f, 1, 1).TurnX(-90).At(side * .13f, .68f, -.275f).Paint(Palette.Ink));
        return fan;
    });

    /// <summary>A sprinter's suit with a number plate on the back; tint A is the suit, tint B the trousers.</summary>
    public static readonly MeshRecipe Suit = new("Sprint Suit", 1000, static () => new Shape(
        Kit.Lathe([(0, -.05f, 0), (.235f, -.05f, .07f), (.27f, .10f, .2f), (.24f, .26f, .2f), (.155f, .44f, .05f), (0, .44f, 0)], 20, null, 2)
            .TintA(),
        Kit.Torus(.262f, .025f, 20, 1).At(0, .06f, 0),
        Kit.Box(.56f, .47f, .14f, .10f, 2).TurnX(8).At(0, .0f, -.30f).TintB(),
        Kit.Box(.48f, .38f, .06f, .03f, 1).TurnX(8).At(0, .045f, -.36f).Glow(.25f)).Gloss(.3f).Occlude(.4f, .12f, ground: false));

    /// <summary>The place of the number on that plate, from the hips.</summary>
    public static readonly Vector3 BackNumber = new(0, .235f, -.425f);

    /// <summary>A toy gun for the right hand, its barrel along +z; tint A.</summary>
    public static readonly MeshRecipe Blaster = new("Blaster", 500, static () => new Shape(
        Kit.Lathe([(0, -.12f, 0), (.09f, -.12f, .03f), (.09f, .26f, .02f), (.12f, .28f, .02f), (.12f, .40f, .02f), (.06f, .40f, 0), (.05f, .30f, 0)],
            12, null, 1).TurnX(90).At(0, .06f, 0).TintA(),
        Kit.Ball(.10f, 2).At(0, .19f, .04f), Kit.Box(.08f, .2f, .1f, .03f, 1).At(0, -.12f, 0)).Gloss(.6f));

    /// <summary>A racing helmet that leaves the face free, measured from the middle of the head; tint A.</summary>
    public static readonly MeshRecipe Helmet = new("Sprint Helmet", 1100, static () =>
    {
        var half = new Vector3(.485f, .44f, .465f);
        Span<Vector3> crest = stackalloc Vector3[11];
        for (int i = 0; i < crest.Length; i++)
        {
            var (forward, up) = MathF.SinCos((i / 10f * 150 - 105) * MathF.PI / 180);
            crest[i] = new Vector3(0, up, forward) * half * 1.01f;
        }

        return new Shape(
            Kit.Ball(1, 3).Deform(static p => new(p.X, MathF.Max(p.Y, .16f + p.Z * .62f), p.Z)).Scale(half.X, half.Y, half.Z).TintA().Gloss(.7f),
            Kit.Tube(crest, .07f, 7).Gloss(.5f)).Occlude(.35f, .1f, ground: false);
    });

    /// <summary>Along +z, 0.66 long: white above, shining in tint A all around.</summary>
    public static readonly MeshRecipe Shot = new("Sprint Shot", 250, static () =>
    {
        var shot = Kit.Lathe([(0, 0, 0), (.08f, 0, .08f), (.105f, .66f, .105f), (0, .66f, 0)], 12, null, 2).TurnX(90).Glow(1);
        foreach (ref var corner in shot.Corners)
        {
            float seen = Vector3.Dot(corner.Normal, Vector3.Normalize(new(0, 1, -.25f)));
            corner.Surface = corner.Surface with { B = (byte)(255 * (1 - Math.Clamp((seen - .66f) * 3.4f, 0, 1))) };
        }

        return shot;
    });

    /// <summary>A balloon on its string, 1.7 tall, its foot at y = 0; tint A.</summary>
    public static readonly MeshRecipe Balloon = new("Stadium Balloon", 400, static () => new Shape(
        Kit.Lathe([(0, .86f, 0), (.10f, .90f, .05f), (.36f, 1.30f, .4f), (.34f, 1.62f, .3f), (0, 1.78f, 0)], 14, null, 3).TintA().Gloss(.9f),
        Kit.Tube([new(0, 0, 0), new(.03f, .45f, 0), new(0, .88f, 0)], .02f, 5)));

    public static float LaneMiddle(int lane) => (lane - (Lanes - 1) / 2f) * LaneWidth;

    /// <summary>Long tips and shorter ones in turn.</summary>
    private static Shape Jagged(float reach, float thick)
    {
        ReadOnlySpan<float> reaches = [1, .62f, .86f, .62f];
        Span<Vector2> outline = stackalloc Vector2[24];
        for (int i = 0; i < outline.Length; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(x, y) * (reach * reaches[i % reaches.Length]);
        }

        return Kit.Plate(outline, thick);
    }

    /// <summary>A dark gap over the front of a block, with gold in it.</summary>
    private static Shape Crack(ReadOnlySpan<Vector2> way)
    {
        var path = new Vector3[way.Length];
        for (int i = 0; i < way.Length; i++) path[i] = new(way[i], -.515f);
        return new Shape(
            Kit.Tube(path, .040f, 5, .012f).Paint(0x8E2038), Kit.Tube(path, .022f, 5, .006f).At(0, 0, -.03f).Paint(Palette.YellowLight).Glow(1));
    }
}
