namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>Stores the first game that the player was sent to, once for all.</summary>
public sealed class SaveFirstGameCommandIfEmpty(string game) : FirstTimeUserExperienceSaveStateCommand
{
    protected override void Execute(FirstTimeUserExperienceSaveState record)
    {
        if (string.IsNullOrEmpty(record.FirstGame)) record.FirstGame = game;
    }
}
