/*
 * Answers taps on the bar by flipping haptics or sounds in the settings, or by opening the shop.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Runtime;

// What the player taps on the bar, but for the way home.
public sealed partial class MilestoneBarController
{
    void MilestoneBarUIHandle.ICallbacks.OnHapticsOnSelected()
    {
        settingsController.SetHapticsEnabled(!settingsController.AreHapticsEnabled);
        // Read back from the settings, so the bar shows what they hold after the call.
        _areHapticsOn.Value = settingsController.AreHapticsEnabled;
    }

    void MilestoneBarUIHandle.ICallbacks.OnSoundsOnSelected()
    {
        settingsController.SetSoundsEnabled(!settingsController.AreSoundsEnabled);
        _areSoundsOn.Value = settingsController.AreSoundsEnabled;
    }

    /// <summary>
    /// Not awaited, so the tap returns without waiting for the shop to finish.
    /// </summary>
    void MilestoneBarUIHandle.ICallbacks.OnPremiumCurrencyButton() => shopController.ShowShop(cancellationToken).Forget();

    void MilestoneBarUIHandle.ICallbacks.OnBoostTokensButton() => shopController.ShowShop(cancellationToken).Forget();
}
