/*
 * Describes the hub's scene to the services that act on it, without showing them scene objects.
 * Events report the player's steps into and out of zones, properties give chests and waypoints,
 * and the methods place tooltips, play coin animations and push cameras, mostly for a room of the
 * house given to Setup. RoomPurchases uses the two coin animations and checks before each call
 * that the engine is still alive.
 */
namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>The hub's scene, as its services see it.</summary>
public interface IGameHubEngine
{
    /// <summary>
    /// The room goes along with each event, so that a leave can be matched with the payment it
    /// belongs to, as RoomPurchases.LeavePurchaseZone does.
    /// </summary>
    event PlayerEnteredPurchaseZoneHandler PlayerEnteredPurchaseZone;
    event PlayerExitedPurchaseZoneHandler PlayerExitedPurchaseZone;
    event PlayerEnteredGameZoneHandler PlayerEnteredGameZone;
    event PlayerExitedGameZoneHandler PlayerExitedGameZone;

    ReadOnlyReactiveProperty<bool> PlayerIsInExitZone { get; }
    IEnumerable<IChestSlot> ChestSlots { get; }
    IWaypointGuideTarget FirstChestWaypoint { get; }
    IWaypointGuideTarget FirstRoomPurchaseZoneWaypoint { get; }
    IWaypointGuideTarget FirstRoomGameAssignmentWaypoint { get; }
    IWaypointGuideTarget SecondRoomPurchaseZoneWaypoint { get; }
    IWaypointGuideTarget SecondRoomGameAssignmentWaypoint { get; }
    IWaypointGuideTarget ExitWaypoint { get; }

    void Setup(IHouseState houseState);

    /// <summary>Coins fly from the player onto the room's pad.</summary>
    void AnimatePurchaseStep(IRoomState room, int amount, IPlayerCharacterController playerCharacterController);

    /// <summary>The coins fly back.</summary>
    void AnimateDiscardPurchase(IRoomState room, IPlayerCharacterController playerCharacterController);

    /// <summary>
    /// The position may be absent, so callers need a path without a tooltip.
    /// </summary>
    Option<Vector3> GetRoomGameTooltipPosition(IRoomState roomState);

    Option<Vector3> GetGoIntoGameTargetPosition(IRoomState roomState);

    /// <summary>
    /// The handle that comes back belongs to the caller, here and with the other camera pushes.
    /// </summary>
    IDisposable PushFocusGameCamera(IRoomState roomState, ICameraController cameraController);

    IDisposable PushFocusRoomCamera(IRoomState roomState, ICameraController cameraController);

    IDisposable PushExitAreaCamera(ICameraController cameraController);

    /// <summary>Reveals, one after the other, the pads of rooms that have become affordable by level.</summary>
    Task ShowRoomsThatCanBeUnlocked(ICameraController cameraController, CancellationToken ct);
}
