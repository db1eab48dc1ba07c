/*
 * Names the four sides of a square cell and turns them into steps, rotations and other sides. The
 * work is done by SquareSides, which gets the enum value as a plain number, so the two must agree
 * on the numbering.
 */
namespace Quandrel.ClashPair;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>The sides of a cell.</summary>
public enum CellDirection
{
    /// <summary>
    /// The numbers run clockwise, which is why one step more in Turn is the next side clockwise and
    /// two steps are the opposite one.
    /// </summary>
    Up = 0,
    Right = 1,
    Down = 2,
    Left = 3,
}

/// <summary>The ways to the neighbours at its sides.</summary>
public static class CellDirections
{
    public const int COUNT = SquareSides.Count;

    public static CellDirection RandomValue => (CellDirection)Dice.Next(COUNT);

    public static Vector2Int ToVector2Int(this CellDirection direction) => SquareSides.Step((int)direction);

    public static Vector3Int ToVector3Int(this CellDirection direction) => new(direction.ToVector2Int().X, direction.ToVector2Int().Y, 0);

    public static CellDirection GetOpposite(this CellDirection direction) => Turn(direction, 2);

    public static Quaternion ToRotation(this CellDirection direction) => SquareSides.Rotation((int)direction);

    public static CellDirection GetNextClockwise(this CellDirection direction) => Turn(direction, 1);

    public static CellDirection GetNextCounterclockwise(this CellDirection direction) => Turn(direction, -1);

    private static CellDirection Turn(CellDirection direction, int steps) => (CellDirection)SquareSides.Turn((int)direction, steps);
}
