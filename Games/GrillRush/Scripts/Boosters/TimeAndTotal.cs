namespace Quandrel.GrillRush.Boosters;

/// <summary>What is left of a boost, and of how much.</summary>
public readonly record struct TimeAndTotal(TimeSpan Duration, TimeSpan Total)
{
    public TimeAndTotal(TimeSpan duration) : this(duration, duration) { }
}
