/*
 * Runs one visit to the selection, from showing the screen to returning the id of the chosen game.
 * Run gathers the player's standing into a GameSelectionUIHandle, shows it, and waits until the
 * handle holds a choice or the screen has ended. Meanwhile the screen calls back through
 * ICallbacks to open the settings, dress the figure and bring the pet.
 */
namespace Quandrel.GameSelection;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Pets;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.StartUp;
using Quandrel.Application.UI;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The selection as the rest of the system sees it.</summary>
public interface IGameSelectionController;

/// <summary>Shows all games and waits for the player's choice.</summary>
public sealed class GameSelectionController(
    IUIController uiController, IGameInfoProvider gameInfoProvider, ILoadingScreenController loadingScreenController,
    ISaveStateController saveStateController, IGameUnlockingController gameUnlockingController,
    IExperienceController experienceController, IChestUnlockSlotsController chestUnlockSlotsController,
    IGameFlowController gameFlowController, GameTrail trail,
    IHatsController hatsController, IPetsController petsController, ISettingsController settingsController, CancellationToken cancellationToken)
    : IGameController, IGameSelectionController, GameSelectionUIHandle.ICallbacks
{
    public async Task<GameId> Run(CancellationToken ct)
    {
        Log.Info("Game Selection Start Run");
        // Levels, standings and the call of home are read once here, so the handle describes the
        // moment at which the visit began.
        var handle = new GameSelectionUIHandle(
            [.. gameInfoProvider.AllGameInfos],
            gameUnlockingController.GetStandings(gameInfoProvider, saveStateController.GetCurrentState(),
                experienceController.ExperienceStatus.CurrentValue.Level),
            FindCallOfHome(), this)
        {
            HasEarned = saveStateController.GetCurrentState().HasGainedSoftCurrency, IsWantedAtHome = gameFlowController.ShouldReturnHome,
            CanBuyLand = saveStateController.CanPayForExpansion(),
            Level = experienceController.ExperienceStatus.CurrentValue.Level,
            LastGame = trail.Last,
            HasGuestsWaiting = trail.BeforeLast.Is(CommonGameIds.GAME_HUB) && trail.HasGuests,
        };
        // The screen's task is kept and not awaited, as it runs for the whole visit. It starts
        // before the loading screen is hidden, so that there is something behind it.
        var screen = uiController.ShowUI(handle, ct);
        await loadingScreenController.HideLoadingScreen(ct);
        // A selection that cannot be shown ends with its screen; the player would wait in front of nothing.
        await Wait.Until(() => handle.GameSelected || screen.IsCompleted, ct);
        if (!handle.GameSelected)
        {
            // Awaiting the ended screen lets its own error or cancellation surface first; the
            // exception below is thrown only if it ended without one.
            await screen;
            throw new InvalidOperationException("The game selection closed without a choice.");
        }

        // Without info for the chosen game the loop does nothing and the loading screen comes
        // unannounced. The announcement isn't waited for.
        foreach (var game in gameInfoProvider.GetGameInfo(handle.SelectedGame)) loadingScreenController.Announce(game, ct).Forget();
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        Log.Info($"Game Selection End Run, Selected Game = {handle.SelectedGame}");
        return handle.SelectedGame;
    }

    /// <summary>
    /// Uses the controller's own token and not that of Run, so cancelling only the latter doesn't
    /// reach the settings.
    /// </summary>
    void GameSelectionUIHandle.ICallbacks.OnSettingsButton() => settingsController.ShowSettingsUI(cancellationToken).Forget();

    Task GameSelectionUIHandle.ICallbacks.Dress(Transform figure, CancellationToken ct) =>
        hatsController.AttachCurrentHatToObject(figure, "Prop Slot", ct);

    /// <summary>
    /// Without a pet, a config or an asset the loops have nothing to go through, and the pet's
    /// holder stays inactive.
    /// </summary>
    async Task GameSelectionUIHandle.ICallbacks.BringPet(ModelView place, CancellationToken ct)
    {
        foreach (var pet in petsController.PrimaryPet.CurrentValue)
            foreach (var config in await petsController.GetPetConfig(pet, ct))
            {
                var visuals = await config.LoadPetVisuals(ct);
                // The visuals have to live as long as the figure is shown, so they are released
                // when the token is cancelled, or at once if it already is.
                ct.Register(visuals.Dispose);
                foreach (var figure in visuals.Asset)
                {
                    place.Object.Parent!.SetActive(true);
                    figure.Instantiate(place.Stage.Transform);
                    // Comes after Instantiate, so that the new figure is on the stage when the
                    // layer is set.
                    place.Stage.SetLayer(ModelView.UiLayer);
                }
            }
    }

    /// <summary>
    /// Only the first match is told: a pending level goes before a chest, and a chest before land.
    /// The price is asked for only once it can be paid, for instance "New land for 250!"; with
    /// nothing to tell, the option is empty.
    /// </summary>
    private Option<string> FindCallOfHome() =>
        experienceController.HasPendingLevel ? new("Level up!")
        : chestUnlockSlotsController.HasUnseenChest() ? new("Chest waiting!")
        : saveStateController.CanPayForExpansion() ? new($"New land for {saveStateController.PriceOfCheapestExpansionOrMaxInt()}!") : default;
}
