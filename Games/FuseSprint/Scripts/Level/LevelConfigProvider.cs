/*
 * Names the one addressable key under which its base class finds the LevelConfig.
 */
namespace Quandrel.FuseSprint.Levels;

using Quandrel.AddressableResources;

/// <summary>Finds the levels.</summary>
public sealed class LevelConfigProvider : AddressableResourcesProvider<LevelConfig, ILevelConfig>
{
    protected override IEnumerable<string> AddressableKeys => ["FuseSprint/LevelsConfig"];
}
