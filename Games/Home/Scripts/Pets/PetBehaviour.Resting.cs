/*
 * Lets the pet leave its rounds for food, a bed or a seat beside the player. Touching a trigger
 * leads to Eat or TakeSpot, while CheckForCharacterPointsNearby sends it to a seat through
 * GoToPlayerPoint and Join. Eating and sitting hold _busy, which makes the behaviour loop wait;
 * lying in a bed is marked by _mySpot instead. A seat is held until LeavePlayerPoint is called.
 */
namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <content>Food, beds, and the seat beside the player.</content>
public sealed partial class PetBehaviour : ITriggerEnter
{
    private const float JumpHeight = .8f, JumpToFoodSeconds = .5f, JumpToRestSeconds = 1, TurnSeconds = .7f, PunchSeconds = .3f,
        PunchElasticity = .2f;
    private const float PointsReach = 2, PointStoppingDistance = 1;

    private static readonly Vector3 LandingPunch = new(.2f, -.2f, .2f);

    private readonly Collider[] _physicsHitColliders = new Collider[25];
    private PetSpot? _mySpot;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!_hasStartedHomeBehavior || _busy) return;
        if (other.Object.Get<PetFood>() is { Targeted: false } food) Eat(food);
        // A pet holds one spot at a time, and a spot that already has a pet is passed over.
        if (_mySpot == null && other.Object.Get<PetSpot>() is { } spot && spot.MyPet == null) TakeSpot(spot);
    }

    public void ExitSpot()
    {
        if (_mySpot == null) return;
        _mySpot.FreeSpot();
        _mySpot = null;
        // Out of bed the player wakes its interest from 1.2 away, instead of the .7 that holds
        // while it lies there.
        _activationDistance = ActivationDistanceAfterSpot;
        Log.Info("Exited Spot");
    }

    public void CheckForCharacterPointsNearby(ICharacterInterActionPoint referencePoint)
    {
        if (!_hasStartedHomeBehavior) return;
        int count = Physics.OverlapSphere(referencePoint.Position, PointsReach, _physicsHitColliders, triggers: true);
        CharacterInterActionPoint? nearest = null;
        float least = float.MaxValue;
        for (int i = 0; i < count; i++)
        {
            // The player's own point lies within the sphere too and must not be chosen.
            if (_physicsHitColliders[i].Object.Get<CharacterInterActionPoint>() is not { } point || ReferenceEquals(point, referencePoint)) continue;
            float distance = Vector3.DistanceSquared(point.Transform.Position, referencePoint.Position);
            if (distance < least) (nearest, least) = (point, distance);
        }

        if (nearest != null) GoToPlayerPoint(nearest);
    }

    public void LeavePlayerPoint()
    {
        if (!_hasStartedHomeBehavior) return;
        // It may be called in the middle of the jump or the landing punch, so the tweens are
        // stopped and the scale is put back by hand. Clearing _busy also makes a Join that is
        // still walking give up before its jump.
        Transform.KillTweens();
        Transform.LocalScale = Vector3.One;
        _agent.Enabled = true;
        (_busy, _active) = (false, true);
        Interrupt();
    }

    private void Eat(PetFood food)
    {
        (_busy, food.Targeted) = (true, true);
        // _busy stays set through leap, meal and landing, so no new wander starts until the heart
        // appears.
        LeapTo(food.Transform.Position, JumpToFoodSeconds).OnComplete(() =>
        {
            food.Eat();
            Land().OnComplete(() =>
            {
                Transform.LocalScale = Vector3.One;
                _busy = false;
                _heartEmoteTemplate.Create(Object);
            });
        });
    }

    /// <summary>
    /// With _active off, OnUpdate can't call the pet out again at once; GoToMySpot turns it on
    /// after a delay.
    /// </summary>
    private void TakeSpot(PetSpot spot)
    {
        Log.Info("Found Spot!");
        spot.MyPet = this;
        _mySpot = spot;
        (_followPlayer, _active, _activationDistance) = (false, false, ActivationDistanceOnSpot);
        LeapTo(spot.Transform.Position, JumpToRestSeconds).OnComplete(() => Land().OnComplete(() => Transform.LocalScale = Vector3.One));
    }

    private Tween<Vector3> LeapTo(Vector3 place, float seconds)
    {
        // Without this the agent would go on steering to its old goal during the jump.
        _agent.Destination = null;
        _animator.Trigger(ANIM_TRIGGER_TAKE_DAMAGE);
        Face(place);
        Interrupt();
        return Transform.TweenJump(place, JumpHeight, seconds);
    }

    private Tween<Vector3> Land() => Transform.TweenPunchScale(LandingPunch, PunchSeconds, 1, PunchElasticity);

    private void GoToPlayerPoint(CharacterInterActionPoint point)
    {
        // Set before the interrupt, so that the loop, once its wander ends, finds the pet busy and
        // waits.
        _busy = true;
        Interrupt();
        ExitSpot();     // its own bed can wait, and is free for others
        _active = false;
        Join(point, DestroyToken).Forget();
    }

    private async Task Join(CharacterInterActionPoint point, CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_MOVE);
        await MoveToTargetAsync(point.Position, PointStoppingDistance, ct);
        // The result of the walk isn't asked for: after a time-out it jumps from wherever it
        // stands. Only a cleared _busy calls the jump off.
        if (!_busy || point == null) return;
        _animator.Trigger(ANIM_TRIGGER_IDLE);
        _agent.Destination = null;
        // The agent stays off while the pet sits; LeavePlayerPoint turns it on again.
        _agent.Enabled = false;
        Face(point.Position);
        var jump = Transform.TweenJump(point.Position, JumpHeight, JumpToRestSeconds).OnComplete(() =>
        {
            Transform.TweenRotate(point.Transform.Rotation, TurnSeconds);
            Land();
        });
        await jump.Finished(ct);
        _animator.Trigger(ANIM_TRIGGER_IDLE);
    }
}
