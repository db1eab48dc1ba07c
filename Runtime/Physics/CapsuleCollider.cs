/*
 * Turns a radius and a full height into a solver capsule. The setters only store a measure and
 * call Resize; Fit writes both into the shape when the collider is next placed.
 */
namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;

/// <summary>An upright post with round ends; the shape of whoever walks.</summary>
public sealed class CapsuleCollider : Collider
{
    private float radius = 0.5f, height = 2;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Resize();
        }
    }

    /// <summary>From end to end, round ends included.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            Resize();
        }
    }

    internal override bool IsRound => true;

    private protected override RigidBodyShape CreateShape() => new CapsuleShape(1, 1);

    private protected override Vector3 Fit(RigidBodyShape shape, Vector3 scale)
    {
        var capsule = (CapsuleShape)shape;
        float wide = MathF.Max(radius * MathF.Max(scale.X, scale.Z), 0.001f);
        // Length covers only the straight part between the round ends: height 2 with radius 0.5
        // leaves 1. At 0 the capsule is a sphere.
        float straight = MathF.Max(height * scale.Y - 2 * wide, 0);
        if (capsule.Radius != wide) capsule.Radius = wide;
        if (capsule.Length != straight) capsule.Length = straight;
        return Vector3.One;
    }
}
