namespace Quandrel.Runtime;

/// <summary>
/// What a running wait needs. Used again once both its queue and its awaiter have let go of it, so that waiting makes no garbage.
/// </summary>
internal sealed class WaitSource
{
    private const int Pending = 0, Done = 1, Cancelled = 2, Failed = 3;
    private static readonly Action<object?> CancelCallback = static source => ((WaitSource)source!).End(Cancelled);

    public Action? Continuation;
    private readonly Stack<WaitSource> pool;
    private double due;
    private long begun;
    private Func<bool>? condition;
    private CancellationToken token;
    private CancellationTokenRegistration registration;
    private Exception? failure;
    private int state, holders;

    public WaitSource(Stack<WaitSource> pool) => this.pool = pool;

    /// <summary>Changes when its result is taken, so that a second awaiter is noticed.</summary>
    public int Use { get; private set; }

    public bool IsOver => state != Pending;

    public void Begin(long frame, double dueTime, Func<bool>? until, CancellationToken ct)
    {
        (begun, due, condition, token) = (frame, dueTime, until, ct);
        (state, holders, failure, Continuation) = (Pending, 2, null, null);
        registration = ct.CanBeCanceled ? ct.UnsafeRegister(CancelCallback, this) : default;
    }

    /// <summary>A wait is tested once a frame, never in the frame in which it began.</summary>
    public bool IsDue(long frame, double time)
    {
        if (frame <= begun || time < due) return false;
        if (condition is null) return true;
        try { return condition(); }
        catch (Exception error)
        {
            failure = error;
            return true;
        }
    }

    public void Finish() => End(failure is null ? Done : Failed);

    public void TakeResult()
    {
        Use++;
        int result = state;
        var (error, ct) = (failure, token);
        registration.Dispose();
        Release();
        if (result == Cancelled) throw new OperationCanceledException(ct);
        if (result == Failed) System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(error!);
    }

    public void Release()
    {
        if (--holders > 0) return;
        (condition, failure, Continuation, registration, token) = (null, null, null, default, default);
        pool.Push(this);
    }

    private void End(int how)
    {
        if (state != Pending) return;
        state = how;
        var next = Continuation;
        Continuation = null;
        next?.Invoke();
    }
}
