/*
 * Passes a getter and a setter to the shared Tween helper; the static lambdas receive the camera
 * as an argument and capture nothing.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Shots that change while they are shown.</summary>
public static class CameraTweens
{
    public static Tween<Vector3> TweenFollowOffset(this VirtualCamera camera, Vector3 to, float seconds) =>
        camera.Tween(ValueKind.Vector3, static c => c.FollowOffset, static (c, v) => c.FollowOffset = v, to, seconds);

    public static Tween<float> TweenFieldOfView(this VirtualCamera camera, float to, float seconds) =>
        camera.Tween(ValueKind.Number, static c => c.FieldOfView, static (c, v) => c.FieldOfView = v, to, seconds);

    /// <summary>
    /// A brain with a live shot overwrites this value through Take, so there the virtual camera
    /// must be tweened instead.
    /// </summary>
    public static Tween<float> TweenFieldOfView(this OutputCamera camera, float to, float seconds) =>
        camera.Tween(ValueKind.Number, static c => c.FieldOfView, static (c, v) => c.FieldOfView = v, to, seconds);
}
