namespace Quandrel.GameSelection;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Shop;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;

/// <summary>The selection as the rest of the system sees it.</summary>
public interface IGameSelectionController;

/// <summary>Shows all games and waits for the player's choice. Who comes by gets what was paid for in the meantime.</summary>
public sealed class GameSelectionController(
    IUIController uiController, IGameInfoProvider gameInfoProvider, ILoadingScreenController loadingScreenController,
    IShopController shopController, IUIBlockerController uiBlockerController) : IGameController, IGameSelectionController
{
    private readonly IUIController _uiController = uiController;
    private readonly IGameInfoProvider _gameInfoProvider = gameInfoProvider;
    private readonly ILoadingScreenController _loadingScreenController = loadingScreenController;
    private readonly IShopController _shopController = shopController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;

    public async Task<GameId> Run(CancellationToken ct)
    {
        Log.Info("Game Selection Start Run");
        var handle = new GameSelectionUIHandle([.. _gameInfoProvider.AllGameInfos]);
        var screen = _uiController.ShowUI(handle, ct);
        await _loadingScreenController.HideLoadingScreen(ct);
        await HandOverPurchases(ct);
        // A selection that cannot be shown ends with its screen; the player would wait in front of nothing.
        await Wait.Until(() => handle.GameSelected || screen.IsCompleted, ct);
        if (!handle.GameSelected)
        {
            await screen;
            throw new InvalidOperationException("The game selection closed without a choice.");
        }

        await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        Log.Info($"Game Selection End Run, Selected Game = {handle.SelectedGame}");
        return handle.SelectedGame;
    }

    /// <summary>A shop in trouble keeps nobody from playing: what is due stays due until the next visit.</summary>
    private async Task HandOverPurchases(CancellationToken ct)
    {
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        try { await _shopController.ProcessUnhandledPurchases(ct); }
        catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, "Handing over what was bought"); }
    }
}
