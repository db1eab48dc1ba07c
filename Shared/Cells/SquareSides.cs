namespace Quandrel.Shared.Cells;

using Quandrel.Runtime;

/// <summary>The steps from a square cell to its neighbours, clockwise: up, right, down, left.</summary>
public static class SquareSides
{
    public const int Count = 4;

    private static readonly Vector2Int[] Steps = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static Vector2Int Step(int side) => Steps[side];
}
