namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

/// <summary>
/// Finds after each step which triggers are entered and left. Only colliders that moved or changed are looked at, so that
/// thousands that stand still cost nothing, and fast ones are looked at along their way. First all exits are told, then all
/// entries in the order in which they were reached, then who stayed.
/// </summary>
internal sealed class TriggerPass(PhysicsSystem system)
{
    /// <summary>Farther than this in one step is a jump to another place, which enters nothing on the way.</summary>
    private const float LongestWay = 3;

    private const int MostLooks = 16;

    private static readonly Comparison<TriggerPair> ByReach = static (a, b) =>
        a.Reached != b.Reached ? a.Reached.CompareTo(b.Reached)
        : a.First.Serial != b.First.Serial ? a.First.Serial.CompareTo(b.First.Serial)
        : a.Second.Serial.CompareTo(b.Second.Serial);

    private readonly List<Collider> changed = [], passing = [];
    private readonly List<IDynamicTreeProxy> near = [];
    private readonly List<TriggerPair> pairs = [], entered = [], parted = [];
    private readonly Stack<TriggerPair> spare = [];
    private int step;

    /// <summary>The collider has moved, was switched on, or has become another.</summary>
    public void Look(Collider collider)
    {
        if (collider.AwaitsLook) return;
        collider.AwaitsLook = true;
        changed.Add(collider);
    }

    /// <summary>Ends all overlaps of a collider that was switched off, without telling anybody.</summary>
    public void Forget(Collider collider)
    {
        for (int i = collider.Pairs.Count - 1; i >= 0; i--) End(collider.Pairs[i], isTold: false);
    }

    /// <summary>A trigger has become solid: it keeps only its overlaps with other triggers.</summary>
    public void ForgetSolid(Collider collider)
    {
        for (int i = collider.Pairs.Count - 1; i >= 0; i--)
            if (!collider.Pairs[i].Other(collider).IsTrigger) End(collider.Pairs[i], isTold: false);
    }

    public void Run()
    {
        step++;
        for (int i = 0; i < changed.Count; i++)
            if (changed[i].Rigid is not null) FindOverlaps(changed[i]);
        for (int i = 0; i < changed.Count; i++)
        {
            var collider = changed[i];
            collider.AwaitsLook = false;
            for (int k = collider.Pairs.Count - 1; k >= 0; k--)
                if (collider.Pairs[k].Seen != step) End(collider.Pairs[k], isTold: true);
        }

        changed.Clear();
        foreach (var collider in passing) Look(collider);
        passing.Clear();
        entered.Sort(ByReach);
        pairs.AddRange(entered);
        entered.Clear();
        Tell();
    }

    private void FindOverlaps(Collider collider)
    {
        Vector3 place = collider.Rigid!.Position;
        var way = place - (collider.SeenAt ?? place);
        if (way.LengthSquared() > LongestWay * LongestWay) way = Vector3.Zero;
        collider.SeenAt = place;
        foreach (var shape in collider.Shapes)
        {
            var box = shape.WorldBoundingBox;
            var size = (Vector3)box.Max - (Vector3)box.Min;
            int looks = Math.Clamp((int)MathF.Ceiling(way.Length() / MathF.Min(size.X, MathF.Min(size.Y, size.Z))), 1, MostLooks);
            near.Clear();
            var sink = new CollectionSink<IDynamicTreeProxy>(near);
            system.World.DynamicTree.Query(ref sink, new JBoundingBox(Vector3.Min(box.Min, box.Min - way), Vector3.Max(box.Max, box.Max - way)));
            foreach (var proxy in near)
            {
                var other = SolidFilter.Of(proxy);
                if (!CanMeet(collider, other)) continue;
                var pair = Find(collider, other);
                if (pair?.Seen == step) continue;
                if (pair is null) FindEntry(collider, other, shape, (RigidBodyShape)proxy, way, looks);
                else if (Overlap(shape, (RigidBodyShape)proxy, Vector3.Zero)) pair.Seen = step;
            }
        }

        near.Clear();       // or a scene that is gone would stay in memory
    }

