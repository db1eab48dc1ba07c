/*
 * Takes end times of boosts and offers the time left as values to subscribe to; Setup must be
 * called for them to count down.
 */
namespace Quandrel.GrillRush.Boosters;

using Quandrel.Utils;
using R3;

/// <summary>Counts the boosts down for those who show them.</summary>
public interface IBoosterUIController
{
    void SetCapacityBoosterEndtimeForBooster(DateTime endTime);

    void SetMovementSpeedEndTimeForBooster(DateTime endTime);

    void Setup();

    ReadOnlyReactiveProperty<Option<TimeAndTotal>> CapacityBoosterDurration { get; }

    ReadOnlyReactiveProperty<Option<TimeAndTotal>> SpeedBoosterDurration { get; }
}
