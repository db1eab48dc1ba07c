/*
 * Builds the stations of a level once and moves them for each plan. Build makes the trigger zones,
 * guides, mats and effects first, because the same instances are hung in the tree and also handed
 * to TriggerZonesEngine, MillTally and Places. Arrange creates nothing: it sets positions, colours
 * and sides, and whatever hangs below the mill or the bench moves along. Until it is called, mill
 * and bench wait far off at z = -50.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.WoodLogs;

/// <summary>The mill, the workbench and the gate. Each level puts them where it wants them, and in its colours.</summary>
public sealed class Places : Component
{
    /// <summary>From the middle of the mill to the friend who calls for wood, and how far the counter reaches out to him.</summary>
    public const float Friend = 1.75f;

    /// <summary>
    /// CounterAside works in two places. AroundMill makes the box 2.9 + 2 * 0.55 = 4 wide, and
    /// Arrange shifts it by 0.55 towards the friend. With him at side 1 it reaches from -1.45 to
    /// 2.55: he is within it at 1.75, and the other side stays at half of 2.9.
    /// </summary>
    private const float AboveMeadow = 0.02f, CounterAside = 0.55f;

    /// <summary>Half as wide is the bench's mat, and so much deeper than wide: one sees it before one's own feet.</summary>
    private const float MatSize = 0.78f, MatDepth = 1.35f;

    /// <summary>
    /// LookOf tells mats from the rest by this ending. A mat named without it would count among the
    /// things that hide somebody.
    /// </summary>
    private const string Pad = " Pad";

    private static readonly Vector3 AboveGate = new(0, 0.95f, -0.3f), AboveBoard = new(0, 0.9f, 0.6f);

    /// <summary>From the mill and the bench to where one stands.</summary>
    private static readonly Vector3 BeforeMill = new(-0.05f, 0, -1.5f), BeforeBench = new(0, 0, -1.62f), SawBlade = new(0, 0.8f, 0);

    public required Transform Mill { get; init; }
    public required Transform Bench { get; init; }
    public required GateFeel Gate { get; init; }
    public required Transform FirstTrees { get; init; }
    /// <summary>
    /// In the order mill, bench, gate; Build fills them through the out parameters of Zone. Arrange
    /// colours all of them, so none may be left null.
    /// </summary>
    public required MeshRenderer[] Lines { get; init; }
    public required MeshRenderer Car { get; init; }
    public required MillTally Tally { get; init; }

    /// <summary>Where wood is taken: at the mill, and from whoever brings it to the friend beside it.</summary>
    public required BoxCollider Counter { get; init; }

    /// <param name="firstTree">Where the first lesson points to.</param>
    public void Arrange(LevelPlan plan, Vector3 firstTree)
    {
        (Mill.Position, Bench.Position, Gate.Transform.Position) = (plan.Mill, plan.Bench, plan.Gate);
        Gate.BeginAnew();
        FirstTrees.Position = firstTree;
        foreach (var line in Lines) line.Colour = plan.Region.Line;
        Car.Colour = plan.Region.Car;
        // Switched on for each level, whatever became of it in the one before.
        Car.Object.SetActive(true);
        // The tally goes to the side where the friend is not.
        Tally.Side = -plan.SideOfFriend;
        Counter.Centre = Counter.Centre with { X = plan.SideOfFriend * CounterAside };
    }

    /// <summary>
    /// The first trees are not hung here; they are only kept, so that Arrange can move them.
    /// </summary>
    public static SceneObject Build(WoodLogCollectionStack stack, SoundGeneratorBehaviour sounds, Transform firstTrees)
    {
        var lines = new MeshRenderer[3];
        var car = Vehicles.Truck.Drawn();
        var sell = new PlayerCharacterTriggerZone();
        var upgrade = new PlayerCharacterTriggerZone();
        var leave = new PlayerCharacterTriggerZone();
        var home = new PlayerCharacterTriggerZone();
        var table = new Animator(Hammering);
        var glow = new SceneObject("Upgrade Effect", new Vector3(0, 1.2f, 0.2f), active: false)
        {
            new Particles { Style = Sparkle, IsEmitting = true },
        };
        var sellGuide = PlayerCharacterParts.Waypoint("Sell Guide", BeforeMill);
        var upgradeGuide = PlayerCharacterParts.Waypoint("Upgrade Guide", BeforeBench, AboveBoard);
        var leaveGuide = PlayerCharacterParts.Waypoint("Gate Guide", Vector3.Zero, AboveGate);
        // Each guide must come with a child "Pointer" that has an "Arrow" below it, or building
        // stops here on a null. Only the pointer at the bench is given a mat; for the mill and the
        // gate it is null.
        foreach (var guide in (SceneObject[])[sellGuide, upgradeGuide, leaveGuide])
        {
            var pointer = guide.Find("Pointer")!;
            pointer.Add(new ThereAlready { Place = guide.Require<WaypointGuideTarget>(), Mat = guide == upgradeGuide ? upgrade : null });
            pointer.Find("Arrow")!.Add(
                new SceneObject("Edge", new Vector3(0, 0.09f, 0.01f), Vector3.Zero, 1.3f) { GuidingArrow.Drawn(Palette.White) });
        }

        var mill = MillParts.Build(stack, sounds, out var millFeel);
        // The box hangs below the Sell Zone, which is lifted to the saw blade at 0.8. AroundMill
        // takes that off again: 0.8 + (0.6 - 0.8) = 0.6 above the mill's own origin, and from -2.4
        // to 1.2 in depth.
        var counter = AroundMill();
        mill.Add(new SceneObject("Sell Zone", SawBlade) { sell, counter });
        mill.Add(Zone("Sell" + Pad, BeforeMill, 0.85f, 0xFFEDB0, out lines[0], Picture("Log")));
        mill.Add(sellGuide);

        var bench = Workbench(table, glow, upgradeGuide, upgrade, out lines[1]);
        // Goes to GateParts.Build instead of into the list of children below, and begins switched
        // off. Its trigger is wider than its mat.
        var exit = new SceneObject("Next Level Zone", active: false)
        {
            leave, Standing(new(0, 0, -0.2f), 1.3f), leaveGuide, Zone("Exit" + Pad, new(0, 0, -0.1f), 0.85f, 0xBDF7A8, out lines[2], Arrow()),
        };
        var gate = GateParts.Build(exit, sounds, car, out var gateBar, out var gateFeel);
        var portal = new SceneObject("Home Zone", new Vector3(0, 0, -50), active: false) { home, Standing(Vector3.Zero, 1) };

        mill.Transform.Position = bench.Transform.Position = new(0, 0, -50);      // until a level says where
        var zones = new TriggerZonesEngine
        {
            _homeTriggerZone = home, _nextLevelTriggerZone = leave, _sellTriggerZone = sell, _upgradeTriggerZone = upgrade, _upgradeEffect = glow,
            _upgradeTableAnimator = table, _sellZoneWaypointGuideTarget = sellGuide.Require<WaypointGuideTarget>(),
            _nextLevelZoneWaypointGuideTarget = leaveGuide.Require<WaypointGuideTarget>(),
            _upgradeZoneWaypointGuideTarget = upgradeGuide.Require<WaypointGuideTarget>(),
        };
        // Needs the engine and the gate's bar, so it comes after both.
        mill.Add(MillTally.Build(zones, gateBar, out var tally, out var plate));
        var roof = mill.FindDeep(MillParts.Roof)!;     // over the table he is seen, as if he were selling there
        // Handed over as a question and not as a value: HasSold is read whenever it is asked, not
        // once while building.
        plate.Require<BelowCounters>().IsNews = () => millFeel.HasSold;
        mill.Add(plate);
        // The bench's renderers are listed at this moment, inactive ones too. A mesh hung on the
        // bench later would not be among them.
        return new SceneObject("Places")
        {
            zones,
            new Lookout
            {
                Hiding = [(roof.Transform, roof.GetAllInChildren<MeshRenderer>()), (bench.Transform, LookOf(bench))], Aside = 1.4f, Before = 2.6f,
            },
            new Places
            {
                Mill = mill.Transform, Bench = bench.Transform, Gate = gateFeel, FirstTrees = firstTrees, Lines = lines,
                Car = car, Tally = tally, Counter = counter,
            },
            mill, bench, gate, portal,
        };
    }

    /// <summary>What one stands on hides nobody.</summary>
    private static List<MeshRenderer> LookOf(SceneObject station) =>
        [.. station.Children.Where(static part => !part.Name.EndsWith(Pad, StringComparison.Ordinal))
            .SelectMany(static part => part.GetAllInChildren<MeshRenderer>(includeInactive: true))];

    /// <summary>
    /// The centre is half the height up, so the box stands on the ground: the bench, 1.6 high, gets
    /// its centre at 0.8. Unlike the zones it is not marked as a trigger.
    /// </summary>
    public static BoxCollider Solid(Vector3 size, float aside = 0) => new() { Size = size, Centre = new(aside, size.Y / 2, 0) };

    /// <summary>
    /// Each turn ends in the pose it begins with, so the loop closes without a jump. These poses
    /// are also the resting angles that Workbench gives to "Hammer" and "Axe"; names and angles
    /// have to be changed in both places.
    /// </summary>
    private static readonly StateTable Hammering = new StateTable().Add("Still").AddWhile("isActive", new Clip("Busy", 0.9f, loops: true)
        .Turn("Hammer", [(0, new(0, 90, 12)), (0.35f, new(0, 90, 42)), (0.5f, new(0, 90, -6)), (1, new(0, 90, 12))])
        .Turn("Axe", [(0, new(0, 90, -14)), (0.5f, new(0, 90, -24)), (1, new(0, 90, -14))]));

    /// <summary>
    /// Gravity is below zero, so the stars rise from the bench.
    /// </summary>
    private static readonly ParticleStyle Sparkle = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White], Glow = 1, Size = 0.26f, Speed = 1.1f, Spread = 80, Radius = 0.7f,
        Gravity = -0.6f, Rate = 7,
        Life = 1.2f, Spin = 90,
    };

    /// <summary>
    /// Trigger and mat share their middle and their depth of 2 * 0.78 * 1.35 = 2.1, but the trigger
    /// is only 2 * (0.78 - 0.18) = 1.2 wide on a mat of 1.56.
    /// </summary>
    private static SceneObject Workbench(
        Animator table, SceneObject glow, SceneObject guide, PlayerCharacterTriggerZone upgrade, out MeshRenderer line)
    {
        return new("Workbench")
        {
            new SceneObject("Table")
            {
                table, Lumberyard.Workbench.Drawn(), new ContactShade { Sides = new(2.2f, 1.5f) },
                new SceneObject("Axe", new Vector3(-0.38f, 0.95f, 0.24f), new(0, 90, -14)) { Tools.Axe.Drawn() },
                new SceneObject("Hammer", new Vector3(0.22f, 0.98f, 0.24f), new(0, 90, 12)) { Tools.Hammer.Drawn() },
            },
            Solid(new(1.5f, 1.6f, 0.8f)), glow, guide,
            new SceneObject("Upgrade Zone", BeforeBench) { upgrade, OnMat },
            Zone("Upgrade" + Pad, BeforeBench, MatSize, 0xC9EDFF, out line, Picture("Fist"), MatDepth),
        };
    }

    private static SceneObject Arrow() => new("Arrow", new Vector3(0, 0.04f, 0), scale: 1.25f) { Play.Arrow.Airy(0x35B03A) };

    /// <summary>Whoever goes past at its side, with a foot on it, does not stand on it.</summary>
    private static BoxCollider OnMat => new()
    {
        Size = new(2 * (MatSize - 0.18f), 2, 2 * MatSize * MatDepth), Centre = new(0, 0.6f, 0), IsTrigger = true,
    };

    /// <summary>
    /// Takes half the side: 1.3 gives a square of 2.6. The box goes from 0.4 below the centre's
    /// height to 1.6 above it, so feet on the ground are well inside.
    /// </summary>
    private static BoxCollider Standing(Vector3 centre, float half) =>
        new() { Size = new(2 * half, 2, 2 * half), Centre = centre + new Vector3(0, 0.6f, 0), IsTrigger = true };

    /// <summary>From the far edge of the pad to behind the house: whoever comes out of the woods there need not walk around it.</summary>
    private static BoxCollider AroundMill() =>
        new() { Size = new(2.9f + 2 * CounterAside, 2, 3.6f), Centre = new Vector3(0, 0.6f, -0.6f) - SawBlade, IsTrigger = true };

    /// <summary>
    /// Turned by 90 degrees to lie flat on the mat, which is why it must not face the camera.
    /// </summary>
    private static SceneObject Picture(string icon) =>
        WorldPanel.With("Picture", new Image { Sprite = icon }, new(96, 96), new(0, 0.05f, 0), new(90, 0, 0), facesCamera: false);

    /// <summary>
    /// Size scales mat and picture alike, depth only the mat: the picture is its sibling and not
    /// its child, so it keeps its shape on a longer mat. The line handed out is the one that
    /// Arrange colours.
    /// </summary>
    private static SceneObject Zone(string name, Vector3 place, float size, Rgba fill, out MeshRenderer line, SceneObject picture,
        float depth = 1)
    {
        line = Play.Zone.Airy();
        var mat = new SceneObject("Mat") { line, new SceneObject("Fill") { Play.ZoneFill.Airy(fill) } };
        mat.Transform.LocalScale = new(1, 1, depth);
        return new(name, place + new Vector3(0, AboveMeadow, 0), default, size) { mat, picture };
    }
}
