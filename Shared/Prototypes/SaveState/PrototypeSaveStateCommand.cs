namespace Quandrel.Prototype;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of changes of any prototype's record.</summary>
public abstract class PrototypeSaveStateCommand(GameId gameId) : GameSaveStateCommand<PrototypeSaveState>
{
    protected override GameId GameId => gameId;
}
