namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;

/// <summary>A box, by default one unit wide.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;

    /// <summary>Its full width, height and depth in the object's own space.</summary>
    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            Resize();
        }
    }

    private protected override RigidBodyShape CreateShape() => new BoxShape(1);

    private protected override Vector3 Fit(RigidBodyShape shape, Vector3 scale)
    {
        var box = (BoxShape)shape;
        var wanted = Vector3.Max(Vector3.Abs(size * scale), new(0.001f));
        if ((Vector3)box.Size != wanted) box.Size = wanted;
        return Vector3.One;
    }
}
