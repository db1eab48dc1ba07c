namespace Quandrel.Shared.PhysicsChain;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A piece of rope, one unit long along +z, that is stretched between two points.</summary>
public sealed class PhysicsChainJointVisuals : Component
{
    private Transform? _a, _b;

    public void Setup(Transform a, Transform b)
    {
        (_a, _b) = (a, b);
        CalculateShape();
    }

    /// <summary>Stays where it is once an end is gone.</summary>
    public void CalculateShape()
    {
        if (_a is not { } a || _b is not { } b || a.Object == null || b.Object == null) return;
        Transform.Position = (a.Position + b.Position) / 2;
        Transform.LookAt(b.Position);
        Transform.LocalScale = new(1, 1, Vector3.Distance(a.Position, b.Position));
    }
}
