/*
 * Loads the layout of the saved level and has the scene's level engine build it. LoadCurrentLevel
 * reads the index once, so the choice and the build agree even if the save changes while it waits.
 * The loaded asset is held until the next load or Dispose releases it.
 */
namespace Quandrel.FuseSprint.Levels;

using Quandrel.AddressableResources;
using Quandrel.Application.SaveState;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Takes the levels in their order, then draws from a pool: always the same one for the same level.</summary>
public sealed class LevelController(
    IAddressableResourcesProvider<ILevelConfig> _levelsConfigProvider,
    ISaveStateController _saveStateController,
    ISceneEnginesController _sceneEnginesController) : ILevelController, IDisposable
{
    private const int RANDOM_LEVEL_SEED_FACTOR = 525;

    private Option<IDisposableAsset<LevelLayout>> _currentLoadedLevelLayout;

    public int CurrentLevelIndex => _saveStateController.GetFuseSprintSaveState().GetLevelIndex();

    public async Task LoadCurrentLevel(CancellationToken ct)
    {
        int index = CurrentLevelIndex;
        var config = await _levelsConfigProvider.Get(ct);
        var layout = await Choose(config, index).LoadAssetAsTask(ct);
        // Only after the new layout has loaded: if loading fails or is cancelled, the old one
        // stays held.
        Dispose();
        _currentLoadedLevelLayout = new(layout);
        foreach (var (level, engine) in (layout.Asset, _sceneEnginesController.GetEngineAtSceneRoot<ILevelEngine>()).Join())
            engine.InstantiateLevelLayout(level, index);
    }

    public void Dispose()
    {
        foreach (var layout in _currentLoadedLevelLayout) layout.Dispose();
        // Emptied so that a second Dispose finds nothing to release.
        _currentLoadedLevelLayout = default;
    }

    private static AssetReference<LevelLayout> Choose(Option<ILevelConfig> config, int index)
    {
        foreach (var levels in config)
        {
            // An empty slot within the sequence falls through to the pool, like an index beyond
            // its end.
            if (index >= 0 && index < levels.LevelSequence.Count && levels.LevelSequence[index] is { } known) return known;
            var pool = levels.EndLevelPool;
            // Seeded by the index alone: level 12 gives 6300 each time, so its pick stays the same
            // while the pool's size and order do.
            if (pool.Count > 0) return pool[new Random(unchecked(index * RANDOM_LEVEL_SEED_FACTOR)).Next(pool.Count)];
        }

        throw new InvalidOperationException($"There is no level {index}, and no pool to draw it from.");
    }
}
