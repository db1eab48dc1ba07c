namespace Quandrel.Prototype;

using Quandrel.Application.GameInitialization;

/// <summary>A level is over: the next one follows, or one more attempt is counted.</summary>
public sealed class PrototypeLevelEndCommand(GameId gameId, bool completed) : PrototypeSaveStateCommand(gameId)
{
    private readonly bool _completed = completed;

    protected override void Execute(PrototypeSaveState saveState)
    {
        if (_completed) (saveState.Level, saveState.LevelAttempts) = (saveState.Level + 1, 0);
        else saveState.LevelAttempts++;
    }
}
