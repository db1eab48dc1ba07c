namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>One battle on any field: forts, fighters, pieces, the camera, and what is said in the end.</summary>
public static class BattleScene
{
    private const float Pitch = 41, Distance = 23.5f, FieldOfView = 33, AimHeight = .8f;

    /// <summary>Blocks that everybody has built before the battle: a tower with an archer is worth defending.</summary>
    private const int Begun = 2;

    /// <summary>Before the feet: on his head he carries bricks, and his face is what one wants to see.</summary>
    private const float BarBefore = .85f;

    public static IEnumerable<SceneObject> Build(Battlefield field, Opposition rivals)
    {
        List<SceneObject> palms = [], small = [];
        foreach (var part in field.Scenery())
        {
            if (part.Name == Nature.Palm.Name) palms.Add(part);
            else if (Port.Small.Contains(part.Name)) small.Add(part);
            yield return part;
        }

        yield return new("Ground", new Vector3(0, -.5f, 0), layer: Layers.Ground) { new BoxCollider { Size = new(80, 1, 80) } };
        yield return field.BuildWays();

        var engine = new RampartRaiseEngine
        {
            IdColors = Sides.Colours, AttackRadiusPerBlock = rivals.ReachPerBlock,
            _levels = [new(() => Level(field, rivals))],
        };
        var shot = SceneCamera.Follow(new SceneObject("Nobody").Transform, Pitch, field.CameraHeading, Distance, FieldOfView,
            Vector3.UnitY * AimHeight);
        shot.Add(new HeroShot { Field = field, Engine = engine });
        yield return SceneCamera.Build(shot);
        yield return CloseUp(field.CameraHeading, out engine._deathCamParent);
        yield return OlderPlayer.Stick();
        yield return PrototypeScreens.Coins();

        var bars = new Canvas { Band = CanvasBand.Labels, CatchesTouches = false };
        yield return new("Health Bars", Canvas.NewRect()) { bars };
        (engine.Canvas, engine.HealthBarTemplate) = (bars, new(() => PrototypeScreens.HealthBar((health, trace, animator, place) =>
            new RampartRaiseHealthBar
            {
                _slider = health, _damageSlider = trace, _animator = animator, _place = place, _offset = -field.View * BarBefore,
                _allyColor = Theme.Go.Bottom,
                _enemyColor = Theme.Stop.Bottom,
            })));
        var triumph = new Triumph { Engine = engine, Field = field };
        yield return engine._gameWonScreen = EndScreens.Won(new() { Next = engine.NextLevel, Leave = EndKeys.WonLevel.Leave }).About(triumph.Heroes);
        yield return engine._gameLostScreen = EndScreens.Lost(new() { Again = engine.Restart, Leave = EndKeys.LostLevel.Leave });
        yield return BattleScreen.Build(engine, field, rivals);
        var view = new Lookout { Hiding = [], Aside = FortsSeenThrough.Beside, Before = .7f, PerHeight = 1.4f };
        yield return new("View") { view, new FortsSeenThrough { Engine = engine, View = view } };
        yield return new("Under Palms") { new Lookout { Hiding = LooksOf(palms), Aside = 2.4f, Before = 9, Nearest = -1.2f } };
        yield return new("Behind Barrels") { new Lookout { Hiding = LooksOf(small), Aside = .7f, Before = 1.3f, Nearest = 0 } };
        yield return new("Engine") { engine, new Tide { Field = field, Engine = engine }, triumph, new Siege { Engine = engine } };
    }

    private static (Transform Place, List<MeshRenderer> Look)[] LooksOf(List<SceneObject> things) =>
        [.. things.Select(static thing => (thing.Transform, thing.GetAllInChildren<MeshRenderer>()))];

