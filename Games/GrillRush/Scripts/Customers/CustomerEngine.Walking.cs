/*
 * Steers customers on each update by their TargetLocation: an agent walks until less than 0.3
 * units remain, and a short tween glides the rest so that the end point is exact. MoveCustomer
 * does this for the line, the tables and the way out alike, and AtTarget is set when the glide is
 * over; the three callers then idle, seat or remove the customer. OnUpdate does nothing until
 * RegisterTimeScale has supplied the clock.
 */
namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>Moves the customers. Each ends exactly where he is to stand or sit: others find him by his place.</summary>
public sealed partial class CustomerEngine
{
    private const float GlideFrom = 0.3f, GlideSeconds = 0.2f, Same = 1e-4f;

    public float _walkingSpeed = 2.5f;

    private readonly List<CustomerBehaviour> _gone = [];
    private ReadOnlyReactiveProperty<float>? _timeScale;
    /// <summary>
    /// Keeps the front event to one call per head of the line; MoveFirstCustomerToTable resets it
    /// for the next.
    /// </summary>
    private bool _isCustomerAtFront;

    protected override void OnUpdate()
    {
        if (_timeScale is null) return;
        float scale = _timeScale.CurrentValue;
        foreach (var customer in _customersInLine) customer.Agent.Speed = _walkingSpeed * scale;
        foreach (var customer in _customersGoingTablesOrAtTables) customer.Agent.Speed = _walkingSpeed * scale;
        foreach (var customer in _customersLeaving) customer.Agent.Speed = _walkingSpeed * scale;
        // Speeds are set before this return, so at scale 0 the agents get speed 0 instead of
        // keeping the last one.
        if (scale == 0) return;
        MoveLine();
        MoveToTables();
        MoveOut();
    }

    private void MoveLine()
    {
        foreach (var customer in _customersInLine)
        {
            foreach (var target in customer.TargetLocation)
            {
                MoveCustomer(customer, target);
                if (customer.AtTarget) customer.AnimateIdle();
                else customer.AnimateMoving(isCarrying: false);
            }

            if (_isCustomerAtFront || customer.State != CustomerState.WaitingInLine || !IsAt(customer, _waitingLocation)) continue;
            _isCustomerAtFront = true;
            // Handlers run inside a foreach over the queue, so they must not add to it or take
            // from it.
            CustomerReachedFrontOfLine?.Invoke(customer, customer.Transform.Position);
        }
    }

    private void MoveToTables()
    {
        for (int i = 0; i < _customersGoingTablesOrAtTables.Count; i++)
        {
            var customer = _customersGoingTablesOrAtTables[i];
            foreach (var target in customer.TargetLocation)
            {
                MoveCustomer(customer, target);
                if (customer.AtTarget) SitDown(customer);
                else customer.AnimateMoving(isCarrying: true);
            }
        }
    }

    private void SitDown(CustomerBehaviour customer)
    {
        customer.Agent.Enabled = false;
        // Without this the customer would be seated again, and the event raised again, on the next
        // update.
        customer.TargetLocation = default;
        var seat = customer.TargetSeat;
        if (seat == null) return;
        // Put on the seat exactly, as tables are looked up by this position.
        customer.Transform.Position = seat.SeatLocation;
        customer.Face(seat);
        foreach (var burger in customer.CarriedItemTransform.Object.Children.ToArray()) burger.Destroy();
        customer.AnimateSitting();
        CustomerReachedTable?.Invoke(customer, customer.Transform.Position);
    }

    private void MoveOut()
    {
        foreach (var customer in _customersLeaving)
            foreach (var target in customer.TargetLocation)
            {
                MoveCustomer(customer, target);
                customer.AnimateMoving(isCarrying: false);
                if (customer.AtTarget) _gone.Add(customer);
            }

        // Removed only now, because changing _customersLeaving inside its own foreach would throw.
        foreach (var customer in _gone)
        {
            _customersLeaving.Remove(customer);
            customer.Object.Destroy();
        }

        _gone.Clear();
    }

    private void MoveCustomer(CustomerBehaviour customer, Vector3 target)
    {
        // A new destination stops a running glide and clears its outcome, so AtTarget does not
        // speak of an older target.
        if (customer.LastAgentDestination != target)
        {
            customer.Transform.KillTweens();
            (customer.AtTarget, customer.Target, customer.LastAgentDestination) = (false, null, target);
            customer.Agent.Enabled = true;
            customer.Agent.Destination = target;
        }

        if (customer.Target == target) return;
        var way = target - customer.Transform.Position;
        // Stranded means far off with no path and no distance left to walk; at speed 2.5 and a
        // 0.02 second frame he is pushed 0.05 units straight at the target.
        bool isNear = way.Length() < GlideFrom, isStranded = !isNear && !customer.Agent.HasPath && customer.Agent.RemainingDistance == 0;
        if (isNear) Glide(customer, target);
        // as near as one can walk: straight on
        else if (isStranded) customer.Transform.Position += Vector3.Normalize(way) * (customer.Agent.Speed * Clock.Delta);
    }

    private static void Glide(CustomerBehaviour customer, Vector3 target)
    {
        // With the agent left on, it and the tween could both move the transform.
        customer.Agent.Enabled = false;
        (customer.Target, customer.AtTarget) = (target, false);
        customer.Transform.TweenMove(target, GlideSeconds).OnComplete(() => customer.AtTarget = true);
    }

    private static bool IsAt(CustomerBehaviour customer, Vector3 place) => Vector3.DistanceSquared(customer.Transform.Position, place) < Same * Same;
}
