namespace Quandrel.Application.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>The base of changes of one game's own record, which is made when it is missing.</summary>
public abstract class GameSaveStateCommand<TSaveState> : ApplicationSaveStateCommand where TSaveState : class, new()
{
    protected abstract GameId GameId { get; }

    protected sealed override void Execute(ApplicationSaveState saveState)
    {
        var records = saveState.GameSaveStates ??= [];
        string key = GameId.ToString();
        if (!records.TryGetValue(key, out var record)) records[key] = record = GameSaveStateProxy.Of(new TSaveState());
        foreach (var typed in record.As<TSaveState>()) Execute(typed);
    }

    protected abstract void Execute(TSaveState saveState);
}
