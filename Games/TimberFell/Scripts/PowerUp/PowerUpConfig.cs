/*
 * Holds the boost lengths as authored minutes and hands them out as time spans; the default 0.5
 * gives 30 seconds.
 */
namespace Quandrel.TimberFell.PowerUp;

using Quandrel.Application.Scripts.Utils;

/// <summary>The authored durations.</summary>
public sealed class PowerUpConfig : IPowerUpConfig
{
    public float _choppingSpeedUpDurationMinutes = 0.5f;
    public float _movementSpeedUpDurationMinutes = 0.5f;

    public TimeSpan ChoppingSpeedUpDuration => _choppingSpeedUpDurationMinutes.Minutes();
    public TimeSpan MovementSpeedUpDuration => _movementSpeedUpDurationMinutes.Minutes();
}
