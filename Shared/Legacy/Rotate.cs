using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns without end.</summary>
public sealed class Rotate : Component
{
    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 RotateSpeed;

    protected override void OnUpdate() => Transform.Rotate(RotateSpeed * Clock.Delta);
}
