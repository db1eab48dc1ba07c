namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>
/// Keeps a line in sight as long as anything comes of it: while somebody runs along it, what is left of it; and then all of it, until the last blow
/// has landed.
/// </summary>
public sealed class PathAhead : Component
{
    private readonly List<Cell> way = [], whole = [];
    private Character? runner;
    private int shown;

    public required LineRenderer Line { get; init; }

    protected override void OnLateUpdate()
    {
        var grid = GridManager.instance;
        if (grid == null) return;
        if (grid.gameState != GridManager.State.play)
        {
            whole.Clear();
            runner = null;
        }
        else if (runner == null || runner.movePath.Count == 0) runner = FindRunner(grid);
        if (whole.Count == 0 && runner != null) whole.AddRange(runner.movePath);
        int reached = runner == null || runner.cell == null ? -1 : runner.movePath.IndexOf(runner.cell);
        int left = whole.Count - Math.Max(reached, 0);
        if (left == shown) return;
        shown = left;
        way.Clear();
        way.AddRange(whole.Skip(whole.Count - left));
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
