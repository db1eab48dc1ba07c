namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;

/// <summary>Shows the bell until the player leaves it.</summary>
public sealed class BellController(IUIController uiController, ISaveStateController saveStateController, ILoadingScreenController loadingScreenController)
    : IGameController
{
    public async Task<GameId> Run(CancellationToken ct)
    {
        var screen = uiController.ShowUI(new BellUIHandle(Ring, CountRings()), ct);
        await loadingScreenController.HideLoadingScreen(ct);
        await screen;
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return CommonGameIds.HOME;
    }

    /// <summary>Not worth a write of its own: it reaches the disk with the next, at the latest when the window closes.</summary>
    private int Ring()
    {
        saveStateController.ModifyState(new RingCommand(), SerializationTime.Never);
        return CountRings();
    }

    private int CountRings()
    {
        foreach (var game in saveStateController.GetCurrentState()[BellContext.GAME_ID])
            foreach (var record in game.As<BellSaveState, BellSaveState>()) return record.Rings;
        return 0;
    }
}
