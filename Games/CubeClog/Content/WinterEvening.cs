/*
 * Builds the scenery around the rink: snow, rails, platform, station, lanterns, trees, northern
 * lights and a line of trains at the back. Static mesh recipes hold the shapes, tables such as
 * Firs, Patches and Lights hold places and sizes, and Build walks through the tables and yields
 * one scene object per entry. Mood is separate: it draws one row of Hours and turns it into light,
 * sky and fog. Rink takes both, and lends Street, NextLane and Queue so that tracks and platform
 * lie where its cars and people stop.
 */
namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Snow in the blue hour, northern lights, and a small station where trains full of waving people pass on their way home.</summary>
internal static class WinterEvening
{
    private const float HomeLine = 10.35f, HomeTrainSize = .62f, HomeTrainPace = 1.1f, HomeLineLength = 20;

    private static readonly Rgba Strangers = 0xDDE3F6;

    /// <summary>Of a curtain of light.</summary>
    private const float High = .34f;

    private static readonly Rgba Shade = 0x7A8FE4, Bright = 0x8DA1EE, Lamplight = new(0xFF, 0xC2, 0x62, 0x78);

    private static readonly MeshRecipe Snow = new("Rink Snow", 1300, static () => Kit.Sheet(40, 26.6f, 30, 20).Paint(Shade));

    /// <summary>Two rails on wooden sleepers, along x.</summary>
    private static readonly MeshRecipe Rails = new("Snow Rails", 3000, static () =>
    {
        // 54 sleepers, .52 apart, have their centres from -14.04 to 13.52, under rails that are 28
        // long and centred on 0.
        const int sleepers = 54;
        var rails = new Shape();
        for (int i = 0; i < sleepers; i++)
            rails.Add(Kit.Box(.24f, .05f, 1.9f, .02f, 1).At((i - sleepers / 2f) * .52f, -.035f, 0).Paint(0x7C5A6E, 0x94707C));
        foreach (int side in FigureParts.Sides)
            rails.Add(Kit.Box(28, .05f, .10f, .02f, 1).At(0, .01f, side * .62f).Paint(0xDCE6FF).Gloss(.7f));
        return rails;
    });

    /// <summary>Where people wait for their car: planks, 8.5 long.</summary>
    private static readonly MeshRecipe Platform = new("Snow Platform", 600, static () =>
    {
        // Five planks of .36 at steps of .38 leave gaps of .02 and make the platform 1.88 deep.
        var planks = new Shape();
        for (int i = 0; i < 5; i++)
            planks.Add(Kit.Box(8.5f, .10f, .36f, .02f, 1, 3).At(0, -.10f, (i - 2) * .38f).Paint(i % 2 == 0 ? 0xA86F5Cu : 0xB97F66u));
        return planks;
    });

    /// <summary>2.7 long, its lit door towards -z.</summary>
    private static readonly MeshRecipe Station = new("Snow Station", 1500, static () =>
    {
        // Roof and snow each come as a pair of slabs turned by opposite angles, so that they rise
        // from front and back to a ridge at z 0. Door and window panes lie .03 further out than
        // their frames, since at the same depth a pane would vanish in the larger frame.
        const float slope = 40;
        var house = new Shape(
            Kit.Box(2.7f, .10f, 1.3f, .03f, 1).Paint(Palette.StoneLight), Kit.Box(2.5f, 1, 1.1f, .05f, 1).Paint(0xC4453F, 0xDB5A4A),
            Kit.Plate([new(-.55f, .95f), new(.55f, .95f), new(0, 1.42f)], 2.4f).TurnY(90).Paint(0xDB5A4A),
            Kit.Box(2.9f, .12f, .98f, .05f, 1).TurnX(-slope).At(0, 1.10f, -.36f).Paint(0x5A3E94),
            Kit.Box(2.9f, .12f, .98f, .05f, 1).TurnX(slope).At(0, 1.10f, .36f).Paint(0x5A3E94),
            Kit.Box(2.7f, .16f, .52f, .07f, 2).TurnX(-slope).At(0, 1.33f, -.22f).Paint(Palette.White),
            Kit.Box(2.7f, .16f, .52f, .07f, 2).TurnX(slope).At(0, 1.33f, .22f).Paint(Palette.White),
            Kit.Box(.50f, .76f, .08f, .03f, 1).At(0, .05f, -.55f).Paint(Palette.White),
            Kit.Box(.36f, .66f, .08f, .02f, 1).At(0, .05f, -.58f).Paint(0xFFB84F, 0xFFE39A).Glow(.9f),
            Town.Chimney.Shape().At(.8f, 1.15f, .2f));
        foreach (int side in FigureParts.Sides)
            house.Add(
                Kit.Box(.58f, .50f, .08f, .03f, 1).At(side * .74f, .26f, -.55f).Paint(Palette.White),
                Kit.Box(.46f, .38f, .08f, .02f, 1).At(side * .74f, .32f, -.58f).Paint(0xFFB84F, 0xFFE39A).Glow(.9f));
        return house.Occlude(.3f, .2f);
    });

