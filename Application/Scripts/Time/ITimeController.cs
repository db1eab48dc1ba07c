namespace Quandrel.Application.Time;

/// <summary>The present date and time, for everything that goes on while nobody plays.</summary>
public interface ITimeController
{
    DateTime UtcNow { get; }

    /// <summary>Where a calendar day of the player counts.</summary>
    DateTime LocalNow { get; }
}
