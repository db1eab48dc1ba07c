namespace Quandrel.PileDelve.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class PileDelveSaveStateCommand : GameSaveStateCommand<PileDelveSaveState>
{
    protected override GameId GameId => PileDelveConstants.GAME_ID;
}