    private static SceneObject Level(Battlefield field, Opposition rivals)
    {
        var level = new SceneObject("Level")
        {
            new RampartRaiseLevel(), FortKit.Build(field.Free, Sides.Nobody, FortPlans.Outpost),
            Fighters.Player(field.Homes[0] + new Vector2(.7f, -.3f), field.Land),
        };
        foreach (int side in rivals.Sides)
        {
            level.Add(FortKit.Build(field.Homes[side], side, FortPlans.Home,
                Begun + Math.Max(0, side == Sides.Player ? -rivals.HeadStart : rivals.HeadStart)));
            if (side > 0) level.Add(Fighters.Rival(side, rivals.CrewOf(side), BesideYard(field, side), rivals.Speed));
        }

        if (rivals.LeavesOutpost) level.Add(FortKit.Build(field.Homes[^1], Sides.Nobody, FortPlans.Outpost));
        for (int quarry = 0; quarry < field.Quarries.Length; quarry++)
            for (int i = 0; i < field.Quarries[quarry].Count; i++)
            {
                var point = field.Draw(quarry);
                level.Add(Pieces.Build(field.Land, new(point.X, 0, point.Y)));
            }

        return level;
    }

    /// <summary>Towards the player, or the edge of the picture would cut him off.</summary>
    private static Vector2 BesideYard(Battlefield field, int side) =>
        field.Homes[side] + new Vector2(MathF.Sign(field.Homes[0].X + field.Free.X - field.Homes[side].X) * 1.9f, 0);

    private static SceneObject CloseUp(float heading, out Transform rig)
    {
        const float pitch = 30, distance = 13, aimHeight = 1.2f;      // he lies below the words
        var angles = new Vector3(pitch, heading, 0);
        var root = new SceneObject("Last Look", active: false)
        {
            new SceneObject("Camera", new Vector3(0, aimHeight, 0) - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(angles)) * distance, angles)
            {
                new VirtualCamera { Priority = 100, FieldOfView = 26, BlendSeconds = .7f },
            },
        };
        rig = root.Transform;
        return root;
    }
}

/// <summary>Who fights against the player.</summary>
/// <param name="Speed">How fast they run; the player makes 3.9.</param>
/// <param name="HeadStart">So many blocks stand in each of their forts already; if negative, in the player's.</param>
public readonly record struct Opposition(int Count, float Speed, int HeadStart = 0)
{
    /// <summary>The only one comes from the last home, and the other one stays empty.</summary>
    public bool IsViking { get; init; }

    /// <summary>The last home is nobody's, and whoever wants may build there.</summary>
    public bool LeavesOutpost { get; init; }

    /// <summary>How much farther each block lets a fort shoot. Below .9, nobody's arrows ever reach another one's home.</summary>
    public float ReachPerBlock { get; init; } = 1;

    /// <summary>What they look like, by the number of their side, from 1 on. None: as in the first battle.</summary>
    public Crew[]? Crews { get; init; }

    /// <summary>What is new in this battle, in a few words.</summary>
    public string News { get; init; } = "";

    /// <summary>All who build, the player first.</summary>
    internal int[] Sides => IsViking ? [0, 2] : Count == 1 ? [0, 1] : [0, 1, 2];

    public Crew CrewOf(int side) => Crews is { } crews && side <= crews.Length ? crews[side - 1] : Crew.Usual[side - 1];
}

/// <summary>
/// Shows the war and not only one who fights in it: the player's fort, the nearest one of his enemies and what flies between them. He himself
/// is always well inside the picture.
/// </summary>
public sealed class HeroShot : Component
{
    /// <summary>How far the player may be from the middle of an upright picture: to a side, farther up and farther down.</summary>
    private const float MostAside = 2.15f, MostAbove = 2.6f, MostBelow = 4.9f;

    /// <summary>So much nearer another enemy must be before one looks at him instead.</summary>
    private const float Loyalty = 2.5f, Haste = 2;

    /// <summary>A rival who is farther away is left out of the picture.</summary>
    private const float InSight = 8;

    /// <summary>Where both forts and the player need more room, the picture opens; so much at most.</summary>
    private const float HalfWide = 3.7f, Edge = 2.1f, Widest = 1.16f;

    /// <summary>What is near takes more room in the picture than what is far.</summary>
    private const float Ahead = .8f;

