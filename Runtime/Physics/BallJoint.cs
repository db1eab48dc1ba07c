namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

/// <summary>Holds the body on its object to another one by a point about which it turns: shoulders, hips, necks.</summary>
public sealed class BallJoint : BodyJoint
{
    private Quaternion rest;
    private Vector3 anchor;

    /// <summary>The point, in the object's own space.</summary>
    public Vector3 Anchor
    {
        get => anchor;
        set
        {
            anchor = value;
            Release();
        }
    }

    /// <summary>Which way the limb leads from there, in the object's own space.</summary>
    public Vector3 Axis { get; init; } = -Vector3.UnitY;

    /// <summary>How many degrees it may lean from the way in which it was built.</summary>
    public float Cone { get; init; } = 50;

    private Quaternion OtherRotation => ReferenceEquals(ConnectedBody, null) ? Quaternion.Identity : ConnectedBody.Transform.Rotation;

    protected override void OnCreated() => rest = Quaternion.Conjugate(OtherRotation) * Transform.Rotation;

    private protected override void Tie(RigidBody mine, RigidBody theirs)
    {
        Make<BallSocket>().Initialize(Transform.ToWorld(Anchor));
        if (Cone >= 180) return;
        Vector3 way = Vector3.Transform(Axis, Transform.Rotation), middle = Vector3.Transform(Axis, OtherRotation * rest);
        float lean = MathF.Acos(Math.Clamp(Vector3.Dot(way, middle), -1, 1));
        float most = MathF.Max(Cone, lean * 180 / MathF.PI);        // who is let go in the middle of a leap is not snapped back
        Make<ConeLimit>().Initialize(way, middle, AngularLimit.FromDegree(0, most));
    }
}
