namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class TitanDashSaveStateCommand(GameId gameId) : GameSaveStateCommand<TitanDashSaveState>
{
    protected override GameId GameId => gameId;
}
