namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class MunchSwellSaveStateCommand(GameId gameId) : GameSaveStateCommand<MunchSwellSaveState>
{
    protected override GameId GameId => gameId;
}
