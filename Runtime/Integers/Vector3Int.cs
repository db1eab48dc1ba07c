/*
 * Does grid arithmetic axis by axis in whole numbers, and passes for a float vector wherever one
 * is expected.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Three whole numbers, such as a cell of a grid.</summary>
public readonly record struct Vector3Int(int X, int Y, int Z)
{
    public static readonly Vector3Int One = new(1, 1, 1);

    public static Vector3Int operator +(Vector3Int a, Vector3Int b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Vector3Int operator -(Vector3Int a, Vector3Int b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    /// <summary>
    /// Floats hold whole numbers exactly only up to 16777216; 16777217 arrives as 16777216.
    /// </summary>
    public static implicit operator Vector3(Vector3Int value) => new(value.X, value.Y, value.Z);
}
