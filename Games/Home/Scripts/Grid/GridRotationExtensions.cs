namespace Quandrel.Home.Grid;

using System.Numerics;

/// <summary>Turns, and what they mean for the cells that a thing covers.</summary>
public static class GridRotationExtensions
{
    private const int Turns = 4;

    public static GridRotation Rotate(this GridRotation rotation, GridRotateDirection direction) =>
        (GridRotation)(((int)rotation + (int)direction + Turns) % Turns);

    public static bool IsLongitudeAligned(this GridRotation rotation) => rotation is GridRotation.North or GridRotation.South;

    /// <summary>Lies across: width and depth have changed places.</summary>
    public static bool IsLatitudeAligned(this GridRotation rotation) => rotation is GridRotation.East or GridRotation.West;

    /// <summary>Euler angles in degrees.</summary>
    public static Vector3 ToEngineVector3(this GridRotation rotation) => rotation switch
    {
        GridRotation.East => new(0, 90, 0),
        GridRotation.South => new(0, 180, 0),
        GridRotation.West => new(0, 270, 0),
        _ => Vector3.Zero,
    };
}
