/*
 * Carries live values from the game to the screen before a run, and taps back from it. The screen
 * subscribes to the properties and so follows their changes while it is open. Taps leave through
 * the callbacks, for this type neither spends coins nor raises levels itself.
 */
namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The screen before a run, with the upgrades.</summary>
public sealed class PreGameUIHandle(
    ReadOnlyReactiveProperty<bool> hasStartedRunning,
    ReadOnlyReactiveProperty<bool> hasUpgradeSectionEnabled,
    ReadOnlyReactiveProperty<bool> isInUpgradeFirePowerTutorial,
    ReadOnlyReactiveProperty<int> gameCurrency,
    ReadOnlyReactiveProperty<int> fireRateLevel,
    ReadOnlyReactiveProperty<int> fireRateUpgradeCost,
    ReadOnlyReactiveProperty<int> firePowerLevel,
    ReadOnlyReactiveProperty<int> firePowerUpgradeCost,
    ReadOnlyReactiveProperty<bool> fireRateAdUpgrade,
    ReadOnlyReactiveProperty<bool> firePowerAdUpgrade,
    PreGameUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>
    /// The methods return nothing, so the screen learns of a success only through the changed
    /// values. That is why the clip goes along: the receiver knows whether to play it.
    /// </summary>
    public interface ICallbacks
    {
        /// <param name="byAd">A video pays.</param>
        void OnUpgradeFireRateTapped(bool byAd, SoundClip playOnSuccess);

        /// <param name="byAd">A video pays.</param>
        void OnUpgradeFirePowerTapped(bool byAd, SoundClip playOnSuccess);
    }

    public override string AddressableKey => "FuseSprint/PreGameUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Turning true ends the screen, even if that happened before it opened.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> HasStartedRunning { get; } = hasStartedRunning;
    public ReadOnlyReactiveProperty<bool> HasUpgradeSectionEnabled { get; } = hasUpgradeSectionEnabled;

    /// <summary>The player is led to his first fire power.</summary>
    public ReadOnlyReactiveProperty<bool> IsInUpgradeFirePowerTutorial { get; } = isInUpgradeFirePowerTutorial;

    /// <summary>
    /// Passed to both offers, since one purse serves either upgrade.
    /// </summary>
    public ReadOnlyReactiveProperty<int> GameCurrency { get; } = gameCurrency;
    public ReadOnlyReactiveProperty<int> FireRateLevel { get; } = fireRateLevel;
    public ReadOnlyReactiveProperty<int> FireRateUpgradeCost { get; } = fireRateUpgradeCost;
    public ReadOnlyReactiveProperty<int> FirePowerLevel { get; } = firePowerLevel;
    public ReadOnlyReactiveProperty<int> FirePowerUpgradeCost { get; } = firePowerUpgradeCost;

    /// <summary>It costs a video instead of coins.</summary>
    public ReadOnlyReactiveProperty<bool> FireRateAdUpgrade { get; } = fireRateAdUpgrade;
    /// <summary>
    /// Read again at each tap to fill byAd, so it must be right at that moment too.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> FirePowerAdUpgrade { get; } = firePowerAdUpgrade;

    public ICallbacks Callbacks { get; } = callbacks;
}
