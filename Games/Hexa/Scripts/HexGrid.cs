namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Divides the plane of its object into hexagons whose corners point along z. Odd rows are shifted to the right.</summary>
public sealed class HexGrid : Component
{
    private static readonly float Root3 = MathF.Sqrt(3);

    /// <summary>From the middle of a cell to its corners.</summary>
    public float Size { get; init; } = 1;

    /// <summary>From the middle of a cell to its sides.</summary>
    public float Inner => Size * Root3 / 2;

    /// <summary>The middle of a cell, from the object.</summary>
    public Vector3 LocalCentreOf(Vector3Int cell) => CentreOf(cell, Size);

    /// <summary>The middle of a cell in the world.</summary>
    public Vector3 CentreOf(Vector3Int cell) => Transform.ToWorld(LocalCentreOf(cell));

    public static Vector3 CentreOf(Vector3Int cell, float size) => new(Root3 * size * (cell.X + (cell.Y & 1) * .5f), 0, 1.5f * size * cell.Y);

    /// <summary>The cell that holds a point (x, z) of the plane. It asks for no object, so that any thread may use it.</summary>
    public static Vector3Int CellAt(Vector2 point, float size)
    {
        float row = point.Y / (1.5f * size), along = point.X / (Root3 * size) - row / 2;
        // In coordinates whose sum is zero the nearest cell is found by rounding; the one that was rounded most follows from the others.
        float third = -along - row, x = MathF.Round(along), y = MathF.Round(row), z = MathF.Round(third);
        float wrongX = MathF.Abs(x - along), wrongY = MathF.Abs(y - row), wrongZ = MathF.Abs(z - third);
        if (wrongX > wrongY && wrongX > wrongZ) x = -y - z;
        else if (wrongY > wrongZ) y = -x - z;
        int line = (int)y;
        return new((int)x + (line - (line & 1)) / 2, line, 0);
    }
}
