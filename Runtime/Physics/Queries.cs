/*
 * Finds candidates in the solver's tree by their boxes, then tests each shape exactly; only the
 * single ray is left to the tree as a whole. The system is settled before the tree is asked, so
 * that changes made by code since the last step count. One collider may own several shapes, so the
 * results are reduced to one for each collider. The lists and the filter are shared between calls,
 * so one query must end before the next begins.
 */
namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

/// <summary>Answers casts and overlaps against the colliders as they stand at this moment.</summary>
internal sealed class Queries
{
    private readonly PhysicsSystem system;

    /// <summary>Emptied after each use, too: or a scene that is gone would stay in memory.</summary>
    private readonly List<IDynamicTreeProxy> near = [];
    private readonly List<Collider> met = [];
    private readonly DynamicTree.RayCastFilterPre seesOnRay;
    private readonly DynamicTree.RayCastFilterPost isOutsideRay;
    /// <summary>
    /// Ray fills this just before its cast, because seesOnRay is made once and reads the field
    /// whenever the tree calls it.
    /// </summary>
    private CastFilter filter;

    public Queries(PhysicsSystem system)
    {
        this.system = system;
        seesOnRay = proxy => filter.Accepts(SolidFilter.Of(proxy));
        // Drops results at distance zero, as RayAll and SweepAll do with their own check of far.
        isOutsideRay = static result => result.Lambda > 0;
    }

    public bool Ray(Vector3 origin, Vector3 direction, float distance, CastFilter sees, out CastHit hit)
    {
        hit = default;
        if (!TryDirection(ref direction)) return false;
        system.Settle();
        filter = sees;
        if (!system.World.DynamicTree.RayCast(origin, direction, distance, seesOnRay, isOutsideRay, out var proxy, out var normal, out float far))
            return false;
        hit = new(SolidFilter.Of(proxy!), origin + direction * far, normal, far);
        return true;
    }

    public int RayAll(Vector3 origin, Vector3 direction, float distance, CastFilter sees, Span<CastHit> hits)
    {
        if (!TryDirection(ref direction)) return 0;
        system.Settle();
        near.Clear();
        var sink = new CollectionSink<IDynamicTreeProxy>(near);
        // The tree is given no length here, so shapes beyond the distance come back too and are
        // dropped by the check of far.
        system.World.DynamicTree.Query(ref sink, (JVector)origin, (JVector)direction);
        int count = 0;
        foreach (var proxy in near)
        {
            var collider = SolidFilter.Of(proxy);
            if (!sees.Accepts(collider) || !((Shape)proxy).RayCast(origin, direction, out var normal, out float far) || far <= 0
                || far > distance) continue;
            count = Insert(hits, count, new(collider, origin + direction * far, normal, far));
        }

        near.Clear();
        return count;
    }

    public bool Sweep(CastShape shape, Vector3 centre, Quaternion rotation, Vector3 direction, float distance, CastFilter sees, out CastHit hit)
    {
        hit = default;
        // One slot is enough: when the buffer is full, Insert drops the farther hit, so the
        // nearest is left.
        return SweepAll(shape, centre, rotation, direction, distance, sees, new Span<CastHit>(ref hit)) > 0;
    }

    public int SweepAll(CastShape shape, Vector3 centre, Quaternion rotation, Vector3 direction, float distance, CastFilter sees, Span<CastHit> hits)
    {
        if (!TryDirection(ref direction)) return 0;
        // Needs the unit length from TryDirection: only then is direction * distance the way
        // itself, and far a distance in the world.
        Gather(shape.Reach(centre, rotation, direction * distance));
        int count = 0;
        foreach (var proxy in near)
        {
            var collider = SolidFilter.Of(proxy);
            if (!sees.Accepts(collider)) continue;
            if (!((Shape)proxy).Sweep(shape, rotation, centre, direction, out _, out var point, out var normal, out float far)) continue;
            if (far <= 0 || far > distance) continue;
            count = Insert(hits, count, new(collider, point, -(Vector3)normal, far));
        }

        near.Clear();
        return count;
    }

    public int Overlap(CastShape shape, Vector3 centre, Quaternion rotation, CastFilter sees, Span<Collider> found)
    {
        Gather(shape.Reach(centre, rotation, Vector3.Zero));
        met.Clear();
        foreach (var proxy in near)
        {
            var collider = SolidFilter.Of(proxy);
            if (!sees.Accepts(collider)) continue;
            var solid = (RigidBodyShape)proxy;
            if (NarrowPhase.Overlap(solid, shape, solid.RigidBody!.Orientation, rotation, solid.RigidBody.Position, centre)) met.Add(collider);
        }

        near.Clear();
        // Gives a fixed order and puts the shapes of one collider side by side, so the loop below
        // need only compare with the last one written.
        met.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
        int count = 0;
        foreach (var collider in met)
        {
            if (count == found.Length) break;
            if (count == 0 || !ReferenceEquals(found[count - 1], collider)) found[count++] = collider;
        }

        met.Clear();
        return count;
    }

    private void Gather(JBoundingBox box)
    {
        system.Settle();
        near.Clear();
        var sink = new CollectionSink<IDynamicTreeProxy>(near);
        system.World.DynamicTree.Query(ref sink, box);
    }

    /// <summary>Keeps the hits sorted by distance, one for each collider, and drops the farthest when there is no room.</summary>
    private static int Insert(Span<CastHit> hits, int count, CastHit hit)
    {
        // A collider met through several shapes keeps its nearest hit: the old one stays if it is
        // as near, otherwise it is taken out and the new one is sorted in.
        for (int i = 0; i < count; i++)
        {
            if (!ReferenceEquals(hits[i].Collider, hit.Collider)) continue;
            if (hits[i].Distance <= hit.Distance) return count;
            hits[(i + 1)..count].CopyTo(hits[i..]);
            count--;
            break;
        }

        int at = count;
        while (at > 0 && hits[at - 1].Distance > hit.Distance) at--;
        if (at == hits.Length) return count;
        if (count < hits.Length) count++;
        // With room for two and hits at 3 and 5, a new one at 4 gets place 1: count stays 2,
        // nothing is shifted, and the 5 is overwritten.
        hits[at..(count - 1)].CopyTo(hits[(at + 1)..]);
        hits[at] = hit;
        return count;
    }

    private static bool TryDirection(ref Vector3 direction)
    {
        float length = direction.Length();
        if (!(length > 1e-9f)) return false;        // "not a number" is none either
        direction /= length;
        return true;
    }
}
