namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lies and stands on each lane: balls, pins that have seen it coming, and more balls.</summary>
public static class Lanes
{
    public const float Apart = 2.8f, Length = 78;
    public const int Own = 1;

    public static readonly Rgba[] Colours = [0xFF5FA8, 0x25D3F5, 0x9BE83A];

    public static readonly string[] Names = ["Pink", "Blue", "Green"];

    /// <summary>How far before the pins one fires at them, where one stands best, and where the last ball lies.</summary>
    private const float Range = 9.5f, BeforePins = 5.5f, LastBall = 3.4f;

    /// <summary>So little that nobody reaches two of these places at once, however he turns.</summary>
    private const float BehindPins = -.2f;

    /// <summary>So many balls fell a pin, on every lane.</summary>
    private const int Hits = 2;

    /// <summary>Where balls begin and how many there are, and the rows of pins behind them.</summary>
    public static readonly (float From, int Balls, float Pins, int Rows)[] Parts = 
    [
        (2, 10, 16, 2), (19.5f, 13, 29.5f, 3), (33.9f, 13, 43, 3), (47.4f, 13, 56.5f, 3), (60.9f, 13, 70, 3),
    ];

    private static readonly StateTable Moods = new StateTable()
        .Add("Calm", Face("Calm", isScared: false))
        .AddTriggered("Receive Left Punch", Face("Left", isScared: true)).AddTriggered("Receive Right Punch", Face("Right", isScared: true))
        .AddTriggered("Take Damage", Face("Fall", isScared: true));

    /// <summary>Of a pin as it is seen: those who wait for the blow are what the picture is about.</summary>
    private const float PinSize = 1.25f;

    /// <summary>Narrower than a lane: whoever leans against its edge must not touch the neighbour's, too.</summary>
    private const float ZoneWidth = 1.9f;

    /// <summary>Below the model of a pin, which its hits shake: what hops about with fright.</summary>
    public const string Hopping = "Hopping";

    /// <summary>From here every shot still has a pin before it; beside them it would fly off the lane.</summary>
    private const float GateBefore = 2.4f;

    /// <summary>How fast a pin flies off when it falls; aside for each unit off the middle of its lane.</summary>
    private const float Up = 7.2f, Ahead = -.3f, Outwards = .6f;

    /// <summary>Between pins side by side, and from row to row: each face is seen past the heads before it.</summary>
    private const float PinsApart = .92f, RowDepth = 1.35f;

    /// <summary>How the balls wind along a lane: each race differently.</summary>
    private const float Aslant = .85f, FewestBends = .45f, MostBends = .95f;

    /// <summary>Balls of a row lie so far to its left and right in turn, or they would melt together.</summary>
    private const float Beside = .36f;

    /// <summary>So far before the pins a bomb lies, and lands. Whoever runs straight on passes it, however he turns.</summary>
    private const float BombAside = 1.15f, BombReach = .45f, BombBefore = 6.9f, BombLands = 2;

    /// <summary>The other lanes begin later, out of reach of a bomb for these pins.</summary>
    private const float RivalsAhead = 3;

    public static float XOf(int lane) => (lane - Own) * Apart;

    /// <param name="racer">Whose way is barred where pins of his stand.</param>
    public static IEnumerable<SceneObject> Build(BlasterRallyCharacter racer)
    {
        for (int lane = 0; lane < Colours.Length; lane++)
            for (int i = 0; i < Parts.Length; i++)
            {
                var (from, balls, pins, rows) = Parts[i];
                if (lane != Own) (from, pins) = (from + RivalsAhead, pins + RivalsAhead);
                float bends = Dice.Range(FewestBends, MostBends), phase = Dice.Range(0, MathF.Tau);
                for (int k = 0; k < balls; k++)
                {
                    float way = k * (pins - (i == 0 ? Range : LastBall) - from) / balls;
                    float x = XOf(lane) + Aslant * MathF.Sin(way * bends + phase) + (k % 2 == 0 ? Beside : -Beside);
                    yield return Ball(lane, new(x, .35f, from + way));
                }

                var zone = Zone(lane, pins, rows);
                var targets = zone.Require<ShootZone>();
                zone.Add(new Fright { Zone = targets });
                yield return zone;
                if (lane != Own) continue;
                yield return PinGate.Build(targets, new(XOf(lane), 0, pins - GateBefore));
                yield return new SceneObject("Ball Return") { new BallReturn { Zone = targets, Racer = racer } };
            }

        bool isLate = Dice.Next(2) == 0, areTwo = Dice.Next(3) == 0;
        if (!isLate || areTwo)
            foreach (var thing in Bomb(Parts[1].Pins)) yield return thing;
        if (isLate || areTwo)
            foreach (var thing in Bomb(Parts[3].Pins)) yield return thing;
    }

