namespace Quandrel.CubeClog;

using Quandrel.Runtime;

/// <summary>A place for one of them: on the board, or beside the road.</summary>
public sealed class Cell : Component
{
    public Vector2Int Coordinates;

    /// <summary>Who stands on it.</summary>
    public Block? MyBlock;

    public int GCost, HCost, FCost;
    public Cell? PreviousCell;
}
