/*
 * Keeps the time left of the capacity and the speed boost for the display. A setter starts a boost
 * with its full length as the total, and the loop begun by Setup then refreshes both values once
 * per cycle from the end times in the save state. The loop runs until the cancellation token given
 * to the constructor stops it.
 */
namespace Quandrel.GrillRush.Boosters;

using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IBoosterUIController"/>
public sealed class BoosterUIController(
        ITimeController timeController, ISaveStateController saveStateController, CancellationToken cancellationToken)
    : IBoosterUIController
{
    private const float Cycle = 1;

    private readonly ReactiveProperty<Option<TimeAndTotal>> _capacityBoosterDuration = new(), _speedBoosterDuration = new();

    public ReadOnlyReactiveProperty<Option<TimeAndTotal>> CapacityBoosterDurration => _capacityBoosterDuration;
    public ReadOnlyReactiveProperty<Option<TimeAndTotal>> SpeedBoosterDurration => _speedBoosterDuration;

    /// <summary>
    /// The one-argument constructor makes the time left the total as well, so a boost begins full.
    /// </summary>
    public void SetCapacityBoosterEndtimeForBooster(DateTime endTime) =>
        _capacityBoosterDuration.Value = new(new TimeAndTotal(endTime - timeController.UtcNow));

    public void SetMovementSpeedEndTimeForBooster(DateTime endTime) =>
        _speedBoosterDuration.Value = new(new TimeAndTotal(endTime - timeController.UtcNow));

    public void Setup() => CountDown(cancellationToken).Forget();

    private async Task CountDown(CancellationToken ct)
    {
        while (true)
        {
            Refresh(_capacityBoosterDuration, GrillRusherConsts.CARRYING_CAPACITY_POWERUP);
            Refresh(_speedBoosterDuration, GrillRusherConsts.MOVEMENT_SPEED_POWERUP);
            await Wait.Seconds(Cycle, ct);
        }
    }

    /// <summary>Only a boost that was started in this visit is shown.</summary>
    private void Refresh(ReactiveProperty<Option<TimeAndTotal>> shown, string boosterType)
    {
        // Join yields a pair only if the save has an end time and a value is already shown;
        // otherwise the body is skipped and nothing changes.
        foreach (var (end, current) in (saveStateController.GetBoosterByType(boosterType), shown.Value).Join())
        {
            var left = end - timeController.UtcNow;
            // The total is carried over while the time left shrinks: 15 seconds into a boost of 60
            // the value is 45 of 60. At zero or below it becomes empty, and later rounds leave it
            // so until a setter is called.
            shown.Value = left > TimeSpan.Zero ? new(new TimeAndTotal(left, current.Total)) : default;
        }
    }
}
