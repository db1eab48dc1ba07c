namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What can be told to any tween while it is put together: <c>transform.TweenMove(to, 1).Ease(Ease.OutBack).Delay(0.2f)</c>.</summary>
public static class TweenOptions
{
    public static T Ease<T>(this T tween, Ease ease) where T : Tween
    {
        (tween.Easing, tween.Shape) = (ease, null);
        return tween;
    }

    /// <summary>An ease drawn by hand.</summary>
    public static T Ease<T>(this T tween, Curve curve) where T : Tween => tween.Ease(curve.At);

    public static T Ease<T>(this T tween, Func<float, float> shape) where T : Tween
    {
        tween.Shape = shape;
        return tween;
    }

    public static T Delay<T>(this T tween, float seconds) where T : Tween
    {
        tween.StartDelay = MathF.Max(seconds, 0);
        return tween;
    }

    /// <summary>Plays it several times, from the start each time or there and back.</summary>
    public static T Loops<T>(this T tween, int count, bool yoyo = false) where T : Tween
    {
        (tween.Rounds, tween.Returns) = (Math.Max(count, 1), yoyo);
        return tween;
    }

    /// <summary>Plays until it is killed or its object is destroyed.</summary>
    public static T Endless<T>(this T tween, bool yoyo = false) where T : Tween
    {
        (tween.Rounds, tween.Returns) = (-1, yoyo);
        return tween;
    }

    /// <summary>Reads the given seconds as a speed: units (or degrees) a second.</summary>
    public static T AtSpeed<T>(this T tween) where T : Tween
    {
        tween.CountsSpeed = true;
        return tween;
    }

    /// <summary>Moves with the physics steps: for bodies that push others.</summary>
    public static T OnPhysicsSteps<T>(this T tween) where T : Tween
    {
        tween.OnSteps = true;
        return tween;
    }

    /// <summary>Ties it to an object, component or transform: found by it, and gone with it.</summary>
    public static T For<T>(this T tween, object target) where T : Tween
    {
        tween.Aim(target);
        return tween;
    }

    /// <summary>When it begins to move, after its delay.</summary>
    public static T OnStart<T>(this T tween, Action call) where T : Tween
    {
        tween.Started += call;
        return tween;
    }

    /// <summary>After every change.</summary>
    public static T OnUpdate<T>(this T tween, Action call) where T : Tween
    {
        tween.Updated += call;
        return tween;
    }

    /// <summary>When it reaches its end; not when it is killed.</summary>
    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    /// <summary>When it is over, whether it came to its end or was killed.</summary>
    public static T OnKill<T>(this T tween, Action call) where T : Tween
    {
        tween.Killed += call;
        return tween;
    }
}
