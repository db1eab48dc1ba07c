namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <content>
/// What lies loose falls, sand and water slide, heavy things sink. In a pass each block follows one rule, from the ground upwards, so that
/// a whole column falls together; passes follow each other until nothing moves any more.
/// </content>
public sealed partial class GridManager
{
    private static readonly Vector3Int Up = new(0, 0, 1);

    private static readonly Vector3Int[] Around =
        [new(-1, -1, 0), new(-1, 0, 0), new(-1, 1, 0), new(0, -1, 0), new(0, 1, 0), new(1, -1, 0), new(1, 0, 0), new(1, 1, 0)];

    private const float RequestDelay = .01f, SwapDown = 2, SwapUp = 3, SqueezeBack = 6, Squeeze = .8f;

    /// <summary>Seconds from one pass to the next.</summary>
    public float cascadeSpeed = .2f;

    /// <summary>Only the columns around the player move.</summary>
    public bool simulateAroundPlayer;

    /// <summary>Half the width of that area; its own edge lies outside.</summary>
    public int simulationRadius = 6;

    private Block[] blockArray = [];
    private int[] heights = [];
    private int arrayCount, pass;
    private bool requested, simulated, runsAgain;
    private Vector3Int center;

    /// <summary>Blocks are on the move.</summary>
    public bool busy { get; private set; }

    /// <summary>Where the last search has found room.</summary>
    public Vector3Int coordinatesBelow { get; private set; }

    /// <summary>A block has come to rest where it fell.</summary>
    public event Action<Block>? Landed;

    /// <summary>Nothing moves any more.</summary>
    public event Action? Settled;

    /// <summary>Lets everything move until it rests. Whoever asks while it does adds no second flow of time, but one more pass.</summary>
    public async Task Simulate(float delay)
    {
        await Wait.Seconds(delay, DestroyToken);
        runsAgain = true;
        if (busy) return;
        busy = true;
        while (runsAgain || simulated)
        {
            runsAgain = false;
            RunPass();
            await Wait.Seconds(cascadeSpeed, DestroyToken);
        }

        busy = false;
        GrowAll();
        Settled?.Invoke();
        if (surface != null) RequestNavmeshRebuild().Forget();
    }

    /// <summary>Requests of one moment become one.</summary>
    public async Task RequestSimulation()
    {
        if (requested) return;
        requested = true;
        await Wait.Seconds(RequestDelay, DestroyToken);
        requested = false;
        await Simulate(0);
    }

    public bool CoodinatesWithinSimulationSpace(Vector3Int cell) =>
        Math.Abs(cell.X - center.X) < simulationRadius && Math.Abs(cell.Y - center.Y) < simulationRadius;

    /// <param name="steps">How long it takes, in steps of the simulation.</param>
    public void MoveBlock(Block block, Vector3Int cell, float steps)
    {
        simulated = block.moved = true;
        var way = block.coordinates - cell;
        block.lastMove = way with { Z = 0 };
        block.coordinates = cell;
        if (block.dead) return;     // it is flying away
        block.IsFalling = way.Z > 0;
        block.chain.AddAndPlay(block.Transform.TweenMove(PlaceOf(block, cell), cascadeSpeed * steps).Ease(Ease.Linear));
    }

    /// <summary>Something heavy and the water under it change places.</summary>
    public void SwithcWithBelow(Block blockAbove, Block blockBelow)
    {
        var water = blockBelow.Transform;
        Tweens.Sequence().Append(water.TweenScale(Squeeze, cascadeSpeed)).Append(water.TweenScale(1, cascadeSpeed * SqueezeBack)).For(water);
        MoveBlock(blockAbove, blockAbove.coordinates - Up, SwapDown);
        MoveBlock(blockBelow, blockBelow.coordinates + Up, SwapUp);
    }

    public void CascadeBlockAbove(Block block)
    {
        var above = GetBlock(block.coordinates + Up);
        if (above != null) MoveBlock(above, above.coordinates - Up, 1);
    }

    // ---- a pass ----------------------------------------------------------------------------------------------------

