namespace Quandrel.Home.PortalItems;

using Quandrel.Home.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>The portal, through which the player leaves for the games, and the map behind it.</summary>
public interface IPortalItemsController
{
    /// <summary>Where the portal stands; absent as long as the home has none.</summary>
    Option<IGridItemSaveState> Portal { get; }

    /// <summary>Ends when the map has closed.</summary>
    Task ShowPortalItemsUI(CancellationToken ct);

    void ActivatePortalWaypoint(Observable<bool> portalWaypointVisible);

    /// <summary>Puts a new player's portal where it will be found.</summary>
    void TrySetupPortalForFTUE();
}
