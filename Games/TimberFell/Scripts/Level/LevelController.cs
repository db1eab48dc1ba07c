/*
 * Derives the level in play from the stored count of completed levels, loads its config and has
 * the engine build it. The cached config then supplies the rewards and the completion share until
 * it is released by an unload, the next load or Dispose. Progress combines the logs sold, known to
 * the economy, with the logs possible, known to the trees. LoadCurrentLevel also finds the engine,
 * so questions that need it get fallback answers before that.
 */
namespace Quandrel.TimberFell.Level;

using Quandrel.AddressableResources;
using Quandrel.Application.SaveState;
using Quandrel.Shared.SceneEngines;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Trees;
using Quandrel.Utils;
using R3;

/// <summary>Plays the list of levels over and over; each pass is a season.</summary>
public sealed class LevelController(
    ISceneEnginesController sceneEnginesController,
    ISaveStateController saveStateController,
    ITreeController treeController,
    IEconomyController economyController) : ILevelController, IDisposable
{
    private readonly ReactiveProperty<int> _currentLevel = new(0);
    private Option<ILevelEngine> _levelEngine;
    /// <summary>
    /// Owned by this class: ReleaseConfig has to dispose of it before it is replaced.
    /// </summary>
    private Option<IDisposableAsset<ILevelConfig>> _cachedLevelConfig;

    /// <summary>
    /// With 5 levels this is true at 4 or 9 completed ones, as both leave a remainder of 4. An
    /// empty list gives false.
    /// </summary>
    public bool IsCurrentLevelLastInSeason =>
        AskOfCompletedLevels(static (completed, levels) => levels.LevelCount > 0 && completed % levels.LevelCount == levels.LevelCount - 1);

    public bool IsCurrentLevelLastBeforeReferenceStrengthUpdate => AskOfCompletedLevels(static (completed, levels) =>
    {
        // An interval below 1 counts as 1, which avoids a division by zero and makes every level
        // the last before an update. With an interval of 3 the answer is true at 2, 5 and 8
        // completed levels.
        int interval = Math.Max(levels.StrengthUpdateInterval, 1);
        return completed % interval >= interval - 1;
    });

    public Option<LevelRewards> LevelRewards => Config.Map(static config => config.LevelRewards);

    public Observable<float> LevelProgress =>
        treeController.TotalPossibleLogCount.CombineLatest(economyController.CurrentLevelSoldLogs,
            (possible, sold) => CalculateLevelProgress(sold, possible));

    public float CurrentLevelProgress =>
        CalculateLevelProgress(economyController.CurrentLevelSoldLogs.CurrentValue, treeController.TotalPossibleLogCount.CurrentValue);

    public ReadOnlyReactiveProperty<int> CurrentLevelIndex => _currentLevel;

    /// <summary>
    /// Without an engine the number is so large that no reward comes within reach.
    /// </summary>
    public int RewardsEveryXLevels => _levelEngine.Match(static engine => engine.RewardsEveryXLevels, static () => int.MaxValue);

    private Option<ILevelConfig> Config => _cachedLevelConfig.FlatMap(static asset => asset.Asset);

    public async Task LoadCurrentLevel(CancellationToken ct)
    {
        if (!_levelEngine.HasValue) _levelEngine = sceneEnginesController.GetEngineAtSceneRoot<ILevelEngine>();
        foreach (var engine in _levelEngine)
        {
            int completed = saveStateController.GetCompletedTimberFellLevels(), count = engine.LevelCollectionConfig.LevelCount;
            // With 12 levels completed and 5 in the list, index 2 is played. The check for an
            // empty list avoids a remainder by zero.
            _currentLevel.Value = count > 0 ? completed % count : completed;
            foreach (var loading in engine.LevelCollectionConfig.LoadLevelConfig(_currentLevel.Value, ct)) await LoadLevel(engine, loading, ct);
        }
    }

    public Task UnloadCurrentLevel(CancellationToken ct)
    {
        ReleaseConfig();
        foreach (var engine in _levelEngine) engine.UnloadCurrentLevel();
        return Task.CompletedTask;
    }

    public void Dispose() => ReleaseConfig();

    private async Task LoadLevel(ILevelEngine engine, Task<IDisposableAsset<ILevelConfig>> loading, CancellationToken ct)
    {
        // The old config goes before the new one arrives, so in between there are no rewards and
        // the completion share counts as 1.
        ReleaseConfig();
        _cachedLevelConfig = (await loading).ToOption();
        foreach (var config in Config) await engine.LoadLevel(config, ct);
    }

    private void ReleaseConfig()
    {
        foreach (var config in _cachedLevelConfig) config.Dispose();
        // Clearing the field keeps a later release, such as Dispose after an unload, from
        // disposing of the same asset twice.
        _cachedLevelConfig = default;
    }

    /// <summary>
    /// With 100 possible logs and a share of 0.9, 45 sold give 0.5 and 90 give 1; selling more goes
    /// beyond 1. No possible logs give 0 rather than a division by zero.
    /// </summary>
    private float CalculateLevelProgress(int soldLogs, int possibleLogs) =>
        possibleLogs < 1 ? 0 : soldLogs / (Config.Match(static config => config.CompletionFactor, static () => 1) * possibleLogs);

    /// <summary>
    /// Needs both the engine and a stored record; if either is missing, the answer is false.
    /// </summary>
    private bool AskOfCompletedLevels(Func<int, ILevelCollectionConfig, bool> question)
    {
        foreach (var (engine, record) in (_levelEngine, saveStateController.GetTimberFellSaveState()).Join())
            return question(record.CompletedLevelCount, engine.LevelCollectionConfig);
        return false;
    }
}
