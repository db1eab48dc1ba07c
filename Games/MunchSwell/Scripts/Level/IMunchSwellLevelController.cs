namespace Quandrel.MunchSwell.Level;

using Quandrel.MunchSwell.Configs;
using Quandrel.Utils;

/// <summary>One level, in the order in which its operations are called.</summary>
public interface IMunchSwellLevelController
{
    IMunchSwellLevelState LevelState { get; }

    void Initialize(IMunchSwellLevelEngine levelEngine, IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig, string selectedSkinId);

    Task LoadLevel(
        Option<ISoundsConfig> soundsConfig, IMunchSwellLevelConfig levelConfig, IMunchSwellConfig config, IMunchSwellQueries queries,
        CancellationToken ct);

    /// <summary>The countdown begins.</summary>
    void ActivateLevel(CancellationToken ct);

    void SetLevelPause(bool paused);

    /// <param name="amount">Seconds.</param>
    void AddTime(int amount);

    bool IsTimeEnded { get; }

    /// <summary>Puts the arena in the place of the level.</summary>
    Task LoadBoss(IMunchSwellLevelConfig levelConfig, CancellationToken ct);

    /// <summary>The end of a level without a boss.</summary>
    Task DisposeLevel(CancellationToken ct);

    void AttackPlayer();

    void RemoveBoss();
}
