/*
 * Links the settings screen, the save and the services for haptics and sounds. A toggle on the
 * screen comes in through the callbacks, is reported to analytics, written to the save and then
 * pushed to the services by reading the save back. No copy of the switches is held here, so the
 * save stays the one source for both the screen and the services.
 */
namespace Quandrel.Application.Settings;

using Quandrel.Application.Haptics;
using Quandrel.Application.Links;
using Quandrel.Application.Platform;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings.Analytics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Keeps the switches in the save and reads them there each time.</summary>
public sealed class SettingsController(
    IHapticsController hapticsController,
    ISaveStateController saveStateController,
    ISettingsAnalyticsController settingsAnalyticsController,
    ISoundsController soundsController,
    IUIController uiController,
    IUserConsentUIController userConsentUIController,
    ILinksController linksController,
    ProductLinks links,
    CancellationToken cancellationToken) : ISettingsController, SettingsUIHandle.ICallbacks
{
    /// <summary>
    /// A save without a settings record counts as switched on, so a new player starts with haptics.
    /// </summary>
    public bool AreHapticsEnabled =>
        saveStateController.GetCurrentState().SettingsSaveState.Match(static record => record.HasHapticsEnabled, static () => true);

    public bool AreSoundsEnabled =>
        saveStateController.GetCurrentState().SettingsSaveState.Match(static record => record.HasSoundsEnabled, static () => true);

    public void ApplyCurrentSettings()
    {
        hapticsController.SetHapticsEnabled(AreHapticsEnabled);
        soundsController.SetSoundsEnabled(AreSoundsEnabled);
    }

    public async Task ShowSettingsUI(CancellationToken ct)
    {
        settingsAnalyticsController.SendOpenSettingsUI();
        // The handle takes both values as they stand now; later toggles reach this controller
        // through the callbacks. The await lasts as long as the screen, so the close event follows
        // the open event.
        await uiController.ShowUI(new SettingsUIHandle(AreHapticsEnabled, AreSoundsEnabled, this), ct);
        settingsAnalyticsController.SendCloseSettingsUI();
    }

    public void SetHapticsEnabled(bool enabled)
    {
        if (enabled) settingsAnalyticsController.SendHapticsEnabled();
        else settingsAnalyticsController.SendHapticsDisabled();
        settingsAnalyticsController.SetHapticsEnabledUserProperty(enabled);
        // Must come before ApplyCurrentSettings, which reads the switch back from the save; in the
        // other order the services would get the old value.
        saveStateController.ModifyState(new SetHapticsEnabledSaveStateCommand(enabled), SerializationTime.NextFrame);
        ApplyCurrentSettings();
    }

    public void SetSoundsEnabled(bool enabled)
    {
        if (enabled) settingsAnalyticsController.SendSoundsEnabled();
        else settingsAnalyticsController.SendSoundsDisabled();
        settingsAnalyticsController.SetSoundsEnabledUserProperty(enabled);
        saveStateController.ModifyState(new SetSoundsEnabledSaveStateCommand(enabled), SerializationTime.NextFrame);
        ApplyCurrentSettings();
    }

    void SettingsUIHandle.ICallbacks.OnSupportButton()
    {
        settingsAnalyticsController.SendSupportButton();
        linksController.Open(links.Support);
    }

    void SettingsUIHandle.ICallbacks.OnHapticsToggle(bool isOn) => SetHapticsEnabled(isOn);

    void SettingsUIHandle.ICallbacks.OnSoundsToggle(bool isOn) => SetSoundsEnabled(isOn);

    void SettingsUIHandle.ICallbacks.OnPrivacyPolicyButton()
    {
        settingsAnalyticsController.SendPrivacyPolicyButton();
        userConsentUIController.OpenPrivacyPolicy();
    }

    void SettingsUIHandle.ICallbacks.OnRevokeConsentButton()
    {
        settingsAnalyticsController.SendRevokeUserConsentButton();
        // The button's callback returns void, so the task is let go, and it runs on the
        // controller's own token, not on the one given to ShowSettingsUI.
        userConsentUIController.ShowEditGivenConsentUI(cancellationToken).Forget();
    }
}
