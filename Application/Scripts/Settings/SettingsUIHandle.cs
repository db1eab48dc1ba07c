namespace Quandrel.Application.Settings;

using Quandrel.Application.UI;

/// <summary>The settings screen: how the switches stand when it opens, and who hears of what is done on it.</summary>
public sealed class SettingsUIHandle(bool areHapticsEnabled, bool areSoundsEnabled, SettingsUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What the player can do on the screen.</summary>
    public interface ICallbacks
    {
        void OnSupportButton();

        void OnHapticsToggle(bool isOn);

        void OnSoundsToggle(bool isOn);

        void OnPrivacyPolicyButton();

        void OnRevokeConsentButton();
    }

    public override string AddressableKey => "SettingsUI";

    public override bool IsBlockingLowerUI => true;

    public bool AreHapticsEnabled { get; } = areHapticsEnabled;

    public bool AreSoundsEnabled { get; } = areSoundsEnabled;

    public ICallbacks Callbacks { get; } = callbacks;
}
