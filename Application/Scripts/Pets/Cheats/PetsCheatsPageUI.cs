/*
 * Wires three buttons straight to the pets controller, two of them with the id typed into the
 * field.
 */
namespace Quandrel.Application.Pets.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Gives a pet by its id, and chooses who lives at home.</summary>
public sealed class PetsCheatsPageUI : CheatsPageUI
{
    public required TextField _petIdInput;
    public required Button _addToInventoryButton;
    public required Button _setAsPrimaryPetButton;
    public required Button _clearPrimaryPetButton;

    /// <summary>
    /// Read when a button is clicked, so it takes the text of that moment, without spaces around
    /// it.
    /// </summary>
    private PetId Id => new(_petIdInput.Text.Trim());

    public void Setup(IPetsController petsController)
    {
        _addToInventoryButton.Clicked += () => petsController.AddPet(Id, isNewPet: true);
        _setAsPrimaryPetButton.Clicked += () => petsController.SetPrimaryPet(Id.ToOption());
        _clearPrimaryPetButton.Clicked += () => petsController.SetPrimaryPet(default);
    }
}
