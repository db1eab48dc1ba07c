/*
 * Supplies a level's template, rewards and completion share. At the default share of 0.9, selling
 * 90 of 100 logs brings the progress to 1.
 */
namespace Quandrel.TimberFell.Level;

using Quandrel.Runtime;

/// <summary>One authored level.</summary>
public sealed class LevelConfig : ILevelConfig
{
    public required Template<LevelBehaviour> _levelTemplate;
    public LevelRewards _levelRewards = new();
    public float _completionFactor = 0.9f;

    public Template<LevelBehaviour> LevelTemplate => _levelTemplate;
    public LevelRewards LevelRewards => _levelRewards;
    public float CompletionFactor => _completionFactor;
}
