namespace Quandrel.CubeClog;

using Quandrel.Runtime;

/// <summary>The ways from a cell to its neighbours.</summary>
public static class CellDirections
{
    public const int COUNT = 4;

    private static readonly Vector2Int[] Offsets = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static Vector2Int ToVector2Int(this CellDirection direction) => Offsets[(int)direction];
}
