namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>What is left of a line while somebody runs along it: where he goes, and what for.</summary>
public sealed class PathAhead : Component
{
    private readonly List<Cell> way = [];
    private Character? runner;
    private int shown;

    public required LineRenderer Line { get; init; }

    protected override void OnLateUpdate()
    {
        var grid = GridManager.instance;
        if (grid == null) return;
        if (runner == null || runner.movePath.Count == 0) runner = grid.gameState == GridManager.State.play ? FindRunner(grid) : null;
        int reached = runner == null || runner.cell == null ? -1 : runner.movePath.IndexOf(runner.cell);
        int left = reached < 0 ? 0 : runner!.movePath.Count - reached;
        if (left == shown) return;
        shown = left;
        way.Clear();
        for (int i = Math.Max(reached, 0); left > 1 && i < runner!.movePath.Count; i++) way.Add(runner.movePath[i]);
        if (way.Count == 0) Line.Clear();
        else Line.Show(way);
    }

    private static Character? FindRunner(GridManager grid)
    {
        foreach (var one in grid.characters)
            if (one.movePath.Count > 0) return one;
        return null;
    }
}
