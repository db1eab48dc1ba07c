/*
 * Lays out the merging island and what surrounds it. Build is an iterator: before its first result
 * it makes the engine, the tiles from Map, the hidden pieces, the villagers and the container
 * slots, and hangs them on one board; then it yields the camera, sea, overview, lagoon, screens
 * and sounds, and the board last. Some helpers also fill fields of the engine, such as
 * _dragCamera, _cursor and _character1, so they must run before whatever reads these. In a cell, y
 * is 0 for land and 1 for what stands on it.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>The island on which pieces are merged. Most of it lies below the water at first.</summary>
internal static class BoardScene
{
    /// <summary>
    /// Degrees round the vertical. ToUs, the camera in View and the sides tried by ClearView all
    /// start from it, so they turn together.
    /// </summary>
    public const float Heading = -40;

    /// <summary>Over the ground, one cell long.</summary>
    public static readonly Vector3 ToUs = Vector3.Transform(-Vector3.UnitZ, Angles3.ToRotation(0, Heading, 0));

    /// <summary>The height at which fingers point at the board.</summary>
    public const float Plane = .45f;

    private const float Pitch = 40, Distance = 23.5f, FieldOfView = 26;
    /// <summary>
    /// The place in Map that becomes cell (0, 0, 0). Columns count towards +x and rows towards -z:
    /// the first 7 of the top row, at column 3, becomes (-1, 0, 4).
    /// </summary>
    private const int Column = 4, Row = 4;

    /// <summary>From far to near, from left to right; # lies above the water, the numbers are the levels that raise the others.</summary>
    private static readonly string[] Map =
    [
        "   778   ",
        "  566688 ",
        " 44233568",
        " 43111257",
        "  1##1237",
        " 421#126 ",
        "  3223   ",
        "   33    ",
    ];

    /// <summary>
    /// This must be a cell that has land in Map, because Build looks up its tile; here it is column
    /// 7 of row 4, a 3. The slots below are the opposite: they lie where Map has no land.
    /// </summary>
    private static readonly Vector3Int OldHouse = new(3, 0, 0);
    private static readonly Vector3Int[] Slots = [new(1, 0, -4), new(2, 0, -3), new(3, 0, -2)];

    public static IEnumerable<SceneObject> Build()
    {
        var engine = NewEngine();
        var board = new SceneObject("Board", position: new(0, Plane, 0)) { engine, engine._grid.Object };
        var tiles = Tiles().ToList();
        foreach (var tile in tiles) Put(board, tile.Object);
        // Each of these cells stands over numbered land, and the number decides when the piece can
        // come up: (2, 1, -1) is column 6 of row 5, a 2. Whoever changes Map has to check them.
        Hide(board, Line.Stone.Piece, new(2, 1, -1));
        Hide(board, Line.Stone.Piece, new(2, 1, 1));        // below level 2 there is only wood: the lessons speak of it
        Hide(board, Line.Flower.Piece, new(0, 1, 2));
        Hide(board, Line.Flower.Piece, new(-1, 1, -3));
        Hide(board, Line.Shell.Piece, new(-3, 1, 1));
        Hide(board, Line.Shell.Piece, new(-2, 1, 2));
        Hide(board, Line.Cookie.Piece, new(2, 1, 2));
        Hide(board, Line.Cookie.Piece, new(-1, 1, 3));
        Hide(board, Line.OldHouse, OldHouse + VillageFuseEngine.Up);
        // Kept as an array because Villagers builds people and changes the engine and the tile
        // while it is enumerated; a second pass would make them all again. The tiles are a list
        // for the same reason: the one found here must be the one on the board.
        var villagers = Villagers(engine, tiles.Find(static tile => tile.Coordinates == OldHouse)!).ToArray();
        foreach (var villager in villagers) Put(board, villager.Object);
        board.Add(new Owners { Engine = engine, All = Array.ConvertAll(villagers, OwnerOf) });
        var slots = new SceneObject("Slots", position: new(0, -Plane, 0));
        board.Add(slots);
        engine._containerSlots = [.. Slots.Select(cell => Slot(slots, cell))];
        Put(board, Cursor(engine));

        var air = Lagoon.Morning();
        yield return SceneCamera.Build(View(engine, new(-.3f, .5f, -.3f), Pitch, Distance));
        yield return Ambience.Of(SoundBook.Sea);
        // Has to come after View, which sets the _dragCamera that is cast here. Half is half of
        // what the camera sees at its distance: 23.5 * tan(13°), about 5.4.
        var overview = new Overview
        {
            Engine = engine, View = (DraggedView)engine._dragCamera!, Air = air, Half = Distance * MathF.Tan(FieldOfView / 2 * MathF.PI / 180),
        };
        yield return new SceneObject("Overview") { overview };
        foreach (var thing in Lagoon.Build(engine, air, HomeShore.Build(engine, overview))) yield return thing;
        yield return PrototypeScreens.Coins();
        yield return Screens.Build(engine);
        yield return Feel(engine);
        yield return board;
    }

    /// <summary>What both islands have.</summary>
    public static VillageFuseEngine NewEngine()
    {
        // The grid's object is not hung anywhere yet; Build adds it to the board, whose height of
        // Plane is cancelled by the -Plane here.
        var grid = new CellGrid();
        _ = new SceneObject("Grid", position: new(0, -Plane, 0)) { grid };
        return new()
        {
            _grid = grid, _enableSaving = PrototypeMainBehaviour.Instance.IsPlayed, InfoBarTemplate = Pieces.InfoBar,
            _housePlacementEffect = Effects.Placed, _levelUpEffect = Effects.LevelUp,
            _houseAppearEffect = Effects.House, _disappearEffect = Effects.Gone, _disappearEffectSmall = Effects.SmallGone,
            _waterSplashEffect = Effects.Splash,
            _blockTemplates = [.. Line.All.Select(static line => line.Piece), .. Line.All.Select(static line => line.Container), Line.OldHouse],
            _containerTemplates = [.. Line.All.Select(static line => line.Container)], _preUnlockedContainerContentIds = [Line.Wood.ID],
            _levelXPRequirements = [6, 8, 16, 30, 46, 64, 84, 106, 130],
        };
    }

    /// <summary>
    /// The board hangs at height Plane, so this is taken off again to keep the height a thing was
    /// built with: at 1 it gets .55 on the board, and .45 + .55 is 1.
    /// </summary>
    public static void Put(SceneObject board, SceneObject thing)
    {
        thing.Transform.LocalPosition -= new Vector3(0, Plane, 0);
        board.Add(thing);
    }

    public static SceneObject Cursor(VillageFuseEngine engine)
    {
        engine._cursorPositive = Frame("Positive", Theme.Go.Top);
        engine._cursorNegative = Frame("Negative", Theme.Stop.Top);
        return engine._cursor = new SceneObject("Cursor", Vector3.Zero, active: false) { engine._cursorPositive, engine._cursorNegative };

        static SceneObject Frame(string name, Rgba colour) => new(name, position: new(0, Pieces.Floor + .03f, 0))
        {
            new SceneObject("Frame", scale: .56f) { Play.Zone.Airy(colour), new Breathing { Amount = .06f, PerSecond = 1.6f } },
        };
    }

    public static SceneObject View(VillageFuseEngine engine, Vector3 at, float pitch, float distance)
    {
        var view = DraggedView.Build(pitch, distance, FieldOfView, at, out var dragged);
        var turn = Angles3.ToRotation(0, Heading, 0);
        // DraggedView.Build looks along +z, so both the offset and the angles are turned by
        // Heading; with only one of them the camera would look past its target. It must be done
        // before the view starts, as DraggedView copies both then and writes the camera from its
        // copies on every update.
        dragged.Camera.FollowOffset = Vector3.Transform(dragged.Camera.FollowOffset, turn);
        dragged.Camera.Transform.LocalAngles = new(pitch, Heading, 0);
        (dragged.Low, dragged.High) = (new(-4), new(4));
        engine._dragCamera = dragged;
        return view;
    }

    public static SceneObject Feel(VillageFuseEngine engine)
    {
        SoundSource sounds = new(), notes = new();
        var jolt = new ImpulseSource { Strength = new(0, -.08f, 0), Seconds = .25f };
        return new SceneObject("Feel") { sounds, notes, jolt, new BoardFeel { Engine = engine, Sounds = sounds, Notes = notes, Jolt = jolt } };
    }

    /// <summary>
    /// A space gives no tile, # gives level 0, and a digit gives its own value, so '7' becomes 7.
    /// </summary>
    private static IEnumerable<VillageFuseBlock> Tiles()
    {
        for (int row = 0; row < Map.Length; row++)
            for (int column = 0; column < Map[row].Length; column++)
                if (Map[row][column] is var land and not ' ')
                    yield return LandTile.Build(new(column - Column, 0, Row - row), land == '#' ? 0 : land - '0');
    }

    /// <summary>
    /// The guide floats at a cell without land. The others stand on land of levels 2 to 6 in Map,
    /// in the order in which they are yielded, so moving one can change the level at which his turn
    /// comes.
    /// </summary>
    private static IEnumerable<VillageFuseCharacter> Villagers(VillageFuseEngine engine, VillageFuseBlock landOfOldHouse)
    {
        var guide = People.Build(People.GuideSeat, People.Guide, new(-3, 0, 0), People.GuideSize, isInNeed: true);
        engine._character1 = guide;
        yield return guide;

        // before him only boxes float: no house hides him
        var gardener = People.Build("Gardener", Outfit.Guest(5) with { Hat = Hats.Straw }, new(0, 1, -2));
        gardener.OnRevealDialogue = ["Phew! But my house is still down there...", "Can you raise my house?"];
        gardener.OnTapDialogue = "Can you raise my house?";
        gardener.TargetBlock = landOfOldHouse;
        // The close-up hangs on the land of the old house and not on the gardener, and it starts
        // switched off.
        landOfOldHouse.CloseUpCamera = new VirtualCamera { Damping = .1f, Enabled = false };
        landOfOldHouse.Object.Add(new SceneObject("Close-up") { landOfOldHouse.CloseUpCamera });
        landOfOldHouse.Object.Add(new SpeakerView { Camera = landOfOldHouse.CloseUpCamera });
        yield return gardener;

        // one at each level: whoever speaks next takes the word from the one before
        yield return Dreamer("Mason", Outfit.Guest(3), new(1, 1, -2), Line.Stone,
            "Wood is fine...", "...but I dream of a stone house!", "I dream of a stone house!", "Is that... stone?", "Solid as a rock!");
        yield return Dreamer("Florist", Outfit.Guest(8) with { Hat = Hats.Wreath }, new(-3, 1, -1), Line.Flower,
            "Achoo! Pardon me!", "Nobody here sells flowers!", "I'd love a flower shop!", "It smells like spring!", "Achoo! Worth it!");
        yield return Dreamer("Sailor", Outfit.Guest(4) with { Hat = Hats.Pirate }, new(-2, 1, 3), Line.Shell,
            "Ahoy! My ship has sunk!", "I'll stay ashore. Close to the sea!", "A beach house, that's the life!", "I can hear the waves!",
            "And it can't sink!");
        yield return Dreamer("Baker", Outfit.Guest(6) with { Hat = Hats.Chef }, new(3, 1, -1), Line.Cookie,
            "Who has nibbled at my cookies?", "I need an oven. A big one!", "No bakery, no cake!", "Mmh, is that an oven?", "Cake for everybody!");
    }

    /// <summary>
    /// The first that applies decides: a dreamer has a TargetHouseID and gets the house of his
    /// line, the gardener has only a TargetBlock and gets the old house, and the guide, given
    /// neither here, gets the wooden one. The villager must already have his block and an
    /// OnTheRoof.
    /// </summary>
    private static Owners.Owner OwnerOf(VillageFuseCharacter villager)
    {
        string wish = villager.TargetHouseID, house = wish.Length > 0 ? wish : villager.TargetBlock != null ? Line.OldHouseKind : Line.Wood.House;
        return new(villager.MyBlock!.ID, villager.Object.Require<OnTheRoof>().Outfit, house);
    }

    /// <summary>Waits for the house that a line ends with.</summary>
    private static VillageFuseCharacter Dreamer(
        string id, Outfit outfit, Vector3Int cell, Line line, string greeting, string dream, string wish, string surprise, string joy)
    {
        var villager = People.Build(id, outfit, cell);
        (villager.OnRevealDialogue, villager.OnTapDialogue) = ([greeting, dream], wish);
        (villager.TargetHouseID, villager.TargetFulfilledDilogue) = (line.House, [surprise, joy]);
        return villager;
    }

    /// <summary>Puts a piece on land that is still to rise.</summary>
    private static void Hide(SceneObject board, Template<VillageFuseBlock> template, Vector3Int cell) =>
        template.Create(board).Transform.LocalPosition = (Vector3)cell - new Vector3(0, Plane, 0);

    private static Transform Slot(SceneObject slots, Vector3Int cell)
    {
        // The lilies are turned by 110 degrees for each x, here 110, 220 and 330, so that no two
        // look alike.
        var slot = new SceneObject("Slot", position: cell)
        {
            new SceneObject("Buoys", position: new(0, Lagoon.Water + .02f, 0), scale: .56f) { Play.Zone.Airy(Palette.White.Fade(.8f)) },
            new SceneObject("Lily", new Vector3(0, Lagoon.Water + .01f, 0), new(0, cell.X * 110, 0), .95f)
            {
                Waterside.LilyPad.Airy(), new SceneObject("Lotus", new Vector3(0, .03f, 0), scale: .55f) { Waterside.Lotus.Airy() },
            },
        };
        slots.Add(slot);
        return slot.Transform;
    }
}
