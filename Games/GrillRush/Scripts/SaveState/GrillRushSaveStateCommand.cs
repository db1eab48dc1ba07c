namespace Quandrel.GrillRush.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class GrillRushSaveStateCommand : GameSaveStateCommand<GrillRushSaveState>
{
    protected override GameId GameId => GrillRushGameIdConstant.GAME_ID;
}
