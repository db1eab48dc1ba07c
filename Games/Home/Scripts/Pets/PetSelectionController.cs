/*
 * Runs the pet choice from start to end: it gathers the new and the available pets, shows them
 * through a UI handle, and passes the choice to the pets controller once the UI has closed.
 */
namespace Quandrel.Home.Pets;

using Quandrel.Application.Pets;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IPetSelectionController"/>
public sealed class PetSelectionController(
    IPetsController petsController, ISaveStateController saveStateController, IUIController uiController, IUIBlockerController uiBlockerController)
    : IPetSelectionController
{
    public async Task ShowPetSelectionUI(CancellationToken ct)
    {
        // Disposed on every way out, also when loading fails or is cancelled.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var newPets = saveStateController.GetCurrentState().PetsSaveState.Match(static pets => pets.NewPets, static () => []);
        var available = await petsController.GetAvailablePets(ct);
        var handle = new PetSelectionUIHandle(available, newPets, petsController.SelectedPet.CurrentValue, out var choice);
        await uiController.ShowUI(handle, ct);
        if (!handle.WasShown) return;       // nobody has chosen anything
        petsController.SelectPet(choice.CurrentValue);
        // Reached only after a showing, so unseen pets stay new.
        petsController.ClearNewPets();
    }
}
