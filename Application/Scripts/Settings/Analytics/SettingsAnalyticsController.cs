/*
 * Translates each call into one event with a fixed name, through Send, or one user property,
 * through Set, and passes it to the shared analytics controller. It keeps no state and does not
 * compare with earlier calls, so a repeated call reports again.
 */
namespace Quandrel.Application.Settings.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class SettingsAnalyticsController(IAnalyticsController analyticsController) : ISettingsAnalyticsController
{
    public void SendOpenSettingsUI() => Send("settings_open");

    public void SendCloseSettingsUI() => Send("settings_close");

    public void SendHapticsEnabled() => Send("settings_haptics_enable");

    public void SendHapticsDisabled() => Send("settings_haptics_disable");

    public void SendRevokeUserConsentButton() => Send("settings_revoke_user_consent");

    public void SendSupportButton() => Send("settings_support");

    public void SendPrivacyPolicyButton() => Send("settings_privacy_policy");

    /// <summary>
    /// Sends no event: reporting the act of switching as well takes a separate call to
    /// SendHapticsEnabled or SendHapticsDisabled.
    /// </summary>
    public void SetHapticsEnabledUserProperty(bool isEnabled) => Set(AnalyticsParameterNames.UserProperty.HAPTICS, isEnabled);

    public void SendSoundsEnabled() => Send("settings_sounds_enable");

    public void SendSoundsDisabled() => Send("settings_sounds_disable");

    public void SetSoundsEnabledUserProperty(bool isEnabled) => Set(AnalyticsParameterNames.UserProperty.SOUNDS, isEnabled);

    /// <summary>
    /// The event consists of its name alone, so the names above are all that tells these events
    /// apart.
    /// </summary>
    private void Send(string name) => analyticsController.SendEvent(new(name), forced: false);

    /// <summary>
    /// The switch travels as text, "True" or "False" with a capital letter, as bool.ToString gives
    /// it.
    /// </summary>
    private void Set(string name, bool isEnabled) => analyticsController.SetUserProperty(new(name, isEnabled.ToString()));
}
