namespace Quandrel.GrillRush.Economy;

/// <summary>A station that does something again and again.</summary>
public interface ITickTimeable
{
    /// <summary>Lets time pass; true when it is due once more.</summary>
    bool TickTime(TimeSpan deltaTime);

    TimeSpan Interval { get; }
}
