/*
 * Lets LevelController use the level in the scene without knowing how it is built. LoadLevel comes
 * first, because goal, rewards, area and places are those of the level it has created.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Builds levels in the scene and knows what is in them.</summary>
public interface ILevelEngine
{
    IEnumerable<IResourceSpawnerArea> GatherResourceSpawnAreas();

    IEnumerable<IEnemySpawner> GatherEnemySpawners();

    void LoadLevel(uint levelIndex);

    int GetObjectiveAmount();

    int GetSoftCurrencyRewardAmount();

    int GetExperienceRewardAmount();

    Option<IPlayerSpawnPoint> GetPlayerSpawnPoint();

    Option<IHomeIsland> GetHomeIsland();

    Rect GetLevelArea();

    int GetRewardsPerXLevels();
}
