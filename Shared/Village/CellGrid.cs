namespace Quandrel.Shared.Village;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Divides the space of its object into cells; the middle of cell (0, 0, 0) is the object's own place.</summary>
public sealed class CellGrid : Component
{
    public Vector3 CellSize = Vector3.One;

    /// <summary>The cell that holds a point of the world.</summary>
    public Vector3Int CellAt(Vector3 point)
    {
        var local = Transform.ToLocal(point) / CellSize;
        return new(Nearest(local.X), Nearest(local.Y), Nearest(local.Z));
    }

    /// <summary>The middle of a cell, from the object.</summary>
    public Vector3 LocalCentreOf(Vector3Int cell) => (Vector3)cell * CellSize;

    /// <summary>The middle of a cell in the world.</summary>
    public Vector3 CentreOf(Vector3Int cell) => Transform.ToWorld(LocalCentreOf(cell));

    private static int Nearest(float value) => (int)MathF.Floor(value + .5f);
}
