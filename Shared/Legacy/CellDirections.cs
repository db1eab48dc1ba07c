using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where the neighbours of hexagonal cells lie: x counts columns, y rows, and odd rows are shifted to the right.</summary>
public static class CellDirections
{
    public const int Count = 6;

    private static readonly Vector2Int[] vectors = [new(0, 1), new(1, 0), new(0, -1), new(-1, -1), new(-1, 0), new(-1, 1)];
    private static readonly Vector3Int[] vector3s = [new(0, 1, 0), new(1, 0, 0), new(0, -1, 0), new(-1, -1, 0), new(-1, 0, 0), new(-1, 1, 0)];
    private static readonly Vector3Int[] oddVector3s = [new(1, 1, 0), new(1, 0, 0), new(1, -1, 0), new(0, -1, 0), new(-1, 0, 0), new(0, 1, 0)];
    private static readonly float[] rotations = [35, 90, 145, 215, 270, 325];

    /// <summary>Any of them.</summary>
    public static CellDirection RandomValue => (CellDirection)Dice.Next(Count);

    public static Vector2Int ToVector2Int(this CellDirection direction) => vectors[(int)direction];

    /// <summary>From a cell in an even row.</summary>
    public static Vector3Int ToVector3Int(this CellDirection direction) => vector3s[(int)direction];

    /// <summary>From a cell in an odd row.</summary>
    public static Vector3Int ToOddVector3Int(this CellDirection direction) => oddVector3s[(int)direction];

    public static CellDirection GetOpposite(this CellDirection direction) => (CellDirection)(((int)direction + Count / 2) % Count);

    /// <summary>About the vertical axis.</summary>
    public static Quaternion ToRotation(this CellDirection direction) => Angles3.ToRotation(0, rotations[(int)direction], 0);

    public static CellDirection GetNextClockwise(this CellDirection direction) => (CellDirection)(((int)direction + 1) % Count);

    public static CellDirection GetNextCounterclockwise(this CellDirection direction) => (CellDirection)(((int)direction + Count - 1) % Count);
}