    internal void RunPass()
    {
        simulated = false;
        pass++;
        if (simulateAroundPlayer && PlayerController.Exists(out var player)) center = grid.WorldToCell(player.Transform.Position);
        TakePart();
        for (int i = 0; i < arrayCount; i++)
        {
            var block = blockArray[i];
            if (!block.immovable && !block.moved && block.coordinates.Z > 0) Move(block);
            if (!block.IsFalling || block.moved) continue;
            block.IsFalling = false;
            Landed?.Invoke(block);
        }
    }

    /// <summary>Gathers the blocks of this pass, lowest first, in their usual order where they are equally high.</summary>
    private void TakePart()
    {
        if (blockArray.Length < blocks.Count) blockArray = new Block[blocks.Count * 2];
        int low = int.MaxValue, high = int.MinValue;
        foreach (var block in blocks)
        {
            if (simulateAroundPlayer && !IsInside(block)) continue;
            (block.moved, block.Pass) = (false, pass);
            low = Math.Min(low, block.coordinates.Z);
            high = Math.Max(high, block.coordinates.Z);
        }

        arrayCount = 0;
        if (low > high) return;
        if (heights.Length < high - low + 2) heights = new int[high - low + 2];
        Array.Clear(heights);
        foreach (var block in blocks)
            if (block.Pass == pass) heights[block.coordinates.Z - low + 1]++;
        for (int i = 1; i < heights.Length; i++) heights[i] += heights[i - 1];
        foreach (var block in blocks)
        {
            if (block.Pass != pass) continue;
            blockArray[heights[block.coordinates.Z - low]++] = block;
            arrayCount++;
        }
    }

    private bool IsInside(Block block)
    {
        var box = block.Box;
        for (int i = 0; i < box.Count; i++)
            if (CoodinatesWithinSimulationSpace(box[i])) return true;
        return false;
    }

    private void Move(Block block)
    {
        var below = FindBelow(block);
        if (below == null) MoveBlock(block, block.coordinates - Up, 1);
        else if (block.liquid && below.sand && !below.soil || block.sand && !block.soil && below.liquid)
        {
            if (!block.setForRemoval && !below.setForRemoval) MergeBlocks(block, below).Forget();
        }
        else if ((block.solid || block.soil) && below.liquid) SwithcWithBelow(block, below);
        else if (!block.sand && !block.liquid) return;
        else if (EmptyNeighbour(block.coordinates, getBelow: true)) MoveBlock(block, coordinatesBelow, 1);
        else if (block.liquid && GetBlockFromArray(block.coordinates - Up) is var water && water != null && water.liquid) Flow(block);
    }

    private Block? FindBelow(Block block)
    {
        var below = Look(block.coordinates - Up);
        if (below != null || block.size == Vector3Int.One) return below;
        var bottom = new CellBox(block.coordinates, block.size with { Z = 1 });
        for (int i = 0; i < bottom.Count; i++)
        {
            var cell = bottom[i];
            if (simulateAroundPlayer && !CoodinatesWithinSimulationSpace(cell))
            {
                Log.Info("Not within simulation space");
                below = GetBlock(cell - Up);
            }
            else below = Look(cell - Up);
            if (below != null && below != block) return below;
        }

        return null;

        Block? Look(Vector3Int cell) => checkWithRaycast ? GetBlockByRay(cell) : GetBlockFromArray(cell);
    }

    /// <summary>One of the free cells around, none more likely than another; it is kept in <see cref="coordinatesBelow"/>.</summary>
    private bool EmptyNeighbour(Vector3Int cell, bool getBelow)
    {
        if (getBelow) cell -= Up;
        Span<Vector3Int> free = stackalloc Vector3Int[Around.Length];
        int count = 0;
        foreach (var way in Around)
        {
            var next = cell + way;
            if (simulateAroundPlayer && !CoodinatesWithinSimulationSpace(next)) continue;
            if (GetBlockFromArray(next) == null) free[count++] = next;
        }

        if (count == 0) return false;
        coordinatesBelow = free[count == 1 ? 0 : Dice.Next(count)];
        return true;
    }
}
