namespace Quandrel.Application.Experience;

using Quandrel.Application.SaveState.Experience;

/// <summary>Where the player stands: a new one is published at each change.</summary>
public sealed class ExperienceStatus(int level, int currentExperience, int experienceNeeded, bool isMaximumLevel)
{
    public ExperienceStatus(ExperienceSavedStatus saved) : this(saved.Level, saved.CurrentExperience, 0, saved.IsMaximumLevel) { }

    /// <summary>The level that all stored experience would reach.</summary>
    public int Level { get; } = level;

    public int CurrentExperience { get; } = currentExperience;
    public int ExperienceNeeded { get; } = experienceNeeded;
    public bool IsMaximumLevel { get; } = isMaximumLevel;

    /// <summary>How full the bar is. At the highest level it is full, whatever is left over.</summary>
    public float Fill => IsMaximumLevel || ExperienceNeeded <= 0 ? 1 : (float)CurrentExperience / ExperienceNeeded;
}
