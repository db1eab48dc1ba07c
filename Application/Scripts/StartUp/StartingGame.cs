/*
 * Prepares a session and returns the game to open. Prepare counts the session, shows the pending
 * chests, chooses a game, gives it to a player who has none stored, unlocks what the level allows
 * and reports the start. The flow controller has the last word on the result, so the returned game
 * can differ from the stored first one.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Application.Analytics;
using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Opens a session: what waits from the last one is shown, a new player gets his first game, and all that his level opens.</summary>
public sealed class StartingGame(
    IPregameChestUnlockingController pregameChestUnlockingController,
    ISaveStateController saveStateController,
    IGameUnlockingController gameUnlockingController,
    IGameInfoProvider gameInfoProvider,
    IGameFlowController gameFlowController,
    IDeferredDeepLinkController deferredDeepLinkController,
    IAnalyticsController analyticsController,
    IApplicationAnalyticsController applicationAnalyticsController)
{
    /// <summary>
    /// Stands only if the unlock list is empty and no link names a playable game.
    /// </summary>
    private const string DEFAULT_STARTING_GAME = "PileDelve";

    /// <returns>The game to run first.</returns>
    public async Task<GameId> Prepare(CancellationToken ct)
    {
        saveStateController.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.NextFrame);
        // Awaited before the state is read below, so what the chests change in the save is part of
        // the reported numbers.
        await pregameChestUnlockingController.HandleShowingAllPendingChests(ct);
        var startingGame = ChooseStartingGame();
        // For a player who already has a starting game the choice is still made and handed to the
        // override below, but nothing is stored or unlocked for it.
        if (!saveStateController.GetStartingGame().HasValue) GiveFirstGame(startingGame);
        gameUnlockingController.UnlockAllGamesForCurrentLevel();
        var state = saveStateController.GetCurrentState();
        // A save without statistics counts as no chests opened.
        int chestsOpened = state.StatsSaveState.Match(static record => record.ChestsOpenedCount, static () => 0);
        applicationAnalyticsController.SendStartApplication(state.SessionCount, state.SoftCurrency, chestsOpened);
        return gameFlowController.GetStartingGameOverride(startingGame);
    }

    private void GiveFirstGame(GameId game)
    {
        saveStateController.ModifyState(new SaveFirstGameCommandIfEmpty(game.ToString()), SerializationTime.NextFrame);
        gameUnlockingController.UnlockSpecificGame(game);
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.STARTING_GAME, game.ToString()));
    }

    /// <summary>
    /// A playable game from the link goes before the first entry of the unlock list, and that goes
    /// before the default.
    /// </summary>
    private GameId ChooseStartingGame()
    {
        var startingGame = new GameId(DEFAULT_STARTING_GAME);
        // Leaves after the first entry; an empty list never enters the loop and keeps the default.
        foreach (var requirement in gameUnlockingController.GetUnlocks())
        {
            startingGame = requirement.GameId;
            break;
        }

        // Both loops may run over nothing: without a link, or without a game in it, the choice
        // from above stays. If there were several playable games, the last would win.
        foreach (string link in deferredDeepLinkController.GetFetchedDeepLink())
        {
            foreach (var linked in DeferredDeepLinkHelper.TryParseGameIdFromDeepLink(link))
            {
                if (!IsPlayable(linked)) continue;      // a link may name anything, and the first game is stored for good
                startingGame = linked;
                Log.Info($"Setting starting game to '{linked}' from deferred deep link.");
            }
        }

        return startingGame;
    }

    /// <summary>
    /// The home, hub and selection screens have game ids too, so they are ruled out by name; after
    /// that, the game must be known to the info provider.
    /// </summary>
    private bool IsPlayable(GameId gameId) =>
        gameId != CommonGameIds.HOME && gameId != CommonGameIds.GAME_HUB && gameId != CommonGameIds.GAME_SELECTION
        && gameInfoProvider.GetGameInfo(gameId).HasValue;
}
