/*
 * Supplies the solver with a sphere whose radius already contains the object's scale, so Fit
 * returns One instead of the scale.
 */
namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;

/// <summary>A sphere. On an unevenly scaled object the largest scale counts.</summary>
public sealed class SphereCollider : Collider
{
    private float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Resize();
        }
    }

    internal override bool IsRound => true;

    private protected override RigidBodyShape CreateShape() => new SphereShape(1);

    private protected override Vector3 Fit(RigidBodyShape shape, Vector3 scale)
    {
        var sphere = (SphereShape)shape;
        // Radius 0.5 at scale (1, 3, 2) gives 1.5; a radius of zero or less still leaves a sphere
        // of 0.001.
        float wanted = MathF.Max(radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)), 0.001f);
        if (sphere.Radius != wanted) sphere.Radius = wanted;
        return Vector3.One;
    }
}
