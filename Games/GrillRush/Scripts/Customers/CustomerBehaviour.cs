/*
 * Holds what a customer in the scene needs to be moved and shown: his order, walk agent, targets,
 * seat and animator. It decides no movement itself; the engine writes TargetLocation,
 * LastAgentDestination, Target and AtTarget and reads them back frame by frame. Setup has to run
 * before the rest is used, as it fetches the sibling components. The Animate methods switch flags
 * and particles, and leave alone those they do not name.
 */
namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A customer in the scene. Where he goes is decided by the engine; doors know him by this.</summary>
public sealed class CustomerBehaviour : Component, ICustomer
{
    private const string ANIM_BOOL_IS_MOVING = "isMoving", ANIM_BOOL_IS_EATING = "isEating", ANIM_BOOL_IS_CARRYING = "isCarrying",
        ANIM_BOOL_IS_SITTING = "isSitting";

    private const float AtPlace = .001f;

    private CustomerAnimationBehaviour _looks = null!;
    private Customer _data = null!;

    public WalkAgent Agent { get; private set; } = null!;

    public CustomerState State { get; set; }

    public ICustomerData CustomerData => _data;

    public Transform CarriedItemTransform => _looks.CarriedItemTransform;

    public Option<Vector3> TargetLocation { get; set; }

    /// <summary>What the agent was told last.</summary>
    public Vector3? LastAgentDestination { get; set; }

    /// <summary>Where the last few steps lead, which are not walked but glided.</summary>
    public Vector3? Target { get; set; }

    /// <summary>Those steps are done.</summary>
    public bool AtTarget { get; set; }

    /// <summary>
    /// Null for a guest created at a table, and until a table is chosen for one from the line.
    /// </summary>
    public SeatBehaviour? TargetSeat { get; set; }

    public Vector3 Position => Transform.Position;

    /// <summary>Stands exactly where he was told to go.</summary>
    public bool IsAtTarget => TargetLocation.Exists(target => Vector3.Distance(Position, target) < AtPlace);

    public void Setup(Customer customer)
    {
        _data = customer;
        _looks = Object.Require<CustomerAnimationBehaviour>();
        Agent = Object.Require<WalkAgent>();
        // The agent stays off until MoveCustomer gives it a first destination.
        Agent.Enabled = false;
    }

    /// <summary>Who sits looks the other way than the seat's back.</summary>
    public void FaceCorrectDirection(ITable table)
    {
        foreach (var seat in table.GetCustomersSeat(Transform.Position)) Face(seat);
    }

    public void Face(SeatBehaviour seat) => Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI) * seat.SeatRotation;

    public void AnimateMoving(bool isCarrying)
    {
        // A guest may get up from a meal, so sitting, eating and the particles are cleared too.
        Set(isMoving: true, isCarrying, isEating: false);
        _looks.Animator.Set(ANIM_BOOL_IS_SITTING, false);
        _looks.EatingParticles.SetActive(false);
    }

    public void AnimateSitting()
    {
        // Leaves the eating flag and particles as they are; AnimateEating comes later, once the
        // table is full.
        _looks.Animator.Set(ANIM_BOOL_IS_MOVING, false);
        _looks.Animator.Set(ANIM_BOOL_IS_SITTING, true);
        _looks.Animator.Set(ANIM_BOOL_IS_CARRYING, false);
    }

    public void AnimateEating()
    {
        // The sitting flag is not touched, so one who sat down stays seated while he eats.
        Set(isMoving: false, isCarrying: false, isEating: true);
        _looks.EatingParticles.SetActive(true);
    }

    public void AnimateIdle()
    {
        _looks.Animator.Set(ANIM_BOOL_IS_MOVING, false);
        _looks.Animator.Set(ANIM_BOOL_IS_CARRYING, false);
        _looks.Animator.Set(ANIM_BOOL_IS_SITTING, false);
        _looks.EatingParticles.SetActive(false);
    }

    public void ShowSmileEmoji() => _looks.EmojiSmile.Emit(1);

    public void ShowYumEmoji() => _looks.EmojiYum.Emit(1);

    private void Set(bool isMoving, bool isCarrying, bool isEating)
    {
        _looks.Animator.Set(ANIM_BOOL_IS_MOVING, isMoving);
        _looks.Animator.Set(ANIM_BOOL_IS_EATING, isEating);
        _looks.Animator.Set(ANIM_BOOL_IS_CARRYING, isCarrying);
    }
}
