namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Two whole numbers, such as a pixel of the screen.</summary>
public readonly record struct Vector2Int(int X, int Y)
{
    /// <summary>Cuts off what lies behind the point.</summary>
    public static Vector2Int Truncate(Vector2 value) => new((int)value.X, (int)value.Y);

    public static implicit operator Vector2(Vector2Int value) => new(value.X, value.Y);
}
