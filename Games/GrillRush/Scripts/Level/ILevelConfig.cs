namespace Quandrel.GrillRush.Level;

/// <summary>How many stars each milestone takes.</summary>
public interface ILevelConfig
{
    int NextLevelRequirement(int milestoneLevel);
}
