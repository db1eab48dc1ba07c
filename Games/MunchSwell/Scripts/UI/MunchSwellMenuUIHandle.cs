namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using R3;
using static MunchSwellStatic;

/// <summary>What waits before every level: upgrades, boosts, skins, and the start.</summary>
public sealed class MunchSwellMenuUIHandle(
    MunchSwellMenuUIHandle.ICallbacks callbacks, IMunchSwellLevelState levelState, IMunchSwellQueries queries, IMunchSwellConfig config,
    ReadOnlyReactiveProperty<bool> adLoaded, bool disableUpgrades, ReadOnlyReactiveProperty<bool> closeAllUIs,
    IReadOnlyReactiveCollection<string> freeUpgradeTags) : UIHandle
{
    public interface ICallbacks
    {
        /// <summary>True when the stat was raised.</summary>
        Task<bool> Upgrade(UpgradeType type);

        /// <summary>Ends when the skins have been closed.</summary>
        Task ShowSkinPopup();

        /// <summary>True when the boost was granted.</summary>
        Task<bool> ShowMenuBoostAd(MenuBoostType type);

        /// <summary>True when a token was spent and the boost applied.</summary>
        Task<bool> UseBoostToken(MenuBoostType type);
    }

    public override string AddressableKey => "MunchSwellMenuUiRoot";

    public override bool IsBlockingLowerUI => false;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public IReadOnlyReactiveCollection<string> FreeUpgradeTags { get; } = freeUpgradeTags;
    public ReadOnlyReactiveProperty<bool> AdLoaded { get; } = adLoaded;
    public IMunchSwellLevelState LevelState { get; } = levelState;
    public IMunchSwellQueries Queries { get; } = queries;
    public IMunchSwellConfig Config { get; } = config;
    public bool DisableUpgrades { get; } = disableUpgrades;
}
