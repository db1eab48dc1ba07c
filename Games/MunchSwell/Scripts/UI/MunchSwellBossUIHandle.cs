namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Level;
using R3;

/// <summary>The boss fight: hold the key, and everything that was eaten flies.</summary>
public sealed class MunchSwellBossUIHandle(
    MunchSwellBossUIHandle.ICallbacks callbacks, IMunchSwellLevelState levelState, ReadOnlyReactiveProperty<bool> closeBossUI,
    ReadOnlyReactiveProperty<bool> closeAllUIs) : UIHandle
{
    public interface ICallbacks
    {
        /// <summary>Shots follow each other as long as the flag is true.</summary>
        void StartFireAtBoss(ReadOnlyReactiveProperty<bool> isFiring);
    }

    public override string AddressableKey => "MunchSwellBossUiRoot";

    public override bool IsBlockingLowerUI => false;

    public ICallbacks Callbacks { get; } = callbacks;
    public IMunchSwellLevelState LevelState { get; } = levelState;
    public ReadOnlyReactiveProperty<bool> CloseBossUI { get; } = closeBossUI;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
}
