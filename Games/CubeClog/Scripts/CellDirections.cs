namespace Quandrel.CubeClog;

using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>The ways from a cell to its neighbours.</summary>
public static class CellDirections
{
    public const int COUNT = SquareSides.Count;

    public static Vector2Int ToVector2Int(this CellDirection direction) => SquareSides.Step((int)direction);
}
