namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <content>How blocks come onto the grid, and leave it.</content>
public sealed partial class GridManager
{
    /// <summary>So many cells it climbs at most to find room.</summary>
    private const int MostPasses = 31;

    /// <summary>The lowest cell from the given one upwards where a block would overlap with nobody.</summary>
    /// <param name="block">One that does not stand on the grid itself.</param>
    public Vector3Int GetFreeVerticalPosition(Vector3Int cell, Block block, int pass)
    {
        for (; pass < MostPasses; pass++, cell += Up)
            if (IsFree(new(cell, block.size))) return cell;
        Log.Info("Overload!");
        return cell;
    }

    /// <summary>None while blocks move, unless told otherwise, and none where somebody else has the first cell.</summary>
    public Block? CreateBlock(Template<Block> template, Vector3Int cell, bool findFreePosition, bool ignoreBusy)
    {
        if (busy && !ignoreBusy) return null;
        if (findFreePosition) cell = GetFreeVerticalPosition(cell, template.Inert, 0);
        else if (GetBlock(cell) != null) return null;
        var block = template.Create(PlaceOf(template.Inert, cell), Quaternion.Identity, Object);
        block.coordinates = cell;
        blocks.Add(block);
        return block;
    }

    /// <summary>Moves a block that stands somewhere in the world onto the cells there.</summary>
    public void SetUpBlockCoordinates(Block block)
    {
        block.coordinates = grid.WorldToCell(block.Transform.Position - ItemOffset(block));
        block.Transform.Position = PlaceOf(block, block.coordinates);
    }

    public void DeleteBlock(Block? block)
    {
        if (block == null) return;
        blocks.Remove(block);
        block.Object.Destroy();
        RequestSimulation().Forget();
    }

    /// <summary>Takes the top of a column away.</summary>
    public void ClearBlock(Vector3Int cell)
    {
        var top = GetTopmostBlock(cell);
        if (top == null) return;
        blocks.Remove(top);
        top.Object.Destroy();
    }

    public void ClearGrid()
    {
        blocks.Clear();
        for (int i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
    }

    public void InitializeContructions(bool onlyInitialize)
    {
        foreach (var construction in Scenes.FindAll<Construction>())
            if (!onlyInitialize || !construction.initialized) construction.Initialize(this);
    }

    private bool IsFree(CellBox box)
    {
        for (int i = 0; i < box.Count; i++)
            if (blocks.At(box[i]) is not null) return false;
        return true;
    }
}
