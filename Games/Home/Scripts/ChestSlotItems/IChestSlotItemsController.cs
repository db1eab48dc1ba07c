namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Application.UI;
using R3;

/// <summary>Shows the application's timed chest slots on pedestals.</summary>
public interface IChestSlotItemsController
{
    ReadOnlyReactiveProperty<bool> IsSpawningChests { get; }

    /// <summary>True while the player is to be led to the second chest.</summary>
    ReadOnlyReactiveProperty<bool> AreWaypointsEnabled { get; }

    /// <summary>Puts a new player's first pedestal where it will be found; before the grid makes its things.</summary>
    Task AdjustSlotsForFTUE(CancellationToken ct);

    /// <summary>Fills the pedestals with the chests that were seen before; after the grid has made its things.</summary>
    void Setup();

    /// <summary>Presents the chests that came since the last visit, one after the other.</summary>
    Task SpawnNewChests(CancellationToken ct);

    Observable<UIState> ShowUI();
}
