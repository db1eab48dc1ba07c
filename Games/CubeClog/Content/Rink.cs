namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Quandrel.Shared.Village;

/// <summary>A crowd on the ice between snowy firs, in the first sun, and the road home.</summary>
public static class Rink
{
    private const float Height = 52, Distance = 25.5f, Lens = 34, Street = -3.45f, NextLane = -5.7f, Queue = -.95f, Apart = 1.05f;
    private const int Places = 6;

    /// <summary>Where two of those who are home stand beside the driver at the end, and the room for them in the picture.</summary>
    private const float Beside = 1.05f, RoomBeside = .57f;

    /// <summary>Or his cap would hide his face.</summary>
    private const float LooksUp = -20;

    /// <summary>So long it is said that all places are taken, so often, and how long that somebody found none.</summary>
    private const float FullSeconds = 3.5f, MissedSeconds = 1.2f, LeaveSeconds = .4f;
    private const int Reminders = 2;

    private static readonly MeshRecipe Snow = new("Rink Snow", 1800, static () => Kit.Sheet(40, 40, 30, 30).Paint(0xFFFBF4));
    private static readonly MeshRecipe Ice = new("Rink Ice", 600, static () => Kit.Box(8.5f, .10f, 8.3f, .04f, 1, 1).Paint(0x6DBBEB).Gloss(.6f));

    /// <summary>Painted on the ice, and all the more to be seen the emptier it is: a star of snow, and the lines of skates.</summary>
    private static readonly MeshRecipe Painting = new("Rink Painting", 3500, static () =>
    {
        const float arm = 2.5f;
        var star = new Shape();
        for (int i = 0; i < 6; i++)
        {
            star.Add(Kit.Sheet(.22f, arm, 1, 1).At(0, 0, arm / 2).TurnY(i * 60));
            foreach (var (at, length) in ((float, float)[])[(1.05f, .7f), (1.75f, .5f)])
                foreach (int side in FigureParts.Sides)
                    star.Add(Kit.Sheet(.17f, length, 1, 1).At(0, 0, length / 2).TurnY(side * 52).At(0, 0, at).TurnY(i * 60));
        }

        star.Paint(0xDDF4FF);
        foreach (var (radius, wide, colour) in ((float, float, Rgba)[])[(3.1f, .14f, 0xFF7C86), (3.45f, .06f, 0xBFE6FA)])
            star.Add(Kit.Lathe([(radius + wide, 0, 0), (radius, 0, 0)], 72, null, 1).Paint(colour));
        return star;
    });

    /// <summary>Pressed snow with the marks of many tracks, along x.</summary>
    private static readonly MeshRecipe Road = new("Snow Road", 300, static () =>
    {
        var road = Kit.Sheet(24, 3.1f, 12, 1).Paint(0xEAF0FF);
        foreach (float z in (ReadOnlySpan<float>)[-.82f, .66f])
            for (int i = -30; i < 30; i++) road.Add(Kit.Sheet(.2f, .30f, 1, 1).At(i * .4f, .008f, z).Paint(0xC6D4F2));
        return road;
    });

    /// <summary>The first sun, noon and dusk: the colour of the sun, that of the sky, and from where the sun comes.</summary>
    private static readonly (Vector3 Sun, Vector3 Sky, float Aside)[] Hours =
    [
        (new(1.30f, .86f, .50f), new(.31f, .43f, .72f), 58), (new(1.02f, .98f, .86f), new(.42f, .50f, .62f), 24),
        (new(1.22f, .62f, .58f), new(.40f, .36f, .76f), -58),
    ];

    private static readonly (float X, float Z, float Size)[] Firs =
    [
        (-5.2f, 9.2f, 1.5f), (-3.6f, 9.9f, 1.3f), (-5.6f, 6.6f, 1.2f), (5.3f, 9.0f, 1.4f), (3.9f, 10.2f, 1.6f), (5.7f, 6.2f, 1.2f),
        (-2.4f, 11.6f, 1.5f), (2.9f, 12.2f, 1.5f),
        (.2f, 13.4f, 1.8f),
    ];

    private static readonly (float X, float Z, float Size)[] Drifts =
        [(-5.4f, 4.2f, 1.1f), (5.5f, 3.4f, 1.2f), (-5.3f, -.4f, .9f), (5.2f, -.9f, 1)];

