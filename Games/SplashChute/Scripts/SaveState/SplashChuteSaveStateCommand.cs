namespace Quandrel.SplashChute.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class SplashChuteSaveStateCommand : GameSaveStateCommand<SplashChuteSaveState>
{
    protected override GameId GameId => SplashChuteConstants.GAME_ID;
}