    /// <summary>How much farther from us a thing is for each unit over the ground.</summary>
    private const float Slope = .755f;

    private readonly SceneObject _watched = new("Watched");
    private Transform? _player;
    private RampartRaiseFort? _enemy;
    private Vector3 _near;
    private float _wide = 1, _wanted = 1;

    public required RampartRaiseEngine Engine { get; init; }
    public required Battlefield Field { get; init; }

    protected override void OnStarted()
    {
        if (!PlayerController.Exists(out var player)) return;
        _player = player.Transform;
        var camera = Object.Require<VirtualCamera>();
        _near = camera.FollowOffset;
        Object.Scene!.Add(_watched);
        _watched.Transform.Position = _player.Position + FindLean(_player.Position);
        Watch();
        camera.Follow = _watched.Transform;
    }

    protected override void OnUpdate() => Watch();

    private void Watch()
    {
        if (_player == null) return;
        var right = new Vector3(Field.View.Z, 0, -Field.View.X);
        var lean = _watched.Transform.Position.Nearing(_player.Position + FindLean(_player.Position), Haste) - _player.Position;
        float aside = Vector3.Dot(lean, right), most = MostAside * _wide;       // however fast he runs, he does not run out of the picture
        _watched.Transform.Position = _player.Position + lean + right * (Math.Clamp(aside, -most, most) - aside);
        _wide = _wide.Nearing(_wanted, Haste);
        Object.Require<VirtualCamera>().FollowOffset = _near * _wide;
    }

    /// <summary>From the player to the middle between both forts, as far as he stays in the picture.</summary>
    private Vector3 FindLean(Vector3 place)
    {
        RampartRaiseFort? own = null;
        float least = float.MaxValue;
        foreach (var fort in Engine.LevelForts)
        {
            if (fort == null || fort.Id == Sides.Nobody) continue;
            if (fort.Id == Sides.Player)
            {
                if (own == null || fort.Blocks.Count > own.Blocks.Count) own = fort;
                continue;
            }

            float away = Vector3.Distance(fort.Transform.Position, place) - (fort == _enemy ? Loyalty : 0);
            if (away < least) (_enemy, least) = (fort, away);
        }

        if (_enemy == null) return default;
        var foe = FindFoe(place) is { } rival ? (rival + _enemy.Transform.Position) / 2 : _enemy.Transform.Position;
        var middle = own == null ? foe : (own.Transform.Position + foe) / 2;
        var (way, right) = ((middle - place) with { Y = 0 }, new Vector3(Field.View.Z, 0, -Field.View.X));
        float ahead = Math.Clamp(Vector3.Dot(way, Field.View) + Ahead, -MostAbove, MostBelow);
        var (first, last) = (See(place), See(place));
        foreach (var seen in (ReadOnlySpan<Vector2>)[See(foe), own == null ? first : See(own.Transform.Position)])
        {
            if (seen.X < first.X) first = seen;
            if (seen.X > last.X) last = seen;
        }

        // As far from one edge of the picture as from the other, though one of them is nearer to us.
        float both = first.Y + last.Y, middleAside = (first.X * last.Y + last.X * first.Y) / both;
        _wanted = Math.Clamp(((last.X - first.X) / both * _near.Length() + Edge) / HalfWide, 1, Widest);
        return right * Math.Clamp(middleAside, -MostAside * _wanted, MostAside * _wanted) + Field.View * ahead;

        Vector2 See(Vector3 point) =>
            new(Vector3.Dot(point - place, right), _near.Length() + (Vector3.Dot(point - place, Field.View) - ahead) * Slope);
    }

    /// <summary>Where the nearest rival is, if he is near enough to be in the picture as well.</summary>
    private Vector3? FindFoe(Vector3 place)
    {
        Vector3? nearest = null;
        float least = InSight;
        foreach (var rival in Engine._npcCharacters)
            if (Vector3.Distance(rival.Transform.Position, place) is var away && away < least) (nearest, least) = (rival.Transform.Position, away);
        return nearest;
    }
}
