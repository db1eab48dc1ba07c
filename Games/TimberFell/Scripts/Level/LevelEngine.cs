/*
 * Creates a level from its template under the container and keeps hold of that one instance, so
 * that loading the next level first removes it.
 */
namespace Quandrel.TimberFell.Level;

using Quandrel.Runtime;

/// <summary>Builds the level in play into the scene.</summary>
public sealed class LevelEngine : Component, ILevelEngine
{
    public required LevelCollectionConfig _levelCollectionConfig;
    public required Transform _levelContainer;
    public required int _rewardsEveryLevels;

    private LevelBehaviour? _currentLevel;

    public int RewardsEveryXLevels => _rewardsEveryLevels;

    public ILevelCollectionConfig LevelCollectionConfig => _levelCollectionConfig;

    public async Task LoadLevel(ILevelConfig levelConfig, CancellationToken ct)
    {
        UnloadCurrentLevel();
        await Wait.NextFrame(ct);       // the old one is gone by then
        _currentLevel = levelConfig.LevelTemplate.Create(_levelContainer.Object);
    }

    public void UnloadCurrentLevel()
    {
        // Clearing the field lets this be called again without harm, as happens when LoadLevel
        // follows an explicit unload.
        if (_currentLevel != null) _currentLevel.Object.Destroy();
        _currentLevel = null;
    }
}
