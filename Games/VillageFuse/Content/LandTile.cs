namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A piece of land. Below the water it is a shadow; the next ones show their level, and those that can be raised shine.</summary>
internal sealed class LandTile : Component
{
    private const float SunkTop = -.36f, SunkSize = .52f, DeepOpacity = .32f, BetweenLooks = .5f, OverRoofs = 2.4f;

    private static readonly Rgba DeepColour = 0x2FAE9E;

    private static readonly Vector3 Top = new(0, .5f, 0), Surface = new(0, .19f, 0);

    /// <summary>A little behind the middle, where what stands on the land before it hides less of it.</summary>
    private static readonly Vector3 StarPlace = new Vector3(0, .06f, 0) - BoardScene.ToUs * .2f;

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Play.PlainBall, Colours = [0xC9FBF0, Palette.White, 0x8DEBD8], Size = .13f, Speed = 4.4f, Spread = 38, Gravity = 12, Life = .7f,
        Radius = .45f, Glow = .4f,
    };

    /// <summary>Who lives where nothing lies yet; where none of them does, somebody already builds.</summary>
    private static readonly (MeshRecipe Kind, float Size)[] Herd =
    [
        (Livestock.Sheep, .9f), (Livestock.Hen, .9f), (Livestock.Cow, .68f), (Livestock.Pig, .9f), (Livestock.Sheep, .9f),
        (Livestock.Cow, .68f), (Livestock.Hen, .9f),
    ];

    private static readonly Rgba[] Blossoms = [Palette.Pink, Palette.White, Palette.Yellow, Palette.Red];

    private static readonly StateTable States = new StateTable()
        .Add("Raised").Add("Deep", Sunk("Deep")).Add("Next", Sunk("Next")).Add("Ready", Sunk("Ready"))
        .Add("Rising", new Clip("Rising", .5f)
            .Move("Land", [(0, new(0, -.9f, 0)), (.55f, new(0, .14f, 0)), (1, default)], Ease.OutSine)
            .Switch("Land", (0, true)).Switch("Deep", (0, false)).Switch("Next", (0, false)).Switch("Ready", (0, false))
            .Call<LandTile>(.02f, static tile => tile.Rise()), next: "Raised")
        .Go("Deep", "Rising", When.Off("Sunken")).Go("Next", "Rising", When.Off("Sunken")).Go("Ready", "Rising", When.Off("Sunken"))
        .GoFromAny("Ready", When.On("Sunken"), When.On("Ready To Raise"))
        .GoFromAny("Next", When.On("Sunken"), When.On("Upcoming"), When.Off("Ready To Raise"))
        .GoFromAny("Deep", When.On("Sunken"), When.Off("Upcoming"), When.Off("Ready To Raise"));

    private static readonly StateTable Targets = new StateTable().Add("Nobody")
        .Add("Target", new Clip("Target", .1f).Switch("Wanted", (0, true))).Go("Nobody", "Target", When.On("Target"))
        .Add("Found", new Clip("Found", .1f).Switch("Wanted", (0, false))).Go("Target", "Found", When.Off("Sunken"));

    public required BoxCollider Body { get; init; }
    public required Particles Splash { get; init; }

    /// <summary>Floats over land that could be raised, but lies behind a house. One at a time: the next waits until this one is up.</summary>
    public required SceneObject Beckoning { get; init; }

    private float lastLook;

    /// <param name="unlockLevel">0: above the water from the beginning.</param>
    public static VillageFuseBlock Build(Vector3Int cell, int unlockLevel)
    {
        var body = new BoxCollider { Size = Vector3.One };
        var splash = new Particles { Style = Drops };
        Label level = new("", Theme.OnColour(34, Theme.Way)), debugLevel = new("", Theme.Floating(60, Theme.Stop));
        var animator = new Animator(States, Targets);
        var place = Sunken("Place", 0xFFF6CE, .8f, Frame());
        place.Transform.LocalPosition = Vector3.Zero;
        place.SetActive(true);
        var beckoning = new SceneObject("Beckoning", position: new(0, 1.45f, 0), active: false)
        {
            place,
            new SceneObject("Finger")
            {
                new WorldPanel { Nearness = 4 }, new FromAfar(),
                Widgets.Icon(RectTransform.At(Anchor.Centre, new(.3f, .9f), 0, 0, 104, 104), "Hand"),
            },
        };
        var block = new VillageFuseBlock
        {
            Coordinates = cell, Ground = true, Sunken = unlockLevel > 0, UnlockLevel = unlockLevel, _animator = animator, _collider = body,
            _unlockLevelText = level,
            _debugUnlockLevelText = debugLevel,
        };
        var lawn = (cell.X + cell.Z) % 2 == 0 ? (Rgba)0xA2DA5C : 0xBDE975;
        var look = new SceneObject("Look", Top) { Hamlet.Land.Drawn(lawn), Hamlet.Shallows.Airy(), Meadow(cell) };
        int number = Math.Abs(cell.X * 5 + cell.Z * 3);
        var (animal, size) = Herd[number % Herd.Length];
        look.Add(new SceneObject(animal.Name, angles: new(0, BoardScene.Heading + 180 - 40 + number * 25 % 80, 0))
        {
            new Grazing { Land = block, Number = number }, new SceneObject("Animal", scale: size) { animal.Drawn() },
        });
        _ = new SceneObject("Land", position: cell)
        {
            block, body, animator, new LandTile { Body = body, Splash = splash, Beckoning = beckoning }, beckoning,
            new SceneObject("Land") { look },
            Sunken("Deep", DeepColour, DeepOpacity), Sunken("Next", DeepColour, DeepOpacity,
                unlockLevel > 1 && IsNumbered(cell) ? [Star(level)] : []), Sunken("Ready", 0xFFF6CE, .8f, Frame()),
            new SceneObject("Wanted", position: new(0, 1.1f, 0), active: false)
            {
                new WorldPanel { Nearness = 3 }, new FromAfar(), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 60, 60), "Heart"),
            },
            new SceneObject("Splash", position: new(0, .1f, 0)) { splash },
            WorldPanel.WithText("Unlock Level", debugLevel, new(0, 1, 0)),
        };
        return block;
    }

    /// <summary>Ground below the water that never rises.</summary>
    public static SceneObject Shadow(Vector3 cell)
    {
        var shadow = Sunken("Shadow", DeepColour, DeepOpacity);
        shadow.Transform.LocalPosition += cell;
        shadow.SetActive(true);
        return shadow;
    }

    /// <summary>Fingers find it where it is seen.</summary>
    protected override void OnStarted() => Body.Centre = new(0, Get<VillageFuseBlock>()!.Sunken ? SunkTop : 0, 0);

    protected override void OnUpdate()
    {
        if (Beckoning.ActiveSelf || Clock.Time - lastLook < BetweenLooks) return;
        lastLook = Clock.Time;
        var block = Get<VillageFuseBlock>()!;
        if (!block.Sunken || block.Engine == null || block.Engine.PlayerLevel < block.UnlockLevel || !IsHidden()) return;
        if (block.Engine.Blocks.Exists(static other => other.Ground && other.Object.Require<LandTile>().Beckoning.ActiveSelf)) return;
        Beckoning.SetActive(true);
        (Body.Size, Body.Centre) = (new(1, OverRoofs, 1), new(0, SunkTop + (OverRoofs - 1) / 2, 0));
    }

    private bool IsHidden()
    {
        var eye = Stage.Current.Camera.Position;
        var way = Transform.Position + Surface - eye;
        return Physics.Raycast(eye, Vector3.Normalize(way), out var hit, way.Length()) && hit.Object.Get<VillageFuseBlock>() is { Ground: false };
    }

    private static Clip Sunk(string look)
    {
        var clip = new Clip(look, .1f).Switch("Land", (0, false));
        foreach (string other in (string[])["Deep", "Next", "Ready"]) clip.Switch(other, (0, other == look));
        return clip;
    }

    private static SceneObject Sunken(string name, Rgba colour, float opacity, params ReadOnlySpan<SceneObject> marks)
    {
        var fill = Play.ZoneFill.Drawn(colour);
        (fill.Pass, fill.Opacity) = (DrawPass.Soft, opacity);
        var look = new SceneObject(name, Surface, active: false) { new SceneObject("Fill", scale: SunkSize) { fill } };
        foreach (var mark in marks) look.Add(mark);
        return look;
    }

    /// <summary>Grows and lives in the corners, where no piece lies.</summary>
    private static SceneObject Meadow(Vector3Int cell)
    {
        int kind = Math.Abs(cell.X * 5 + cell.Z * 3) % 4;
        var meadow = new SceneObject("Meadow", angles: new(0, kind * 90, 0))
        {
            new SceneObject("Flower", new Vector3(.37f, 0, -.36f), scale: 1.3f) { Nature.Flower.Drawn(Blossoms[kind]) },
            new SceneObject("Flower", new Vector3(.24f, 0, -.40f), scale: .9f) { Nature.Flower.Drawn(Blossoms[(kind + 1) % 4]) },
            new SceneObject("Tuft", new Vector3(-.38f, 0, .30f)) { Nature.Tuft.Drawn() },
        };
        if (kind == 1) meadow.Add(new SceneObject("Mushroom", new Vector3(-.36f, 0, -.36f), scale: .7f) { Nature.Mushroom.Drawn() });
        return meadow;
    }

    /// <summary>What rises next rises together: a number on every third piece tells it, and the water stays calm.</summary>
    private static bool IsNumbered(Vector3Int cell) => (cell.X + 2 * cell.Z + 30) % 3 == 0;

    private static SceneObject Frame() => new("Frame", scale: SunkSize) { Play.Zone.Airy(Palette.White) };

    private static SceneObject Star(Label level) => new("Level", StarPlace, new(90, BoardScene.Heading, 0), .98f)
    {
        new WorldPanel { FacesCamera = false }, new FromAfar(), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 72, 72), "LevelStar", 0),
        new SceneObject("Number", RectTransform.At(Anchor.Centre, 0, -2, 60, 40)) { level },
    };

    private void Rise()
    {
        (Body.Size, Body.Centre) = (Vector3.One, Vector3.Zero);
        Beckoning.SetActive(false);
        Splash.Emit(16);
    }
}
