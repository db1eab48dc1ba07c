/*
 * Finds the cells around a cell and moves objects over time. Neighbours are looked up through
 * GetCell, so places without a cell drop out of the results. The animations run frame by frame or
 * item by item and wait with DisableToken, which can cancel them midway.
 */
namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Neighbours, and things that move by themselves.</summary>
public sealed partial class GridManager
{
    private const float BetweenItems = 0.2f, AppearHeight = 0.8f, ItemSpeed = 7;

    public static Vector3Int GetCoodinatesByDirection(Cell cell, CellDirection direction) => cell.coordinates + direction.ToVector3Int();

    public Cell? GetCellByDirection(Cell cell, CellDirection direction) => GetCell(GetCoodinatesByDirection(cell, direction));

    /// <summary>Those of the six directions that exist, in their order.</summary>
    public List<Cell> GetNeighbours(Cell cell)
    {
        var found = new List<Cell>();
        // Counts through the enum by value, so the directions must be numbered from 0 without
        // gaps.
        for (var direction = default(CellDirection); (int)direction < CellDirections.Count; direction++)
            if (GetCellByDirection(cell, direction) is { } neighbour) found.Add(neighbour);
        return found;
    }

    /// <summary>The surrounding cells that exist, in any order.</summary>
    public List<Cell> GetNeighboursAllDirections(Cell cell)
    {
        var found = new List<Cell>();
        for (int i = -1; i <= 1; i++)
            for (int j = -1; j <= 1; j++)
                if ((i, j) != (0, 0) && GetCell(new(cell.coordinates.X + i, cell.coordinates.Y + j, 0)) is { } neighbour) found.Add(neighbour);
        return [.. found.Shuffle()];
    }

    /// <summary>Lets items hop into being, one after the other.</summary>
    public async Task AnimateItems(IReadOnlyList<Item> items)
    {
        foreach (var item in items)
        {
            // Comes before each item, so the first one is also delayed.
            await Wait.Seconds(BetweenItems, DisableToken);
            item.Object.SetActive(true);
            item.Transform.TweenJump(item.Transform.Position, AppearHeight, PlaceSeconds).OnComplete(() => PlayPlaceItemEffect(item));
        }
    }

    public Task TweenItemPosition(SceneObject moved, Vector3 startPosition, Vector3 endPosition, Cell? endCell) =>
        TweenPosition(moved, startPosition, endPosition, ItemSpeed);

    /// <param name="speed">Whole ways a second.</param>
    public async Task TweenPosition(SceneObject moved, Vector3 startPosition, Vector3 endPosition, float speed)
    {
        // The speed is a share of the way, not a distance: at 7, every move takes about a seventh
        // of a second, however long it is.
        for (float t = 0; t < 1; t += speed * Clock.Delta)
        {
            moved.Transform.Position = Vector3.Lerp(startPosition, endPosition, t);
            await Wait.NextFrame(DisableToken);
        }

        // The loop stops short of the end: at speed 7 and 0.02 seconds a frame, the last step is t
        // = 0.98. This line closes the gap.
        moved.Transform.Position = endPosition;
    }

    /// <summary>
    /// Each axis is drawn separately, so the results fill a box around the vector, not a ball.
    /// </summary>
    public static Vector3 RandomizedVector3(Vector3 vector, float x, float y, float z) =>
        vector + new Vector3(Dice.Range(-x, x), Dice.Range(-y, y), Dice.Range(-z, z));

    public static Vector3 RandomizedVector3(Vector3 vector, Vector3 range) => RandomizedVector3(vector, range.X, range.Y, range.Z);
}
