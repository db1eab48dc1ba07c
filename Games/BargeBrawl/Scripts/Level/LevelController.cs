/*
 * Stands between the level engine in the scene and the controllers for goal, resources and rafts.
 * LoadLevel has to run first: it finds the engine that the other methods ask and passes the goal
 * on. SpawnEnemies then turns each spawner into a raft with a crew and its own navigator. Without
 * an engine nothing throws: the answers are empty, zero or, for the chest bar, int.MaxValue.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Connects the level in the scene with its rafts, its resources and its goal.</summary>
public sealed class LevelController(
    ISceneEnginesController _sceneEnginesController,
    IObjectiveController _objectiveController,
    IResourceController _resourceController,
    IRaftController _raftController) : ILevelController
{
    /// <summary>Any of them may be the first enemy's colour.</summary>
    private const int FIRST_MATERIALS = 10;

    private Option<ILevelEngine> _levelEngine;
    private int _currentLevelSoftCurrencyReward;

    public void LoadLevel(int levelIndex)
    {
        _levelEngine = _sceneEnginesController.GetEngineAtSceneRoot<ILevelEngine>();
        foreach (var engine in _levelEngine)
        {
            engine.LoadLevel((uint)levelIndex);
            // Reward and goal are read only after the engine has loaded, since they come from the
            // level it has just created.
            _currentLevelSoftCurrencyReward = engine.GetSoftCurrencyRewardAmount();
            _objectiveController.SetTarget(engine.GetObjectiveAmount());
        }
    }

    public Task RunResourceSpawnerAreas(IRaft playerRaft, CancellationToken ct) => _levelEngine.Match(
        engine => _resourceController.AddAndRunSpawnerAreas(playerRaft, engine.GatherResourceSpawnAreas(), ct), static () => Task.CompletedTask);

    public IReadOnlyList<(EnemyRaftNavigator Navigator, IRaft Raft)> SpawnEnemies()
    {
        var enemies = new List<(EnemyRaftNavigator, IRaft)>();
        int material = Dice.Next(FIRST_MATERIALS);
        foreach (var engine in _levelEngine)
            foreach (var spawner in engine.GatherEnemySpawners())
            {
                var navigator = new EnemyRaftNavigator();
                foreach (var raft in _raftController.CreateRaft(navigator, spawner.Position))
                {
                    // Speed and charge time are set before the raft is built: a cannon copies the
                    // charge time in its Setup, and a later change would not reach it.
                    raft.RaftSpeed = spawner.RaftSpeed;
                    raft.CannonChargeTime = spawner.CannonChargeTime;
                    // Counts up per raft, so a start at 9 gives 9, 10, 11 and may pass
                    // FIRST_MATERIALS.
                    raft.SetCharacterMaterialFromList(material++);
                    raft.ConstructPresetRaft(spawner.RaftPreset.Size, spawner.RaftPreset.CannonIndexes, SpawnCrew(spawner.RaftPreset));
                    enemies.Add((navigator, raft));
                }
            }

        return enemies;
    }

    public int GetSoftCurrencyReward() => _currentLevelSoftCurrencyReward;

    public int GetExperienceReward() => _levelEngine.Match(static engine => engine.GetExperienceRewardAmount(), static () => 0);

    public Option<IPlayerSpawnPoint> GetPlayerSpawnPoint() => _levelEngine.FlatMap(static engine => engine.GetPlayerSpawnPoint());

    public Option<IHomeIsland> GetHomeIsland() => _levelEngine.FlatMap(static engine => engine.GetHomeIsland());

    public Option<Rect> GetLevelArea() => _levelEngine.Map(static engine => engine.GetLevelArea());

    /// <summary>
    /// With int.MaxValue a missing engine makes the bar practically impossible to fill, where 0
    /// would make it full at once.
    /// </summary>
    public int GetRewardsPerXLevel() => _levelEngine.Match(static engine => engine.GetRewardsPerXLevels(), static () => int.MaxValue);

    private List<(IResource, int)> SpawnCrew(IRaftPreset preset)
    {
        var crew = new List<(IResource, int)>();
        // The place travels with each person, so if one cannot be spawned the others still keep
        // their own places and the crew is just shorter.
        foreach (int index in preset.CharacterIndexes)
            foreach (var person in _resourceController.SpawnCharacterResource())
            {
                person.SetCollected();
                crew.Add((person, index));
            }

        return crew;
    }
}
