namespace Quandrel.ClashPair;

using Quandrel.Runtime;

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
    public const int COUNT = 4;

    private static readonly Vector2Int[] Offsets = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static Vector2Int ToVector2Int(this CellDirection direction) => Offsets[(int)direction];
}
