/*
 * Separates two kinds of report about the settings screen: Send methods tell of a single act, Set
 * methods give the present state of a switch as a property of the user.
 */
namespace Quandrel.Application.Settings.Analytics;

/// <summary>Reports what players do in the settings.</summary>
public interface ISettingsAnalyticsController
{
    void SendOpenSettingsUI();

    void SendCloseSettingsUI();

    void SendHapticsEnabled();

    void SendHapticsDisabled();

    void SendRevokeUserConsentButton();

    void SendSupportButton();

    void SendPrivacyPolicyButton();

    void SetHapticsEnabledUserProperty(bool isEnabled);

    void SendSoundsEnabled();

    void SendSoundsDisabled();

    void SetSoundsEnabledUserProperty(bool isEnabled);
}
