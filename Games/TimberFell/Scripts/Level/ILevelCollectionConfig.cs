namespace Quandrel.TimberFell.Level;

using Quandrel.AddressableResources;
using Quandrel.Utils;

/// <summary>All levels in their order.</summary>
public interface ILevelCollectionConfig
{
    int LevelCount { get; }

    /// <summary>Absent where there is no such level.</summary>
    Option<Task<IDisposableAsset<ILevelConfig>>> LoadLevelConfig(int levelIndex, CancellationToken ct);

    /// <summary>After so many levels the trees grow with the player's strength.</summary>
    int StrengthUpdateInterval { get; }
}
