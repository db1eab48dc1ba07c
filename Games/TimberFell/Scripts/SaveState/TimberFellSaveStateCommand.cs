namespace Quandrel.TimberFell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class TimberFellSaveStateCommand : GameSaveStateCommand<TimberFellSaveState>
{
    protected override GameId GameId => new(TimberFellConstants.GAME_ID);
}