    /// <summary>Looks for the first moment of the way at which the two overlapped.</summary>
    private void FindEntry(Collider collider, Collider other, RigidBodyShape shape, RigidBodyShape otherShape, Vector3 way, int looks)
    {
        for (int i = 1; i <= looks; i++)
        {
            float reached = i / (float)looks;
            if (!Overlap(shape, otherShape, way * (reached - 1))) continue;
            Begin(collider, other, reached);
            if (i < looks) passing.Add(collider);       // perhaps it is out again already: the next step tells
            return;
        }
    }

    private static bool CanMeet(Collider a, Collider b) =>
        (a.IsTrigger || b.IsTrigger) && !ReferenceEquals(a, b)
        && (a.Body is null ? b.Body is not null || a.IsMobile || b.IsMobile : !ReferenceEquals(a.Body, b.Body))
        && SolidFilter.WantEachOther(a, b);

    private static bool Overlap(RigidBodyShape a, RigidBodyShape b, Vector3 shift)
    {
        var (bodyA, bodyB) = (a.RigidBody!, b.RigidBody!);
        return NarrowPhase.Overlap(a, b, bodyA.Orientation, bodyB.Orientation, bodyA.Position + (JVector)shift, bodyB.Position);
    }

    private static TriggerPair? Find(Collider a, Collider b)
    {
        var (side, other) = a.Pairs.Count <= b.Pairs.Count ? (a, b) : (b, a);
        foreach (var pair in side.Pairs)
            if (ReferenceEquals(pair.Other(side), other)) return pair;
        return null;
    }

    private void Begin(Collider a, Collider b, float reached)
    {
        bool isFirst = a.IsTrigger && (!b.IsTrigger || a.Serial < b.Serial);
        if (!spare.TryPop(out var pair)) pair = new();
        (pair.First, pair.Second) = isFirst ? (a, b) : (b, a);
        pair.Since = pair.Seen = step;
        pair.Reached = reached;
        pair.HasParted = pair.IsForgotten = false;
        a.Pairs.Add(pair);
        b.Pairs.Add(pair);
        entered.Add(pair);
    }

    private static void End(TriggerPair pair, bool isTold)
    {
        pair.First.Pairs.Remove(pair);
        pair.Second.Pairs.Remove(pair);
        pair.HasParted = true;
        pair.IsForgotten = !isTold;
    }

    private void Tell()
    {
        // What happens now may switch colliders off and on: the news are fixed before the first call.
        int kept = 0;
        for (int i = 0; i < pairs.Count; i++)
        {
            var pair = pairs[i];
            if (!pair.HasParted) pairs[kept++] = pair;
            else if (pair.IsForgotten) LetGo(pair);
            else parted.Add(pair);
        }

        pairs.RemoveRange(kept, pairs.Count - kept);
        foreach (var pair in parted)
        {
            Tell(pair, Event.Exit);
            LetGo(pair);
        }

        parted.Clear();
        for (int i = 0; i < kept; i++)
            if (pairs[i].Since == step) Tell(pairs[i], Event.Enter);
        for (int i = 0; i < kept; i++)
            if (pairs[i].Since != step) Tell(pairs[i], Event.Stay);
    }

    private void LetGo(TriggerPair pair)
    {
        pair.First = pair.Second = null!;
        spare.Push(pair);
    }

    private static void Tell(TriggerPair pair, Event what)
    {
        Tell(pair, pair.First, pair.Second, what);
        Tell(pair, pair.Second, pair.First, what);
    }

    private static void Tell(TriggerPair pair, Collider to, Collider other, Event what)
    {
        var components = to.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (pair.IsForgotten || !to.IsRunning || !other.IsRunning) return;
            var component = components[i];
            try
            {
                switch (what)
                {
                    case Event.Enter: (component as ITriggerEnter)?.OnTriggerEnter(other); break;
                    case Event.Stay: (component as ITriggerStay)?.OnTriggerStay(other); break;
                    case Event.Exit: (component as ITriggerExit)?.OnTriggerExit(other); break;
                }
            }
            catch (Exception error) { Log.Error(error, $"{component.GetType().Name} on \"{to.Object.Path}\", trigger {what}"); }
        }
    }

    private enum Event { Exit, Enter, Stay }
}