    /// <summary>Waits on either side of the way to some pins, and knows where they stand.</summary>
    private static IEnumerable<SceneObject> Bomb(float pins)
    {
        var mark = new SceneObject("Mark", new Vector3(XOf(Own), .35f, pins - BombLands));
        yield return mark;
        var ring = new SceneObject("Ring") { Play.Ring.Airy(Palette.Yellow) };
        ring.Transform.LocalScale = new(1.5f, .35f, 1.5f);
        yield return new SceneObject("Bomb", new Vector3(XOf(Own) + (Dice.Next(2) * 2 - 1) * BombAside, 0, pins - BombBefore), new(0, 12, 0))
        {
            Alley.Bomb.Drawn(), new ContactShade { Radius = .6f }, ring,
            new Grenade { _flyPoint = mark.Transform, _eplosionForce = 300, _explosionEffect = Blast },
            new BoxCollider
            {
                IsTrigger = true, Size = new(2 * BombReach, 1, 2 * BombReach), Centre = new(0, .5f, 0), Meets = Layers.Mask(Layers.Player)
            },
        };
    }

    private static readonly Template Blast = new(static () => new("Blast")
    {
        new Particles
        {
            Burst = 60, IsPassing = true,
            Style = new()
            {
                Mesh = Treasure.StarShape, Size = .7f, Speed = 9, SpeedSpread = .6f, Spread = 90, Gravity = 9, Life = .9f, Radius = .5f, Spin = 300,
                Glow = .6f, Colours = [Palette.Yellow, Palette.White, Palette.OrangeLight]
            },
        },
    });

    private static Clip Face(string name, bool isScared) => new Clip(name, .1f).Switch($"{Hopping}/Calm", (0, !isScared))
        .Switch($"{Hopping}/Scared", (0, isScared));

    public static SceneObject Ball(int lane, Vector3 place)
    {
        SphereCollider collect = new() { Radius = .5f, IsTrigger = true },
            fly = new() { Radius = .36f, IsTrigger = true, Meets = Layers.Mask(Layers.Walls), Enabled = false };
        var drawn = Alley.Ball.Drawn(Colours[lane]);
        var bullet = new Bullet { IdIndex = lane, _flySpeed = 17, _collectCollider = collect, _flyCollider = fly, _meshRenderer = drawn };
        var skin = new SceneObject("Skin") { drawn, new Comet { Ball = bullet } };
        var look = new SceneObject("Look")
        {
            skin, new FliesBehind { Whom = Racers.All, Height = Racers.Middle, Covers = Racers.Around, Beside = 1.55f },
        };
        return new("Ball", place, new(place.Z * 50 % 40, place.Z * 70, 0), layer: Layers.Blocks) { collect, fly, look, bullet };
    }

    /// <summary>Pins as on every alley: one in front, one more in each row behind.</summary>
    private static SceneObject Zone(int lane, float at, int rows)
    {
        float deep = Range + rows * .95f + BehindPins;
        var (r, g, b, _) = lane == Colours.Length - 1 ? 0xD9A6F2 : Colours[lane];       // green light makes mud of purple boards
        var line = new SceneObject("Foul Line", new Vector3(0, .012f, -deep / 2 + .1f)) { Play.Tile.Airy(Colours[lane]) };
        line.Transform.LocalScale = new(2.66f, 1, .14f);
        var look = new SceneObject("Floor") { new ContactShade { Sides = new(2.6f, deep), Colour = new(r, g, b, 70) }, line };
        var start = new SceneObject("Start", new Vector3(0, 0, -deep / 2 + Range - BeforePins));
        var zone = new SceneObject("Zone", new Vector3(XOf(lane), 0, at - Range + deep / 2), layer: Layers.Blocks)
        {
            new ShootZone { IdIndex = lane, _startPoint = start.Transform, _characterColor = Colours[lane], _deadCharacterColor = Palette.StoneDark },
            new BoxCollider { IsTrigger = true, Size = new(ZoneWidth, 2, deep), Centre = new(0, 1, 0) }, look, start,
        };
        for (int row = 0; row < rows; row++)
            for (int i = 0; i <= row; i++)
                zone.Add(Pin(new((i - row / 2f) * PinsApart, 0, Range - deep / 2 + row * RowDepth)));
        return zone;
    }

    private static SceneObject Pin(Vector3 place)
    {
        MeshRenderer calm = Alley.Pin.Drawn(), scared = Alley.HitPin.Drawn();
        var moods = new Animator(Moods);
        var body = new Body { Mass = 1 };
        var model = new SceneObject("Model", layer: Layers.Limbs)
        {
            moods, body, new CapsuleCollider
            {
                Radius = .3f, Height = 1.6f, Centre = new(0, .82f, 0), Meets = Layers.Mask(Layers.Ground)
            },
            new SceneObject(Hopping)
            {
                new SceneObject("Calm", scale: PinSize) { calm }, new SceneObject("Scared", scale: PinSize, active: false)
                {
                    scared, new FliesBehind { Whom = Racers.All, Height = Racers.Middle, Middle = .8f, Covers = Racers.Around, Beside = 1.6f,
                        Behind = 1 },
                },
            },
        };
        var stand = new CapsuleCollider { Radius = .36f, Height = 1.7f, Centre = new(0, .85f, 0) };
        var shade = new SceneObject("Shade") { new ContactShade { Radius = .45f } };
        return new("Pin", place, layer: Layers.Walls)
        {
            stand, model, shade,
            new BreakableTarget
            {
                Health = Hits, _animator = moods, _mainCollider = stand, _model = model.Transform, _renderers = [calm, scared],
                _impactRigidbody = body, _dieForce = new(place.X * Outwards, Up, Ahead),
            },
            new FallenPin { Body = body, Shade = shade },
        };
    }
}
