/*
 * Connects one room's state with its objects in the scene. Setup first puts everything in place
 * for the state as it is, then subscribes to later changes, whose handlers swap shell, furniture
 * and effects. Payment animations are handed on to the purchase zone, while tooltip, entry point
 * and game camera come from the furniture, which exists only after Setup. Subscriptions last until
 * the component is destroyed.
 */
namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>A room in the scene: a pad to pay at, then a shell, then furniture, which lights up once there is a game.</summary>
public sealed partial class RoomBehaviour : Component, IHouseSection
{
    public (int X, int Y, int Z) _coordinates;
    public required SceneObject _model;
    public required SectionWallsBehaviour _walls;
    public required FloorBehaviour _floor;
    public required PurchaseZoneBehaviour _purchaseZone;
    public required List<Template<RoomContent>> _roomContentTemplates;
    public bool _leftSide;
    public required SceneObject _roomCreateEffect, _roomContentCreateEffect, _roomInactiveEffect, _roomContentTimerEffect, _roomContentUnlockReady;
    public required PlayerColliderTriggerBehaviour _roomTrigger;
    public required VirtualCamera _focusRoomCamera;

    private readonly ReactiveProperty<bool> _isPlayerInGameZoneTrigger = new(false);
    private Option<RoomContent> _roomContent;
    /// <summary>
    /// _isAccessible turns true with payment, earlier than _isLocked turns false, so a room under
    /// construction can be walked in while its furniture is still hidden.
    /// </summary>
    private bool _isLocked, _isAccessible, _isFriends;

    public (int X, int Y, int Z) Coordinates => _coordinates;
    public SectionWallsBehaviour Walls => _walls;
    public bool IsAccessible => _isAccessible;
    public ReadOnlyReactiveProperty<bool> IsPlayerInPurchaseZoneTrigger => _purchaseZone.IsPlayerInTrigger;
    public ReadOnlyReactiveProperty<bool> IsPlayerInGameZoneTrigger => _isPlayerInGameZoneTrigger;
    public ReadOnlyReactiveProperty<bool> IsPlayerInRoomTrigger => _roomTrigger.IsPLayerInTrigger;

    public void Setup(IRoomState roomState, IHouseState houseState)
    {
        _floor.Setup(houseState);
        _walls.Setup(houseState);
        _purchaseZone.Setup(roomState);
        // Needed before the AssignedGame subscription below, whose first call already passes it to
        // the furniture.
        _isFriends = houseState.IsVisitorMode;
        _isLocked = roomState.IsLocked.CurrentValue;
        // Three cases: built is accessible; locked with an end time is being built and accessible
        // too; locked without one is only a pad, so its shell stays hidden.
        _isAccessible = !_isLocked || roomState.UnlockEndTime.HasOptionValue();
        _model.SetActive(_isAccessible);
        // Must come before the subscriptions: AssignedGame reports at once, and without furniture
        // its handler would have nothing to furnish or light.
        SetStyle(roomState.StyleIndex);
        foreach (var content in _roomContent) content.Object.SetActive(!_isLocked);

        // Skip(1) drops the current value that is reported on subscribing. That state has just
        // been set by hand, so effects and pops play for real changes only, not each time the
        // house is opened.
        roomState.IsLocked.Skip(1).Subscribe(OnIsLockedChanged).RegisterTo(DestroyToken);
        roomState.UnlockEndTime.Skip(1).Subscribe(OnUnlockEndTimeChanged).RegisterTo(DestroyToken);
        // Not skipped, because this first call is what furnishes the room and sets its active or
        // inactive looks.
        roomState.AssignedGame.Subscribe(UpdateAssignedGameState).RegisterTo(DestroyToken);
        roomState.IsPastUnlockEndTime.Subscribe(isPast =>
        {
            // The end of the timer matters only while the room is locked; once it is built, the
            // ready effect must not come back.
            if (isPast && _isLocked) ShowRoomUnlockReady();
        }).RegisterTo(DestroyToken);
        // A stored end time may lie in the past while IsPastUnlockEndTime is still false, as that
        // is only set by the next timer check. The timer effect then shows briefly, until the
        // subscription above swaps it for the ready effect.
        _roomContentTimerEffect.SetActive(_isLocked && roomState.UnlockEndTime.HasOptionValue() && !roomState.IsPastUnlockEndTime.CurrentValue);
    }

    public void AnimatePurchaseStep(int amount, IPlayerCharacterController playerCharacterController) =>
        _purchaseZone.AnimatePurchaseStep(amount, playerCharacterController);

    public void AnimateDiscardPurchase(IPlayerCharacterController playerCharacterController) =>
        _purchaseZone.AnimateDiscardPurchase(playerCharacterController);

    public Task ShowPendingCanBeUnlockedAnimation(ICameraController cameraController, CancellationToken ct) =>
        _purchaseZone.ShowPendingCanBeUnlockedAnimation(cameraController, ct);

    public Option<IRoomContent> GetRoomContent() => _roomContent.Map(static content => (IRoomContent)content);

    public Option<Vector3> GetGameTooltipPosition() => _roomContent.Map(static content => content.GameTooltipPosition);

    public Option<Vector3> GetGoIntoGameTargetPosition() => _roomContent.Map(static content => content.GoIntoGamePosition);

    /// <summary>
    /// Without furniture the caller gets an empty disposable, so it can dispose the result in
    /// either case.
    /// </summary>
    public IDisposable PushFocusGameCamera(ICameraController cameraController) =>
        _roomContent.Match(content => content.PushFocusGameCamera(cameraController), static () => Disposable.Empty);

    public IDisposable PushFocusRoomCamera(ICameraController cameraController) => cameraController.PushCamera(_focusRoomCamera);
}
