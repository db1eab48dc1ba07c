/*
 * Converts boxes of cells to engine bounds and compares boxes, with Max as the first cell outside.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;

/// <summary>Boxes of cells.</summary>
public static class GridBoxExtensions
{
    public static BoundsInt ToEngineBounds(this GridBox box) => new(box.Position.ToEngineVector3Int(), box.Size.ToEngineVector3Int());

    /// <summary>
    /// Boxes that merely touch don't overlap: X from 0 to 2 against X from 2 to 3 fails at 2 &lt;
    /// 2.
    /// </summary>
    public static bool Overlaps(this GridBox box, GridBox other) =>
        other.Min.X < box.Max.X && other.Min.Y < box.Max.Y && other.Min.Z < box.Max.Z
        && other.Max.X > box.Min.X && other.Max.Y > box.Min.Y && other.Max.Z > box.Min.Z;

    public static bool Contains(this GridBox box, GridBox other) =>
        other.Min.X >= box.Min.X && other.Min.Y >= box.Min.Y && other.Min.Z >= box.Min.Z
        && other.Max.X <= box.Max.X && other.Max.Y <= box.Max.Y && other.Max.Z <= box.Max.Z;
}
