/*
 * Puts the whole level together and hands it over object by object. Build makes the grid first,
 * because the sites, the player and the raids all work on it; the figure, the camera and the
 * thieves follow, and Teach adds the lessons last. The parts are tied together by references and
 * by delegates that are asked again during play, such as IsAfraid or the conditions of the
 * lessons. Build is an iterator: its code runs only as far as the caller has walked, so it has to
 * be walked to the end, and once per scene.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>An island of sand with a cake on it: dig, carry, build, and see to it that the cake is still there in the end.</summary>
public static class SandboxScene
{
    /// <summary>
    /// Shared by the camera and the hanging arrow, which is tilted to match it.
    /// </summary>
    internal const float Pitch = 32;

    private const float Speed = 4.4f, Climb = 1.15f, Distance = 18, FieldOfView = 28, Bend = -7;

    /// <summary>Looks over his head: what he works on is beyond him.</summary>
    private const float Aim = 3.05f;

    /// <summary>So many does the first tower need.</summary>
    private const int FirstSand = 12, FirstBricks = 4;

    /// <summary>Over a site that is to be built.</summary>
    private const float ArrowHeight = 4.6f, Arrived = 3.2f, ArrowHalf = .6f;

    /// <summary>The share of the picture's height, from its foot, that words and counters leave free.</summary>
    private const float BelowWords = .86f;

    /// <summary>Two blocks up he knows how.</summary>
    private const float Climbed = 1.5f;

    /// <summary>Over the top of the stairs.</summary>
    private static readonly Vector3 Lake = new(18.5f, 6.4f, 15.5f);

    /// <summary>Of the one that lies on the ground before him.</summary>
    private const float PointerSize = .62f;

    private static readonly Vector3 Start = new(9.5f, Land.Floor, 5.5f);
    /// <summary>
    /// In grid order, where Z is the height, while world positions have Y up: the middle of this
    /// cell lies at world x 11.5, z 14.5.
    /// </summary>
    private static readonly Vector3Int Table = new(11, 14, 1);
    /// <summary>Out of the first tower's reach: its shots would fall on thieves whom nobody has seen yet.</summary>
    private static readonly Vector3[] Burrows = [new(21.5f, Land.Floor, 7.5f), new(16.5f, Land.Floor, 21.5f)];

    public static IEnumerable<SceneObject> Build()
    {
        var grid = Land.Build(out var land);
        // The cake has to be in the grid before Raids starts, because Raids looks for it there and
        // takes a missing one for eaten.
        Land.Put(grid, Kinds.Cake, Table);
        // Kept as an array because the sites are yielded here and used again for the player, the
        // landmarks and the lessons, and those must get the very same objects.
        var sites = Sites.Build(grid).ToArray();
        yield return land;
        foreach (var site in sites) yield return site;
        foreach (var thing in Land.Around()) yield return thing;
        foreach (var thing in Offing.Build()) yield return thing;
        foreach (var thing in BeachThings.Build()) yield return thing;
        yield return Village.Build(grid);
        yield return Workshop.Build(grid);
        foreach (var burrow in Burrows) yield return new SceneObject("Burrow", burrow) { Works.Burrow.Drawn() };

        // Comes before the game object, whose GameManager needs the pack that is made along with
        // the figure.
        var look = Look(out var pack);
        var player = Player(grid, look, Array.ConvertAll(sites, static site => site.Require<SiteFeel>()));
        yield return look;
        yield return player;
        var screens = Screens.Build(out var announcer, out var hint);
        yield return new SceneObject("Game")
        {
            new GameManager { gridManager = grid, backPack = pack }, new BlockFeel { Grid = grid, Announcer = announcer },
            new HeldFeel { Grid = grid },
        };
        // One WalkGround serves both as a component here and as the grid's surface. It spans
        // Land.Size, so its object stands at half of that.
        yield return new SceneObject("Ways", new Vector3(Land.Size / 2f, 0, Land.Size / 2f)) { (grid.surface = Ground(grid)) };
        var vantage = new Vantage(grid, new(Table.X + .5f, 0, Table.Y + .5f));
        // Made without a Place, which Teach fills in later; the tortoise already receives the
        // reference here.
        var pointer = new ArrowGround { Player = player.Transform, Vantage = vantage };
        var tortoise = Critters.Tortoise(Start + Vantage.Right * 1.5f, vantage, pointer);
        var portrait = new ThiefShot();
        // Made well before the object that holds it, because the landmarks, the gasping and the
        // lessons all refer to it. Table is the same cell the first cake was put on, so fresh ones
        // appear there too.
        var raids = new Raids { Shot = portrait, Grid = grid, Announcer = announcer, Burrows = Burrows, Table = Table };
        yield return tortoise;
        foreach (var thing in Oasis.Build(player.Transform, tortoise.Transform)) yield return thing;
        var shot = SceneCamera.Follow(player.Transform, Pitch, Sites.Heading, Distance, FieldOfView, new(0, Aim, 0));
        yield return SceneCamera.Build(shot);
        yield return new SceneObject("Landmarks")
        {
            new Landmarks
            {
                Camera = shot.Require<VirtualCamera>(), Player = player.Transform, Grid = grid,
                Thieves = raids.Thieves, Prey = Table + new Vector3(.5f, 0, .5f), Counters = [Workshop.In, Workshop.Out],
                All = [(Workshop.In + Workshop.Out) / 2, Table + new Vector3(.5f, 0, .5f), .. sites.Select(static site => site.Transform.Position)],
            },
        };
        yield return OlderPlayer.Stick();
        foreach (var screen in screens) yield return screen;
        yield return new SceneObject("Raids") { portrait, raids, new Tide { Announcer = announcer } };
        look.Add(new Gasping { IsAfraid = () => raids.Alive > 0 });      // for his cake
        foreach (var part in Teach(sites, player.Transform, pointer, announcer, hint, raids)) yield return part;
        yield return ThiefHealth.Screen();
        yield return Ambience.Of(SoundBook.Sea);
    }

    /// <summary>Where creatures walk: over tops that are as high as their neighbours. What they want does not stand in their way.</summary>
    public static WalkGround Ground(GridManager grid)
    {
        const float water = .1f;
        return new()
        {
            Size = new(Land.Size), CellSize = 1,
            HeightOf = (x, y) =>
            {
                // An empty column gives null instead of a height. Otherwise a block at Z 0 and 1
                // high gives 1, and water there gives .9. The cake at Z 1 counts by its foot and
                // also gives 1, level with a floor of that height around it, so thieves can reach
                // its cell.
                var top = grid.GetTopmostBlock(new(x, y, 0));
                if (top == null) return null;
                return top.coordinates.Z + (top.enemyGoal ? 0 : top.size.Z) - (top.liquid ? water : 0);
            },
        };
    }

    /// <summary>What floats over the place may lie above the picture, but he need not be led any farther.</summary>
    private static bool IsAt(Transform player, Vector3 place) => ((place - player.Position) with { Y = 0 }).Length() < Arrived;

    /// <summary>The ground below an arrow: there he has to go.</summary>
    private static Vector3 Foot(Vector3 place) => place with { Y = Land.Floor };

    private static SceneObject Look(out StorageArray pack)
    {
        var look = OlderPlayer.Look(CharacterSkins.All() with { RightHandItems = [new(static () =>
            new("Axe", scale: 0) { Tools.Pickaxe.Drawn() })] });
        var actor = look.Find("Figure")!.Require<GlancesBack>();
        (actor.IsActor, actor.LooksUp) = (true, .5f);
        // The -.0825 is half of the .165 spacing below, which shifts a grid two slots wide by half
        // a slot; change the two together.
        var pile = new SceneObject("Pack", new Vector3(-.0825f, .5f, -.5f));
        pack = new() { arrayParent = pile.Transform, pack = true, slotGrid = new(2, 2), spacing = .165f, resourceScale = .158f, randomPos = .006f,
            maxResourceCount = 28 };
        // PackSway takes its speed and turn from the pile's parent and keeps the pile's first
        // local position as its rest, so the pile must hang under Figure, in its final place,
        // before it starts.
        look.Find("Figure")!.Add(pile);
        pile.Add(pack);
        pile.Add(new PackSway());
        look.Find("Figure")!.Add(new ShowsFinds { Pack = pack });
        return look;
    }

    private static SceneObject Player(GridManager grid, SceneObject look, SiteFeel[] sites)
    {
        var player = OlderPlayer.Build(Start, look.Require<CharacterVisuals>(), heading: Sites.Heading + 150);
        // An extra level between the player and his figure: the controller uses it as the
        // character's slot, and HeroFeel gets the same transform.
        var stance = new SceneObject("Stance");
        player.Add(stance);
        (player.Require<PlayerController>().moveSpeed, player.Require<PlayerController>().CharacterSlot) = (Speed, stance.Transform);
        // At 1.15 he can step up one block of height 1, but not two at once.
        player.Require<PlayerGroundDetection>().m_maxStepHeight = Climb;
        var hand = new SceneObject("Dig Point", new Vector3(0, .9f, .3f));
        player.Add(hand);
        player.Add(new Digger { digPoint = hand.Transform, attackDistance = 1.75f, maxTargets = 2 });
        player.Add(new HeroFeel { Grid = grid, Stance = stance.Transform });
        // Asked anew during play: a single site that is still new is enough to turn the
        // see-through off.
        player.Add(new SeeThrough { Grid = grid, IsWanted = () => !Array.Exists(sites, static site => site.IsNew) });
        player.Add(new ContactShade { Radius = .42f });
        player.Add(new CurveOffset { m_curveValues = new(Bend, Bend) });
        return player;
    }

    private static IEnumerable<SceneObject> Teach(SceneObject[] sites, Transform player, ArrowGround pointer, Announcer announcer, Label hint,
        Raids raids)
    {
        // The tilt is 90 + 32 = 122 degrees, from the camera's own pitch, and the heading is the
        // camera's too; if the camera is set otherwise, the arrow has to follow.
        var arrow = new SceneObject("Arrow", Vector3.Zero, new(90 + Pitch, Sites.Heading, 0), .9f)
        {
            new SceneObject("Swing") { new Bobbing(), GuidingArrow.Drawn(),
                new SceneObject("Edge", new Vector3(0, .09f, .01f), default, 1.28f) { GuidingArrow.Drawn(Palette.White) } },
        };
        // The order of the sites matters from here on: the lessons take 0 as the first tower, 1 as
        // the second, 2 as the fountain and 3 as the castle, so there must be at least four.
        var works = Array.ConvertAll(sites, static site => site.Require<Construction>());
        var first = works[0];
        int built = 0;
        foreach (var site in works)
            site.Completed += () =>
            {
                // All the handlers share one counter, raised before it is compared: with four
                // sites, the first three completions say "Well built!" and the fourth says that
                // the island is his.
                announcer.Celebrate(++built == works.Length ? "The island is yours!" : "Well built!");
            };
        // Set with |=, these stay true once their condition has held, even though bricks are
        // spent, blocks let go and new thieves come afterwards. The guard lesson also asks for
        // Waves above 0, because nobody is alive before the first raid either.
        bool isFed = false, wasGuarded = false, isPlaced = false, hasClimbed = false;
        // Climbing means that the manager's mine flag is off; with no manager it counts as not
        // climbing.
        bool isClimbing() => GameManager.Exists(out var game) && !game.mine;
        yield return arrow;
        // CanPoint lets the arrow hang over a target only from 3.2 away, measured along the
        // ground, and only where it fits into the picture.
        var lessons = new Lessons
        {
            Text = hint, Arrow = arrow, CanPoint = place => !IsAt(player, place) && HasRoomForArrow(place),
            All =
            [
                new("Dig the sand hill!", static () => Found(Kinds.SAND) >= FirstSand, new(11.5f, 3.6f, 8.5f))
                {
                    // Must measure the same as the lesson's condition, so that the counter is full
                    // just when the lesson is done.
                    Count = static () => (Found(Kinds.SAND), FirstSand),
                },
                new("Feed the brick press", () => isFed |= Made(Kinds.BRICK) >= FirstBricks, Workshop.In + new Vector3(0, 3, 0))
                {
                    Count = static () => (Made(Kinds.BRICK), FirstBricks),
                },
                new("Fetch the bricks", () => first.blocks.Count == 0 || Found(Kinds.BRICK) >= FirstBricks, Workshop.Out + new Vector3(0, 3, 0)),
                Site("tower", first, player),
                new("Your tower guards the cake!", () => wasGuarded |= raids.Waves > 0 && raids.Alive == 0,
                    new Vector3(Table.X + .5f, ArrowHeight - .8f, Table.Y + .5f)),
                new("Pull a block out of your bag", () => isPlaced |= GridManager.Exists(out var grid) && grid.draggedItem != null),
                new("", () => hasClimbed |= isClimbing() && player.Position.Y > Land.Floor + Climbed)
                {
                    Now = () => isClimbing() ? ("Now climb up to the lake!", Lake) : ("Tap the green key to climb", null),
                },
                Site("second tower", works[1], player),
                Site("fountain", works[2], player),
                Site("castle", works[3], player),
            ],
        };
        // Gives null without a target or once he is within 3.2 of it. This has to be assigned
        // before WayOut is made below, which copies the delegate as it is at that moment.
        pointer.Place = () => lessons.Place is { } place && !IsAt(player, place) ? place : null;
        var ground = new SceneObject("Arrow Ground") { pointer };
        yield return ground;
        yield return new SceneObject("Lessons")
        {
            lessons,
            new WayOut
            {
                Walker = ground.Transform, Size = PointerSize, Away = ArrowGround.Away, Place = pointer.Place, IsThere = HasRoomForArrow,
            },
        };
    }

    /// <summary>The arrow that hangs there is seen whole, and below the words; until then the one at his feet leads to it.</summary>
    internal static bool HasRoomForArrow(Vector3 place) => Vantage.IsWhole(Foot(place), ArrowHalf)
        && Stage.Current.CurvedScreenPoint(place + new Vector3(0, ArrowHalf, 0)).Y < GameView.Height * BelowWords;

    /// <summary>
    /// The fixed text is empty because Now supplies words and place from an Errand, made once per
    /// lesson. The lesson is done when the site's list of blocks is empty.
    /// </summary>
    private static Lessons.Lesson Site(string name, Construction site, Transform player) => new("", () => site.blocks.Count == 0)
    {
        Now = new Errand(site, name, site.Transform.Position + new Vector3(0, ArrowHeight, 0), player).Now,
    };

    /// <summary>What was found, and what lies ready.</summary>
    private static int Made(string kind) =>
        Found(kind) + Scenes.FindAll<StorageArray>().Where(storage => !storage.pack && storage.resourceID == kind)
            .Sum(static storage => storage.resourceCount);

    private static int Found(string kind)
    {
        // The palette and the inventory share their order, so a block's place in one is its index
        // in the other. The kind must be a name from the palette.
        int index = Array.FindIndex(Kinds.Pallette.Blocks, block => block.Inert.Object.Name == kind);
        // Gives 0 while there is no manager or the inventory does not reach that far yet.
        return GameManager.Exists(out var game) && index < game.blockInventory.Count ? game.blockInventory[index] : 0;
    }
}
