namespace Quandrel.TimberFell.Level;

using Quandrel.Runtime;

/// <summary>One level.</summary>
public interface ILevelConfig
{
    Template<LevelBehaviour> LevelTemplate { get; }
    LevelRewards LevelRewards { get; }

    /// <summary>The share of all its logs that must be sold before the way out opens.</summary>
    float CompletionFactor { get; }
}