    private static readonly ParticleStyle Flakes = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White], Size = .09f, SizeSpread = .5f, Speed = .9f, Spread = 30, Radius = 7, Gravity = .12f,
        Rate = 9, Life = 7, Spin = 0, Glow = .7f,
    };

    public static IEnumerable<SceneObject> Build()
    {
        var rotation = Angles3.ToRotation(Height, 0, 0);
        yield return new SceneObject("Camera", new Vector3(0, 0, 1.3f) - Vector3.Transform(Vector3.UnitZ, rotation) * Distance, new(Height, 0, 0))
        {
            new OutputCamera { FieldOfView = Lens },
        };
        var (sun, light, aside) = Hours[Dice.Next(Hours.Length)];
        yield return Ambience.Of(SoundBook.Breeze);
        yield return new SceneObject("Air")
        {
            new Mood
            {
                SunHeading = 0, SunAside = aside, SunHeight = 52, Clouding = 0, Sun = sun, SkyLight = light,
                GroundLight = new Vector3(.88f, .92f, 1.20f) * .46f, SkyTop = 0x8FC8F2, SkyHorizon = 0xFFE3E6, SkyBottom = 0xE6EEFF, Horizon = .9f,
                FogFrom = 27, FogTo = 60,
                ShadowCentre = new(0, 0, 2), ShadowReach = 8.5f,
            },
            new SceneObject("Flakes", position: new(0, 8, 3), angles: new(180, 0, 0)) { new Particles { Style = Flakes, IsEmitting = true } },
        };

        var tray = new Cell[Places];
        for (int i = 0; i < Places; i++)
        {
            tray[i] = new();
            var mat = CubeFolk.Mat.Airy();
            yield return new SceneObject("Waiting Place", new Vector3((i - (Places - 1) / 2f) * Apart, .03f, Queue))
            {
                tray[i], new SceneObject("Mat", scale: 1.05f) { mat, new LastPlace { Tray = tray, Mat = mat } }
            };
        }

        SceneObject stop = new("Stop", position: new(.35f, 0, Street)), next = new("Next Stop", position: new(-.25f, 0, NextLane));
        yield return stop;
        yield return next;
        var grid = new CellGrid();
        var engine = new CubeClogEngine
        {
            _cellTemplate = new(static () => new("Cell") { new Cell() }), _blockTemplate = CubePeople.Person, _vehicleTemplate = CubePeople.Car,
            _grid = grid, _trayCells = tray, _characterMoveSpeed = .14f,
            _currentVehicleSlot = stop.Transform, _nextVehicleSlot = next.Transform,
        };
        engine._pathfinder = new() { engine = engine };
        var keys = new EndKeys { Again = static () => ArcadeVisit.Current.BeginAgain(), Leave = static () => ArcadeVisit.Current.Leave() };
        SceneObject won = EndScreens.Won(keys, "All aboard!"), lost = EndScreens.Lost(keys, "That was all");
        var host = new SceneObject("Driver", new Vector3(0, 0, Queue - 1.2f), new(0, 180, 0), 1.2f, active: false)
        {
            Figure.Create(Outfit.Player).Animated(),
        };
        host.FindDeep("Neck")!.Transform.LocalAngles = new(LooksUp, 0, 0);
        foreach (var end in (SceneObject[])[won, lost]) end.About(() => [host], beside: RoomBeside);
        var friends = new SceneObject("Friends", host.Transform.Position, active: false)
        {
            HomeCrowd.Cube(Palette.Red, new(-Beside, 0, 0), 0), HomeCrowd.Cube(Palette.Blue, new(Beside, 0, 0), 1),
        };
        var grandfather = Walrus.Grandfather(new(0, 0, 10.3f), 3.3f);
        engine.Ended += (_, isClean) =>
        {
            host.SetActive(true);
            friends.SetActive(true);
            grandfather.SetActive(false);       // the title stands there
            foreach (var block in Scenes.FindAll<Block>()) block.Transform.TweenScale(0, LeaveSeconds);
            if (isClean) host.GetInChildren<Animator>()!.Trigger("Cheer");
        };
        var hint = PointingHand.Build(taps: true);
        yield return Counts(out var home, out var gone);
        var (source, notes) = (new SoundSource(), new SoundSource());
        yield return new SceneObject("Feel")
        {
            source, notes, new RinkFeel { Engine = engine, Source = source, Notes = notes, Won = won.Require<EndScreen>(),
                Lost = lost.Require<EndScreen>(), Hint = hint, Tray = tray,
                Home = home, Gone = gone },
        };
        yield return Advice(engine, tray, hint);
        yield return new SceneObject("Crowd") { engine, grid, engine._pathfinder };
        foreach (var walrus in Walrus.Family(engine)) yield return walrus;
        yield return new SceneObject("Wave") { new CrowdWave { Engine = engine } };
        yield return HomeCrowd.Build(engine, new(0, 0, NextLane));
        yield return host;
        yield return friends;
        yield return grandfather;
        yield return hint;
        yield return won;
        yield return lost;
        foreach (var thing in Surroundings()) yield return thing;
    }

    /// <summary>Why somebody was lost, why nobody else should be tapped, and at first what all this is about.</summary>
    private static SceneObject Advice(CubeClogEngine engine, Cell[] tray, SceneObject hint)
    {
        float freeUntil = 0, missedUntil = 0;
        int timesFull = 0;
        engine.TurnedAway += _ => missedUntil = Clock.Time + MissedSeconds;
        return HintLine.While(() => engine.IsOver ? "" : Clock.Time < missedUntil ? "He found no place!"
            : IsNewlyFull() ? "No place left: only the car's colour!" : hint.ActiveSelf ? "Fill the car with its colour!" : "");

        bool IsNewlyFull()
        {
            if (tray.Any(static place => place.MyBlock == null))
            {
                if (Clock.Time > freeUntil + FullSeconds) timesFull++;
                freeUntil = Clock.Time;
            }

            return timesFull < Reminders && Clock.Time > freeUntil && Clock.Time < freeUntil + FullSeconds;
        }
    }

    /// <summary>How many are home, and how many have slipped away.</summary>
    private static SceneObject Counts(out Label home, out Label gone)
    {
        SceneObject safe = Widgets.Counter(RectTransform.At(Anchor.Top, -262, -46, 220, 92), "Home", "0"),
            lost = Widgets.Counter(RectTransform.At(Anchor.Top, 262, -46, 220, 92), "Sad", "0");
        (home, gone) = (safe.GetInChildren<Label>(true)!, lost.GetInChildren<Label>(true)!);
        return new("Counts", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Hud, CatchesTouches = false }, safe, lost };
    }

    private static IEnumerable<SceneObject> Surroundings()
    {
        yield return new SceneObject("Snow", new Vector3(0, -.04f, 6)) { Snow.Drawn() };
        yield return new SceneObject("Ice", new Vector3(0, -.09f, 4.05f)) { Ice.Drawn() };
        yield return new SceneObject("Painting", new Vector3(0, .022f, 4.05f)) { Painting.Airy() };
        yield return new SceneObject("Road", new Vector3(0, 0, Street - .05f)) { Road.Airy() };
        yield return new SceneObject("Road", new Vector3(0, -.01f, NextLane - .05f)) { Road.Airy() };
        yield return new SceneObject("Boards", new Vector3(0, 0, 8.35f)) { Winter.RinkBoards.Drawn() };
        yield return new SceneObject("Boards", new Vector3(-4.32f, 0, 4.05f), new(0, 90, 0)) { Winter.RinkBoards.Drawn() };
        yield return new SceneObject("Boards", new Vector3(4.32f, 0, 4.05f), new(0, 90, 0)) { Winter.RinkBoards.Drawn() };
        yield return new SceneObject("Snowman", new Vector3(-2.7f, 0, 9.5f), new(0, -12, 0), .75f)
        {
            Winter.Snowman.Drawn(), new ContactShade { Radius = 1.1f }
        };
        foreach (var (x, z, size) in Firs)
            yield return new SceneObject("Fir", new Vector3(x, 0, z), new(0, x * 50, 0),
                size) { Winter.Fir.Drawn(), new ContactShade { Radius = .9f } };
        foreach (var (x, z, size) in Drifts)
            yield return new SceneObject("Drift", new Vector3(x, -.03f, z), new(0, x * 30, 0), size) { Winter.Drift.Drawn() };
    }
}
