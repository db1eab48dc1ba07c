namespace Quandrel.CubeClog;

using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>A place for one of them: on the board, or beside the road.</summary>
public sealed class Cell : Component, ISearchedCell<Cell>
{
    public Vector2Int Coordinates;

    /// <summary>Who stands on it.</summary>
    public Block? MyBlock;

    public int GCost, HCost;
    public Cell? PreviousCell;

    public int FCost => GCost + HCost;

    Vector2Int ISearchedCell<Cell>.Coordinates => Coordinates;

    (int Gone, int Left) ISearchedCell<Cell>.Costs { get => (GCost, HCost); set => (GCost, HCost) = value; }

    Cell? ISearchedCell<Cell>.Previous { get => PreviousCell; set => PreviousCell = value; }
}
