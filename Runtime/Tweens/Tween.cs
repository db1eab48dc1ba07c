namespace Quandrel.Runtime;

/// <summary>
/// Something that changes evenly over game time. It plays by itself from the next tween phase on and ends exactly on its target.
/// It dies with the object that it moves.
/// </summary>
public abstract class Tween
{
    /// <summary>Frames add up to a duration only almost; a thousandth of a frame early counts as there.</summary>
    protected const double Tolerance = 1e-5;

    private enum State { Playing, Paused, Ended }

    private State state;
    private double position = -1;       // seconds since its start, delay and loops included; below 0: not begun
    private RuntimeObject? moved, tie;  // it is gone with either
    private TaskCompletionSource? end;
    private bool begun;

    private protected Tween()
    {
        World.Current.Get<TweenSystem>().Add(this);
    }

    /// <summary>What it changes; the handle for stopping or completing by target.</summary>
    public object? Target { get; private set; }

    /// <summary>Under way or paused, and what it moves still exists.</summary>
    public bool IsActive => state != State.Ended && !IsOrphaned;

    public bool IsPlaying => state == State.Playing && !IsOrphaned;

    /// <summary>Seconds of one loop.</summary>
    public float Duration { get; private protected set; }

    /// <summary>Seconds from start to end with delay and loops; infinite for an endless one.</summary>
    public double TotalSeconds => Rounds < 0 ? double.PositiveInfinity : StartDelay + (double)Duration * Rounds;

    /// <summary>Seconds since it was started.</summary>
    public double Elapsed => Math.Max(position, 0);

    internal Sequence? Owner { get; set; }
    internal float StartDelay { get; set; }
    internal int Rounds { get; set; } = 1;
    internal bool Returns { get; set; }
    internal Action? Started, Updated, Completed, Killed;
    internal Func<float, float>? Shape;
    internal Ease Easing;

    /// <summary>What it moves is gone.</summary>
    internal virtual bool IsOrphaned => IsGone(moved) || IsGone(tie);

    /// <summary>Its duration still stands for a speed in units a second.</summary>
    internal bool CountsSpeed { get; set; }

    /// <summary>It moves with the physics steps instead of the frames.</summary>
    internal bool OnSteps { get; set; }

    internal bool IsAtEnd => position >= TotalSeconds;
    internal double Position => position;

    // ---- steering --------------------------------------------------------------------------------------------------

    public void Pause()
    {
        if (state == State.Playing) state = State.Paused;
    }

    public void Play()
    {
        if (state == State.Paused) state = State.Playing;
    }

    /// <summary>Back to the start, and waits there.</summary>
    public void Rewind()
    {
        if (!IsActive) return;
        Seek(-1, silent: true);
        state = State.Paused;
    }

    public void Restart()
    {
        Rewind();
        Play();
    }

    /// <summary>Jumps to the end, with all callbacks on the way. An endless one has no end and plays on.</summary>
    public void Complete()
    {
        if (!IsActive || Rounds < 0) return;
        Play();
        if (IsAtEnd) return;        // one of its callbacks asks for what is happening already
        Measure();
        GoTo(TotalSeconds);
    }

    /// <summary>Stops where it is.</summary>
    public void Kill() => End();

    /// <summary>To await: ends when the tween ends or is killed, at once when it is over already. Cancelling kills the tween.</summary>
    public async Task Finished(CancellationToken ct = default)
    {
        if (!IsActive) return;
        var over = end ??= new();
        using var registration = ct.UnsafeRegister(static tween => ((Tween)tween!).Kill(), this);
        await over.Task;
        ct.ThrowIfCancellationRequested();
    }

    // ---- playing ---------------------------------------------------------------------------------------------------

    internal void Aim(object target)
    {
        Target = target;
        (moved, tie) = (tie, target is Transform transform ? transform.Object : target as RuntimeObject);
    }

    /// <summary>Plays on; false when it is over.</summary>
    internal bool Advance(double seconds)
    {
        if (Owner is not null || state == State.Ended) return false;
        if (IsOrphaned)
        {
            End();
            return false;
        }

        if (state == State.Paused) return true;
        GoTo(Math.Max(position, 0) + seconds);
        return !HasEnded;
    }

    private void GoTo(double to)
    {
        try
        {
            Seek(to, silent: false);
            if (state == State.Playing && IsAtEnd) End();
        }
        catch (Exception error)
        {
            Log.Error(error, $"A tween of {Target ?? "a value"}");
            End();
        }
    }

    /// <summary>Goes to a moment, forwards or backwards. Below 0 is the state before the start.</summary>
    internal void Seek(double to, bool silent)
    {
        if (state == State.Ended || IsOrphaned) return;
        if (to >= StartDelay - Tolerance) to = Math.Max(to, StartDelay);
        if (to >= StartDelay && !begun)
        {
            begun = true;
            Begin();
            if (!silent) Started?.Invoke();
            if (HasEnded) return;
        }

        double total = TotalSeconds;
        if (to >= total - Tolerance) to = total;
        bool arrives = to >= total && position < total, waits = to < StartDelay && position < StartDelay;
        position = to < 0 ? -1 : to;
        if (!begun || waits) return;        // played again, it leaves its object to others until its turn comes

        double local = to - StartDelay;
        if (local < 0)
        {
            if (!silent) Show(0, 0, silent);        // for the calls on its way back
            Reset();
        }
        else if (Duration <= 0) Show(Rounds < 0 ? Round + 1 : Rounds - 1, 1, silent);
        else
        {
            int round = (int)Math.Min((local + Tolerance) / Duration, int.MaxValue);
            if (Rounds > 0 && round >= Rounds) round = Rounds - 1;
            Show(round, Math.Clamp((local - round * (double)Duration) / Duration, 0, 1), silent);
        }

        if (silent) return;
        Updated?.Invoke();
        if (arrives && IsAtEnd && !HasEnded) Completed?.Invoke();
    }

    /// <summary>Turns a speed into a duration, as soon as the way is known.</summary>
    internal virtual void Measure() { }

    private protected bool HasEnded => state == State.Ended;

    private protected bool HasBegun => begun && position >= 0;

    private protected void StartOver() => position = StartDelay;

    private protected int Round { get; set; }

    /// <summary>Reads the present value, once, when it starts to move.</summary>
    private protected abstract void Begin();

    /// <summary>Back to how everything was before it began.</summary>
    private protected abstract void Reset();

    /// <summary>Shows a moment of a loop: 0 is the loop's start, 1 its end.</summary>
    private protected abstract void Show(int round, double share, bool silent);

    /// <summary>What it, or a part of it, swings in the same way as another one and has not brought to rest.</summary>
    internal virtual SwingTween? FindSwing(SwingTween like) => null;

    /// <summary>Ends what plays inside it, so that whoever waits for a part is told too.</summary>
    private protected virtual void EndParts() { }

    private static bool IsGone(RuntimeObject? item) => item == null && !ReferenceEquals(item, null);

    private protected float Eased(float share) => Shape is { } shape ? shape(share) : Easing.At(share);

    private void End()
    {
        if (state == State.Ended) return;
        state = State.Ended;
        EndParts();
        try { Killed?.Invoke(); }
        catch (Exception error) { Log.Error(error, $"The end of a tween of {Target ?? "a value"}"); }
        end?.TrySetResult();
    }
}
