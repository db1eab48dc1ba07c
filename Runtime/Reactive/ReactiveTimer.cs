/*
 * Keeps its due time in seconds of the world's clock and joins ReactiveLoop, which calls Tick each
 * frame until it returns false. Infinity means never, for due time and period alike.
 */
namespace Quandrel.Runtime;

/// <summary>A timer that counts game time and rings inside the frame.</summary>
internal sealed class ReactiveTimer(World world, TimerCallback callback, object? state) : ITimer
{
    private double due = double.PositiveInfinity, period;
    private bool isListed;

    public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
    {
        due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : world.Clock.Time + dueTime.TotalSeconds;
        period = newPeriod <= TimeSpan.Zero ? double.PositiveInfinity : newPeriod.TotalSeconds;
        // Listed only once, or it would tick twice a frame.
        if (isListed || double.IsInfinity(due)) return true;
        isListed = true;
        world.Get<ReactiveLoop>().Add(this);
        return true;
    }

    /// <summary>False once nothing more is to come.</summary>
    public bool Tick(double time)
    {
        if (time >= due)
        {
            // Moved on before the callback, so that a Change made there prevails. Due 2 with
            // period 0.5 becomes 2.5; without a period, infinity.
            due += period;
            try { callback(state); }
            catch (Exception error) { Log.Error(error, "A timer of a stream"); }
        }

        return isListed = !double.IsInfinity(due);
    }

    public void Dispose() => due = double.PositiveInfinity;

    public ValueTask DisposeAsync()
    {
        Dispose();
        return default;
    }
}
