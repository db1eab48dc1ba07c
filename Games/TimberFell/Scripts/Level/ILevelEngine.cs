namespace Quandrel.TimberFell.Level;

/// <summary>The scene side of the levels.</summary>
public interface ILevelEngine
{
    /// <summary>How many completed levels fill a chest.</summary>
    int RewardsEveryXLevels { get; }

    ILevelCollectionConfig LevelCollectionConfig { get; }

    Task LoadLevel(ILevelConfig levelConfig, CancellationToken ct);

    void UnloadCurrentLevel();
}
