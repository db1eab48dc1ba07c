namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

/// <summary>
/// Keeps the body on its object within a distance of another one. Closer by, both move freely; beyond, a spring pulls them together.
/// </summary>
public sealed class LimitedJoint : BodyJoint
{
    /// <summary>The points that are held, each in its body's own space.</summary>
    public Vector3 Anchor { get; init; }
    public Vector3 ConnectedAnchor { get; init; }

    public float Limit { get; init; } = 1;

    /// <summary>Force for each unit beyond the limit.</summary>
    public float Spring { get; init; } = 3000;

    private protected override void Tie(RigidBody mine, RigidBody theirs)
    {
        var limit = Make<DistanceLimit>();
        Vector3 here = Transform.ToWorld(Anchor), there = ConnectedBody!.Transform.ToWorld(ConnectedAnchor);
        float apart = Vector3.Distance(here, there);
        limit.Initialize(here, there, new(-apart, Limit - apart));
        (limit.Softness, limit.Bias) = (2 / (Spring * WorldClock.StepSeconds), 1);      // that of a spring which is solved twice a step
    }
}
