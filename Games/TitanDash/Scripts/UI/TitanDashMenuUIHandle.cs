namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The menu between two levels: two upgrades, and rage from the start.</summary>
public sealed class TitanDashMenuUIHandle : UIHandle
{
    public interface ICallbacks
    {
        /// <summary>True when it was bought.</summary>
        Task<bool> LevelUpKick();

        /// <summary>True when it was bought.</summary>
        Task<bool> LevelUpWallDistance();

        void RageAdvertisementPopupOpen();
    }

    public override string AddressableKey => "TitanDashMenuUiRoot";

    public override bool IsBlockingLowerUI => false;

    public required ReadOnlyReactiveProperty<bool> LevelStarted { get; init; }
    public required ReadOnlyReactiveProperty<bool> AdLoaded { get; init; }
    public required ReadOnlyReactiveProperty<bool> CloseAllUIs { get; init; }
    public required ReadOnlyReactiveProperty<int> CoinsInBank { get; init; }

    /// <summary>The first is 0.</summary>
    public required ReadOnlyReactiveProperty<int> Level { get; init; }

    public required ReadOnlyReactiveProperty<int> KickLevel { get; init; }
    public required ReadOnlyReactiveProperty<int> WallDistanceLevel { get; init; }

    /// <summary>-1 when there is nothing more to buy.</summary>
    public required ReadOnlyReactiveProperty<int> CurrentKickLevelCost { get; init; }
    public required ReadOnlyReactiveProperty<int> CurrentWallDistanceLevelCost { get; init; }

    public required ReadOnlyReactiveProperty<double> HardWallMultiplier { get; init; }
    public required ICallbacks Callbacks { get; init; }
}
