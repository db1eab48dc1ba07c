/*
 * Brings a thing from the arrival of its people to its deposit. Followers call AddLifter at their
 * slots, and the last one sets off Lift, which raises the model and switches on the agent. Without
 * the joystick it then heads for the building site or the shredder; with it, it trails the player
 * until a trigger gives it a collector. OnUpdate watches the distance and ends with DropOff, which
 * frees the people and has the engine look for more work.
 */
namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>On the shoulders of a crowd, from where it lay to the collector.</summary>
public sealed partial class Liftable
{
    private const int CarriedPriority = 30, DeliveredPriority = 5;
    private const float Heave = .6f, HeaveSeconds = .5f, FirstSwaySeconds = .15f, SwaySeconds = .25f;

    /// <summary>Somebody has reached his slot; with the last one it rises.</summary>
    public void AddLifter(Follower follower)
    {
        Lifters.Add(follower);
        if (MyLiftableUI != null) MyLiftableUI.UpdateUI();
        if (Lifters.Count >= LiftSlots.Count) Lift();
    }

    public void Lift()
    {
        foreach (var lifter in Lifters) lifter.StartLifting();
        BeingLifted = true;
        // A follower copies the position of his slot every frame, so slots hung under the content
        // take the people along with it.
        foreach (var slot in LiftSlots) slot.Object.SetParent(_contentTransform!.Object);
        Model.LocalPosition = new(0, _liftOffset + Around(_liftOffsetRandomization), 0);
        Model.TweenPunchPosition(new(0, Heave, 0), HeaveSeconds, 1, 1).OnComplete(Sway);
        (_agent!.Enabled, _agent.Priority) = (true, CarriedPriority);
        // Off and on again makes whatever it already touches count as a new touch. BeingLifted has
        // to be true by now, since OnTriggerEnter gives a collector only to a lifted thing.
        if (Get<Collider>() is { } collider)
        {
            collider.Enabled = false;
            collider.Enabled = true;
        }

        if (_engine == null || _engine.JoystickMode) return;
        if (ConstructionPart) TryToGetCostructionCollector();
        else if (_engine.Shredder != null) GoToCollector(_engine.Shredder);
    }

    /// <summary>Off to the building site, if that still needs a part.</summary>
    public void TryToGetCostructionCollector()
    {
        if (_myCollector == null && _engine != null && _engine.CurrentCostruction != null && _engine.CurrentCostruction.CanBeFilled(this))
            GoToCollector(_engine.CurrentCostruction);
    }

    protected override void OnUpdate()
    {
        if (!BeingLifted) return;
        if (_myCollector != null)
        {
            // The agent walks to the collector's own place, but arrival is measured to its
            // CollectionArea.
            if (Vector3.Distance(Transform.Position, _myCollector.CollectionArea.Position) < _myCollector.CollectionDistance) DropOff(_myCollector);
        }
        else if (_engine != null && _engine.JoystickMode && _playerTransform is not null)
        {
            _agent!.Destination = _playerTransform.Position;
            _contentTransform!.Rotation = Quaternion.Identity;
            FaceAll(_playerTransform.Position);
        }
    }

    private void GoToCollector(Collector collector)
    {
        _myCollector = collector;
        var goal = collector.Transform.Position;
        (_agent!.Destination, _agent.StoppingDistance, _agent.BrakesAtEnd, _agent.Priority) = (goal, 0, false, DeliveredPriority);
        FaceAll(goal);
    }

    private void DropOff(Collector collector)
    {
        // The sway is endless, so it has to be stopped before the thing is handed over.
        Model.KillTweens();
        if (MyLiftableUI != null) MyLiftableUI.Remove();
        BeingLifted = false;
        _agent!.Enabled = false;
        // The people are freed before the engine is called below, so that they already count when
        // touched things and loose building parts ask for carriers again.
        foreach (var lifter in Lifters) lifter.StopLifting();
        collector.Deposit(this);
        if (_engine == null) return;
        _engine.TogglePlayerColliders();
        _engine.TryToCollectCostructionParts();
    }

    /// <summary>
    /// Half the amount lies on each side of the rest: with 20 degrees it tips 10 one way in .15
    /// seconds, then swings 20 over and 20 back, .25 seconds each, until DropOff.
    /// </summary>
    private void Sway()
    {
        var rest = Model.LocalAngles;
        var side = new Vector3(_liftSwayAmount / 2, 0, 0);
        Model.TweenLocalRotate(rest - side, FirstSwaySeconds).OnComplete(() =>
            Model.TweenLocalRotate(rest + side, SwaySeconds).Ease(Ease.Linear).Endless(yoyo: true));
    }

    private void FaceAll(Vector3 goal)
    {
        // Each keeps his own height in the goal, so he turns without tilting.
        foreach (var lifter in Lifters) lifter.Transform.LookAt(goal with { Y = lifter.Transform.Position.Y });
    }
}
