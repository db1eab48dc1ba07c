namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>One square of a board.</summary>
public sealed class Cell : Component, ISearchedCell<Cell>
{
    public Vector2Int coordinates;
    public required CellGrid grid;
    public Block? block;

    /// <summary>What stands on it beside its block: where trains come in and go out, and where people wait.</summary>
    public Block? feature;

    /// <summary>The train has been here.</summary>
    public bool traveled;

    /// <summary>The best way known to it, of the last search that came here.</summary>
    public Cell? previousCell;
    public int gCost, hCost;

    public int fCost => gCost + hCost;

    Vector2Int ISearchedCell<Cell>.Coordinates => coordinates;

    (int Gone, int Left) ISearchedCell<Cell>.Costs { get => (gCost, hCost); set => (gCost, hCost) = value; }

    Cell? ISearchedCell<Cell>.Previous { get => previousCell; set => previousCell = value; }
}
