namespace Quandrel.Shared.Content;

using System.Numerics;

/// <summary>A place in a chute, with the directions to its right, away from its floor, and down the way.</summary>
public readonly record struct ChuteFrame(Vector3 Place, Vector3 Right, Vector3 Up, Vector3 Forward)
{
    public Matrix4x4 Matrix => new(
        Right.X, Right.Y, Right.Z, 0, Up.X, Up.Y, Up.Z, 0, Forward.X, Forward.Y, Forward.Z, 0, Place.X, Place.Y, Place.Z, 1);
}
