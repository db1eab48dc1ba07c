namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A point that a <see cref="Spline"/> passes through, how wide it is there, and how many degrees it leans to the left.</summary>
public readonly record struct SplinePoint(Vector3 Position, float Size = 1, float Roll = 0)
{
    public SplinePoint(float x, float y, float z, float size = 1, float roll = 0) : this(new Vector3(x, y, z), size, roll) { }
}
