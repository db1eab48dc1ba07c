namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>While somebody runs along a line, the next part of it stays in sight: the whole of a long one would be a tangle.</summary>
public sealed class PathAhead : Component
{
    private const int Cells = 7;

    private readonly List<Cell> way = [];
    private Character? runner;
    private int shown;

    public required LineRenderer Line { get; init; }

    protected override void OnLateUpdate()
    {
        var grid = GridManager.instance;
        if (grid == null) return;
        if (runner == null || runner.movePath.Count == 0) runner = FindRunner(grid);
        int reached = runner == null || runner.cell == null ? 0 : Math.Max(runner.movePath.IndexOf(runner.cell), 0);
        int left = runner == null ? 0 : runner.movePath.Count - reached;
        if (left == shown) return;
        shown = left;
        way.Clear();
        if (left > 1) way.AddRange(runner!.movePath.Skip(reached).Take(Cells));
        if (left > 1) Line.Show(way);
        else Line.Clear();
    }

    private static Character? FindRunner(GridManager grid)
    {
        foreach (var one in grid.characters)
            if (one.movePath.Count > 0) return one;
        return null;
    }
}
