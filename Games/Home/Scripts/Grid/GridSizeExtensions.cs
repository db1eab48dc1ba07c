/*
 * Converts sizes to and from engine vectors and swaps their sides for quarter turns.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;

/// <summary>Sizes in cells.</summary>
public static class GridSizeExtensions
{
    public static GridSize ToGridSize(this Vector3Int vector) => new(vector.X, vector.Y, vector.Z);

    public static Vector3Int ToEngineVector3Int(this GridSize size) => new(size.X, size.Y, size.Z);

    /// <summary>
    /// A size of 2, 1, 3 becomes 3, 1, 2; swapping twice restores it, which suits half turns.
    /// </summary>
    public static GridSize SwapXZ(this GridSize size) => new(size.Z, size.Y, size.X);

    /// <summary>The size as it stands when turned.</summary>
    public static GridSize Turned(this GridSize size, GridRotation rotation) => rotation.IsLatitudeAligned() ? size.SwapXZ() : size;
}
