namespace SandBox;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;

/// <content>Water on water looks for a way down, or goes on as it came; water on sand turns both into soil.</content>
public sealed partial class GridManager
{
    private const string Soil = "Block Soil";
    private const int MostCells = 50, MostRings = 8;
    private const float Growing = 4, Shrinking = 6, Sinking = 4, Vanishing = 10;

    /// <summary>Water goes straight to the nearest place where it can fall. Else it wanders as long as there is room beside it.</summary>
    public bool findDropForWater;

    /// <summary>Sand and water have become soil.</summary>
    public event Action<Block>? Merged;

    private void Flow(Block block)
    {
        if (!findDropForWater) MoveBasedOnLastDirection(block);
        else if (GetNearestDrop(block) is var drop && drop != NoCell)
        {
            coordinatesBelow = drop;
            MoveBlock(block, drop, Vector3.Distance(block.coordinates, drop));
        }
    }

    private void MoveBasedOnLastDirection(Block block)
    {
        var ahead = block.coordinates - block.lastMove;
        if (GetBlockFromArray(ahead) == null) MoveBlock(block, ahead, 1);
        else if (GetEmptyNeighbour(block.coordinates, getBelow: false) is var beside && beside != NoCell) MoveBlock(block, beside, 1);
    }

    /// <summary>Looks in rings around the block for the nearest cell under which there is room.</summary>
    private Vector3Int GetNearestDrop(Block block)
    {
        block.checkedCoordinates.Clear();
        return GetEmptyNeighbours(block.coordinates, null) is { } ring ? CheckListForDrops(ring, block, 0) : NoCell;
    }

    private Vector3Int CheckListForDrops(List<Vector3Int> ring, Block block, int loop)
    {
        if (ring.Count > MostCells || loop >= MostRings)
        {
            if (ring.Count > MostCells) block.coordinatesToBeChecked = ring;
            if (block.GaveUpAt == block.coordinates) return NoCell;     // it looks again in every pass, and says so once
            block.GaveUpAt = block.coordinates;
            Log.Info(ring.Count > MostCells ? $"{block} Has too many to check {ring.Count}" : $"Too many loops{ring.Count}");
            return NoCell;
        }

        List<Vector3Int>? next = null;
        foreach (var cell in ring)
        {
            if (GetBlockFromArray(cell - Up) == null) return cell - Up;
            if (GetEmptyNeighbours(cell, block) is not { } more) continue;
            if (next is null) next = more;
            else next.AddRange(more);
        }

        return next is null ? NoCell : CheckListForDrops(next, block, loop + 1);
    }

    /// <summary>The free cells around, in any order.</summary>
    /// <param name="visitor">Comes to each cell only once.</param>
    private List<Vector3Int>? GetEmptyNeighbours(Vector3Int cell, Block? visitor)
    {
        List<Vector3Int>? free = null;
        foreach (var way in Around)
        {
            var next = cell + way;
            if (simulateAroundPlayer && !CoodinatesWithinSimulationSpace(next)) continue;
            if (visitor != null && !visitor.checkedCoordinates.Add(next)) continue;
            if (GetBlockFromArray(next) == null) (free ??= []).Add(next);
        }

        if (free is not null) Utilities.Shuffle(free);
        return free;
    }

    /// <summary>Once all is at rest, both make room for a block of soil, on which grass can grow.</summary>
    public async Task MergeBlocks(Block blockAbove, Block blockBelow)
    {
        blockAbove.setForRemoval = blockBelow.setForRemoval = true;
        await Wait.Until(() => !busy, DestroyToken);
        if (IsLost(blockAbove) || IsLost(blockBelow))
        {
            blockAbove.setForRemoval = blockBelow.setForRemoval = false;        // somebody has dug one of them up meanwhile
            return;
        }

        LetVanish(blockAbove);
        LetVanish(blockBelow);
        var soil = CreateBlock(GetBlockByName(Soil) ?? pallette.Blocks[0], blockBelow.coordinates, findFreePosition: true, ignoreBusy: false);
        if (soil != null)
        {
            soil.constructionID = (blockBelow.sand ? blockBelow : blockAbove).constructionID;
            soil.immovable = blockBelow.immovable || blockAbove.immovable;
            soil.indestructible = blockBelow.indestructible || blockAbove.indestructible;       // what no axe breaks stays so when it gets wet
            soil.Transform.LocalScale = default;
            soil.Transform.TweenScale(1, cascadeSpeed * Growing);
        }

        blockBelow.Transform.TweenScale(0, cascadeSpeed * Shrinking).OnComplete(blockBelow.Object.Destroy);
        MoveBlock(blockAbove, blockAbove.coordinates - Up, Sinking);
        blockAbove.Transform.TweenScale(0, cascadeSpeed * Vanishing).OnComplete(blockAbove.Object.Destroy);
        if (soil != null)
        {
            CheckGrowth(soil, 1, instant: false);
            Merged?.Invoke(soil);
        }

        RequestSimulation().Forget();       // what stood on the water hangs in the air now
    }

    /// <summary>Whatever lies below a block gives way to it.</summary>
    public async Task CrushBlockBelow(Block blockAbove, Block blockBelow)
    {
        await Wait.Until(() => !busy, DestroyToken);
        LetVanish(blockBelow);
        blockBelow.Transform.TweenScale(0, cascadeSpeed * Shrinking).OnComplete(blockBelow.Object.Destroy);
        MoveBlock(blockAbove, blockAbove.coordinates - Up, Sinking);
        await Simulate(0);
    }

    /// <summary>It still shrinks for a while, but nobody can dig it up any more.</summary>
    private void LetVanish(Block block)
    {
        blocks.Remove(block);
        block.dead = true;
        if (block.Get<Collider>() is { } body) body.Enabled = false;
    }

    private static bool IsLost(Block block) => block == null || block.dead || block.List is null;
}
