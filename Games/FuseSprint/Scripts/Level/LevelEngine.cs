namespace Quandrel.FuseSprint.Levels;

using Quandrel.Runtime;

/// <summary>Sits on a root of the scene and holds the track of the level.</summary>
public sealed class LevelEngine : Component, ILevelEngine
{
    public void InstantiateLevelLayout(LevelLayout levelLayout, int levelIndex)
    {
        var level = levelLayout.Instantiate(levelIndex);
        level.Object.SetParent(Object);
        if (level.Object.GetInChildren<FinalRun>() is not { } finalRun) return;
        finalRun.Setup(levelLayout.CharactersRequiredAtEnd);
        finalRun.Generate();
    }
}
