/*
 * Opens and closes the settings menu under the gear and shows whether haptics and sounds are on.
 * Taps on the switches go to the callbacks, and the icons change only when the handle's properties
 * do. The menu closes by the gear or by any sign of play, which OnUpdate looks for each frame.
 * Both ways go through ToggleSettingsMenu, which ignores calls while the buttons are falling.
 */
namespace Quandrel.Shared.MilestoneBar;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Runtime;

// The gear and the two switches that fall out of it.
public sealed partial class MilestoneBarUIRoot
{
    /// <summary>
    /// Each button starts 200 above its place and sets out 0.1 seconds after the one before: the
    /// first lands at 0.5, the second at 0.6.
    /// </summary>
    private const float FALL_HEIGHT = 200, FALL_DURATION = 0.5f, FALL_STAGGER = 0.1f;

    public required Button _settingsButton;
    public required SceneObject _settingsMenu;
    public required List<RectTransform> _settingsMenuButtons;
    public required Button _hapticsButton;
    public required SceneObject _hapticsDisabledIcon;
    public required Button _soundsButton;
    public required SceneObject _soundsDisabledIcon;
    public required SoundClip _buttonTapSound;
    public required SoundClip _buttonCloseSound;

    private bool _isSettingsMenuOn;
    /// <summary>
    /// Set when the buttons begin to fall and cleared by the first that lands, so later ones may
    /// still be moving.
    /// </summary>
    private bool _isAnimationPlaying;

    private void InitSettings()
    {
        _settingsButton.Clicked += ToggleSettingsMenu;
        // The icon marks the disabled state, hence the negation.
        Follow(UIHandle.AreHapticsEnabled, isOn => _hapticsDisabledIcon.SetActive(!isOn));
        Follow(UIHandle.AreSoundsEnabled, isOn => _soundsDisabledIcon.SetActive(!isOn));
        _hapticsButton.Clicked += UIHandle.Callbacks.OnHapticsOnSelected;
        _soundsButton.Clicked += UIHandle.Callbacks.OnSoundsOnSelected;
    }

    /// <summary>Whoever goes on playing has done with it.</summary>
    protected override void OnUpdate()
    {
        if (!_isSettingsMenuOn || _isAnimationPlaying) return;
        // Keys count as play wherever they are pressed; fingers count only outside the menu and
        // the gear. The gear has to be left out because its own click toggles too, and the menu
        // would close and open again at once.
        bool isPlaying = Input.KeyDirection != default || Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter);
        foreach (ref readonly var finger in Input.Fingers)
            isPlaying |= finger.IsPressed && !Input.Reaches(_settingsMenu, finger.Position)
                && !Input.Reaches(_settingsButton.Object, finger.Position);
        if (isPlaying) ToggleSettingsMenu();
    }

    private void ToggleSettingsMenu()
    {
        if (_isAnimationPlaying) return;
        _isSettingsMenuOn = !_isSettingsMenuOn;
        if (_isSettingsMenuOn) DropSettingsButtons();
        else _settingsMenu.SetActive(false);
        // The flag has already changed here, so it names the new state.
        SoundsController.Play(_isSettingsMenuOn ? _buttonTapSound : _buttonCloseSound, 1, 1, ISoundsController.Source.FX1);
    }

    private void DropSettingsButtons()
    {
        _isAnimationPlaying = true;
        _settingsMenu.SetActive(true);
        for (int i = 0; i < _settingsMenuButtons.Count; i++)
        {
            var button = _settingsMenuButtons[i];
            var group = button.Object.Require<CanvasGroup>();
            button.CompleteTweens();        // the last one may still be falling when the menu is closed and opened again
            // Read only after running tweens are completed. A place read in mid-fall would become
            // the new target, and the button would settle too high.
            var place = button.AnchoredPosition;
            button.AnchoredPosition = place + new Vector2(0, FALL_HEIGHT);
            group.Alpha = 0;
            Tweens.Sequence()
                .Append(button.TweenAnchored(place, FALL_DURATION).Ease(Ease.OutBack))
                .Join(group.TweenFade(1, FALL_DURATION))
                .Delay(i * FALL_STAGGER).For(button).OnComplete(() => _isAnimationPlaying = false);
        }
    }
}
