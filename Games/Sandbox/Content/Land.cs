namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// An island of blocks. Each letter of the map is a column; below all of them lies a floor that no axe breaks. What stands on it holds
/// together as it is: nothing moves until somebody digs.
/// </summary>
public static class Land
{
    /// <summary>Cells along each side of the map.</summary>
    public const int Size = 24;

    /// <summary>How high over the sea bed the water stands, and the floor of blocks.</summary>
    public const float SeaLevel = .62f, Floor = 1;

    /// <summary>So many cells beyond the map somebody can wade.</summary>
    private const int Shallows = 3;

    /// <summary>
    /// Seen from above, the farthest row first. Dots are sand, commas soil, ~ water, B a boulder. Digits are dunes of so many layers; a, b, c
    /// the same of soil, with stairs to the south; w a lake on such a hill; r, R, Q stones, o ore on one; t, T wood.
    /// </summary>
    private static readonly string[] Map =
    [
        "         .....          ",
        "       .........        ",
        "     111..........      ",
        "    .121.........ab     ",
        "   ..111........abccb   ",
        "  ........,..,.abcwwcb  ",
        " .......,,,,~~,bcwwwwcb ",
        " .......,,,,~~~abcwwcba.",
        " .......,,,,,~,,acccba..",
        "...or...,,,,,,,,.bbba...",
        "..QRr....,,,,,...aaa....",
        " .Ro.....,,,,,..........",
        " .........,1111111......",
        " ..........1222221..TT..",
        " ..........1233321.TTT. ",
        "  ,,,,....,1234321..T.. ",
        "  ~~~~,,,,,1233321....  ",
        "  ,,,~~~,,,1222221....  ",
        "   ,,..~~,,1111111...   ",
        "   ,,..,~~~~~.....##.   ",
        "   ,,,,,,~~,,.....B#    ",
        "    .....,~~,......     ",
        "     .....,~~,...       ",
        "        ...,~           ",
    ];

    /// <summary>Sand of the floor and of each layer above it: white dunes stand out from the beach, and one sees how deep somebody has dug.</summary>
    private static readonly Rgba[] Strata = [0xFFEBC4, 0xFFDCD6, 0xFFE8DE, 0xFFF3E8, Rgba.White];

    private const float Weathered = .5f;

    /// <summary>Below the dunes: a brook that joins the river once somebody has dug it out.</summary>
    private static readonly (int X, int Y)[] Brook =
        [(12, 5), (12, 6), (13, 6), (13, 7), (14, 7), (14, 8), (14, 9), (13, 9), (13, 10), (13, 11)];

    private static readonly Vector3Int[] Sparks = [new(14, 8, 1), new(6, 20, 1)];

    internal static readonly (int X, int Y, float Size)[] Palms = [(10, 17, 1.25f), (19, 6, 1.05f), (23, 13, 1.2f), (3, 17, 1.15f), (16, 2, 1)];

