namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A place on a <see cref="Spline"/>: z of its rotation leads along it, y away from the ground.</summary>
public readonly record struct SplineSample(float Share, Vector3 Position, Quaternion Rotation, float Size)
{
    public Matrix4x4 Frame => Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);
}
