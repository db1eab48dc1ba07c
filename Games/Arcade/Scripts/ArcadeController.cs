namespace Quandrel.Arcade;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UI;
using Quandrel.Arcade.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Lets the player take a game from the shelf, play it as often as he likes, and put it back.</summary>
public sealed class ArcadeController(IUIController uiController, ILoadingScreenController loadingScreenController) : IGameController
{
    public async Task<GameId> Run(CancellationToken ct)
    {
        while (await Choose(ct) is { } game) await Play(game, ct);
        return CommonGameIds.HOME;
    }

    /// <summary>None when the player leaves the arcade. The loading screen covers all when this ends.</summary>
    private async Task<ArcadeGame?> Choose(CancellationToken ct)
    {
        var handle = new ArcadeUIHandle(ArcadeGame.All);
        var screen = uiController.ShowUI(handle, ct);
        await loadingScreenController.HideLoadingScreen(ct);
        await Wait.Until(() => handle.IsDone || screen.IsCompleted, ct);
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        await screen;
        return handle.Choice;
    }

    private async Task Play(ArcadeGame game, CancellationToken ct)
    {
        var visit = ArcadeVisit.Current;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            await visit.Begin(game, ct);
            visit.Cover = Cover;
            var keys = uiController.ShowUI(new ArcadeGameUIHandle(visit), end.Token);
            await loadingScreenController.HideLoadingScreen(ct);
            await Wait.Until(() => visit.IsLeaving || keys.IsCompleted, ct);
            if (keys.IsCompleted) await keys;       // without them nobody would get out
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        }
        finally
        {
            end.Cancel();
            visit.End();
        }
    }

    /// <summary>No longer than a blink. Who is cancelled has been overtaken by another change, which uncovers the game itself.</summary>
    private async Task Cover(Func<Task> change, CancellationToken ct)
    {
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Brief, ct);
        try { await change(); }
        catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, "A scene of the arcade"); }
        await loadingScreenController.HideLoadingScreen(ct);
    }
}
