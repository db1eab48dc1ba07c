namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Builds levels with their crews, and answers what is in the present one.</summary>
public interface ILevelController
{
    void LoadLevel(int levelIndex);

    /// <summary>Keeps things coming up in the water, until it is cancelled.</summary>
    Task RunResourceSpawnerAreas(IRaft playerRaft, CancellationToken ct);

    /// <summary>They lie still until somebody starts who steers them.</summary>
    IReadOnlyList<(EnemyRaftNavigator Navigator, IRaft Raft)> SpawnEnemies();

    int GetSoftCurrencyReward();

    int GetExperienceReward();

    Option<IPlayerSpawnPoint> GetPlayerSpawnPoint();

    Option<IHomeIsland> GetHomeIsland();

    Option<Rect> GetLevelArea();

    /// <summary>So many levels fill the chest bar.</summary>
    int GetRewardsPerXLevel();
}
