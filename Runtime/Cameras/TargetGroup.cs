namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Several things that a camera keeps in the picture together.</summary>
public sealed class TargetGroup : Component
{
    private readonly List<(Transform Target, float Radius)> members = [];

    /// <summary>Empty space around them, as a share of their size.</summary>
    public float Margin { get; set; } = 0.15f;

    /// <summary>How far above their middle the picture looks, as a share of their size: the lower they stand, the less bare floor.</summary>
    public float Lift { get; set; }

    public int Count => members.Count;

    /// <param name="radius">How much room the target itself takes.</param>
    public void Include(Transform target, float radius = 1) => members.Add((target, radius));

    public void Clear() => members.Clear();

    /// <summary>The ball around all that still exist; false when there are none.</summary>
    public bool Measure(out Vector3 centre, out float radius)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var (target, size) in members)
        {
            if (target.Object == null) continue;
            low = Vector3.Min(low, target.Position - new Vector3(size));
            high = Vector3.Max(high, target.Position + new Vector3(size));
        }

        (centre, radius) = ((low + high) / 2, 0);
        if (low.X > high.X) return false;
        foreach (var (target, size) in members)
            if (target.Object != null) radius = MathF.Max(radius, Vector3.Distance(target.Position, centre) + size);
        radius *= 1 + Margin;
        centre.Y += radius * Lift;
        return true;
    }

    /// <summary>How far away a ball just fits into the picture, whichever way the picture is narrower.</summary>
    internal static float DistanceFor(float radius, float fieldOfView, float aspect)
    {
        float up = MathF.Tan(fieldOfView * MathF.PI / 360), narrow = MathF.Atan(up * MathF.Min(aspect, 1));
        return radius / MathF.Sin(narrow);
    }
}
