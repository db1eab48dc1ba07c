namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>One battle on any field: forts, fighters, pieces, the camera, and what is said in the end.</summary>
public static class BattleScene
{
    private const float Pitch = 36, Distance = 25, FieldOfView = 33, AimHeight = .8f;

    /// <summary>Blocks that everybody has built before the battle: a tower with an archer is worth defending.</summary>
    private const int Begun = 2;

    /// <summary>Before the feet: on his head he carries bricks, and his face is what one wants to see.</summary>
    private const float BarBefore = .85f;

    /// <summary>What stands before a part of him hides him already.</summary>
    private const float HalfHim = .3f;

    public static IEnumerable<SceneObject> Build(Battlefield field, Opposition rivals)
    {
        List<SceneObject> palms = [], small = [];
        foreach (var part in field.Scenery(field))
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
        shot.Add(new BattleCamera { Engine = engine, Land = field.Land });
        yield return SceneCamera.Build(shot);
        yield return CloseUp(field.CameraHeading, out engine._deathCamParent);
        yield return OlderPlayer.Stick();
        yield return PrototypeScreens.Coins();

        var bars = new Canvas { Band = CanvasBand.Labels, CatchesTouches = false };
        yield return new("Health Bars", Canvas.NewRect()) { bars };
        (engine.Canvas, engine.HealthBarTemplate) = (bars, new(() => HealthBar(field)));
        yield return engine._gameWonScreen = EndScreens.Won(new() { Next = engine.NextLevel, Leave = EndKeys.WonLevel.Leave });
        yield return engine._gameLostScreen = EndScreens.Lost(new() { Again = engine.Restart, Leave = EndKeys.LostLevel.Leave });
        yield return BattleScreen.Build(engine, field, rivals);
        yield return new("Over Walls") { SightOver(engine) };
        yield return new("Under Palms") { new Lookout { Hiding = LooksOf(palms), Aside = 2.4f, Before = 9, Nearest = -1.2f } };
        yield return new("Behind Barrels") { new Lookout { Hiding = LooksOf(small), Aside = .7f, Before = 1.3f, Nearest = 0 } };
        yield return new("Engine") { engine, new Tide { Field = field, Engine = engine }, new Rejoicing { Engine = engine } };
    }

    private static SceneObject HealthBar(Battlefield field) =>
        PrototypeScreens.HealthBar((health, trace, animator, place) => new RampartRaiseHealthBar
        {
            _slider = health, _damageSlider = trace, _animator = animator, _place = place, _offset = -field.View * BarBefore,
            _allyColor = Theme.Go.Bottom, _enemyColor = Theme.Stop.Bottom,
        });

    /// <summary>Walls and archers between us and the player grow pale.</summary>
    private static ClearView SightOver(RampartRaiseEngine engine) => new()
    {
        Hero = () => Scenes.FindTagged("Player")?.Transform.Position + Vector3.UnitY,
        Things = () => engine.LevelForts.SelectMany(static fort => fort.Blocks).Select(static block => block.Object)
            .Concat(engine.Archers.Select(static archer => archer.Object)),
        Slack = static () => HalfHim,
    };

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
            foreach (var point in field.LayOut(quarry)) level.Add(Pieces.Build(field.Land, new(point.X, 0, point.Y)));

        return level;
    }

    /// <summary>Towards the player, or the edge of the picture would cut him off.</summary>
    private static Vector2 BesideYard(Battlefield field, int side) =>
        field.Homes[side] + new Vector2(MathF.Sign(field.Homes[0].X + field.Free.X - field.Homes[side].X) * 1.9f, 0);

    private static SceneObject CloseUp(float heading, out Transform rig)
    {
        const float pitch = 30, distance = 21, beyond = 4;      // there is more to see behind him than before his feet
        var angles = new Vector3(pitch, heading, 0);
        var aim = Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, heading, 0)) * beyond + Vector3.UnitY;
        var root = new SceneObject("Last Look", active: false)
        {
            new SceneObject("Camera", aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(angles)) * distance, angles)
            {
                new VirtualCamera { Priority = 100, FieldOfView = 30, BlendSeconds = .7f },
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

    /// <summary>They tell of a site that is still nobody's: an arrow shows which.</summary>
    public bool NamesFreeSite { get; init; }

    /// <summary>All who build, the player first.</summary>
    internal int[] Sides => IsViking ? [0, 2] : Count == 1 ? [0, 1] : [0, 1, 2];

    public Crew CrewOf(int side) => Crews is { } crews && side <= crews.Length ? crews[side - 1] : Crew.Usual[side - 1];
}
