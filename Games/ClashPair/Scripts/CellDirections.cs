namespace Quandrel.ClashPair;

using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>The sides of a cell.</summary>
public enum CellDirection
{
    Up = 0,
    Right = 1,
    Down = 2,
    Left = 3,
}

/// <summary>The ways to the neighbours at its sides.</summary>
public static class CellDirections
{
    public const int COUNT = SquareSides.Count;

    public static Vector2Int ToVector2Int(this CellDirection direction) => SquareSides.Step((int)direction);
}
