/*
 * Holds the level references in playing order and loads the config of one on demand. A negative
 * index, one past the end or an empty slot gives an empty option and starts no loading; with three
 * levels, only 0 to 2 can load.
 */
namespace Quandrel.TimberFell.Level;

using Quandrel.AddressableResources;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The authored list of levels.</summary>
public sealed class LevelCollectionConfig : ILevelCollectionConfig
{
    public List<AssetReference<LevelConfig>?> _levels = [];
    public int _strengthUpdateInterval = 1;

    public int LevelCount => _levels.Count;
    public int StrengthUpdateInterval => _strengthUpdateInterval;

    public Option<Task<IDisposableAsset<ILevelConfig>>> LoadLevelConfig(int levelIndex, CancellationToken ct) =>
        levelIndex >= 0 && levelIndex < _levels.Count && _levels[levelIndex] is { } level
            ? new(level.LoadAssetAsTask<LevelConfig, ILevelConfig>(ct)) : default;
}
