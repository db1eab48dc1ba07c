namespace Quandrel.FuseSprint.Levels;

/// <summary>Builds tracks into the scene.</summary>
public interface ILevelEngine
{
    /// <param name="levelIndex">The first level is 0.</param>
    void InstantiateLevelLayout(LevelLayout levelLayout, int levelIndex);
}
