namespace Quandrel.Application;

using Quandrel.Application.Ads;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.StartUp;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The application as a binding: it runs by itself.</summary>
public interface IApplicationController;

/// <summary>Drives everything: brings the services up, then runs one game after another for as long as the window is open.</summary>
public sealed class ApplicationController(
    ApplicationStartUp startUp,
    StartingGame startingGame,
    GameStarts gameStarts,
    IRemoteConfigController remoteConfigController,
    ITargetFrameRateController targetFrameRateController,
    ILoadingScreenController loadingScreenController,
    IAdsController adsController,
    Container container,
    CancellationToken applicationToken) : IApplicationController, IInitializable
{
    public void Initialize() => RunToTheEnd().Forget();

    /// <summary>A failure that no game can be blamed for must not leave a window in which nothing happens.</summary>
    private async Task RunToTheEnd()
    {
        try { await InitializeAsync(applicationToken); }
        catch (OperationCanceledException) when (applicationToken.IsCancellationRequested) { }
        catch (Exception error) { FailureNotice.Show(error); }
    }

    private async Task InitializeAsync(CancellationToken ct)
    {
        await startUp.Run(ct);
        await StartApplication(ct);
    }

    private async Task StartApplication(CancellationToken ct)
    {
        var current = await startingGame.Prepare(ct);
        using var frameRate = targetFrameRateController.AddTarget(FrameRate.High);
        while (!ct.IsCancellationRequested)
        {
            if (current == CommonGameIds.HOME && remoteConfigController.GetBooleanValue("game_hub", false).IsTrue()) current = CommonGameIds.GAME_HUB;
            current = await RunGame(current, ct);
            await Wait.NextFrame(ct);
            LetGo();
            adsController.TryPreloadRewardedVideo(ct).Forget();
        }
    }

    /// <summary>Runs one game from its building to its end; answers with the next.</summary>
    private async Task<GameId> RunGame(GameId gameId, CancellationToken ct)
    {
        var next = CommonGameIds.GAME_SELECTION;
        if (CreateContext(gameId) is { } context)
        {
            try
            {
                gameStarts.Note(gameId);
                loadingScreenController.Announce(context, ct).Forget();
                next = await context.Run(ct);
            }
            finally { context.Object.Destroy(); }

            loadingScreenController.EnforceLoadingScreen();
        }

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
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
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
}
