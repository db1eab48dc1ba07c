/*
 * Builds tweens of a transform's place, rotation and size, mostly by handing ValueTween a pair of
 * delegates that read and write one property. Constructing a tween adds it to the current world's
 * TweenSystem, so the call alone sets it going and the result is needed only for options or
 * steering. Rotations given as quaternions are blended as such, while TweenAngles and the added
 * turns work on degrees, which keeps whole turns. The delegates take the transform as an argument
 * and capture nothing, except the goal of TweenLookAt, which holds its point.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Movements, turns and sizes of transforms.</summary>
public static class TransformTweens
{
    // ---- places ----------------------------------------------------------------------------------------------------

    public static Tween<Vector3> TweenMove(this Transform transform, Vector3 to, float seconds) =>
        new ValueTween<Transform, Vector3>(transform, ValueKind.Vector3, static t => t.Position, static (t, v) => t.Position = v, to, seconds);

    /// <summary>
    /// Here the vector is an offset, marked by added: true, and not a place: from (1, 0, 0), by (2,
    /// 0, 0) leads to (3, 0, 0).
    /// </summary>
    public static Tween<Vector3> TweenMoveBy(this Transform transform, Vector3 by, float seconds) =>
        new ValueTween<Transform, Vector3>(
            transform, ValueKind.Vector3, static t => t.Position, static (t, v) => t.Position = v, by, seconds, added: true);

    /// <summary>
    /// Reads and writes LocalPosition alike, so the target must be given in local coordinates; a
    /// world position belongs in TweenMove.
    /// </summary>
    public static Tween<Vector3> TweenLocalMove(this Transform transform, Vector3 to, float seconds) =>
        new ValueTween<Transform, Vector3>(
            transform, ValueKind.Vector3, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, to, seconds);

    /// <summary>
    /// The offset counts along the local axes, as it is added to LocalPosition.
    /// </summary>
    public static Tween<Vector3> TweenLocalMoveBy(this Transform transform, Vector3 by, float seconds) =>
        new ValueTween<Transform, Vector3>(
            transform, ValueKind.Vector3, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, by, seconds, added: true);

    /// <summary>
    /// Each write takes the position as it is at that moment and replaces X alone, so tweens of Y
    /// and Z can run beside it. At (1, 2, 3), writing 5 gives (5, 2, 3). A TweenMove at the same
    /// time would write X too, and the later write would win.
    /// </summary>
    public static Tween<float> TweenMoveX(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.Position.X, static (t, v) => t.Position = t.Position with { X = v }, to, seconds);

    public static Tween<float> TweenMoveY(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.Position.Y, static (t, v) => t.Position = t.Position with { Y = v }, to, seconds);

    public static Tween<float> TweenMoveZ(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.Position.Z, static (t, v) => t.Position = t.Position with { Z = v }, to, seconds);

    /// <summary>
    /// Replaces Y of the local position, leaving local X and Z to whatever else moves them, such as
    /// a TweenLocalMoveZ alongside.
    /// </summary>
    public static Tween<float> TweenLocalMoveY(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.LocalPosition.Y, static (t, v) => t.LocalPosition = t.LocalPosition with { Y = v }, to, seconds);

    public static Tween<float> TweenLocalMoveZ(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.LocalPosition.Z, static (t, v) => t.LocalPosition = t.LocalPosition with { Z = v }, to, seconds);

    // ---- turns -----------------------------------------------------------------------------------------------------

    /// <summary>Turns the short way to angles in the world.</summary>
    public static Tween<Quaternion> TweenRotate(this Transform transform, Vector3 angles, float seconds) =>
        transform.TweenRotate(Angles3.ToRotation(angles), seconds);

    /// <summary>
    /// The target is an orientation, not an amount of turning, so it cannot ask for extra whole
    /// turns; TweenTurnInWorld can.
    /// </summary>
    public static Tween<Quaternion> TweenRotate(this Transform transform, Quaternion to, float seconds) =>
        new ValueTween<Transform, Quaternion>(transform, ValueKind.Rotation, static t => t.Rotation, static (t, v) => t.Rotation = v, to, seconds);

    /// <summary>
    /// The angles become a quaternion before the tween exists, so 370 degrees about an axis ends in
    /// the same orientation as 10. Use TweenAngles where the count of turns matters.
    /// </summary>
    public static Tween<Quaternion> TweenLocalRotate(this Transform transform, Vector3 angles, float seconds) =>
        transform.TweenLocalRotate(Angles3.ToRotation(angles), seconds);

    public static Tween<Quaternion> TweenLocalRotate(this Transform transform, Quaternion to, float seconds) =>
        new ValueTween<Transform, Quaternion>(
            transform, ValueKind.Rotation, static t => t.LocalRotation, static (t, v) => t.LocalRotation = v, to, seconds);

    /// <summary>Counts the local angles up or down to the given ones as they are written, so 720 makes whole turns.</summary>
    public static Tween<Vector3> TweenAngles(this Transform transform, Vector3 angles, float seconds) =>
        new ValueTween<Transform, Vector3>(
            transform, ValueKind.Vector3, static t => t.LocalAngles, static (t, v) => t.LocalAngles = v, angles, seconds);

    /// <summary>Adds a turn about its own axes; more than 360 degrees make whole turns.</summary>
    public static Tween<Vector3> TweenTurn(this Transform transform, Vector3 degrees, float seconds) =>
        new TurnTween(transform, degrees, seconds, inWorld: false);

    /// <summary>Adds a turn about the world's axes.</summary>
    public static Tween<Vector3> TweenTurnInWorld(this Transform transform, Vector3 degrees, float seconds) =>
        new TurnTween(transform, degrees, seconds, inWorld: true);

    /// <summary>Turns z towards a point, as seen from where it stands when the tween begins.</summary>
    public static Tween<Quaternion> TweenLookAt(this Transform transform, Vector3 point, float seconds) =>
        new ValueTween<Transform, Quaternion>(transform, ValueKind.Rotation, static t => t.Rotation,
            static (t, v) => t.Rotation = v, default, seconds,
            goal: t => Vector3.DistanceSquared(point, t.Position) < 1e-12f ? t.Rotation : Angles3.Look(point - t.Position));

    // ---- sizes -----------------------------------------------------------------------------------------------------

    public static Tween<Vector3> TweenScale(this Transform transform, float to, float seconds) => transform.TweenScale(new Vector3(to), seconds);

    /// <summary>
    /// Writes all three axes on every change, so it overrides a single-axis scale tween that runs
    /// at the same time.
    /// </summary>
    public static Tween<Vector3> TweenScale(this Transform transform, Vector3 to, float seconds) =>
        new ValueTween<Transform, Vector3>(transform, ValueKind.Vector3, static t => t.LocalScale, static (t, v) => t.LocalScale = v, to, seconds);

    /// <summary>
    /// Stretches one axis and keeps the present Y and Z: a scale of (1, 1, 1) taken to 2 ends as
    /// (2, 1, 1).
    /// </summary>
    public static Tween<float> TweenScaleX(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.LocalScale.X, static (t, v) => t.LocalScale = t.LocalScale with { X = v }, to, seconds);

    public static Tween<float> TweenScaleY(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.LocalScale.Y, static (t, v) => t.LocalScale = t.LocalScale with { Y = v }, to, seconds);

    public static Tween<float> TweenScaleZ(this Transform transform, float to, float seconds) =>
        Number(transform, static t => t.LocalScale.Z, static (t, v) => t.LocalScale = t.LocalScale with { Z = v }, to, seconds);

    /// <summary>
    /// Shared by the single-axis tweens, which animate a plain float. The write delegate must put
    /// that number back into the whole vector, since the property is set as one value; it should
    /// read the vector afresh instead of keeping an old copy, or it would undo changes on the other
    /// axes.
    /// </summary>
    private static ValueTween<Transform, float> Number(
        Transform transform, Func<Transform, float> read, Action<Transform, float> write, float to, float seconds) =>
        new(transform, ValueKind.Number, read, write, to, seconds);
}
