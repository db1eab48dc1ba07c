/*
 * Carries one skin's state and config, the two currencies and the callbacks to the screen that
 * unlocks, raises and selects it. The currencies and the closing order are reactive, so the screen
 * can follow them, while state and config are read whenever it redraws.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.SaveState;
using R3;

/// <summary>One skin: to unlock, to raise, to wear.</summary>
public sealed class MunchSwellUpgradeSkinUIHandle(
    MunchSwellUpgradeSkinUIHandle.ICallbacks callbacks, IMunchSwellLevelState levelState, IMunchSwellSkinState skinState,
    IMunchSwellSkinConfig skinConfig,
    ReadOnlyReactiveProperty<bool> closeAllUIs, ReadOnlyReactiveProperty<int> premiumCurrencyAvailable, ReadOnlyReactiveProperty<int> gameCurrency)
    : UIHandle
{
    public interface ICallbacks
    {
        /// <summary>
        /// Nothing is awaited here; the screen hides its select button as soon as this returns.
        /// </summary>
        void SelectSkin(string skinId);

        /// <summary>Unlocks it or raises its level; ends when the attempt is over, however it went.</summary>
        Task UpgradeSkin(string skinId);
    }

    public override string AddressableKey => "MunchSwellUpgradeSkinUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public ReadOnlyReactiveProperty<int> PremiumCurrencyAvailable { get; } = premiumCurrencyAvailable;
    public ReadOnlyReactiveProperty<int> GameCurrency { get; } = gameCurrency;
    /// <summary>
    /// Read again after UpgradeSkin has ended, so the new level has to show in this same object by
    /// then.
    /// </summary>
    public IMunchSwellSkinState SkinState { get; } = skinState;
    public IMunchSwellLevelState LevelState { get; } = levelState;
    public IMunchSwellSkinConfig SkinConfig { get; } = skinConfig;
}
