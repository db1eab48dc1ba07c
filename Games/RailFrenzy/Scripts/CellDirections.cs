namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Up is where the trains go: away from the viewer.</summary>
public static class CellDirections
{
    public const int Count = 4;

    private static readonly Vector2Int[] Steps = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static Vector2Int ToIntVector2(this CellDirection direction) => Steps[(int)direction];

    public static Vector3 ToVector3(this CellDirection direction) => new(Steps[(int)direction].X, 0, Steps[(int)direction].Y);

    public static CellDirection GetOpposite(this CellDirection direction) => (CellDirection)(((int)direction + 2) % Count);

    public static Quaternion ToRotation(this CellDirection direction) => Angles3.ToRotation(0, 90 * (int)direction, 0);
}
