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
}
