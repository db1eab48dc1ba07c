namespace Quandrel.Shared.Slicing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Sends a part on its way as soon as its body is free: with the speed of the whole, and a little away from the blade.</summary>
public sealed class PushedApart : Component
{
    public required Vector3 Velocity { get; init; }
    public Vector3 Spin { get; init; }

    protected override void OnPhysicsStep()
    {
        if (!Object.TryGet<Body>(out var body) || body.IsKinematic) return;
        body.AddVelocity(Velocity);
        body.Spin += Spin;
        Remove();
    }
}
