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

    /// <summary>How full the bar is. Where nothing more is needed, it is full.</summary>
    public float Fill => ExperienceNeeded > 0 ? (float)CurrentExperience / ExperienceNeeded : 1;
}
