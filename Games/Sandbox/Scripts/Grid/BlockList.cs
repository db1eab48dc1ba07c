/*
 * Keeps blocks in a list ordered by Number, and indexes them by the cells of their Box. Add and
 * Remove keep list and index in step, while Enter and Leave touch the index alone, so a block can
 * change cells and keep its number. For an occupied cell, cells holds the block with the lowest
 * Number and others the rest; a cell has an entry in others only while blocks share it.
 */
namespace SandBox;

using System.Collections;
using System.Runtime.InteropServices;
using Quandrel.Runtime;

/// <summary>
/// Live blocks in the order of their coming. It knows who is in which cell, also after a block has moved, so that nobody has to search.
/// </summary>
public sealed class BlockList : IReadOnlyList<Block>
{
    private readonly List<Block> blocks = [];
    private readonly Dictionary<Vector3Int, Block> cells = [];

    /// <summary>Where boxes overlap: all but the one that came first.</summary>
    private readonly Dictionary<Vector3Int, List<Block>> others = [];
    /// <summary>
    /// The number given last. It goes on rising after Clear.
    /// </summary>
    private int last;

    public int Count => blocks.Count;

    public Block this[int index] => blocks[index];

    /// <summary>Of several blocks in one cell, the one that came first.</summary>
    public Block? At(Vector3Int cell) => cells.GetValueOrDefault(cell);

    /// <summary>The same among the blocks that take part in a pass.</summary>
    public Block? At(Vector3Int cell, int pass)
    {
        if (!cells.TryGetValue(cell, out var first)) return null;
        // The first has the lowest number in its cell, so nobody in the crowd can come before it.
        // The crowd is unsorted and has to be searched whole.
        if (first.Pass == pass) return first;
        Block? found = null;
        if (others.TryGetValue(cell, out var crowd))
            foreach (var block in crowd)
                if (block.Pass == pass && (found == null || block.Number < found.Number)) found = block;
        return found;
    }

    public void Add(Block block)
    {
        if (ReferenceEquals(block.List, this)) return;
        (block.List, block.Number) = (this, ++last);
        blocks.Add(block);
        // Needs the Number set above, which ranks blocks that share a cell.
        Enter(block);
    }

    public bool Remove(Block block)
    {
        // IndexOf relies on this check, as it would return some index for a stranger too.
        if (!ReferenceEquals(block.List, this)) return false;
        Leave(block);
        blocks.RemoveAt(IndexOf(block));
        block.List = null;
        return true;
    }

    public void Clear()
    {
        foreach (var block in blocks) block.List = null;
        blocks.Clear();
        cells.Clear();
        others.Clear();
    }

    public List<Block>.Enumerator GetEnumerator() => blocks.GetEnumerator();

    IEnumerator<Block> IEnumerable<Block>.GetEnumerator() => blocks.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => blocks.GetEnumerator();

    internal void Enter(Block block)
    {
        var box = block.Box;
        for (int i = 0, count = box.Count; i < count; i++)
        {
            var cell = box[i];
            // A reference into the dictionary: assigning first below changes the entry itself.
            ref var first = ref CollectionsMarshal.GetValueRefOrAddDefault(cells, cell, out bool isTaken);
            if (!isTaken)
            {
                first = block;
                continue;
            }

            var later = block;
            // If block 3 enters a cell held by 5, 3 becomes the first and 5 joins the crowd.
            if (block.Number < first!.Number) (first, later) = (block, first);
            if (!others.TryGetValue(cell, out var crowd)) others[cell] = crowd = [];
            crowd.Add(later);
        }
    }

    /// <summary>
    /// Must run while Box still gives the cells that the block entered, or its old entries stay
    /// behind.
    /// </summary>
    internal void Leave(Block block)
    {
        var box = block.Box;
        for (int i = 0, count = box.Count; i < count; i++)
        {
            var cell = box[i];
            if (!others.TryGetValue(cell, out var crowd))
            {
                cells.Remove(cell);
                continue;
            }

            if (!crowd.Remove(block))
            {
                // Not being in the crowd, the block was the first, so the lowest number left moves
                // up. There is one, since empty crowds are removed below.
                var next = crowd.MinBy(static other => other.Number)!;
                crowd.Remove(next);
                cells[cell] = next;
            }

            if (crowd.Count == 0) others.Remove(cell);
        }
    }

    /// <summary>Numbers rise along the list.</summary>
    private int IndexOf(Block block)
    {
        // Halves the range down to the first number that is not lower: among 2, 5, 9, the search
        // for 5 goes from 0–2 to 0–1 and ends at 1.
        int from = 0, to = blocks.Count - 1;
        while (from < to)
        {
            int middle = (from + to) / 2;
            if (blocks[middle].Number < block.Number) from = middle + 1;
            else to = middle;
        }

        return from;
    }
}
