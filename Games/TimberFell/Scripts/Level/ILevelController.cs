namespace Quandrel.TimberFell.Level;

using Quandrel.Utils;
using R3;

/// <summary>Which level is played, how far it is, and what comes after it.</summary>
public interface ILevelController
{
    Task LoadCurrentLevel(CancellationToken ct);

    Task UnloadCurrentLevel(CancellationToken ct);

    /// <summary>To be asked before the level is counted as completed.</summary>
    bool IsCurrentLevelLastInSeason { get; }

    bool IsCurrentLevelLastBeforeReferenceStrengthUpdate { get; }

    Option<LevelRewards> LevelRewards { get; }

    /// <summary>From 1 on the player may leave.</summary>
    Observable<float> LevelProgress { get; }

    float CurrentLevelProgress { get; }

    /// <summary>The first level is 0.</summary>
    ReadOnlyReactiveProperty<int> CurrentLevelIndex { get; }

    int RewardsEveryXLevels { get; }
}
