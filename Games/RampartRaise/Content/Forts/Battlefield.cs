namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A landscape with its building sites, without anybody in it.</summary>
public sealed record Battlefield
{
    private const float Cell = .25f, Edge = .25f, AroundSites = .42f, BeforeSite = .5f;

    /// <summary>From the yard of a fort to its middle, and how much of the ground its walls hide, to both sides and behind them.</summary>
    private const float ToWalls = 1.5f, HiddenBeside = 1.6f, HiddenBehind = 4.6f;

    /// <summary>Bricks lie in heaps of so many.</summary>
    private const int Together = 4;

    private const int Tries = 20;
    private const float BetweenHeaps = 1.5f;
    private static readonly Vector2 BetweenBricks = new(.56f, .42f);

    public required Land Land { get; init; }

    /// <summary>The homes, by the number of their side; the player's comes first.</summary>
    public required Vector2[] Homes { get; init; }

    /// <summary>Nobody's, between the others.</summary>
    public required Vector2 Free { get; init; }

    /// <summary>Where pieces lie: around these points, so many.</summary>
    public required (Vector2 Middle, Vector2 Half, int Count)[] Quarries { get; init; }

    /// <summary>The sea brings more as long as fewer lie about.</summary>
    public int Enough { get; init; } = 10;

    /// <summary>Half the width and depth of all of it.</summary>
    public required Vector2 Half { get; init; }

    /// <summary>Light, water, land and what stands about.</summary>
    public required Func<Battlefield, IEnumerable<SceneObject>> Scenery { get; init; }

    public float CameraHeading { get; init; }

    /// <summary>Over the ground, away from us.</summary>
    public Vector3 View => Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, CameraHeading, 0));

    /// <summary>By cell: whether the player can get there from his home.</summary>
    private bool[]? _ways;

    private int Columns => (int)(Half.X * 2 / Cell);

    /// <summary>Whether nothing stands there, and the shore is not too near.</summary>
    public bool IsFree(Vector2 point, float edge = Edge) => Land.DistanceTo(point) < -edge && !IsSite(point);

    public SceneObject BuildWays() => new("Ways")
    {
        new WalkGround
        {
            Size = Half * 2, CellSize = Cell,
            HeightOf = (column, row) => IsReached(PointOf(column, row)) ? 0 : null,
        },
    };

    /// <summary>Places for all bricks of a quarry: they lie in heaps, and the heaps apart from each other as far as there is room.</summary>
    public IEnumerable<Vector2> LayOut(int quarry)
    {
        List<Vector2> heaps = [];
        for (int left = Quarries[quarry].Count; left > 0; left -= Together)
        {
            var heap = Draw(quarry);
            for (int i = 0; i < Tries && heaps.Exists(other => Vector2.Distance(other, heap) < BetweenHeaps); i++) heap = Draw(quarry);
            heaps.Add(heap);
            foreach (var place in HeapAt(heap).Take(left)) yield return place;
        }
    }

    /// <summary>Two rows of bricks, side by side.</summary>
    public static IEnumerable<Vector2> HeapAt(Vector2 middle)
    {
        for (int i = 0; i < Together; i++) yield return middle + new Vector2(i % 2 - .5f, i / 2 - .5f) * BetweenBricks;
    }

    /// <summary>Somewhere in a quarry.</summary>
    public Vector2 Draw(int quarry)
    {
        var (middle, half, _) = Quarries[quarry];
        Vector2 point;
        int tries = 0;
        do point = middle + new Vector2(Dice.Range(-1, 1f), Dice.Range(-1, 1f)) * half;
        while (!(IsFree(point, .5f) && IsReached(point) && !IsBehindFort(point)) && ++tries < 200);
        return point;
    }

    private Vector2 PointOf(int column, int row) => new Vector2(column + .5f, row + .5f) * Cell - Half;

    /// <summary>Whether the player can get there from his home.</summary>
    internal bool IsReached(Vector2 point)
    {
        _ways ??= FindWays();
        var cell = (point + Half) / Cell;
        int index = (int)cell.Y * Columns + (int)cell.X;
        return cell.X >= 0 && cell.X < Columns && index >= 0 && index < _ways.Length && _ways[index];
    }

    private bool[] FindWays()
    {
        var ways = new bool[Columns * (int)(Half.Y * 2 / Cell)];
        var open = new Stack<(int Column, int Row)>();
        var yard = (Homes[0] + Half - new Vector2(0, BeforeSite)) / Cell;
        Enter((int)yard.X, (int)yard.Y);
        while (open.TryPop(out var cell))
        {
            Enter(cell.Column - 1, cell.Row);
            Enter(cell.Column + 1, cell.Row);
            Enter(cell.Column, cell.Row - 1);
            Enter(cell.Column, cell.Row + 1);
        }

        return ways;

        void Enter(int column, int row)
        {
            int index = row * Columns + column;
            if (column < 0 || column >= Columns || index < 0 || index >= ways.Length || ways[index] || !IsFree(PointOf(column, row))) return;
            ways[index] = true;
            open.Push((column, row));
        }
    }

    /// <summary>Whoever stands there is hidden by the player's own walls.</summary>
    public bool IsBehindFort(Vector2 point)
    {
        var (view, x, z) = (View, point.X - Homes[0].X, point.Y - Homes[0].Y - ToWalls);
        float aside = x * view.Z - z * view.X, behind = x * view.X + z * view.Z;
        return behind > 0 && behind < HiddenBehind && MathF.Abs(aside) < HiddenBeside;
    }

    private bool IsSite(Vector2 point)
    {
        if (Covers(Free, FortPlans.Outpost)) return true;
        foreach (var home in Homes)
            if (Covers(home, FortPlans.Home)) return true;
        return false;

        bool Covers(Vector2 yard, Vector3Int[] plan)
        {
            var from = point - yard;
            foreach (var cell in plan)
                if (MathF.Abs(from.X - cell.X) < .5f + AroundSites && MathF.Abs(from.Y - cell.Z) < .5f + AroundSites) return true;
            return false;
        }
    }
}

/// <summary>What is built where, as cells around the yard, in its order. Who comes first also gets an archer first.</summary>
public static class FortPlans
{
    /// <summary>Three low towers for archers, and two turrets behind them: high enough to be proud of, and low enough to look over.</summary>
    public static readonly Vector3Int[] Home =
        [new(-1, 0, 1), new(1, 0, 2), new(1, 1, 2), new(1, 0, 1), new(-1, 0, 2), new(0, 0, 1), new(-1, 1, 2), new(-1, 2, 2)];

    /// <summary>A watchtower with a wing on each side.</summary>
    public static readonly Vector3Int[] Outpost = [new(-1, 0, 1), new(0, 0, 1), new(1, 0, 1), new(0, 1, 1), new(0, 2, 1), new(0, 3, 1)];
}
