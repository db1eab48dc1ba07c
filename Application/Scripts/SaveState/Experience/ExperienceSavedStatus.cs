namespace Quandrel.Application.SaveState.Experience;

/// <summary>The player's level as it is saved.</summary>
public sealed class ExperienceSavedStatus(int level, int currentExperience, bool isMaximumLevel)
{
    public int Level { get; set; } = level;
    public int CurrentExperience { get; set; } = currentExperience;
    public bool IsMaximumLevel { get; set; } = isMaximumLevel;
}
