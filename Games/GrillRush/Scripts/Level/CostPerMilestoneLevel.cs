namespace Quandrel.GrillRush.Level;

/// <summary>The stars that it takes in all to leave a milestone level.</summary>
public sealed record CostPerMilestoneLevel(int MilestoneLevel, int UnlockStars);
