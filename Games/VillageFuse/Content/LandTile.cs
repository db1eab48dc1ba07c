namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A piece of land. Below the water it is a shadow; the next ones show their level, and those that can be raised shine.</summary>
internal sealed class LandTile : Component
{
    private const float SunkTop = -.36f, SunkSize = .52f, DeepOpacity = .32f, BetweenLooks = .2f;

    /// <summary>Of the way from hidden land to the eye: there a finger meets it before any house.</summary>
    private const float BeforeAll = .5f;

    /// <summary>Whose home is down there; his picture counts as the land.</summary>
    private const string Wanted = "Wanted";

    private static readonly Vector3 PicturePlace = new(0, 1.1f, 0);

    private static readonly Rgba DeepColour = 0x2FAE9E;

    private static readonly Vector3 Top = new(0, .5f, 0), Surface = new(0, .19f, 0);

    /// <summary>
    /// Land of which one of these is seen is found. They are closer together and lower than it: roofs are wider and higher than what a finger meets.
    /// </summary>
    private static readonly Vector3[] Sights =
        [new(0, -.3f, 0), new(.2f, -.3f, .2f), new(-.2f, -.3f, .2f), new(.2f, -.3f, -.2f), new(-.2f, -.3f, -.2f)];

    /// <summary>A little behind the middle, where what stands on the land before it hides less of it.</summary>
    private static readonly Vector3 StarPlace = new Vector3(0, .06f, 0) - BoardScene.ToUs * .2f;

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Play.PlainBall, Colours = [0xC9FBF0, Palette.White, 0x8DEBD8], Size = .13f, Speed = 4.4f, Spread = 38, Gravity = 12, Life = .7f,
        Radius = .45f, Glow = .4f,
    };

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
        .Add("Target", new Clip("Target", .1f).Switch(Wanted, (0, true))).Go("Nobody", "Target", When.On("Target"))
        .Add("Found", new Clip("Found", .1f).Switch(Wanted, (0, false))).Go("Target", "Found", When.Off("Sunken"));

    public required BoxCollider Body { get; init; }

    /// <summary>What a finger meets of <see cref="Wanted"/>.</summary>
    public required BoxCollider Picture { get; init; }

    public required Particles Splash { get; init; }

    /// <summary>Around land that can be raised. It is seen through the houses that stand before it.</summary>
    public required MeshRenderer Edge { get; init; }

    private readonly CastHit[] hits = new CastHit[12];
    private float lastLook;

    /// <param name="unlockLevel">0: above the water from the beginning.</param>
    public static VillageFuseBlock Build(Vector3Int cell, int unlockLevel)
    {
        BoxCollider body = new() { Size = Vector3.One }, picture = new() { Size = new(.8f), Centre = PicturePlace, Enabled = false };
        var splash = new Particles { Style = Drops };
        Label level = new("", Theme.OnColour(34, Theme.Way)), debugLevel = new("", Theme.Floating(60, Theme.Stop));
        var animator = new Animator(States, Targets);
        var block = new VillageFuseBlock
        {
            Coordinates = cell, Ground = true, Sunken = unlockLevel > 0, UnlockLevel = unlockLevel, _animator = animator, _collider = body,
            _unlockLevelText = level,
            _debugUnlockLevelText = debugLevel,
        };
        var star = Star(level);
        var edge = Play.Zone.Airy(Palette.White);
        star.SetActive(unlockLevel > 1);        // nobody has to wait for the first level
        var lawn = (cell.X + cell.Z) % 2 == 0 ? (Rgba)0xA2DA5C : 0xBDE975;
        var look = new SceneObject("Look", Top) { Hamlet.Land.Drawn(lawn), Hamlet.Shallows.Airy(), Meadow(cell) };
        _ = new SceneObject("Land", position: cell)
        {
            block, body, picture, animator, new LandTile { Body = body, Picture = picture, Splash = splash, Edge = edge },
            new SceneObject("Land") { look },
            Sunken("Deep", DeepColour, DeepOpacity), Sunken("Next", DeepColour, DeepOpacity, star),
            Sunken("Ready", 0xFFF6CE, .8f, new SceneObject("Frame", scale: SunkSize) { edge }),
            new SceneObject(Wanted, position: PicturePlace, active: false)
            {
                new WorldPanel { Nearness = 3 }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 84, 84), "Gardener"),
                Widgets.Icon(RectTransform.At(Anchor.Centre, -32, -26, 44, 44), "Heart"),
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
        if (Clock.Time - lastLook < BetweenLooks) return;
        lastLook = Clock.Time;
        var block = Get<VillageFuseBlock>()!;
        bool isReady = block.Sunken && block.Engine != null && block.Engine.PlayerLevel >= block.UnlockLevel;
        Picture.Enabled = isReady && Object.Find(Wanted)!.ActiveSelf;
        if (!isReady) return;
        bool isHidden = IsHidden();
        Edge.Pass = isHidden ? DrawPass.Signal : DrawPass.Airy;
        var toEye = Stage.Current.Camera.Position - Transform.Position - Surface;
        (Body.Size, Body.Centre) = isHidden
            ? (new Vector3(1, .1f, 1) * (1 - BeforeAll), Surface + toEye * BeforeAll)
            : (Vector3.One, new(0, SunkTop, 0));
    }

    /// <summary>Whether houses stand before all of it.</summary>
    private bool IsHidden()
    {
        var eye = Stage.Current.Camera.Position;
        foreach (var sight in Sights)
        {
            var way = Transform.Position + sight - eye;
            int count = Physics.RaycastAll(eye, Vector3.Normalize(way), hits, way.Length());
            if (!hits.Take(count).Any(static hit => hit.Object.Get<VillageFuseBlock>() is { } block && block.House != null)) return false;
        }

        return true;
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

    /// <summary>Grows in the corners, where no piece lies, and looks like none.</summary>
    private static SceneObject Meadow(Vector3Int cell) => new("Meadow", angles: new(0, Math.Abs(cell.X * 5 + cell.Z * 3) * 90, 0))
    {
        new SceneObject("Tuft", new Vector3(-.38f, 0, .30f)) { Nature.Tuft.Drawn() },
        new SceneObject("Tuft", new Vector3(.34f, 0, -.38f), new(0, 130, 0), .8f) { Nature.Tuft.Drawn() },
    };

    private static SceneObject Star(Label level) => new("Level", StarPlace, new(90, BoardScene.Heading, 0), .98f)
    {
        new WorldPanel { FacesCamera = false }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 72, 72), "LevelStar", 0),
        new SceneObject("Number", RectTransform.At(Anchor.Centre, 0, -2, 60, 40)) { level },
    };

    private void Rise()
    {
        (Body.Size, Body.Centre) = (Vector3.One, Vector3.Zero);
        Splash.Emit(16);
    }
}
