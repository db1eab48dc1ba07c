/*
 * Carries what the list of skins shows, and the one request it can make. Both currencies and the
 * close signal are reactive, so a screen can follow them while it is open. ShowSkinUpgradePopup
 * returns the skin's state, so the list can redraw that entry from the result.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>All skins side by side.</summary>
public sealed class MunchSwellSkinsUIHandle(
    MunchSwellSkinsUIHandle.ICallbacks callbacks, IMunchSwellLevelState levelState, IEnumerable<IMunchSwellSkinState> skinStates,
    IReadOnlyList<IMunchSwellSkinConfig> skinConfigs, ReadOnlyReactiveProperty<bool> closeAllUIs, ReadOnlyReactiveProperty<int> gameCurrency,
    ReadOnlyReactiveProperty<int> premiumCurrency) : UIHandle
{
    public interface ICallbacks
    {
        /// <summary>Ends when the skin's own screen has closed. Absent when there is no such skin.</summary>
        Task<Option<IMunchSwellSkinState>> ShowSkinUpgradePopup(string skinId);
    }

    public override string AddressableKey => "MunchSwellSkinsUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public ReadOnlyReactiveProperty<int> GameCurrency { get; } = gameCurrency;
    public ReadOnlyReactiveProperty<int> PremiumCurrency { get; } = premiumCurrency;
    /// <summary>
    /// A plain sequence without index or count, unlike SkinConfigs. Nothing here puts the two in
    /// the same order, so match them by skin ID and not by position.
    /// </summary>
    public IEnumerable<IMunchSwellSkinState> SkinStates { get; } = skinStates;
    public IReadOnlyList<IMunchSwellSkinConfig> SkinConfigs { get; } = skinConfigs;
    public IMunchSwellLevelState LevelState { get; } = levelState;
}
