namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>Sees when a track is whole, and lights it up from the piece that was missing, both ways.</summary>
public sealed partial class GameManager
{
    private const float LightSeconds = .1f;

    /// <summary>The block that the track goes on with, if any. A held one does not count.</summary>
    public Block? Follow(Block block)
    {
        var cell = block.grid.GetNext(block.parentCell, block.exitDirection);
        return cell == null || cell.block == null || !cell.block.track || cell.block == cell.grid.activeBlock
            || !cell.block.Opens(block.exitDirection.GetOpposite()) ? null : cell.block;
    }

    public void CheckIfLevelComplete(Block moved)
    {
        var grid = train.grid;
        if (moved.grid != grid || train.boosting || FindWay() is not { Count: > 0 } way) return;
        int last = Math.Max(way.IndexOf(moved), 0);
        way[last].complete = true;
        way[last].Play("Block Complete");
        var back = way.GetRange(0, last);
        back.Reverse();
        AnimatePath(way.GetRange(last + 1, way.Count - last - 1), DestroyToken).Forget();
        AnimatePath(back, DestroyToken).Forget();
        if (last == 0) levelComplete(grid);
        else Tweens.After(2 * LightSeconds, () => levelComplete(grid)).For(this);
    }

    /// <summary>The blocks from the engine's one to the exit, each turned the way the train will go; none while something is missing.</summary>
    private List<Block>? FindWay()
    {
        var way = new List<Block>();
        for (var block = train.currentBlock; ;)
        {
            if (block.parentCell == train.grid.endCell && block.exitDirection == CellDirection.Up) return way;
            var next = Follow(block);
            if (next == null || way.Contains(next) || next == train.currentBlock) return null;
            next.EnterFrom(block.exitDirection.GetOpposite());
            way.Add(next);
            block = next;
        }
    }

    private async Task AnimatePath(List<Block> path, CancellationToken ct)
    {
        foreach (var block in path)
        {
            if (block == null || block.parentCell.traveled) return;
            block.Play("Block Complete");
            Report(Happening.Lit, block.Transform.Position);
            await Wait.Seconds(LightSeconds, ct);
        }
    }

    /// <summary>Full speed, and a coin for every block on the way out.</summary>
    private void levelComplete(CellGrid grid)
    {
        if (grid.complete || train.boosting) return;
        foreach (var cell in grid.cells)
            if (cell.traveled && cell.block != null) cell.block.Play("Block Complete Collect");
        SpeedUp();
        levelCompleteAnim.Play();
        Report(Happening.Completed, train.Transform.Position);
    }
}
