namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

/// <summary>
/// Draws a point of the body on its object to a point of another one, with no more than a given force, whatever speed code gives
/// the two meanwhile: who runs in a row closes up.
/// </summary>
public sealed class PullJoint : BodyJoint
{
    private float limit;
    private LinearServo? servo;

    /// <summary>The points that are drawn together, each in its body's own space.</summary>
    public Vector3 Anchor { get; init; }
    public Vector3 ConnectedAnchor { get; init; }

    /// <summary>How far apart they may stay.</summary>
    public float Limit
    {
        get => limit;
        set
        {
            limit = value;
            Aim();
        }
    }

    public float MostForce { get; init; } = 400;

    private Vector3 way;

    private protected override void Tie(RigidBody mine, RigidBody theirs)
    {
        servo = Make<LinearServo>();
        Vector3 here = Transform.ToWorld(Anchor), there = ConnectedBody!.Transform.ToWorld(ConnectedAnchor);
        servo.Initialize(here, there);
        servo.MaximumForce = MostForce;
        way = here == there ? Vector3.Zero : Vector3.Normalize(Vector3.Transform(there - here, Quaternion.Conjugate(Transform.Rotation)));
        Aim();
    }

    private void Aim()
    {
        if (servo is not null && !servo.Handle.IsZero) servo.TargetPosition = way * limit;
    }
}
