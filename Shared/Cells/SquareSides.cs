namespace Quandrel.Shared.Cells;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The steps from a square cell to its neighbours, clockwise: up, right, down, left.</summary>
public static class SquareSides
{
    public const int Count = 4;

    private static readonly Vector2Int[] Steps = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static Vector2Int Step(int side) => Steps[side];

    /// <summary>About the vertical axis; up is not turned.</summary>
    public static Quaternion Rotation(int side) => Angles3.ToRotation(0, 360 / Count * side, 0);

    /// <summary>The side that lies so many sides farther clockwise.</summary>
    public static int Turn(int side, int steps) => (side + steps + Count) % Count;
}
