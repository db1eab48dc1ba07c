/*
 * Adds to the progress alone; the level stays as it is until LevelUpCommand takes it.
 */
namespace Quandrel.Application.Experience;

using Quandrel.Application.SaveState.Experience;

/// <summary>Adds experience.</summary>
public sealed class SaveExperienceCommand(int newEXP) : ExperienceSaveStateCommand
{
    protected override void Execute(ExperienceSaveState record) => record.CurrentExperienceTowardsNextLevel += newEXP;
}
