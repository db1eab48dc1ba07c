namespace Quandrel.PileDelve.SaveState;

/// <summary>A level was won: on to the next.</summary>
public sealed class IncreasePileDelveLevelCommand : PileDelveSaveStateCommand
{
    protected override void Execute(PileDelveSaveState saveState)
    {
        saveState.CurrentLevelIndex++;
        saveState.AttemptCount = 0;
    }
}
