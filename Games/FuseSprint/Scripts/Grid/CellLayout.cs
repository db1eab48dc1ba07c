namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where the cells of a level grid lie: their x along the object's x, their y along its z.</summary>
public sealed class CellLayout : Component
{
    public Vector2 cellSize = Vector2.One;

    /// <summary>The cell that holds a point of the world.</summary>
    public Vector3Int WorldToCell(Vector3 point)
    {
        var local = Transform.ToLocal(point);
        return new((int)MathF.Floor(local.X / cellSize.X), (int)MathF.Floor(local.Z / cellSize.Y), 0);
    }

    public Vector3 GetCellCenterWorld(Vector3Int cell) =>
        Transform.ToWorld(new((cell.X + 0.5f) * cellSize.X, cell.Z, (cell.Y + 0.5f) * cellSize.Y));
}
