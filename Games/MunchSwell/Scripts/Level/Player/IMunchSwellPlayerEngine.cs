namespace Quandrel.MunchSwell.Level.Player;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The creature in the scene.</summary>
public interface IMunchSwellPlayerEngine
{
    /// <summary>The player has touched the stick since the level was set up.</summary>
    bool HasMovedSinceLoad { get; set; }

    /// <summary>With the volume.</summary>
    event Action<SoundClip, float>? PlaySoundEvent;

    event Action? LightHapticsEvent;

    void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig);

    void Initialize(
        IMunchSwellLevelState levelState, IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig,
        IEngineMunchSwellLevelController levelController,
        IHatsController hatsController);

    VirtualCamera PlayerCamera { get; }
    VirtualCamera BossCamera { get; }

    /// <summary>What a boost adds to the speed, as a share of it.</summary>
    float SpeedAddonMultiplier { get; set; }

    VirtualCamera InitialCamera { get; }

    void MovementEnded(Vector2 direction);

    void MovementStarted(Vector2 direction);

    void MovementChanged(Vector2 direction);

    void ResetPlayerPosition();

    void OnPlayerLevelChange(int level);

    void HideUi();

    void PlayerDeadAnimation();

    /// <summary>Raises the boss fight's camera behind a giant.</summary>
    void CheckBossCameraAngle();
}
