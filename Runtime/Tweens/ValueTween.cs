/*
 * Moves a property from a start to a goal by mixing the two and handing the result to a write
 * function. Begin reads the start unless it was set before, and settles the goal from a function,
 * an offset or a fixed value. Measure has to come before that, because Duration may hold a speed
 * until both ends are known.
 */
namespace Quandrel.Runtime;

/// <summary>A tween of a property of some object, read and written through two functions.</summary>
internal class ValueTween<TTarget, T> : Tween<T> where TTarget : class where T : struct
{
    private protected readonly TTarget Item;
    private protected readonly ValueKind<T> Kind;
    private readonly Func<TTarget, T> read;
    private readonly Action<TTarget, T> write;
    private Func<TTarget, T>? goal;
    private bool added;
    private float speed;

    /// <param name="goal">Tells the target value when the tween starts to move; otherwise it is <paramref name="to"/>.</param>
    /// <param name="added">The target value is counted from the start value.</param>
    public ValueTween(TTarget item, ValueKind<T> kind, Func<TTarget, T> read, Action<TTarget, T> write, T to, float seconds,
        Func<TTarget, T>? goal = null, bool added = false)
    {
        (Item, Kind, this.read, this.write, this.goal, this.added) = (item, kind, read, write, goal, added);
        Goal = to;
        Duration = MathF.Max(seconds, 0);
        Easing = Ease.OutQuad;
        Aim(item);
    }

    private protected override void Write(T value) => write(Item, value);

    private protected bool Writes(ValueTween<TTarget, T> other) => write == other.write;

    /// <summary>
    /// Turns a speed into seconds once: a Duration of 4 over a distance of 10 becomes 2.5. Clearing
    /// CountsSpeed keeps a second call from dividing again.
    /// </summary>
    internal override void Measure()
    {
        if (!CountsSpeed) return;
        CountsSpeed = false;
        speed = Duration;
        var start = HasStart ? Start : read(Item);
        Duration = TimeFor(start, GoalFrom(start));
    }

    public override void Redirect(T to)
    {
        // Saves the speed first, so that Duration can be worked out anew for the new way; a tween
        // given in seconds keeps its full Duration.
        Measure();
        (Start, HasStart, Goal, goal, added) = (read(Item), true, to, null, false);
        if (speed > 0) Duration = TimeFor(Start, to);
        StartOver();
    }

    private float TimeFor(T from, T to) => speed > 0 ? Kind.Distance(from, to) / speed : 0;

    private protected override void Begin()
    {
        Measure();
        if (!HasStart) Start = read(Item);
        Goal = GoalFrom(Start);
    }

    private T GoalFrom(T start) => goal is not null ? goal(Item) : added ? Kind.Add(start, Goal) : Goal;

    private protected override void Reset() => Write(Start);

    private protected override void Show(int round, double share, bool silent)
    {
        Round = round;
        // Odd rounds run backwards when Returns is set: a share of 0.25 in round 1 shows 0.75.
        Write(At((float)(Returns && (round & 1) == 1 ? 1 - share : share)));
    }

    private protected virtual T At(float share)
    {
        float way = Eased(share);
        // The ends skip Mix, so the last value is the goal exactly, without rounding.
        return way == 1 ? Goal : way == 0 ? Start : Kind.Mix(Start, Goal, way);
    }
}
