/*
 * Turns a side into a step on the board, a vector or a rotation, and into other sides. SquareSides
 * does the reckoning from the side's number, so the order in CellDirection has to agree with it.
 */
namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>Up is where the trains go: away from the viewer.</summary>
public static class CellDirections
{
    public const int Count = SquareSides.Count;

    public static CellDirection RandomValue => (CellDirection)Dice.Next(Count);

    public static Vector2Int ToIntVector2(this CellDirection direction) => SquareSides.Step((int)direction);

    /// <summary>
    /// The board's Y becomes Z in the world: Up, a step of (0, 1), gives (0, 0, 1).
    /// </summary>
    public static Vector3 ToVector3(this CellDirection direction)
    {
        var step = direction.ToIntVector2();
        return new(step.X, 0, step.Y);
    }

    public static CellDirection GetOpposite(this CellDirection direction) => Turn(direction, 2);

    public static Quaternion ToRotation(this CellDirection direction) => SquareSides.Rotation((int)direction);

    public static CellDirection GetNextClockwise(this CellDirection direction) => Turn(direction, 1);

    public static CellDirection GetNextCounterclockwise(this CellDirection direction) => Turn(direction, -1);

    /// <summary>
    /// Relies on a turn that wraps: Left (3) and one step on is Up (0).
    /// </summary>
    private static CellDirection Turn(CellDirection direction, int steps) => (CellDirection)SquareSides.Turn((int)direction, steps);
}
