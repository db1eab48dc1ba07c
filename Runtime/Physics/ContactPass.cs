namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

/// <summary>
/// Collects what solid bodies hit during a step, and tells it afterwards in the order in which it happened.
/// Of what begins in the same moment, the older shapes are told first. Contacts that nobody listens to are not kept.
/// </summary>
internal sealed class ContactPass(PhysicsSystem system)
{
    private static readonly Comparison<ContactPair> ByMoment = static (a, b) =>
        a.Moment != b.Moment ? a.Moment.CompareTo(b.Moment)
        : a.Key.Key1 != b.Key.Key1 ? a.Key.Key1.CompareTo(b.Key.Key1)
        : a.Key.Key2.CompareTo(b.Key.Key2);

    private readonly List<ContactPair> pairs = [], news = [];

    /// <summary>Counts the solver's steps.</summary>
    public int Moment { get; set; }

    /// <summary>Called by the solver in the middle of a step, once for each body that can move.</summary>
    public void Begin(Arbiter arbiter)
    {
        ref var contact = ref arbiter.Handle.Data;
        var point = (Vector3)arbiter.Body1.Position + (Vector3)contact.Contact0.RelativePosition1;
        Meet(contact.Key, arbiter.Body1, arbiter.Body2, point, contact.Contact0.Normal);
    }

    /// <summary>Somebody treads on a slope, which may not push him at all. Called in each part of a step, before his speed is changed.</summary>
    public void Brush(RigidBodyShape a, RigidBodyShape b, Vector3 point, Vector3 normal)
    {
        if (Meet(new(a.ShapeId, b.ShapeId), a.RigidBody!, b.RigidBody!, point, normal) is { } pair) pair.IsBrushing = true;
    }

    /// <summary>The collider was switched off: nobody is told that its contacts ended.</summary>
    public void Forget(Collider collider)
    {
        foreach (var pair in pairs)
            if (ReferenceEquals(pair.Impact.Own, collider) || ReferenceEquals(pair.Impact.Other, collider)) pair.HasParted = pair.IsForgotten = true;
    }

    public void Run()
    {
        news.Clear();       // also when nothing touches any more: it would keep the last ones in memory
        if (pairs.Count == 0) return;
        foreach (var pair in pairs)
        {
            pair.HasParted |= pair.IsTold && !pair.IsBrushing && !system.World.GetArbiter(pair.Key.Key1, pair.Key.Key2, out _);
            pair.IsBrushing = false;
            if (!pair.IsTold || pair.HasParted) news.Add(pair);
        }

        pairs.RemoveAll(static pair => pair.HasParted);
        news.Sort(ByMoment);
        foreach (var pair in news)
        {
            var impact = pair.Impact;
            Tell(pair, impact);
            Tell(pair, new(impact.Other, impact.Own, impact.Point, -impact.Normal, -impact.Velocity));
            pair.IsTold = true;
        }
    }

    /// <returns>None if nobody listens.</returns>
    private ContactPair? Meet(ArbiterKey key, RigidBody first, RigidBody second, Vector3 point, Vector3 normal)
    {
        foreach (var known in pairs)
            if (known.Key.Equals(key) && !known.HasParted) return known;

        var (own, other) = (Find(first, key), Find(second, key));
        if (own is null || other is null || !(Listens(own) || Listens(other))) return null;
        var pair = new ContactPair(key, new(own, other, point, -normal, SpeedAt(first, point) - SpeedAt(second, point))) { Moment = Moment };
        pairs.Add(pair);
        return pair;
    }

    private static void Tell(ContactPair pair, in Impact impact)
    {
        var own = impact.Own.Object;
        Tell(pair, impact, own);
        if (impact.Own.Body is { } body && !ReferenceEquals(body.Object, own)) Tell(pair, impact, body.Object);
    }

    private static void Tell(ContactPair pair, in Impact impact, SceneObject to)
    {
        for (int i = 0; i < to.Components.Count; i++)
        {
            if (pair.IsForgotten || !impact.Own.IsRunning || !impact.Other.IsRunning) return;
            var component = to.Components[i];
            try
            {
                if (pair.HasParted) (component as ICollisionExit)?.OnCollisionExit(impact.Other);
                else (component as ICollisionEnter)?.OnCollisionEnter(impact);
            }
            catch (Exception error) { Log.Error(error, $"{component.GetType().Name} on \"{to.Path}\", collision"); }
        }
    }

    private static Collider? Find(RigidBody rigid, ArbiterKey key)
    {
        if (rigid.Tag is not Body body) return rigid.Tag as Collider;
        foreach (var collider in body.Colliders)
            if (collider.Shapes[0].ShapeId == key.Key1 || collider.Shapes[0].ShapeId == key.Key2) return collider;
        return null;
    }

    private static bool Listens(Collider collider) =>
        Listens(collider.Object) || (collider.Body is { } body && !ReferenceEquals(body.Object, collider.Object) && Listens(body.Object));

    private static bool Listens(SceneObject item)
    {
        for (int i = 0; i < item.Components.Count; i++)
            if (item.Components[i] is ICollisionEnter or ICollisionExit) return true;
        return false;
    }

    private static Vector3 SpeedAt(RigidBody rigid, Vector3 point) =>
        (Vector3)rigid.Velocity + Vector3.Cross(rigid.AngularVelocity, point - (Vector3)rigid.Position);
}
