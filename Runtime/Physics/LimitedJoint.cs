namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

/// <summary>
/// Keeps the body on its object within a distance of another one. Closer by, both move freely; beyond, a spring pulls them together.
/// </summary>
public sealed class LimitedJoint : Component
{
    private DistanceLimit? limit;
    private RigidBody? own, other;

    public required Body ConnectedBody { get; init; }

    /// <summary>The points that are held, each in its body's own space.</summary>
    public Vector3 Anchor { get; init; }
    public Vector3 ConnectedAnchor { get; init; }

    public float Limit { get; init; } = 1;

    /// <summary>Force for each unit beyond the limit.</summary>
    public float Spring { get; init; } = 3000;

    protected override void OnPhysicsStep()
    {
        // Bodies come and go with their objects: the solver has dropped the joint by then, and it is made anew when both are back.
        var (mine, theirs) = (Get<Body>()?.Rigid, ConnectedBody.Rigid);
        if (ReferenceEquals(mine, own) && ReferenceEquals(theirs, other)) return;
        Release();
        if (mine is null || theirs is null) return;
        (own, other) = (mine, theirs);
        limit = World.Current.Get<PhysicsSystem>().World.CreateConstraint<DistanceLimit>(mine, theirs);
        Vector3 here = Transform.ToWorld(Anchor), there = ConnectedBody.Transform.ToWorld(ConnectedAnchor);
        float apart = Vector3.Distance(here, there);
        limit.Initialize(here, there, new(-apart, Limit - apart));
        (limit.Softness, limit.Bias) = (2 / (Spring * WorldClock.StepSeconds), 1);      // that of a spring which is solved twice a step
    }

    protected override void OnDisabled() => Release();

    private void Release()
    {
        if (limit is { Handle.IsZero: false }) World.Current.Get<PhysicsSystem>().World.Remove(limit);
        (limit, own, other) = (null, null, null);
    }
}
