namespace Quandrel.Application.Experience;

/// <summary>One stretch of the experience bar's way: at most one level.</summary>
public sealed class ExperienceAdditionStep
{
    public bool First { get; set; }
    public int StartingAmount { get; set; }
    public int NewTotal { get; set; }
    public int Level { get; set; }

    /// <summary>The bar fills up, and the next level is reached.</summary>
    public bool LevelUp { get; set; }

    public int ExperienceNeededForNextLevel { get; set; }
    public bool IsMaximumLevel { get; set; }
}
