namespace Games.SplashChute.Scripts.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.SplashChute;
using Quandrel.SplashChute.SaveState;
using Quandrel.Utils;

/// <summary>Finds the game's record in the save.</summary>
public static class SaveStateControllerExtensions
{
    /// <summary>Absent until the first race.</summary>
    public static Option<ISplashChuteSaveState> GetSplashChuteSaveState(this ISaveStateController saveStateController) =>
        saveStateController.GetCurrentState()[SplashChuteConstants.GAME_ID]
            .FlatMap(static record => record.As<SplashChuteSaveState, ISplashChuteSaveState>());
}
