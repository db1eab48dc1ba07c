/*
 * Creates the level for an index as a child of its own object, surrounds it with four walls and
 * answers questions about it. LoadLevel chooses the template and sets _currentLevel, on which the
 * goal, rewards, area and places depend; before that they are zero, default or absent. The two
 * Gather methods search all that lies below the engine instead.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Builds a level below itself, and a wall on each side of it.</summary>
public sealed class LevelEngine : Component, ILevelEngine
{
    /// <summary>
    /// Another value would give the indexes beyond _levels other levels from the pool.
    /// </summary>
    private const int POOL_SEED = 38783;

    /// <summary>In the order in which they are played.</summary>
    public required Template<LevelBehaviour>[] _levels;

    /// <summary>For whoever has played them all.</summary>
    public required Template<LevelBehaviour>[] _levelPool;

    /// <summary>One unit long, along x.</summary>
    public required Template _borderTemplate;

    /// <summary>So many levels fill the chest bar.</summary>
    public int _rewardPerXLevels;

    private LevelBehaviour? _currentLevel;

    public IEnumerable<IResourceSpawnerArea> GatherResourceSpawnAreas() => Object.GetAllInChildren<IResourceSpawnerArea>();

    public IEnumerable<IEnemySpawner> GatherEnemySpawners() => Object.GetAllInChildren<IEnemySpawner>();

    public void LoadLevel(uint levelIndex)
    {
        // With 12 levels, indexes 0 to 11 are taken in order, and index 12 picks from the pool
        // with 12 + 38783 = 38795. The same index thus finds the same level again while the pool
        // stays as it is. The sum may wrap for huge indexes, which does no harm to a seed.
        var template = levelIndex < _levels.Length
            ? _levels[levelIndex]
            : CalculationUtilities.PickRandomDeterministically(_levelPool, unchecked((int)(levelIndex + POOL_SEED)));
        _currentLevel = template.Create(Object);
        CreateLevelBorders(_currentLevel.LevelArea);
    }

    public int GetObjectiveAmount() => _currentLevel == null ? 0 : _currentLevel.CharacterDeliveryGoal;

    public int GetSoftCurrencyRewardAmount() => _currentLevel == null ? 0 : _currentLevel.SoftCurrencyReward;

    public int GetExperienceRewardAmount() => _currentLevel == null ? 0 : _currentLevel.ExperienceReward;

    public Option<IPlayerSpawnPoint> GetPlayerSpawnPoint() => FindInLevel<IPlayerSpawnPoint>();

    public Option<IHomeIsland> GetHomeIsland() => FindInLevel<IHomeIsland>();

    public Rect GetLevelArea() => _currentLevel == null ? default : _currentLevel.LevelArea;

    public int GetRewardsPerXLevels() => _rewardPerXLevels;

    private Option<T> FindInLevel<T>() where T : class => _currentLevel == null ? default : _currentLevel.Object.GetInChildren<T>().ToOption();

    private void CreateLevelBorders(Rect area)
    {
        // For the area 0, 0, 20, 20 the middle is 10, 10, and the walls are 20 long at z 0, z 20,
        // x 0 and x 20. The one named Top lies at area.Y and the one named Bottom at area.Top.
        var middle = area.Centre;
        CreateBorder("Border Top", area.Width, new(middle.X, 0, area.Y), default);
        CreateBorder("Border Bottom", area.Width, new(middle.X, 0, area.Top), default);
        CreateBorder("Border Left", area.Height, new(area.X, 0, middle.Y), new(-90));
        CreateBorder("Border Right", area.Height, new(area.Right, 0, middle.Y), new(90));
    }

    private void CreateBorder(string name, float length, Vector3 place, Option<float> turn)
    {
        var border = _borderTemplate.Create(Object);
        border.Name = name;
        border.Transform.LocalScale = new(length, 1, 1);
        border.Transform.Position = place;
        // Left and right are turned about y so that their length runs along z; without a turn the
        // border keeps the rotation it was created with.
        foreach (float degrees in turn) border.Transform.Angles = new(0, degrees, 0);
    }
}
