/*
 * Opens a door when a player, customer or worker enters its trigger and shuts it when one leaves.
 * The animator holds the open state and the direction of the swing, and IsOpen reads it back from
 * there, so no second flag has to be kept in step. The callbacks given to Setup may be null.
 */
namespace Quandrel.GrillRush.Animations;

using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;

/// <summary>Swings away from whoever comes. Only the player is heard.</summary>
public sealed class DoorTriggerBehaviour : Component, ITriggerEnter, ITriggerExit
{
    private const string ANIM_BOOL_IS_OPEN = "isOpen", ANIM_FLOAT_DIRECTION = "direction";

    public bool _shouldOpenInwards = true;
    public required Animator _animator;

    private IDoorOpenCallbacks? _openCallbacks;
    private IDoorCloseCallbacks? _closeCallbacks;

    private bool IsOpen => _animator.IsOn(ANIM_BOOL_IS_OPEN);

    public void Setup(IDoorOpenCallbacks? openCallbacks, IDoorCloseCallbacks? closeCallbacks) =>
        (_openCallbacks, _closeCallbacks) = (openCallbacks, closeCallbacks);

    public void OnTriggerEnter(Collider other)
    {
        if (!IsPerson(other)) return;
        var way = other.Transform.Position - Transform.Position;
        var forward = Transform.Forward;
        // The sign of the cross product on the ground tells on which side of the forward axis the
        // person stands. With forward (0, 0, 1) and somebody at X = -2 from the door it is -2, so
        // side is 1 and an inward door gets direction -1. Exactly on the axis counts as -1.
        float side = way.X * forward.Z - way.Z * forward.X < 0 ? 1 : -1;
        // Must come before the animator is set: afterwards IsOpen would be true and OnOpen would
        // not be called.
        if (IsPlayer(other) && !IsOpen) _openCallbacks?.OnOpen();
        _animator.Set(ANIM_BOOL_IS_OPEN, true);
        _animator.Set(ANIM_FLOAT_DIRECTION, _shouldOpenInwards ? -side : side);
    }

    public void OnTriggerExit(Collider other)
    {
        if (!IsPerson(other)) return;
        // Here too the old state is asked for first, as the next line clears it.
        if (IsPlayer(other) && IsOpen) _closeCallbacks?.OnClose();
        _animator.Set(ANIM_BOOL_IS_OPEN, false);
    }

    private static bool IsPlayer(Collider other) => other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _);

    private static bool IsPerson(Collider other) =>
        IsPlayer(other) || other.Object.TryGet<CustomerBehaviour>(out _) || other.Object.TryGet<WorkerBehaviour>(out _);
}
