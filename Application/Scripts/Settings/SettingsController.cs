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
    private readonly IHapticsController _hapticsController = hapticsController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly ISettingsAnalyticsController _settingsAnalyticsController = settingsAnalyticsController;
    private readonly ISoundsController _soundsController = soundsController;
    private readonly IUIController _uiController = uiController;
    private readonly IUserConsentUIController _userConsentUIController = userConsentUIController;
    private readonly CancellationToken _cancellationToken = cancellationToken;

    public bool AreHapticsEnabled =>
        _saveStateController.GetCurrentState().SettingsSaveState.Match(static record => record.HasHapticsEnabled, static () => true);

    public bool AreSoundsEnabled =>
        _saveStateController.GetCurrentState().SettingsSaveState.Match(static record => record.HasSoundsEnabled, static () => true);

    public void ApplyCurrentSettings()
    {
        _hapticsController.SetHapticsEnabled(AreHapticsEnabled);
        _soundsController.SetSoundsEnabled(AreSoundsEnabled);
    }

    public async Task ShowSettingsUI(CancellationToken ct)
    {
        _settingsAnalyticsController.SendOpenSettingsUI();
        await _uiController.ShowUI(new SettingsUIHandle(AreHapticsEnabled, AreSoundsEnabled, this), ct);
        _settingsAnalyticsController.SendCloseSettingsUI();
    }

    public void SetHapticsEnabled(bool enabled)
    {
        if (enabled) _settingsAnalyticsController.SendHapticsEnabled();
        else _settingsAnalyticsController.SendHapticsDisabled();
        _settingsAnalyticsController.SetHapticsEnabledUserProperty(enabled);
        _saveStateController.ModifyState(new SetHapticsEnabledSaveStateCommand(enabled), SerializationTime.NextFrame);
        ApplyCurrentSettings();
    }

    public void SetSoundsEnabled(bool enabled)
    {
        if (enabled) _settingsAnalyticsController.SendSoundsEnabled();
        else _settingsAnalyticsController.SendSoundsDisabled();
        _settingsAnalyticsController.SetSoundsEnabledUserProperty(enabled);
        _saveStateController.ModifyState(new SetSoundsEnabledSaveStateCommand(enabled), SerializationTime.NextFrame);
        ApplyCurrentSettings();
    }

    void SettingsUIHandle.ICallbacks.OnSupportButton()
    {
        _settingsAnalyticsController.SendSupportButton();
        linksController.Open(links.Support);
    }

    void SettingsUIHandle.ICallbacks.OnHapticsToggle(bool isOn) => SetHapticsEnabled(isOn);

    void SettingsUIHandle.ICallbacks.OnSoundsToggle(bool isOn) => SetSoundsEnabled(isOn);

    void SettingsUIHandle.ICallbacks.OnPrivacyPolicyButton()
    {
        _settingsAnalyticsController.SendPrivacyPolicyButton();
        _userConsentUIController.OpenPrivacyPolicy();
    }

    void SettingsUIHandle.ICallbacks.OnRevokeConsentButton()
    {
        _settingsAnalyticsController.SendRevokeUserConsentButton();
        _userConsentUIController.ShowEditGivenConsentUI(_cancellationToken).Forget();
    }
}
