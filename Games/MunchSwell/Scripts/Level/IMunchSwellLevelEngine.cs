namespace Quandrel.MunchSwell.Level;

using Quandrel.Application.Hats;
using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The scene side of a level: what can be eaten, and whom it is thrown at.</summary>
public interface IMunchSwellLevelEngine
{
    Task LoadLevel(
        IMunchSwellLevelConfig levelConfig, IMunchSwellConfig config, IMunchSwellLevelState levelState, IMunchSwellQueries queries,
        IHatsController hatsController, CancellationToken ct);

    void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig);

    /// <summary>With the volume.</summary>
    event Action<SoundClip, float>? PlaySoundEvent;

    event Action? LightHapticsEvent;

    /// <summary>What was eaten stays.</summary>
    Task DisposeLevel(CancellationToken ct);

    void LoadBoss(IMunchSwellLevelConfig levelConfig);

    void AttackPlayer();

    void RemoveBoss();

    /// <param name="die">It is the last throw that the boss can take.</param>
    void FireAtBoss(bool die);

    void OnPlayerLevelChange(int playerLevel);

    int GetEatenBlocksCount();

    /// <summary>Something is left that the creature can eat at its present size, or has in its mouth.</summary>
    bool HasFood { get; }

    /// <summary>Nothing is left but crumbs that are not worth the way.</summary>
    bool IsAllEaten { get; }
}
