namespace Quandrel.GrillRush.Economy;

/// <summary>What one step of one thing costs and gives.</summary>
/// <param name="Level">Before the step.</param>
public sealed record CostPerLevelAndNameAndStars(string Name, int Level, int Cost, int Stars = 5);
