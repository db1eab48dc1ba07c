namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A place at a table. Who sits there looks against the forward of the rotation parent.</summary>
public sealed class SeatBehaviour : Component
{
    public required Transform _seatRotationParent;

    public Vector3 SeatLocation => Transform.Position;

    public Quaternion SeatRotation => _seatRotationParent.Rotation;
}