    /// <summary>A ball of light on a post, 1.2 tall.</summary>
    private static readonly MeshRecipe Lantern = new("Snow Lantern", 800, static () => new Shape(
        Kit.Cylinder(.06f, .95f, .02f, 10).Paint(0x5A3E94), Kit.Ball(.21f, 3).At(0, 1.05f, 0).Paint(0xFFC65A, 0xFFE9A8).Glow(1),
        Kit.Cylinder(.13f, .07f, .02f, 12).At(0, 1.22f, 0).Paint(Palette.White)));

    /// <summary>A curtain of light, 2 wide, that fades upwards and to its ends.</summary>
    private static readonly MeshRecipe Curtain = new("Rink Northern Light", 200, static () =>
    {
        var curtain = Kit.Sheet(2, High, 40, 2).TurnX(-90).TintA().Glow(1);
        // Coloured before the deformation, since the fade reads the flat positions: x from -1 to
        // 1, y from -High / 2 to High / 2. In the middle of the lower edge it is 1 * (.5 + .5) =
        // 1, at half height .5, and 0 along the top and at both ends. The corners are taken by ref
        // so that the colours land in the mesh itself.
        foreach (ref var corner in curtain.Corners)
            corner.Colour = Rgba.White.Fade((1 - corner.Position.X * corner.Position.X) * (.5f - corner.Position.Y / High));
        // Ripples the height by up to 30 percent and shifts the band up and down by up to .07.
        return curtain.Deform(static p => p with { Y = p.Y * (1 + .3f * MathF.Sin(p.X * 9)) + .07f * MathF.Sin(p.X * 5) });
    });

    /// <summary>The blue hour, the last red of the day and a clear night: sun, skylight, whence the sun comes, and the sky.</summary>
    private static readonly (Vector3 Sun, Vector3 Sky, float Aside, Rgba Top, Rgba Horizon)[] Hours =
    [
        (new(.78f, .70f, .62f), new(.50f, .60f, .80f), 52, 0x14307F, 0x3F8FD8),
        (new(.84f, .66f, .54f), new(.52f, .56f, .82f), -52, 0x2C2380, 0xC873B8),
        (new(.74f, .70f, .68f), new(.50f, .60f, .82f), 34, 0x101F5E, 0x3A6CCB),
    ];

    private static readonly (float X, float Z, float Size)[] Firs =
    [
        (-5.1f, 9.0f, 1.05f), (5.1f, 9.0f, 1.1f), (-6.3f, 7.0f, 1.3f), (6.3f, 6.6f, 1.3f), (-6.2f, 3.0f, 1.2f), (6.3f, 2.4f, 1.3f),
        (-3.1f, 12.1f, .6f), (-4.2f, 11.9f, .8f), (2.9f, 12.1f, .7f), (4, 11.8f, .6f), (5, 12, .8f), (-5.4f, 12, .65f), (6.3f, 12, .9f),
    ];

    private static readonly (float X, float Z, float Size)[] Patches =
    [
        (-5.6f, 1.2f, 1.1f), (5.7f, 4.6f, 1.2f), (-2.6f, -7.3f, 1.3f), (2.2f, -7.5f, 1.1f), (-2.2f, 9.2f, .8f), (3.2f, 9.4f, .9f),
    ];

    /// <summary>In the picture of the game, which looks down, and behind whoever tells at the end how it went.</summary>
    private static readonly (Vector3 Place, float Tilt, float Size, Rgba Colour)[] Lights =
    [
        (new(-3, -4.9f, 20), 35, 8, 0x62FFC4), (new(5, -3.7f, 21), 35, 7, 0x9C8CFF),
        (new(-3, 3.2f, 24), 0, 11, 0x62FFC4), (new(6, 4.6f, 25), 0, 10, 0x9C8CFF),
    ];

