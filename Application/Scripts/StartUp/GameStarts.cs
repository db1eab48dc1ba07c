/*
 * Records that a game is entered: in the trail, in the save and in the analytics. Note does all of
 * it, and TellOfSecondGame compares the game with the visited games in the save, so it has to run
 * before Note adds the game to them.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Application.Analytics;
using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.LastPlayedGame.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.Stats;
using Quandrel.Application.UserFunnel;
using Quandrel.Utils;

/// <summary>Keeps and tells which games are played.</summary>
public sealed class GameStarts(
    GameTrail trail,
    ISaveStateController saveStateController,
    IStatsController statsController,
    IGameUnlockingController gameUnlockingController,
    IRemoteConfigController remoteConfigController,
    IAnalyticsController analyticsController,
    IApplicationAnalyticsController applicationAnalyticsController,
    IUserFunnelAnalyticsController userFunnelAnalyticsController)
{
    public void Note(GameId gameId)
    {
        trail.Note(gameId);
        // The count is raised first, and the increased number goes out with the event.
        applicationAnalyticsController.SendStartGame(gameId, statsController.IncreaseEnteredGameCount(gameId));
        if (gameId == CommonGameIds.HOME || gameId == CommonGameIds.GAME_HUB) userFunnelAnalyticsController.HandleStartMeta();
        else userFunnelAnalyticsController.HandleStartGame();
        if (remoteConfigController.GetBooleanValue(RemoteConfigParameterName.FORCE_SECOND_GAME, false).IsTrue()) TellOfSecondGame(gameId);
        saveStateController.ModifyState(new SetCurrentGameCommand(gameId), SerializationTime.NextFrame);
        // Must stay behind TellOfSecondGame, which would otherwise find each game visited already
        // and report nothing.
        saveStateController.ModifyState(new SetGameVisitedCommand(gameId), SerializationTime.NextFrame);
    }

    private void TellOfSecondGame(GameId gameId)
    {
        // Takes only the second entry of the unlock list: of A, B and C just B matches. With fewer
        // than two entries there is no second game.
        bool isSecond = gameUnlockingController.GetUnlocks().Skip(1).Take(1).Any(requirement => requirement.GameId == gameId);
        if (isSecond && !saveStateController.GetCurrentState().VisitedGames.Contains(gameId))
            analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.FORCED_SECOND_GAME, gameId.ToString()));
    }
}
