namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using R3;

/// <summary>What an attempt was worth, won or lost, and a wheel that multiplies it.</summary>
public sealed class MunchSwellLevelCompleteUIHandle(
    MunchSwellLevelCompleteUIHandle.ICallbacks callbacks, IMunchSwellLevelState levelState, int levelCoinReward, IMunchSwellLevelConfig levelConfig,
    ReadOnlyReactiveProperty<bool> closeAllUIs) : UIHandle
{
    public interface ICallbacks;

    public override string AddressableKey => "MunchSwellLevelCompleteUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;

    /// <summary>The game is done with the video: the screen may go.</summary>
    public bool CloseSelf { get; set; }

    /// <summary>What the arrow points at: 2, 3 or 4.</summary>
    public int AdMultiplier { get; set; }

    public int LevelCoinReward { get; } = levelCoinReward;

    /// <summary>The player's answer.</summary>
    public bool AdButtonClicked { get; set; }

    public IMunchSwellLevelState LevelState { get; } = levelState;
    public IMunchSwellLevelConfig LevelConfig { get; } = levelConfig;
}