    public static Mood Mood()
    {
        // One row is drawn per call, and the bound is the table's length, so a new row in Hours
        // takes part without further change.
        var (sun, light, aside, top, horizon) = Hours[Dice.Next(Hours.Length)];
        return new()
        {
            SunHeading = 0, SunAside = aside, SunHeight = 52, Clouding = 0, Sun = sun, SkyLight = light,
            GroundLight = new Vector3(.90f, .94f, 1.18f) * .46f, SkyTop = top, SkyHorizon = horizon, SkyBottom = Shade, Horizon = .91f,
            FogFrom = 34, FogTo = 70, FogMost = .5f, ShadowCentre = new(0, 0, 2), ShadowReach = 8.5f,
        };
    }

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Snow", new Vector3(0, -.04f, -.7f)) { Snow.Drawn() };
        foreach (float z in (float[])[Rink.Street, Rink.NextLane]) yield return new SceneObject("Rails", new Vector3(0, 0, z)) { Rails.Airy() };
        // The recipe of the near rails, shrunk by the same factor as the trains that run on it, or
        // the gauge would not match.
        yield return new SceneObject("Rails", new Vector3(0, 0, HomeLine), default, HomeTrainSize) { Rails.Airy() };
        yield return new SceneObject("Platform", new Vector3(0, 0, Rink.Queue - .1f)) { Platform.Drawn() };
        yield return new SceneObject("Station", new Vector3(0, 0, 11.7f), default, .9f) { Station.Drawn(), Lamp(1.9f) };
        yield return new SceneObject("Snowman", new Vector3(-2.2f, 0, 11.6f), new(0, -8, 0), .55f)
        {
            Winter.Snowman.Drawn(), new ContactShade { Radius = 1.1f }
        };
        foreach (var (x, z, size) in ((float, float, float)[])[(-4.1f, -2, .75f), (4.1f, -2, .75f), (1.8f, 11.4f, .8f)])
            yield return new SceneObject("Lantern", new Vector3(x, 0, z), default, size) { Lantern.Drawn(), Lamp(2.8f) };
        // The turn comes from x, so trees at different x differ, yet each stands alike at every
        // start: x -5.1 gives -255 degrees, x 4 gives 200.
        foreach (var (x, z, size) in Firs)
            yield return new SceneObject("Fir", new Vector3(x, 0, z), new(0, x * 50, 0), size) { Winter.Fir.Drawn(), new ContactShade { Radius = .9f } };
        foreach (var (x, z, size) in Patches)
            yield return new SceneObject("Patch", new Vector3(x, -.03f, z), new(0, x * 30, 0), size) { Play.Patch.Airy(Bright) };
        foreach (var (x, size) in ((float, float)[])[(-3.9f, .9f), (4, 1)])
            yield return new SceneObject("Drift", new Vector3(x, -.03f, -7.5f), new(0, x * 30, 0), size) { Winter.Drift.Drawn() };
        // The size scales a curtain 2 wide and .34 high: 8 makes it 16 by 2.72 before the ripple.
        foreach (var (place, tilt, size, colour) in Lights)
        {
            var light = Curtain.Drawn(colour);
            light.Pass = DrawPass.Soft;
            yield return new SceneObject("Northern Light", place, new(tilt, 0, 0), size) { light };
        }

        yield return HomeTrains();
    }

    /// <summary>
    /// A contact shade in a warm colour, so the spot on the ground reads as lamplight instead of
    /// shadow.
    /// </summary>
    private static ContactShade Lamp(float radius) => new() { Radius = radius, Colour = Lamplight };

    /// <summary>In a colour of their own: none of them comes for anybody on the ice.</summary>
    private static SceneObject HomeTrains()
    {
        const int trainsOnTheWay = 3;
        var trains = new SceneObject("Home Trains", new Vector3(0, 0, HomeLine)) { new Drifting { Speed = HomeTrainPace, Width = HomeLineLength } };
        for (int i = 0; i < trainsOnTheWay; i++)
        {
            // The cast to float matters: with integers i / 3 would be 0 for each train, and all
            // would stand at -10. As it is they start at -10, -3.33 and 3.33, a third of the line
            // apart, and the way from the last round to the first is as long.
            float place = ((float)i / trainsOnTheWay - .5f) * HomeLineLength;
            // Places inside a train are in its own units and shrink with it: the driver at 1.5
            // sits .93 from the middle.
            var train = new SceneObject("Home Train", new Vector3(place, 0, 0), default, HomeTrainSize)
            {
                CubeFolk.Hopper.Drawn(Strangers), new ContactShade { Sides = new(5.2f, 2.2f) },
                new SceneObject("Driver", new Vector3(1.5f, 1.1f, 0), default, .78f) { Walrus.Pup() },
                new SceneObject("Exhaust", new Vector3(-2.35f, 1.02f, .4f)) { new Particles { Style = CubePeople.Smoke, IsEmitting = true } },
            };
            // Seats at x -1.35, -.35 and .65, short of the driver's 1.5; the last argument grows
            // by .6 a seat, so no two get the same.
            for (int seat = 0; seat < 3; seat++) train.Add(CubePeople.Waving(Strangers, new(seat - 1.35f, .74f, 0), seat * .6f));
            trains.Add(train);
        }

        return trains;
    }
}
