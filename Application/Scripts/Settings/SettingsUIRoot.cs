/*
 * Shows the two switches as the handle brings them and passes each toggle and button press to the
 * handle's callbacks, without saving anything itself. Init fills and wires the screen, and Idle
 * then holds it open until one of the two close buttons is clicked.
 */
namespace Quandrel.Application.Settings;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Two switches, the version, and the ways to the maker.</summary>
public sealed class SettingsUIRoot : UIRoot<SettingsUIHandle>
{
    public required Label _versionText;
    public required Toggle _hapticsToggle;
    public required Toggle _soundsToggle;
    public required Button _supportButton;
    public required Button _privacyPolicyButton;
    public required Button _revokeConsentButton;
    public required Button _closeButton;
    public required Button _backgroundCloseButton;

    protected override void Init()
    {
        _versionText.Text = $"Version: {Product.Version}";
        // Both switches are placed before their callbacks are attached, so this first placing
        // cannot be saved or reported as the player's choice.
        Set(_hapticsToggle, UIHandle.AreHapticsEnabled);
        Set(_soundsToggle, UIHandle.AreSoundsEnabled);
        _hapticsToggle.Changed += UIHandle.Callbacks.OnHapticsToggle;
        _soundsToggle.Changed += UIHandle.Callbacks.OnSoundsToggle;
        _supportButton.Clicked += UIHandle.Callbacks.OnSupportButton;
        _privacyPolicyButton.Clicked += UIHandle.Callbacks.OnPrivacyPolicyButton;
        _revokeConsentButton.Clicked += UIHandle.Callbacks.OnRevokeConsentButton;
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _closeButton, _backgroundCloseButton);

    protected override bool HandleAndroidBackButton()
    {
        // Goes through the close button so that Idle, which waits for its click, ends in the usual
        // way.
        _closeButton.Click();
        return true;
    }

    private static void Set(Toggle toggle, bool isOn)
    {
        toggle.SetSilently(isOn);
        // The tween is optional; where there is one, its knob jumps to the value just set.
        toggle.Get<SwitchToggleUITween>()?.Setup();
    }
}
