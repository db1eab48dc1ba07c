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
    private readonly IPetsController _petsController = petsController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IUIController _uiController = uiController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;

    public async Task ShowPetSelectionUI(CancellationToken ct)
    {
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var newPets = _saveStateController.GetCurrentState().PetsSaveState.Match(static pets => pets.NewPets, static () => []);
        var available = await _petsController.GetAvailablePets(ct);
        var handle = new PetSelectionUIHandle(available, newPets, _petsController.SelectedPet.CurrentValue, out var choice);
        await _uiController.ShowUI(handle, ct);
        if (!handle.WasShown) return;       // nobody has chosen anything
        _petsController.SelectPet(choice.CurrentValue);
        _petsController.ClearNewPets();
    }
}
