/*
 * Runs the dressing screen: Init subscribes to the two selections, opens the hats tab and selects
 * the worn skin and hat, then Idle waits for the close button and reports both choices. Each tab
 * builds its list when it is first opened. The selections drive the preview: a new skin replaces
 * the character, and as the hat hangs in a slot of that character, it is taken off and selected
 * again.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Shows a preview of the character between two lists, one of hats and one of skins.</summary>
public sealed partial class PlayerCharacterCustomizationUIRoot : UIRoot<PlayerCharacterCustomizationUIHandle>
{
    private const string PropSlot = "Prop Slot";

    public required Button _closeButton, _hatsTabButton, _skinsTabButton;
    public required Rgba _tabButtonDeselectedColor;
    public required RectTransform _hatsTab, _hatsButtonContainer;
    public required Template<CharacterHatButton> _hatsButtonTemplate;
    public required RemoveHatButton _removeHatButton;
    public required Label _hatName;
    public required RectTransform _skinsTab, _skinsButtonContainer;
    public required Template<CharacterSkinButton> _skinButtonTemplate;
    public required CharacterPallette _characterPalette;
    public required Transform _characterContainer;
    public required Transform _equipAnimationTweenTarget;
    /// <summary>
    /// The opposite signs widen the target while they flatten it: from a scale of 1, about 1.2
    /// across and 0.8 in height at the peak.
    /// </summary>
    public Vector3 _equipAnimationPunchScale = new(0.2f, -0.2f, 0.2f);
    public float _equipAnimationDuration = 0.3f;
    public int _equipAnimationPunchVibrato = 1;
    public float _equipAnimationPunchElasticity = 0.2f;

    private readonly ReactiveProperty<Option<Template>> _selectedSkinTemplate = new();
    private bool _hasLoadedHats, _hasLoadedSkins;
    private Task _initialHat = Task.CompletedTask;
    private Option<SceneObject> _instantiatedPreviewCharacter;

    protected override void Init()
    {
        // Subscribing delivers the present value at once, so both handlers first run here with
        // nothing selected and must cope with a missing character.
        _selectedHat.Subscribe(OnSelectedHatChanged).RegisterTo(DestroyToken);
        _selectedSkinTemplate.Subscribe(OnSelectedSkinTemplateChanged).RegisterTo(DestroyToken);
        _hatsTabButton.Clicked += OnHatsTabButton;
        _removeHatButton.Setup(_selectedHat);
        _skinsTabButton.Clicked += OnSkinsTabButton;
        OnHatsTabButton();
        // Set before the hat, which needs the character's slot to hang in. A skin that is not
        // unlocked, or not in the palette, leaves the preview empty.
        _selectedSkinTemplate.Value = UIHandle.UnlockedSkins.Contains(UIHandle.CurrentSkinId) ? FindSkin(UIHandle.CurrentSkinId) : default;
        _initialHat = SelectInitialHat(DestroyToken);      // or the screen would come in with a bare head
    }

    protected override async Task Idle(CancellationToken ct)
    {
        // Closing is only listened for once the worn hat is selected; otherwise OnClose could
        // report a bare head and overwrite the stored hat.
        await _initialHat;
        await Button.NextClick(ct, _closeButton);
        // The name of the model serves as the skin's id, the same key by which FindSkin and the
        // skin list compare.
        UIHandle.Callbacks.OnClose(_selectedHat.Value, _selectedSkinTemplate.Value.Map(static skin => skin.Inert.Name));
    }

    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }

    private Option<Template> FindSkin(string id)
    {
        foreach (var character in _characterPalette.Characters)
            if (character.model.Inert.Name == id) return new(character.model);
        return default;
    }

    private void OnHatsTabButton()
    {
        Open(_hatsTabButton, _hatsTab);
        if (_hasLoadedHats) return;
        // Set before loading starts, so that switching tabs meanwhile does not build the list a
        // second time.
        _hasLoadedHats = true;
        LoadHatList(DestroyToken).Forget();
    }

    private void OnSkinsTabButton()
    {
        Open(_skinsTabButton, _skinsTab);
        if (_hasLoadedSkins) return;
        _hasLoadedSkins = true;
        // Goes through the palette and not the unlocked skins, so the buttons stand in palette
        // order and an unlocked skin without a model gets none.
        foreach (var character in _characterPalette.Characters)
            if (UIHandle.UnlockedSkins.Contains(character.model.Inert.Name))
                _skinButtonTemplate.Create(_skinsButtonContainer.Object).Setup(character.model, _selectedSkinTemplate);
    }

    private void Open(Button selectedButton, RectTransform selectedTab)
    {
        foreach (var button in (ReadOnlySpan<Button>)[_hatsTabButton, _skinsTabButton])
            button.Object.Require<Graphic>().Colour = button == selectedButton ? Rgba.White : _tabButtonDeselectedColor;
        foreach (var tab in (ReadOnlySpan<RectTransform>)[_hatsTab, _skinsTab]) tab.Object.SetActive(ReferenceEquals(tab, selectedTab));
    }

    private void OnSelectedSkinTemplateChanged(Option<Template> skinTemplate)
    {
        // Kept because the selection is emptied below. With hat A on, the property goes from A to
        // empty and back to A; setting A over A would raise no change, and the new character would
        // stay bareheaded.
        var hat = _selectedHat.Value;
        foreach (var previous in _instantiatedPreviewCharacter)
        {
            _selectedHat.Value = default;
            previous.DestroyNow();      // or both would be seen in this frame
        }

        _instantiatedPreviewCharacter = skinTemplate.Map(template => template.Create(_characterContainer.Object));
        // Skipped when no skin is selected, so a hat taken off above then stays off.
        foreach (var character in _instantiatedPreviewCharacter)
        {
            character.SetLayer(_characterContainer.Object.Layer);
            _selectedHat.Value = hat;
        }

        PlayEquipAnimation();
    }

    private void PlayEquipAnimation()
    {
        // Ends a running punch first, so that quick choices do not start the next one from a
        // distorted scale.
        _equipAnimationTweenTarget.CompleteTweens();
        _equipAnimationTweenTarget.TweenPunchScale(
            _equipAnimationPunchScale, _equipAnimationDuration, _equipAnimationPunchVibrato, _equipAnimationPunchElasticity);
    }
}
