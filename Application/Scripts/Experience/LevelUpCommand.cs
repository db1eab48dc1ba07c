namespace Quandrel.Application.Experience;

using Quandrel.Application.SaveState.Experience;

/// <summary>Takes the next level for the experience that it needs, if there is enough and the highest level is not reached.</summary>
public sealed class LevelUpCommand(int nextExperienceRequirement) : ExperienceSaveStateCommand
{
    private readonly int _experienceRequirement = nextExperienceRequirement;

    protected override void Execute(ExperienceSaveState record)
    {
        if (record.CurrentExperienceTowardsNextLevel < _experienceRequirement || record.Level >= record.MaximumLevel) return;
        record.Level++;
        record.CurrentExperienceTowardsNextLevel -= _experienceRequirement;
    }
}
