namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Movements with a character of their own: jumps, punches, shakes and paths.</summary>
public static class ActionTweens
{
    /// <summary>Hops to a point in the world; a negative height dips.</summary>
    public static Tween<Vector3> TweenJump(this Transform transform, Vector3 to, float height, float seconds, int count = 1) =>
        new JumpTween(transform, static t => t.Position, static (t, v) => t.Position = v, to, height, count, seconds);

    /// <summary>Hops to a point in the space of its parent, which may move meanwhile.</summary>
    public static Tween<Vector3> TweenLocalJump(this Transform transform, Vector3 to, float height, float seconds, int count = 1) =>
        new JumpTween(transform, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, to, height, count, seconds);

    /// <summary>Swells and comes to rest. Vibrato: swings a second; elasticity: how far it swings to the other side, 0..1.</summary>
    public static Tween<Vector3> TweenPunchScale(this Transform transform, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        new SwingTween(transform, static t => t.LocalScale, static (t, v) => t.LocalScale = v,
            SwingTween.Punch(by, seconds, vibrato, elasticity), seconds);

    public static Tween<Vector3> TweenPunchPosition(this Transform transform, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        new SwingTween(
            transform, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, SwingTween.Punch(by, seconds, vibrato, elasticity),
            seconds);

    /// <summary>Rocks by degrees and comes to rest.</summary>
    public static Tween<Vector3> TweenPunchRotation(this Transform transform, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1) =>
        new SwingTween(transform, static t => t.LocalAngles, static (t, v) => t.LocalAngles = v,
            SwingTween.Punch(by, seconds, vibrato, elasticity), seconds);

    /// <summary>Trembles about its place, ever less.</summary>
    public static Tween<Vector3> TweenShakePosition(this Transform transform, Vector3 by, float seconds, int vibrato = 10) =>
        new SwingTween(transform, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, SwingTween.Shake(by, seconds, vibrato), seconds);

    public static Tween<Vector3> TweenShakeRotation(this Transform transform, Vector3 by, float seconds, int vibrato = 10) =>
        new SwingTween(transform, static t => t.LocalAngles, static (t, v) => t.LocalAngles = v, SwingTween.Shake(by, seconds, vibrato), seconds);

    /// <summary>Moves through points in the world at an even pace, on a smooth curve or on straight lines.</summary>
    public static Tween<Vector3> TweenPath(this Transform transform, ReadOnlySpan<Vector3> points, float seconds, bool smooth = true) =>
        new PathTween(transform, static t => t.Position, static (t, v) => t.Position = v, points, seconds, smooth);
}
