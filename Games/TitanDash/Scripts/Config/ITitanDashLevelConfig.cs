namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>What is special about one level.</summary>
public interface ITitanDashLevelConfig
{
    int SoftCurrency { get; }
    int Experience { get; }

    /// <summary>Counts when no chunks are drawn for the level.</summary>
    int BossSize { get; }

    /// <summary>Points that start the rage.</summary>
    int MaxRageScore { get; }

    Template<TitanDashLevelVisuals> LevelTemplate { get; }
    TitanDashStatic.Color StartingColor { get; }

    /// <summary>Whether chunks are drawn for it, and how many come between the first and the last.</summary>
    bool RandomGenerated { get; }
    int GeneratedMidChunkCount { get; }
    int GeneratedMidChunkVariation { get; }
}
