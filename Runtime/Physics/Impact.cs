namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>How two solid colliders met, seen from the one that is told.</summary>
/// <param name="Own">The collider that was hit.</param>
/// <param name="Other">What it touches now.</param>
/// <param name="Point">Where they touch, in the world.</param>
/// <param name="Normal">Away from the other one's surface.</param>
/// <param name="Velocity">How fast the own side moved against the other before they met.</param>
public readonly record struct Impact(Collider Own, Collider Other, Vector3 Point, Vector3 Normal, Vector3 Velocity)
{
    /// <summary>The speed at which they met, along the normal.</summary>
    public float Speed => MathF.Abs(Vector3.Dot(Velocity, Normal));
}
