/*
 * Gives the rest of the hub one door to the scene: the house, the exit zone, the waypoint targets
 * and the exit camera hang on required fields, and callers reach them through these members. Zone
 * events, purchase animations, tooltip positions and room cameras are passed on to the house
 * behaviour, while the exit zone tells whether the player stands at the exit. Setup has to hand
 * over the house state before calls about its rooms make sense. No game state is kept here, so a
 * change of rules belongs in the house or in the controllers.
 */
namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IGameHubEngine"/>
public sealed class GameHubEngine : Component, IGameHubEngine
{
    public required HouseBehaviour _houseBehaviour;
    public required ExitZoneBehaviour _exitZone;
    public required WaypointGuideTarget _firstChestWaypoint, _firstRoomPurchaseWaypoint, _firstRoomGameAssignmentWaypoint,
        _secondRoomPurchaseWaypoint, _secondRoomGameAssignmentWaypoint, _exitWaypoint;
    public required VirtualCamera _exitAreaCamera;

    public event PlayerEnteredPurchaseZoneHandler PlayerEnteredPurchaseZone
    {
        // The handler is stored in the house behaviour and not here, so unsubscribing must pass an
        // equal delegate through the matching remove.
        add => _houseBehaviour.PlayerEnteredPurchaseZone += value;
        remove => _houseBehaviour.PlayerEnteredPurchaseZone -= value;
    }

    public event PlayerExitedPurchaseZoneHandler PlayerExitedPurchaseZone
    {
        add => _houseBehaviour.PlayerExitedPurchaseZone += value;
        remove => _houseBehaviour.PlayerExitedPurchaseZone -= value;
    }

    public event PlayerEnteredGameZoneHandler PlayerEnteredGameZone
    {
        add => _houseBehaviour.PlayerEnteredGameZone += value;
        remove => _houseBehaviour.PlayerEnteredGameZone -= value;
    }

    public event PlayerExitedGameZoneHandler PlayerExitedGameZone
    {
        add => _houseBehaviour.PlayerExitedGameZone += value;
        remove => _houseBehaviour.PlayerExitedGameZone -= value;
    }

    /// <summary>
    /// Hands out the zone's own property without a copy, so a subscriber follows the trigger
    /// directly.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> PlayerIsInExitZone => _exitZone.IsPlayerInTrigger;
    public IEnumerable<IChestSlot> ChestSlots => _houseBehaviour.ChestSlots;
    public IWaypointGuideTarget FirstChestWaypoint => _firstChestWaypoint;
    public IWaypointGuideTarget FirstRoomPurchaseZoneWaypoint => _firstRoomPurchaseWaypoint;
    public IWaypointGuideTarget FirstRoomGameAssignmentWaypoint => _firstRoomGameAssignmentWaypoint;
    public IWaypointGuideTarget SecondRoomPurchaseZoneWaypoint => _secondRoomPurchaseWaypoint;
    public IWaypointGuideTarget SecondRoomGameAssignmentWaypoint => _secondRoomGameAssignmentWaypoint;
    public IWaypointGuideTarget ExitWaypoint => _exitWaypoint;

    /// <summary>
    /// House and exit zone receive the same instance, so both follow one state of the rooms.
    /// </summary>
    public void Setup(IHouseState houseState)
    {
        _houseBehaviour.Setup(houseState);
        _exitZone.Setup(houseState);
    }

    public void AnimatePurchaseStep(IRoomState room, int amount, IPlayerCharacterController playerCharacterController) =>
        _houseBehaviour.AnimatePurchaseStep(room, amount, playerCharacterController);

    public void AnimateDiscardPurchase(IRoomState room, IPlayerCharacterController playerCharacterController) =>
        _houseBehaviour.AnimateDiscardPurchase(room, playerCharacterController);

    /// <summary>
    /// The result may be empty, so a caller has to cope with a room that yields no position.
    /// </summary>
    public Option<Vector3> GetRoomGameTooltipPosition(IRoomState roomState) => _houseBehaviour.GetRoomGameTooltipPosition(roomState);

    public Option<Vector3> GetGoIntoGameTargetPosition(IRoomState roomState) => _houseBehaviour.GetGoIntoGameTargetPosition(roomState);

    /// <summary>
    /// GameRoomController passes this method and PushFocusRoomCamera as delegates to its lessons,
    /// so their signatures must stay alike.
    /// </summary>
    public IDisposable PushFocusGameCamera(IRoomState roomState, ICameraController cameraController) =>
        _houseBehaviour.PushFocusGameCamera(roomState, cameraController);

    public IDisposable PushFocusRoomCamera(IRoomState roomState, ICameraController cameraController) =>
        _houseBehaviour.PushFocusRoomCamera(roomState, cameraController);

    /// <summary>
    /// The exit camera belongs to this engine and not to a room, so it is pushed here. Whoever
    /// calls keeps the handle as long as the exit should be in view and disposes it to give the
    /// view back.
    /// </summary>
    public IDisposable PushExitAreaCamera(ICameraController cameraController) => cameraController.PushCamera(_exitAreaCamera);

    public Task ShowRoomsThatCanBeUnlocked(ICameraController cameraController, CancellationToken ct) =>
        _houseBehaviour.ShowRoomsThatCanBeUnlocked(cameraController, ct);
}
