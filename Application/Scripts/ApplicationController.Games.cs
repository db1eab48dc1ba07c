/*
 * Takes over once the services are up: it settles which game comes first, stores that choice if
 * none is stored yet, and then loops. Each turn of the loop builds a game's context, runs it until
 * it names its successor, destroys it and frees shared resources before the next is built. A game
 * that is unknown or fails to build leads to the game selection, which is therefore the one game
 * that must be buildable. The save state links the steps, as starting game, visited games and
 * session count are all read from it and changed through commands.
 */
namespace Quandrel.Application;

using Quandrel.Application.Analytics;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LastPlayedGame.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The choice of the first game, and the loop that runs one after another.</summary>
public sealed partial class ApplicationController
{
    /// <summary>
    /// Used when there are no unlocks and no deep link names a playable game.
    /// </summary>
    private const string DEFAULT_STARTING_GAME = "PileDelve";

    private async Task StartApplication(CancellationToken ct)
    {
        // Comes well before the start report below, which reads SessionCount from the state.
        saveStateController.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.NextFrame);
        await PregameSteps(ct);
        var startingGame = ChooseStartingGame();
        // Skipped once a first game is stored, so a later deep link neither replaces it nor sets
        // the user property again.
        if (!saveStateController.GetStartingGame().HasValue)
        {
            saveStateController.ModifyState(new SaveFirstGameCommandIfEmpty(startingGame.ToString()), SerializationTime.NextFrame);
            gameUnlockingController.UnlockSpecificGame(startingGame);
            analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.STARTING_GAME, startingGame.ToString()));
        }

        // Unlocking comes before the announcement, so that games opened by the current level can
        // be among those announced.
        gameUnlockingController.UnlockAllGamesForCurrentLevel();
        await gameArrivalsController.AnnounceNewGames(ct);
        // May replace the choice for this run only; the first game stored above is not touched by
        // it.
        var current = gameFlowController.GetStartingGameOverride(startingGame);
        var state = saveStateController.GetCurrentState();
        int chestsOpened = state.StatsSaveState.Match(static record => record.ChestsOpenedCount, static () => 0);
        applicationAnalyticsController.SendStartApplication(state.SessionCount, state.SoftCurrency, chestsOpened);

        // Held until the method is left, so the high target covers all games and the gaps between
        // them.
        using var frameRate = targetFrameRateController.AddTarget(FrameRate.High);
        while (!ct.IsCancellationRequested)
        {
            // Swapped before RunGame, so the hub's id is the one that is counted, stored as
            // current and compared with the successor.
            if (current == CommonGameIds.HOME && IsRemotelyOn("game_hub")) current = CommonGameIds.GAME_HUB;
            current = await RunGame(current, ct);
            // Leaves one frame between destroying the old context and releasing what it used.
            await Wait.NextFrame(ct);
            LetGo();
            // Not awaited, so the next game does not wait for a video to load.
            adsController.TryPreloadRewardedVideo(ct).Forget();
        }
    }

    private Task PregameSteps(CancellationToken ct) => pregameChestUnlockingController.HandleShowingAllPendingChests(ct);

    private GameId ChooseStartingGame()
    {
        var startingGame = new GameId(DEFAULT_STARTING_GAME);
        // Only the first unlock counts, and an empty list leaves the default in place.
        foreach (var requirement in gameUnlockingController.GetUnlocks())
        {
            startingGame = requirement.GameId;
            break;
        }

        // Runs after the unlocks so that a playable game from a link wins over them; without a
        // link the loop does nothing.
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
    /// Home, hub and selection are places to choose from, not games to begin with; any other id
    /// needs known game info.
    /// </summary>
    private bool IsPlayable(GameId gameId) =>
        gameId != CommonGameIds.HOME && gameId != CommonGameIds.GAME_HUB && gameId != CommonGameIds.GAME_SELECTION
        && container.Resolve<IGameInfoProvider>().GetGameInfo(gameId).HasValue;

    /// <summary>Runs one game from its building to its end; answers with the next.</summary>
    private async Task<GameId> RunGame(GameId gameId, CancellationToken ct)
    {
        // Stays the answer when no context could be built, which sends the player to the
        // selection.
        var next = CommonGameIds.GAME_SELECTION;
        if (CreateContext(gameId) is { } context)
        {
            try
            {
                // Inside the try, so the context is destroyed even if noting the start throws.
                NoteStart(gameId);
                next = await context.Run(ct);
            }
            finally { context.Object.Destroy(); }

            loadingScreenController.EnforceLoadingScreen();
        }

        // A game naming itself is logged and replaced by the selection. The selection has no such
        // way out, so it throws, also when its own context is unknown.
        if (next != gameId) return next;
        if (gameId == CommonGameIds.GAME_SELECTION) throw new InvalidOperationException("A game cannot start itself again.");
        Log.Error($"A game cannot start itself again: {gameId}");
        return CommonGameIds.GAME_SELECTION;
    }

    /// <summary>Behind the loading screen: what the last games have shown and played costs the next one nothing.</summary>
    private static void LetGo()
    {
        MeshCatalogue.LetGo();
        World.Current.Get<SoundSystem>().LetGo();
        // The pause of a full collection falls between two games, where it does not disturb play.
        GC.Collect();
    }

    /// <summary>None for a game that is unknown or cannot be built; without the selection there is nowhere to go.</summary>
    private GameContext? CreateContext(GameId gameId)
    {
        if (container.TryResolve<GameContext.Factory>(gameId) is not { } factory)
        {
            Log.Error($"Attempt to run unknown game: {gameId}");
            return null;
        }

        try { return factory.Create(); }
        catch (Exception error) when (gameId != CommonGameIds.GAME_SELECTION)
        {
            Log.Error(error, $"Building the game \"{gameId}\"");
            return null;
        }
    }

    private void NoteStart(GameId gameId)
    {
        // The counter is raised first and its new value is what the event reports.
        applicationAnalyticsController.SendStartGame(gameId, statsController.IncreaseEnteredGameCount(gameId));
        if (gameId == CommonGameIds.HOME || gameId == CommonGameIds.GAME_HUB) userFunnelAnalyticsController.HandleStartMeta();
        else userFunnelAnalyticsController.HandleStartGame();

        if (IsRemotelyOn(RemoteConfigParameterName.FORCE_SECOND_GAME))
        {
            // Skip(1).Take(1) looks at the second unlock alone; with fewer than two unlocks the
            // result is false.
            bool isSecond = gameUnlockingController.GetUnlocks().Skip(1).Take(1).Any(requirement => requirement.GameId == gameId);
            // Must be read before SetGameVisitedCommand below, or the game would already count as
            // visited and the property would not be set.
            if (isSecond && !saveStateController.GetCurrentState().VisitedGames.Contains(gameId))
                analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.FORCED_SECOND_GAME, gameId.ToString()));
        }

        saveStateController.ModifyState(new SetCurrentGameCommand(gameId), SerializationTime.NextFrame);
        saveStateController.ModifyState(new SetGameVisitedCommand(gameId), SerializationTime.NextFrame);
    }

    private bool IsRemotelyOn(string key) => remoteConfigController.GetBooleanValue(key, false).IsTrue();
}
