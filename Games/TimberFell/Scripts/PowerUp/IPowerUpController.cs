namespace Quandrel.TimberFell.PowerUp;

using System.Numerics;
using Quandrel.Utils;
using R3;

/// <summary>The two boosts, which run on while nobody plays, and what brings them.</summary>
public interface IPowerUpController
{
    ReadOnlyReactiveProperty<bool> IsStrengthUpActive { get; }
    ReadOnlyReactiveProperty<bool> IsSpeedUpActive { get; }

    /// <summary>What was left of the boost when it was last begun or lengthened in this visit.</summary>
    ReadOnlyReactiveProperty<Option<TimeSpan>> SpeedUpDuration { get; }

    ReadOnlyReactiveProperty<Option<TimeSpan>> StrengthUpDuration { get; }

    Option<IPowerUpConfig> PowerUpConfig { get; }

    void SetupAfterSceneLoad();

    void SpawnPowerUp(PowerUpType type, Vector3 position);

    void CollectPowerUp(IPowerUp powerUp);

    /// <summary>Begins the boost, or lengthens it.</summary>
    void ActivateStrengthUp();

    void ActivateSpeedUp();

    /// <summary>The time by which the boosts end: it stands still while they rest.</summary>
    DateTime BoostTime { get; }

    /// <summary>Until it is disposed, no boost runs: something covers the wood.</summary>
    IDisposable Rest();

    /// <summary>Between two levels no boost runs out.</summary>
    void SetHeld(bool areHeld);
}
