namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>One battle on any field: forts, fighters, pieces, the camera, and what is said in the end.</summary>
public static class BattleScene
{
    private const float Pitch = 28, Distance = 16.6f, FieldOfView = 34, AimHeight = .8f, TowardsUs = .45f;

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
            Vector3.UnitY * AimHeight - field.View * TowardsUs);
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
        var view = new Lookout { Hiding = [], Aside = 1.1f, Before = 1.8f, PerHeight = 2.4f };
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
                Math.Max(0, side == Sides.Player ? -rivals.HeadStart : rivals.HeadStart)));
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
/// Follows the player, whom the level brings along, and leans ahead to the middle of the field, so that one sees whom he fights. Near a rival or his
/// fort it steps back and aside, so that both are whole in the picture.
/// </summary>
public sealed class HeroShot : Component
{
    private const float Leaning = .45f, LeastAhead = 1.3f, MostAhead = 2.3f;
    private const float Siege = 7.5f, Duel = 6.5f, Deep = .3f, MostDeep = 1.5f, MostAside = 2.6f, Widest = 1.5f, Haste = 2.2f;

    /// <summary>A foe wins the picture, or loses it, over so much way; and whoever runs from him sees more of where he runs.</summary>
    private const float Fading = 2, MostAsideInFlight = 1.2f;

    /// <summary>From the middle of an upright picture to its edge, and how much room somebody takes there.</summary>
    private const float HalfWide = 2.5f, Body = 1.5f;

    private readonly SceneObject _watched = new("Watched");
    private Transform? _player;
    private Vector3 _near, _towards, _before;
    private float _wide = 1;

    public required RampartRaiseEngine Engine { get; init; }
    public required Battlefield Field { get; init; }

    protected override void OnStarted()
    {
        if (!PlayerController.Exists(out var player)) return;
        _player = player.Transform;
        Object.Scene!.Add(_watched);
        Watch();
        var camera = Object.Require<VirtualCamera>();
        (camera.Follow, _near) = (_watched.Transform, camera.FollowOffset);
    }

    protected override void OnUpdate() => Watch();

    /// <summary>To the rival who is near, or else to the fort of one.</summary>
    private Vector3? WayToFoe(Vector3 place)
    {
        Vector3? way = null;
        float nearest = Duel;
        foreach (var rival in Engine._npcCharacters) Consider(rival.Transform.Position, Duel);
        if (way is not null) return way;
        nearest = Siege;
        foreach (var fort in Engine.LevelForts)
            if (fort != null && fort.Id is not (Sides.Player or Sides.Nobody)) Consider(fort.Transform.Position, Siege);
        return way;

        void Consider(Vector3 foe, float reach)
        {
            var there = (foe - place) with { Y = 0 };
            if (there.Length() < nearest) (way, nearest) = (there * MathF.Min((reach - there.Length()) / Fading, 1), there.Length());
        }
    }

    private void Watch()
    {
        if (_player == null) return;
        var (foe, right) = (WayToFoe(_player.Position) ?? default, new Vector3(Field.View.Z, 0, -Field.View.X));
        float most = Vector3.Dot(_player.Position - _before, foe) < 0 ? MostAsideInFlight : MostAside;
        _before = _player.Position;
        float aside = Math.Clamp(Vector3.Dot(foe, right) / 2, -most, most);
        var wish = right * aside + Field.View * Math.Clamp(Vector3.Dot(foe, Field.View) * Deep, -MostDeep, MostDeep);
        (_towards, _wide) = (_towards.Nearing(wish, Haste), _wide.Nearing(Math.Clamp((MathF.Abs(aside) + Body) / HalfWide, 1, Widest), Haste));
        if (_near != default) Object.Require<VirtualCamera>().FollowOffset = _near * _wide;
        var middle = Vector2.Zero;
        foreach (var home in Field.Homes) middle += home / Field.Homes.Length;
        float toMiddle = Vector3.Dot(new Vector3(middle.X, 0, middle.Y) - _player.Position, Field.View);
        float ahead = Math.Clamp(toMiddle * Leaning, LeastAhead, MostAhead);
        _watched.Transform.Position = _player.Position + Field.View * ahead + _towards;
    }
}
