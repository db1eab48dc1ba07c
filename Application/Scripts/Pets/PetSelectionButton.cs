/*
 * Loads a pet's figure into a button and passes the button's clicks on through Click. Setup starts
 * the loading without waiting for the figure; SetSelectedState does not depend on it.
 */
namespace Quandrel.Application.Pets;

using Quandrel.AddressableResources;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Shows one pet on a button, to choose it.</summary>
public sealed class PetSelectionButton : Component
{
    public required Transform _petContainer;
    public required Button _button;
    public required SceneObject _newNotification;
    public required SceneObject _selectedGraphic;
    public Rgba _defaultColor = Rgba.White;
    public Rgba _selectedColor = Rgba.White;

    public event Action? Click;

    /// <summary>
    /// Meant for one call per button: a second would add the click handler again and load another
    /// figure.
    /// </summary>
    public void Setup(IPetConfig petConfig, bool isNew)
    {
        _newNotification.SetActive(isNew);
        _button.Clicked += OnClick;
        ShowPet(petConfig).Forget();
    }

    public void SetSelectedState(bool isSelected)
    {
        _selectedGraphic.SetActive(isSelected);
        if (_button.Object.Get<Graphic>() is { } image) image.Colour = isSelected ? _selectedColor : _defaultColor;
    }

    private async Task ShowPet(IPetConfig petConfig) => SetupWithPetVisuals(await petConfig.LoadPetVisuals(DestroyToken));

    private void SetupWithPetVisuals(IDisposableAsset<IPetVisualsTemplate> petVisuals)
    {
        // Comes before the figure is built, so the asset is tied to the button's lifetime even if
        // building fails.
        petVisuals.RegisterTo(DestroyToken);
        // Both loops run over optional values: without an asset nothing appears, and without a
        // UIItemBehaviour the figure is left as built.
        foreach (var template in petVisuals.Asset)
            foreach (var model in template.Instantiate(_petContainer).UIItemBehaviour) model.SetupForUIWithUIScaleAndOffset();
    }

    private void OnClick() => Click?.Invoke();
}
