/*
 * Drives the pet selection screen from one value, _selectedPet. Pet buttons and the remove button
 * only write that value; its subscription passes the choice to the handle, marks the buttons and
 * changes the preview. The preview loads asynchronously, and a new choice cancels the load before
 * it and releases the old figure and asset. Idle lasts until the close button is clicked, and Hide
 * then plays the closing animation.
 */
namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Lists the player's pets and shows the chosen one on a stage that can be turned.</summary>
public sealed class PetSelectionUIRoot : UIRoot<PetSelectionUIHandle>
{
    private const string ANIM_TRIGGER_HIDE = "Hide", NoPet = "No pet selected";
    private const float ShrinkSeconds = .25f, PunchSeconds = .3f, PunchElasticity = .2f;
    /// <summary>
    /// Wider by .2 on x and z while lower by .2 on y, so the preview is squashed for a moment.
    /// </summary>
    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    public required Button _closeButton, _removePetButton;
    public required Template<PetSelectionButton> _petButtonTemplate;
    public required RectTransform _petButtonContainer;

    /// <summary>The preview stands here; it is turned by the dial.</summary>
    public required Transform _selectedPetContainer;
    public required Label _petNameText, _petDescriptionText;
    public required SceneObject _shadow, _removePetButtonBorder;
    public required ScrollView _petRotationScrollRect;
    public required Rgba _defaultRemovePetButtonColor, _selectedRemovePetButtonColor;
    public required Animator _animator;

    /// <summary>
    /// Filled once by GeneratePetButtons; a selected id that is missing here cannot be previewed.
    /// </summary>
    private readonly Dictionary<PetId, (IPetConfig Config, PetSelectionButton Button)> _pets = [];
    private readonly ReactiveProperty<Option<PetId>> _selectedPet = new();
    /// <summary>
    /// Set only while a preview is loading.
    /// </summary>
    private Option<CancellationTokenSource> _displayPetTokenSource;
    /// <summary>
    /// Has to be disposed when the preview goes, after the figure made from it.
    /// </summary>
    private Option<IDisposableAsset<IPetVisualsTemplate>> _displayedPetVisualsTemplate;
    private Option<IPetVisuals> _displayedInstantiatedPetVisuals;

    protected override void Init()
    {
        UIHandle.WasShown = true;
        _selectedPet.Value = UIHandle.CurrentSelectedPet;
        GeneratePetButtons();
        // Subscribing calls the handler at once with the current pet, so the value and the buttons
        // have to be there before; otherwise no button would be marked and no preview loaded.
        _selectedPet.Subscribe(OnSelectedPetChange).RegisterTo(DestroyToken);
        _removePetButton.Clicked += () => _selectedPet.Value = default;
        // A dial at 0 gives 180 degrees, at .5 gives 360 and at 1 gives 540, so a move by 1 is one
        // full turn.
        _petRotationScrollRect.Changed += dial => _selectedPetContainer.LocalAngles = new(0, dial.X * 360 + 180, 0);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _closeButton);

    protected override async Task Hide(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_HIDE);
        // Ends a punch that may still be running, so that it does not work against the shrinking.
        _selectedPetContainer.KillTweens();
        _selectedPetContainer.TweenScale(0, ShrinkSeconds);
        // Hiding lasts as long as the animation; the shrink runs beside it and is not awaited.
        await _animator.AwaitPlayingAnimation(ct);
    }

    protected override bool HandleAndroidBackButton()
    {
        // Uses the close button, so that Idle ends in the same way as after a tap.
        _closeButton.Click();
        return true;
    }

    protected override void OnDestroyed() => ReleaseDisplayedPet();

    private void GeneratePetButtons()
    {
        foreach (var config in UIHandle.AvailablePets)
        {
            var button = _petButtonTemplate.Create(_petButtonContainer.Object);
            button.Setup(config, UIHandle.NewPets.Contains(config.Id));
            button.Click += () => _selectedPet.Value = new(config.Id);
            _pets[config.Id] = (config, button);
        }
    }

    /// <summary>
    /// Brings the whole screen in line with the choice. The handle gets the id as it is, but the
    /// preview needs a config from _pets: an id without a button is still reported as chosen, while
    /// the screen looks as if no pet were selected.
    /// </summary>
    private void OnSelectedPetChange(Option<PetId> selected)
    {
        UIHandle.NewSelectedPet.Value = selected;
        foreach (var (id, pet) in _pets) pet.Button.SetSelectedState(selected.Exists(chosen => chosen == id));
        var shown = selected.FlatMap(id => _pets.TryGetValue(id, out var pet) ? new Option<IPetConfig>(pet.Config) : default);
        _removePetButtonBorder.SetActive(!shown.HasValue);
        if (_removePetButton.Object.Get<Graphic>() is { } face) face.Colour = shown.HasValue ? _defaultRemovePetButtonColor
            : _selectedRemovePetButtonColor;
        // Only the empty case is cleared here, because DisplaySelectedPet clears the old preview
        // itself.
        if (!shown.HasValue) ClearDisplayedPet();
        foreach (var config in shown) DisplaySelectedPet(config, DestroyToken).Forget();
    }

    private void ClearDisplayedPet()
    {
        ReleaseDisplayedPet();
        (_petNameText.Text, _petDescriptionText.Text) = ("", NoPet);
        _shadow.SetActive(false);
    }

    /// <summary>
    /// Cancels the load, then destroys the figure, then disposes the asset it came from. The fields
    /// are emptied at the end, so a later call finds nothing left to release.
    /// </summary>
    private void ReleaseDisplayedPet()
    {
        foreach (var loading in _displayPetTokenSource) loading.Cancel();
        foreach (var pet in _displayedInstantiatedPetVisuals)
            if (pet.IsAlive()) pet.Destroy();
        foreach (var template in _displayedPetVisualsTemplate) template.Dispose();
        (_displayPetTokenSource, _displayedInstantiatedPetVisuals, _displayedPetVisualsTemplate) = (default, default, default);
    }

    private async Task DisplaySelectedPet(IPetConfig config, CancellationToken ct)
    {
        // Name, description and shadow stay in their empty state until the new figure is there.
        ClearDisplayedPet();
        using var loading = CancellationTokenSource.CreateLinkedTokenSource(ct);
        _displayPetTokenSource = new(loading);
        var asset = await config.LoadPetVisuals(loading.Token);
        // Stored before instantiating, so that a release can give the asset back.
        _displayedPetVisualsTemplate = new(asset);
        foreach (var template in asset.Asset)
        {
            var pet = template.Instantiate(_selectedPetContainer);
            _displayedInstantiatedPetVisuals = new(pet);
            foreach (var model in pet.UIItemBehaviour) model.SetupForUIWithUIScaleAndOffset();
        }

        // Emptied before the source is disposed at the end of this method; a later release would
        // otherwise cancel a disposed source, which throws.
        _displayPetTokenSource = default;
        (_petNameText.Text, _petDescriptionText.Text) = (config.PetName, config.Description);
        PunchScaleSelectedPet();
        _shadow.SetActive(true);
    }

    private void PunchScaleSelectedPet()
    {
        // Brings a running punch to its end first, so that quick choices do not start the next one
        // from a distorted scale.
        _selectedPetContainer.CompleteTweens();
        _selectedPetContainer.TweenPunchScale(Punch, PunchSeconds, 1, PunchElasticity);
    }
}
