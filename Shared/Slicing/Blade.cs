namespace Quandrel.Shared.Slicing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What a blade meets on its way.</summary>
public static class Blade
{
    private const int Most = 64;

    /// <summary>All that can be cut within a distance of a point, nearest first.</summary>
    /// <param name="layers">Where it looks, given as bits.</param>
    public static List<Sliceable> Reach(Vector3 at, float distance, int layers = Layers.Pickable)
    {
        var met = new Collider[Most];
        int count = Physics.OverlapSphere(at, distance, met, layers);
        var found = new List<Sliceable>();
        foreach (var collider in met.AsSpan(0, count))
            if (collider.Object.TryGet<Sliceable>(out var thing) && !found.Contains(thing)) found.Add(thing);
        found.Sort((one, other) => Distance(one).CompareTo(Distance(other)));
        return found;

        float Distance(Sliceable thing) => Vector3.DistanceSquared(thing.Transform.Position, at);
    }

    /// <summary>The upright plane, or any other, that holds a point.</summary>
    public static Plane Through(Vector3 point, Vector3 normal)
    {
        normal = Vector3.Normalize(normal);
        return new(normal, -Vector3.Dot(normal, point));
    }
}
