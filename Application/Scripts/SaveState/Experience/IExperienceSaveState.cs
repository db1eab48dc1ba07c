namespace Quandrel.Application.SaveState.Experience;

/// <summary>The player's level and experience.</summary>
public interface IExperienceSaveState
{
    int Level { get; }
    int CurrentExperienceTowardsNextLevel { get; }
    int MaximumLevel { get; }
}