    public static GridManager Build(out SceneObject root)
    {
        var grid = new GridManager
        {
            grid = new(Vector3.One), pallette = Kinds.Pallette, findDropForWater = true, placeItemEffectTemplate = BlockFeel.Landing,
            delayBeforeNavMeshBuild = .4f, delayAfterNavmeshBuild = .6f,
        };
        root = new("Grid") { grid };
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++) Column(grid, x, y);
        return grid;
    }

    /// <summary>A block of the scene, on its cells from the start.</summary>
    public static Block Put(GridManager grid, Template<Block> kind, Vector3Int cell)
    {
        var block = kind.Create(grid.Object);
        block.coordinates = cell;
        block.Transform.LocalPosition = grid.CoodinatesToWorldPosition(cell) + grid.ItemOffset(block);
        if (block.sand)
        {
            float shade = Math.Abs(cell.X * 31 + cell.Y * 17 + cell.Z * 7) % 5 / 4f;
            block.rends[0].Colour = Rgba.Lerp(Strata[Math.Min(cell.Z, Strata.Length - 1)], 0xF6E4E2, shade * Weathered);
            bool isRippled = (cell.X * 2 + cell.Y * 3 + cell.Z) % (cell.Z == 0 ? 4 : 2) == 0;
            if (isRippled)
                block.rends[0].Object.Add(new SceneObject("Ripples", new Vector3(0, .998f, 0), new(0, cell.X * 9 + cell.Y * 5, 0))
                {
                    SandBlocks.Ripples.Airy(),
                });
        }

        grid.blocks.Add(block);
        return block;
    }

    /// <summary>The sea with its bed, edges that nobody passes, and what grows and lies about.</summary>
    public static IEnumerable<SceneObject> Around()
    {
        const float middle = Size / 2f, wide = Size + 2 * Shallows;
        foreach (var part in Backdrops.Sea(120, SeaLevel, Noon))
        {
            if (part.Get<Water>() is { } sea)
            {
                (sea.ShoreCentre, sea.ShoreReach) = (new(middle), Size);
                sea.Shore = new ShoreMap(new(-1), 1, Size + 2, Size + 2, static (x, y) => LetterAt(x - 1, y - 1) != ' ').DistanceAt;
            }

            yield return part;
        }

        yield return new SceneObject("Sea Bed", new Vector3(middle, -.5f, middle),
            layer: Layers.Ground) { new BoxCollider { Size = new(wide + 4, 1, wide + 4) } };
        for (int side = 0; side < 4; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 2);
            yield return new SceneObject("Edge", new Vector3(middle + sin * (wide + 1) / 2, 5, middle + cos * (wide + 1) / 2), new(0, side * 90, 0),
                layer: Layers.IgnorePicks)
            {
                new BoxCollider { Size = new(wide + 2, 14, 1) },
            };
        }

        var hiding = new List<(Transform, List<MeshRenderer>)>();
        foreach (var (x, y, size) in Palms)
        {
            var look = Nature.Palm.Drawn();
            var palm = new SceneObject("Palm", new Vector3(x + .5f, Floor, y + .5f), new(0, x * 70 + y * 40, 0), size) { look,
                new ContactShade { Radius = .6f }, new Trampled() };
            hiding.Add((palm.Transform, [look]));
            yield return palm;
        }

        for (int x = 0; x < Size; x++)
            for (int y = 0; y < Size; y++)
                if ((x * 7 + y * 13) % 5 == 0 && LetterAt(x, y) == '.' && !Workshop.Covers(new(x, 0, y))
                    && !Array.Exists(Palms, palm => (palm.X, palm.Y) == (x, y)))
                    yield return Flotsam(x, y);

        yield return new SceneObject("Lookout") { new Lookout { Hiding = [.. hiding], Aside = 2.6f, Before = 7, Nearest = -1.1f } };
    }

    /// <summary>What the sea has left on the sand.</summary>
    private static SceneObject Flotsam(int x, int y)
    {
        var look = (x * y % 5) switch
        {
            0 => Seaside.Starfish,
            1 => Nature.Tuft,
            2 => Oasis.Pail,
            _ => Seaside.Shell,
        };
        return new(look.Name, new Vector3(x + .3f + x % 3 * .2f, Floor, y + .3f + y % 3 * .2f), new(0, x * 67 + y * 31, 0), .8f)
        {
            look.Airy(), new Trampled(),
        };
    }

    private static void Noon(Mood mood)
    {
        (mood.Sun, mood.SkyLight, mood.GroundLight) = (new Vector3(1.04f, .92f, .74f) * .70f, new Vector3(.86f, .92f, 1.18f) * .58f,
            new Vector3(1.04f, .92f, .98f) * .56f);
        (mood.SunAside, mood.SunHeight, mood.Clouding) = (58, 52, .02f);
        (mood.FogFrom, mood.FogTo, mood.FogMost) = (30, 90, .8f);
        (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x49C4DA, 0xC9F3EA, 0xBDF0EE);
    }

    private static char LetterAt(int x, int y) => x < 0 || y < 0 || x >= Size || y >= Size ? ' ' : Map[Size - 1 - y][x];

    private static void Column(GridManager grid, int x, int y)
    {
        char letter = LetterAt(x, y);
        if (letter == ' ') return;
        bool isBrook = Array.IndexOf(Brook, (x, y)) >= 0;
        // Below the dunes lies soil: the desert turns green where somebody digs it away.
        var floor = isBrook || letter == '~' ? Kinds.Water
            : letter is ',' or 'a' or 'b' or 'c' or 'w' or >= '1' and <= '9' ? Kinds.Soil : Kinds.Sand;
        var bottom = Put(grid, floor, new(x, y, 0));
        bottom.immovable = bottom.indestructible = true;
        int level = 1;
        foreach (var kind in Above(letter))
        {
            var cell = new Vector3Int(x, y, level++);
            // The dune would run into the brook: a bed of soil lies between them, until somebody digs that away, too.
            bool isCover = isBrook && cell.Z == 1;
            Put(grid, Array.IndexOf(Sparks, cell) >= 0 ? Kinds.Spark : isCover ? Kinds.Soil : kind, cell).immovable |= isCover;
        }
    }

    private static IEnumerable<Template<Block>> Above(char letter) => letter switch
    {
        >= '1' and <= '9' => Enumerable.Repeat(Kinds.Sand, letter - '0'),
        'a' or 'b' or 'c' => Enumerable.Repeat(Kinds.Soil, letter - 'a' + 1),
        'w' => [Kinds.Soil, Kinds.Soil, Kinds.Water],
        'r' => [Kinds.Stone],
        'R' => [Kinds.Stone, Kinds.Stone],
        'Q' => [Kinds.Stone, Kinds.Stone, Kinds.Stone],
        'o' => [Kinds.Stone, Kinds.Ore],
        't' => [Kinds.Wood],
        'T' => [Kinds.Wood, Kinds.Wood],
        'B' => [Kinds.Boulder],
        _ => [],
    };
}
