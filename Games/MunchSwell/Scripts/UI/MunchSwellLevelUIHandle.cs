/*
 * Hands the level display what it shows: state, queries, config, the timer switch and the close
 * signal. The references are set once, but the values inside LevelState and CloseAllUIs change,
 * and MunchSwellLevelUiRoot follows them. It does not block the UI below it, and its callbacks
 * interface is empty.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using R3;

/// <summary>The display over a level, from its menu to its boss.</summary>
public sealed class MunchSwellLevelUIHandle(
    MunchSwellLevelUIHandle.ICallbacks callbacks, IMunchSwellLevelState levelState, IMunchSwellLevelConfig levelConfig, IMunchSwellQueries queries,
    bool disableTimer, ReadOnlyReactiveProperty<bool> closeAllUIs) : UIHandle
{
    public interface ICallbacks;

    public override string AddressableKey => "MunchSwellLevelUiRoot";

    public override bool IsBlockingLowerUI => false;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public IMunchSwellLevelState LevelState { get; } = levelState;
    public IMunchSwellQueries Queries { get; } = queries;
    public IMunchSwellLevelConfig LevelConfig { get; } = levelConfig;
    public bool DisableTimer { get; } = disableTimer;
}
