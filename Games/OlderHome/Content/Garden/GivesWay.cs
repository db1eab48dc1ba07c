namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Runtime;

/// <summary>
/// Lets the player through his own furniture when it shuts him in on a few cells: it came down around him, or was set there without a thought.
/// </summary>
internal sealed class GivesWay : Component
{
    /// <summary>Whoever has so many cells to walk on is somewhere, not in a trap.</summary>
    private const int Enough = 12;
    private const float LooksEvery = .3f, Clear = .45f;

    private static readonly Vector3Int[] Steps = [new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0)];

    private readonly List<Collider> open = [];
    private readonly HashSet<Cell> reached = [];
    private readonly Stack<Cell> ahead = [];
    private float nextLook;

    public required GridManager Grid { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < nextLook || Grid.player == null) return;
        nextLook = Clock.Time + LooksEvery;
        var place = Grid.grid.CellAt(Grid.player.Transform.Position);
        if (Grid.GetCell(new(place.X, place.Z, 0)) is not { } cell || !IsFree(cell)) return;      // on his way through
        if (IsShutIn(cell)) Open();
        else Close(Grid.player.Transform.Position);
    }

    private bool IsFree(Cell cell) => !cell.locked && (cell.item == null || FindWall(cell.item) == null);

    /// <summary>What he can't walk through; none for a rug.</summary>
    private Collider? FindWall(Item item)
    {
        var body = item.Object.GetInChildren<ItemCollider>()?.Object.Get<Collider>();
        return body != null && (!body.IsTrigger || open.Contains(body)) ? body : null;
    }

    private IEnumerable<Cell> Beside(Cell cell)
    {
        foreach (var step in Steps)
            if (Grid.GetCell(cell.coordinates + step) is { } next) yield return next;
    }

    private bool IsShutIn(Cell from)
    {
        reached.Clear();
        ahead.Clear();
        ahead.Push(from);
        while (ahead.TryPop(out var cell) && reached.Count < Enough)
            if (reached.Add(cell))
                foreach (var next in Beside(cell))
                    if (IsFree(next)) ahead.Push(next);
        return reached.Count < Enough;
    }

    private void Open()
    {
        foreach (var cell in reached)
            foreach (var next in Beside(cell))
                if (next.item != null && !next.locked && FindWall(next.item) is { } wall && !open.Contains(wall))
                {
                    wall.IsTrigger = true;
                    open.Add(wall);
                }
    }

    /// <summary>Not while he touches one: it would throw him far away.</summary>
    private void Close(Vector3 place)
    {
        for (int i = open.Count - 1; i >= 0; i--)
        {
            var wall = open[i];
            if (wall != null && Vector3.Distance(Vector3.Clamp(place, wall.Bounds.Min, wall.Bounds.Max), place) < Clear) continue;
            if (wall != null) wall.IsTrigger = false;
            open.RemoveAt(i);
        }
    }
}
