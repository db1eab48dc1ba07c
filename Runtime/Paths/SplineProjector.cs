namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Finds the place on a way that is nearest to a place in the world.</summary>
public sealed class SplineProjector : Component
{
    public Spline? Spline { get; set; }

    /// <summary>The share of the way nearest to its own object.</summary>
    public float Project() => Spline!.Nearest(Transform.Position);

    /// <param name="near">Where it was last: of two bends above each other, the right one is found.</param>
    public SplineSample Project(Vector3 place, float? near = null) => Spline!.At(Spline.Nearest(place, near));

    /// <summary>Puts its object on the way, as the way leads there.</summary>
    public void SetPercent(double percent)
    {
        var sample = Spline!.At((float)percent);
        (Transform.Position, Transform.Rotation) = (sample.Position, sample.Rotation);
    }
}
