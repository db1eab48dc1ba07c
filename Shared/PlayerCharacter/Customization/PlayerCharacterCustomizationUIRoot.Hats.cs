/*
 * Fills the hat list and keeps the previewed hat in step with _selectedHat. A click on a hat
 * button writes to that property; the change removes the old prop at once and starts loading the
 * new one. Loads can overtake each other, so a finished one must check that it is still wanted. A
 * change of skin empties and refills the same property to move the hat to the new character.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Application.UI.Utils;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The hats that can be chosen, and the one on the preview's head.</summary>
public sealed partial class PlayerCharacterCustomizationUIRoot
{
    private readonly ReactiveProperty<Option<HatId>> _selectedHat = new();
    /// <summary>
    /// Holds only hats whose model has loaded, so ShowChoice cannot reach a button that is still
    /// loading.
    /// </summary>
    private readonly Dictionary<HatId, (IHatConfig Config, CharacterHatButton Button)> _hats = [];
    private Option<SceneObject> _instantiatedPreviewProp;

    private Task LoadHatList(CancellationToken ct)
    {
        var loads = new List<Task>();
        foreach (var hat in UIHandle.UnlockedHats) loads.Add(LoadHat(hat, ct));
        return Wait.All(loads);
    }

    private async Task LoadHat(HatId hatId, CancellationToken ct)
    {
        var button = _hatsButtonTemplate.Create(_hatsButtonContainer.Object);       // at once, so that they stand in the order of the hats
        foreach (var config in await UIHandle.HatsController.GetHatConfig(hatId, ct))
        {
            var asset = await config.Template.LoadAssetAsTask(ct);
            // The button shows a model made from this asset, so it is kept until the screen is
            // destroyed.
            asset.RegisterTo(DestroyToken);
            foreach (var template in asset.Asset)
            {
                _hats[config.Id] = (config, button);
                button.Setup(hatId, template, _selectedHat, IsNew(config.Id));
                FindAndSetupSoundGenerators(button);
                // The hat may have been chosen before this button was in _hats, so it catches up
                // with the selection here.
                button.SetSelectedState(_selectedHat.Value.Is(config.Id));
                return;
            }
        }

        // Reached when the hat has no config or its asset holds no template; the button created in
        // advance would stay empty.
        button.Object.Destroy();
    }

    private bool IsNew(HatId hatId)
    {
        foreach (var record in UIHandle.SaveStateController.GetCurrentState().HatsSaveState)
            foreach (var hat in record.NewHatItems)
                if (hat == hatId) return true;
        return false;
    }

    private async Task SelectInitialHat(CancellationToken ct)
    {
        foreach (var hat in UIHandle.CurrentHatId)
        {
            // A worn hat without a config is not selected, and the bare head is marked below
            // instead.
            if (!(await UIHandle.HatsController.GetHatConfig(hat, ct)).HasValue) continue;
            _selectedHat.Value = new(hat);
            return;
        }

        // The selection stays empty, so no change is raised that could mark this button.
        _removeHatButton.SetSelectedState(true);
    }

    private void OnSelectedHatChanged(Option<HatId> hat)
    {
        ShowChoice(default);
        foreach (var prop in _instantiatedPreviewProp) prop.DestroyNow();
        // Emptied together with the prop, since ChangeHatAsync takes a value here to mean that a
        // hat is already on.
        _instantiatedPreviewProp = default;
        foreach (var id in hat) ChangeHatAsync(id, DestroyToken).Forget();
    }

    private async Task ChangeHatAsync(HatId hatId, CancellationToken ct)
    {
        foreach (var config in await UIHandle.HatsController.GetHatConfig(hatId, ct))
        {
            var asset = await config.Template.LoadAssetAsTask(ct);
            // Both checks are needed. If A, B and A again are chosen quickly, two loads of A can
            // finish: the first puts the hat on, the second finds a prop and gives its asset back.
            if (_selectedHat.Value.Is(hatId) && !_instantiatedPreviewProp.HasValue)
            {
                ShowChoice(hatId.ToOption());
                _hatName.Text = config.HatName;
                PutOn(asset);
            }
            else
            {
                asset.Dispose();        // another one has been chosen meanwhile
            }
        }

        PlayEquipAnimation();
    }

    /// <summary>The asset stays loaded for as long as the hat exists.</summary>
    private void PutOn(IDisposableAsset<Template> asset)
    {
        var slot = _instantiatedPreviewCharacter.FlatMap(static character => character.FindRecursive(PropSlot));
        foreach (var (place, template) in (slot, asset.Asset).Join())
        {
            var prop = template.Create(place.Object);
            prop.Get<IUIModelBehaviour>()?.SetupForUIWithoutUIScale();
            // Ties the asset to the prop, so the DestroyNow in OnSelectedHatChanged releases it
            // too.
            asset.RegisterTo(prop.DestroyToken);
            _instantiatedPreviewProp = new(prop);
            return;
        }

        // Without a character, a slot or a template nothing has taken over the asset, so it is
        // released here.
        asset.Dispose();
    }

    private void ShowChoice(Option<HatId> hat)
    {
        _removeHatButton.SetSelectedState(false);
        foreach (var (id, (_, button)) in _hats) button.SetSelectedState(hat.Is(id));
    }
}
