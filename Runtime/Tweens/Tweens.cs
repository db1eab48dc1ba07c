namespace Quandrel.Runtime;

/// <summary>Tweens of plain values, sequences, and everything that is done to all tweens of a target.</summary>
public static class Tweens
{
    /// <summary>An empty sequence, to be filled in the same breath.</summary>
    public static Sequence Sequence() => new();

    /// <summary>Hands every value on the way to a function, the last one exactly <paramref name="to"/>.</summary>
    public static Tween<float> Number(float from, float to, float seconds, Action<float> show) => Plain(ValueKind.Number, from, to, seconds, show);

    /// <summary>Counts in whole numbers; the function hears only of changes.</summary>
    public static Tween<int> Count(int from, int to, float seconds, Action<int> show)
    {
        int? shown = null;
        return Plain(ValueKind.Count, from, to, seconds, value =>
        {
            if (shown == value) return;
            shown = value;
            show(value);
        });
    }

    public static Tween<Rgba> Colour(Rgba from, Rgba to, float seconds, Action<Rgba> show) => Plain(ValueKind.Colour, from, to, seconds, show);

    /// <summary>Calls back after some game time.</summary>
    public static Sequence After(float seconds, Action call) => Sequence().Wait(seconds).Call(call);

    /// <summary>A tween of any property: <c>lamp.Tween(ValueKind.Number, l => l.Glow, (l, v) => l.Glow = v, 1, 0.3f)</c>.</summary>
    public static Tween<T> Tween<TTarget, T>(
        this TTarget target, ValueKind<T> kind, Func<TTarget, T> read, Action<TTarget, T> write, T to, float seconds)
        where TTarget : class where T : struct =>
        new ValueTween<TTarget, T>(target, kind, read, write, to, seconds);

    /// <summary>Stops all tweens of a target, where they are or at their end. Those inside a sequence belong to the sequence.</summary>
    public static int Kill(object target, bool complete = false) =>
        All.ForEach(target, complete ? static tween => { tween.Complete(); tween.Kill(); }
    : static tween => tween.Kill());

    /// <summary>Jumps all tweens of a target to their end; endless ones play on.</summary>
    public static int Complete(object target) => All.ForEach(target, static tween => tween.Complete());

    public static int Pause(object target) => All.ForEach(target, static tween => tween.Pause());

    public static int Play(object target) => All.ForEach(target, static tween => tween.Play());

    public static int Rewind(object target) => All.ForEach(target, static tween => tween.Rewind());

    public static bool IsTweening(object target) => All.ForEach(target, static _ => { }) > 0;

    public static int KillTweens(this Transform target, bool complete = false) => Kill(target, complete);

    public static int KillTweens(this RuntimeObject target, bool complete = false) => Kill(target, complete);

    public static int CompleteTweens(this Transform target) => Complete(target);

    public static int CompleteTweens(this RuntimeObject target) => Complete(target);

    private static TweenSystem All => World.Current.Get<TweenSystem>();

    private static Tween<T> Plain<T>(ValueKind<T> kind, T from, T to, float seconds, Action<T> show) where T : struct
    {
        var tween = new ValueTween<Reading<T>, T>(
            new(show), kind, static reading => reading.Value, static (reading, value) => reading.Show(value), to, seconds);
        tween.StartAt(from);
        return tween;
    }

    /// <summary>A value that stands nowhere else.</summary>
    private sealed class Reading<T>(Action<T> show)
    {
        public T Value { get; private set; } = default!;

        public void Show(T value)
        {
            Value = value;
            show(value);
        }
    }
}
