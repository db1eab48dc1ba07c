namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The form of a chute: one way and one cross-section for the mesh, for everything laid on it, and for everybody who slides. Places on it
/// are given as units down the way, units aside from the middle, and units above the surface.
/// </summary>
/// <param name="halfWidth">From the middle to the rim.</param>
/// <param name="leanPerUnit">How many degrees steeper the wall is with each unit aside. Whoever leans as much lies flat on it.</param>
public class Trough(Spline way, float halfWidth, float leanPerUnit)
{
    private const int Keys = 12;

    private readonly float lean = leanPerUnit * MathF.PI / 180;

    public Spline Way => way;

    public float Length => way.Length;

    /// <summary>From the middle to the rim.</summary>
    public float Reach => halfWidth;

    /// <summary>The height of the wall by the way aside.</summary>
    public Curve Wall { get; } = WallOf(halfWidth, leanPerUnit);

    /// <summary>The middle of the chute.</summary>
    public ChuteFrame At(float distance)
    {
        var sample = way.At(distance / way.Length);
        return new(sample.Position, Vector3.Transform(Vector3.UnitX, sample.Rotation), Vector3.Transform(Vector3.UnitY, sample.Rotation),
            Vector3.Transform(Vector3.UnitZ, sample.Rotation));
    }

    /// <summary>The frame of somebody who slides there, rolled up the wall.</summary>
    public ChuteFrame At(float distance, float aside)
    {
        var middle = At(distance);
        var (sin, cos) = MathF.SinCos(aside * lean);
        return middle with
        {
            Place = middle.Place + middle.Right * aside + middle.Up * Wall.At(MathF.Abs(aside)),
            Right = middle.Right * cos + middle.Up * sin, Up = middle.Up * cos - middle.Right * sin,
        };
    }

    public Vector3 Point(float distance, float aside, float above = 0)
    {
        var at = At(distance, aside);
        return at.Place + at.Up * above;
    }

    /// <summary>How sharply the way turns to the right there.</summary>
    public float Bend(float distance) => Vector3.Dot(At(distance + 4).Forward - At(distance - 4).Forward, At(distance).Right);

    /// <summary>Presses a flat shape onto the chute; its z leads down the way.</summary>
    public Shape Lay(Shape shape, float distance, float aside) => shape.Deform(p => Point(distance + p.Z, aside + p.X, p.Y));

    protected static Curve WallOf(float halfWidth, float leanPerUnit) => new([.. Enumerable.Range(0, Keys).Select(i =>
    {
        float aside = halfWidth * i / (Keys - 1), lean = leanPerUnit * MathF.PI / 180;
        return (aside, -MathF.Log(MathF.Cos(aside * lean)) / lean);
    })]);
}
