namespace Quandrel.GrillRush.Level;

/// <summary>The authored milestones. Beyond the table each takes some stars more than the one before.</summary>
public sealed class LevelConfig : ILevelConfig
{
    public List<CostPerMilestoneLevel> _requirements = [];
    public int _requirementWhenOutOfLevels = 30;

    public int NextLevelRequirement(int milestoneLevel)
    {
        if (_requirements.Count == 0) return int.MaxValue;
        if (_requirements.Find(row => row.MilestoneLevel == milestoneLevel) is { } exact) return exact.UnlockStars;
        var last = _requirements.MaxBy(static row => row.MilestoneLevel)!;
        return last.UnlockStars + _requirementWhenOutOfLevels * (milestoneLevel - last.MilestoneLevel);
    }
}
