/*
 * Builds the settings popup and registers its builder under "SettingsUI". Build makes the
 * switches, keys and version label first and keeps them in variables, because they are needed
 * twice: in the card that shows them, and in SettingsUIRoot, which receives their Toggle, Button
 * or Label.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Settings;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The settings screen.</summary>
public sealed class SettingsContent : Content
{
    public override void Register() => Assets.Register("SettingsUI", Build);

    private static SceneObject Build()
    {
        SceneObject sounds = SwitchRow.GlidingSwitch(), haptics = SwitchRow.GlidingSwitch();
        var support = Widgets.Key(RectTransform.At(Anchor.TopLeft, 50, -440, 388, 116), "Support", Theme.Way, size: 48).Tappable();
        var privacy = Widgets.Key(RectTransform.At(Anchor.TopRight, -50, -440, 388, 116), "Privacy policy", Theme.Way, size: 48).Tappable();
        var consent = Widgets.Key(RectTransform.Across(1, -584, 116, 50, 50), "Revoke consent", Theme.Way, size: 48).Tappable();
        var version = Widgets.Text(RectTransform.Across(1, -738, 50, 50, 50), "", Theme.Soft(34), "Version");
        var close = Widgets.CloseKey().Closing();
        var dimmer = Widgets.Dimmer();
        // The dimmer gets a Button of its own, so that the root has one for the background besides
        // that of the close key.
        var behind = new Button();
        dimmer.Add(behind);
        // Rows are 126 high, so the first covers 124 to 250 below the upper edge and the second
        // 274 to 400; the keys begin at 440.
        var card = Widgets.Popup("Settings", 900, 830, Theme.Way, null,
            SwitchRow.Build(124, "Sound", "Sounds", sounds), SwitchRow.Build(274, "Shake", "Vibration", haptics), support, privacy,
            consent, version, close);
        return ScreenParts.Screen("SettingsUI", new SettingsUIRoot
        {
            _versionText = version.Require<Label>(),
            _hapticsToggle = haptics.Require<Toggle>(),
            _soundsToggle = sounds.Require<Toggle>(),
            _supportButton = support.Require<Button>(),
            _privacyPolicyButton = privacy.Require<Button>(),
            _revokeConsentButton = consent.Require<Button>(),
            _closeButton = close.Require<Button>(),
            _backgroundCloseButton = behind,
        }, dimmer, card);
    }
}
