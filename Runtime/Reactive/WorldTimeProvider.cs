namespace Quandrel.Runtime;

/// <summary>Gives reactive streams the scaled game time of the world that is played on their thread.</summary>
internal sealed class WorldTimeProvider : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => World.Current.Clock.Zone;

    public override DateTimeOffset GetUtcNow() => new(DateTime.SpecifyKind(Clock.UtcNow, DateTimeKind.Utc));

    public override long GetTimestamp() => (long)(World.Current.Clock.Time * TimeSpan.TicksPerSecond);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new ReactiveTimer(World.Current, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }
}
