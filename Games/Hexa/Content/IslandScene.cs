/*
 * Puts the whole island game together and hands it over object by object. Build loads the grid
 * first, because the player, the planting and the hints all start from its cells, and then wires
 * player, payment, camera and sea to one another by reference. Its local functions are asked again
 * and again while the game runs and decide from the grid, the promises and the player which hint,
 * arrow or clear view is due. The helpers below it find what hides a place, word the hints and
 * make the surroundings.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>A fresh morning after rain on an island that wants to grow.</summary>
public static class IslandScene
{
    /// <summary>The name of the layout that comes with the game, and of the player's own island among his files.</summary>
    public const string LEVEL = "Hexa";

    /// <summary>From the middle of a column to its corners, and how high the sea stands below the land.</summary>
    public const float Size = 1.25f, Sea = -1;

    /// <summary>
    /// Says is read in several places: it times a hint, how long a place just reached stays the
    /// goal, and how long the way arrow waits after it.
    /// </summary>
    private const float Pitch = 36, Distance = 29, FieldOfView = 28, Says = 3, Step = .3f, AtALoss = 5;

    /// <summary>What is higher than this is out of the way already when it would hide his sleeves, or half of his face.</summary>
    private const float Tall = 1.5f, Crown = .42f;

    /// <summary>
    /// An iterator: each stretch between two yields runs only when the caller asks for the next
    /// object, so what a later stretch uses must have been set up in an earlier one.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        yield return OlderPurse.Build();
        yield return new SceneObject("Air") { Morning() };
        // The same Size scales the columns in CellParts; with another one here they would overlap
        // or stand apart.
        HexGrid cells = new() { Size = Size };
        Canvas prices = new() { Band = CanvasBand.Labels, CatchesTouches = false };
        WalkGround surface = new() { Size = new(20, 20), CellSize = .3f };
        var grid = new GridManager
        {
            grid = cells, groundTemplate = CellParts.Land, cellTemplate = CellParts.Cell, canvas = prices, surface = surface,
            randomOffset = new(0, .02f, 0),
        };
        yield return new SceneObject("Prices", Canvas.NewRect()) { prices };
        yield return new SceneObject("Surface") { surface };
        yield return new SceneObject("Island") { cells, grid };
        Load(grid);

        // Needs at least one cell, which Load has to provide. The first cell is also where
        // Planting starts.
        var start = grid.cells[0].Transform.LocalPosition with { Y = 0 };
        var player = OlderPlayer.Build(start, heading: 180);
        player.Add(new Player());
        player.Add(new HarvestTool());
        player.Add(new Attention { Grid = grid });
        player.Add(new ContactShade { Radius = .42f });
        yield return player;
        yield return OlderPlayer.Stick();
        var shot = SceneCamera.Follow(player.Transform, Pitch, 0, Distance, FieldOfView);
        yield return SceneCamera.Build(shot);

        var goal = new SceneObject("Goal", new Vector3(0, Sea, 0));
        Particles units = new() { Style = CellParts.Units };
        // The units fly from the player to the goal's transform; the same particles sit in
        // "Payment" below, 1.3 above his feet.
        ParticleController pay = new() { particles = units, particleAtractor = goal.Transform };
        SoundSource paid = new(), heard = new();
        yield return goal;
        yield return new SceneObject("Game")
        {
            new GameManager
            {
                pc = pay, player = player.Require<PlayerController>(), nearColor = 0xDCF26A, farColor = 0x2C9AA0, fadeFactor = 11,
            },
        };
        player.Add(new SceneObject("Payment", new Vector3(0, 1.3f, 0)) { units, pay, paid, new PayFeel { Units = units, Source = paid } });

        ImpulseSource jolt = new() { Strength = new(0, -.16f, 0), Seconds = .4f };
        Water sea = new() { Shallow = 0x8CF2D4, Middle = 0x38D2C8, Deep = 0x2CBCDA, Foam = 0xEFFFF8 };
        yield return new SceneObject("Sea", new Vector3(0, Sea, 0)) { sea, new Shoreline { Grid = grid, Sea = sea } };
        // Made before the object that holds it, because the views, the hints and the way arrow all
        // refer to this one instance.
        var promises = new Promises { Grid = grid, Player = player.Transform };
        // The first view clears what hides him, the second only tall things but with some slack,
        // the third what hides the goal. Without a goal the third Hero is null, and its Things may
        // not be asked then, as it unwraps the goal.
        yield return new SceneObject("View")
        {
            new ClearView { Hero = () => player.Transform.Position + Vector3.UnitY, Things = BeforeHim },
            new ClearView
            {
                Hero = () => player.Transform.Position + new Vector3(0, .8f, 0), Slack = static () => Crown, Things = () => BeforeHim().Where(IsTall),
            },
            new ClearView
            {
                Hero = () => Goal() + new Vector3(0, .5f, 0), Things = () => Before(Goal()!.Value, grid),
            },
        };
        yield return new SceneObject("Growth")
        {
            heard, jolt, new Planting { Grid = grid, Start = grid.cells[0] }, new GrowthFeel { Grid = grid, Source = heard, Jolt = jolt },
            promises, new IslandKeeper { Grid = grid },
            new Framing { Grid = grid, Camera = shot.Require<VirtualCamera>(), Player = player.Transform, Promises = promises },
        };
        // The top of the box lies at 0, level with the land, and it runs on beneath the open sea
        // too; what keeps the player on the island are the shores of the cells.
        yield return new SceneObject("Floor", new Vector3(0, -.5f, 0), layer: Layers.Ground) { new BoxCollider { Size = new(900, 1, 900) } };
        foreach (var thing in Surroundings(player.Transform)) yield return thing;
        yield return Islander.Build(grid, player.Transform);
        yield return HintLine.Until(CanWalk, "Drag to move");
        yield return HintLine.Until(HasGrown, "Stand by an arrow: land rises!");
        // These three pairs are captured by the hint below and live on between its calls: the last
        // text, the last place he stood, the last sum paid, each with its time.
        var (said, since) = ("", 0f);
        var (stood, stoodSince) = (Vector3.Zero, 0f);
        var (laid, lastLaid) = (0, 0f);
        yield return HintLine.While(() =>
        {
            // Comes before all else and returns at once, so the clocks for text and standing rest
            // while it shows.
            if (IsLeftHalfPaid()) return "Stay by the arrow: land rises!";
            string due = HasGrown() ? Promise(promises, player.Transform, IsAtWork()) : "";
            // Silence does not clear the last text, so the same one coming back gets no new three
            // seconds.
            if (due.Length > 0 && due != said) (said, since) = (due, Clock.Time);
            // Moves of up to .3 count as standing. A text that is new at second 10 goes at 13; if
            // he has stood since 12, it is back after 17 until he moves on.
            if (Vector3.Distance(player.Transform.Position, stood) > Step) (stood, stoodSince) = (player.Transform.Position, Clock.Time);
            bool isAtALoss = Clock.Time > stoodSince + AtALoss;
            return isAtALoss || Clock.Time < since + Says ? due : "";        // whoever walks has the arrow
        });
        yield return new SceneObject("Way")
        {
            new WayOut
            {
                Walker = player.Transform, Place = () => HasGrown() && !IsAtWork() && Clock.Time > promises.Reached.Time + Says
                    ? promises.Next?.Place : null,
                IsThere = _ => promises.ShowsNext, Colour = Palette.Red, HasRim = true,        // on land lie yellow ones
            },
        };
        yield return Ambience.Of(SoundBook.Sea);

        IEnumerable<SceneObject> BeforeHim() =>        // what bows hides nothing
            Before(player.Transform.Position, grid).Where(static thing => thing.GetInChildren<Bowing>() == null);

        // A place just reached stays the goal for three seconds; after that the next one counts
        // only while it shows.
        Vector3? Goal() => Clock.Time < promises.Reached.Time + Says ? promises.Reached.Place : promises.ShowsNext ? promises.Next?.Place : null;

        // The lesson is noted only once he has walked more than 1 from the start, and whoever
        // knows it already never sees the hint.
        bool CanWalk() =>
            Told.Knows(RestingStick.Lesson) || (Vector3.Distance(player.Transform.Position, start) > 1 && Told.Note(RestingStick.Lesson));

        bool IsAtWork() => player.Require<Player>().TargetsInAttackDistance().Count > 0;

        // the rest costs only another moment there; whoever walks on would look elsewhere for the rest
        bool IsLeftHalfPaid()
        {
            const float moment = 1, inSight = 5;
            var game = GameManager.instance;
            var land = game == null ? null : game.activeCell;
            // A cell whose price has gone counts as nothing paid, so finished land brings no
            // reminder.
            int now = land == null || land.cellUI == null ? 0 : land.requiredResources[0].filled;
            if (now != laid) (laid, lastLaid) = (now, Clock.Time);
            // With the last payment at second 10 this holds between 11 and 14. Something paid
            // implies a cell, which is why land needs no check here.
            return now > 0 && Clock.Time > lastLaid + moment && Clock.Time < lastLaid + moment + Says
                && Vector3.Distance(land!.depositPoint.Position, player.Transform.Position) < inSight;
        }

        // Cells without land are in the list as well, so only those with ground are counted
        // against the loaded data; Load must have run before.
        bool HasGrown() => grid.cells.Count(static cell => cell.ground != null) > grid.savedData!.gridData.Length;
    }

    /// <summary>All that grows or stands on land between a place and us.</summary>
    private static IEnumerable<SceneObject> Before(Vector3 place, GridManager grid)
    {
        const float near = 6;
        foreach (var cell in grid.cells)
        {
            // The view comes from smaller Z. For a place at Z 4, cells from -2 to 5.5 are
            // searched, up to 3 to either side; those slightly behind count because things on them
            // may still stand in front.
            var way = place - cell.Transform.Position;
            if (cell.ground == null || way.Z is < -1.5f or > near || MathF.Abs(way.X) > near / 2) continue;
            // The child names come from CellParts.Land: "Column" is the ground itself and must not
            // be cleared away.
            foreach (var thing in cell.ground.Object.Find("Land")!.Children)
                if (thing.Name != "Column" && thing.Transform.Position.Z < place.Z) yield return thing;
        }
    }

    private static bool IsTall(SceneObject thing) => thing.GetAllInChildren<MeshRenderer>().Exists(static look => look.Bounds.Size.Y > Tall);

    /// <summary>What he has just reached, and else what to build towards.</summary>
    private static string Promise(Promises promises, Transform player, bool isAtWork)
    {
        const float praise = 3, inPart = .6f, near = 3.2f;
        // For three seconds nothing but praise may be said; if the place is not whole enough, the
        // hint stays empty that long.
        if (Clock.Time < promises.Reached.Time + praise)
            return Promises.IsWhole(promises.Reached.Place, inPart) ? $"The {promises.Reached.Name} is yours!" : "";
        // Also leaves when there is no next promise, so name and place are set from here on.
        if (promises.Next is not var (name, place)) return "";
        if (!promises.ShowsNext) return isAtWork ? "" : $"Red arrow: to the {name}!";
        var land = promises.Neighbour;
        // The place is brought to the player's height first, so only the distance along the ground
        // counts.
        if (land == null || Vector3.Distance(player.Position, place with { Y = player.Position.Y }) > near)
            return $"Build to the {name}!";
        bool isPaying = GameManager.Exists(out var game) && game.IsBeingPaid(land);
        return isPaying || land.cellUI == null ? "" : $"Stand by the arrow to the {name}!";       // it rises when the price has gone
    }

    /// <summary>The player's own island, or the one that everybody begins with.</summary>
    private static void Load(GridManager grid)
    {
        if (SaveSystem.Exists(LEVEL)) grid.CreateLevelFromData(LEVEL, progress: true);
        // Also steps in when the stored island has brought no cells, since Build takes the first
        // one unasked.
        if (grid.cells.Count == 0) grid.CreateLevelFromData(LEVEL, progress: false);
    }

    private static IEnumerable<SceneObject> Surroundings(Transform player)
    {
        // Pass and opacity belong to this one drawn rainbow and are set before it enters the
        // scene.
        var rainbow = Basalt.Rainbow.Drawn();
        (rainbow.Pass, rainbow.Opacity) = (DrawPass.Soft, .85f);
        yield return new SceneObject("Sky", new Vector3(0, Sea, 0))
        {
            new AroundCamera(), new SceneObject("Rainbow", new Vector3(.2f, 0, 34.4f), angles: default, scale: 3.7f) { rainbow },
        };
        yield return new SceneObject("Companion", player.Position + new Vector3(1, 0, .4f))
        {
            new Arriving { What = OlderCompanions.Of(Pets.Penguin) }
        };
    }

    /// <summary>
    /// Fog begins at 35, beyond the 29 between camera and player, so it veils the far sea and
    /// leaves him clear.
    /// </summary>
    private static Mood Morning() => new()
    {
        Sun = new Vector3(1.06f, .94f, .74f) * .72f, SkyLight = new Vector3(.84f, 1.0f, 1.14f) * .58f,
        GroundLight = new Vector3(.88f, 1.02f, 1.0f) * .5f,
        SunAside = -52, SunHeight = 40, SkyTop = 0xBFEFF4, SkyHorizon = 0xCDF6EC, SkyBottom = 0x9FE8DA, Horizon = .95f, FogFrom = 35,
        FogTo = 52, FogMost = .94f,
    };
}
