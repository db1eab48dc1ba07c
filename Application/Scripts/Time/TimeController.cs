/*
 * Passes both times on from the runtime's Clock, keeping nothing itself.
 */
namespace Quandrel.Application.Time;

using Quandrel.Runtime;

/// <inheritdoc/>
public sealed class TimeController : ITimeController
{
    public DateTime UtcNow => Clock.UtcNow;

    public DateTime LocalNow => Clock.LocalNow;
}
