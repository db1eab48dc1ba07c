/*
 * Creates customers from weighted templates and passes them through three collections: the queue,
 * the table list and the leaving list. Sending a customer to a place here means setting his
 * TargetLocation; OnUpdate in the walking half then brings him there and raises the events of
 * arrival. Guests are matched to a table by where they stand, not by a stored link. Leaving is the
 * one state set here; the others are left to the handlers and callers.
 */
namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Makes the customers, and keeps them by what they are about: in line, at the tables, or on their way out.</summary>
public sealed partial class CustomerEngine : Component, ICustomerEngine
{
    private const float HopHeight = 1, HopSeconds = 0.2f, BurgerHeight = 0.25f;
    private const int ShortestChat = 5, LongestChat = 14;

    /// <param name="Change">How often it is drawn, compared to the others.</param>
    public sealed record CustomerTemplate(Template Template, float Change);

    public required CustomerTemplate[] _customerTemplates;

    /// <summary>Where customers come from and go to; the very first ones begin nearer.</summary>
    public required Transform _startingLocation, _firstStartingLocation;

    /// <summary>The head of the line, and the step to the next in it.</summary>
    public required Vector3 _waitingLocation, _waitingOffset;

    public required Transform _customerRequestBubbleWorldTransform;

    private readonly Queue<CustomerBehaviour> _customersInLine = new();
    private readonly List<CustomerBehaviour> _customersGoingTablesOrAtTables = [];
    private readonly List<CustomerBehaviour> _customersLeaving = [];

    public event NewCustomerInstantiatedHandler? OnNewCustomerInstantiated;

    public event CustomerEvent? CustomerReachedTable;

    public event CustomerEvent? CustomerReachedFrontOfLine;

    /// <summary>
    /// Counts the line alone, including those still walking up to it.
    /// </summary>
    public int CustomersCount => _customersInLine.Count;

    /// <summary>
    /// None while the first one walks up, and none again once his order is filled and his state is
    /// MovingToTable.
    /// </summary>
    public Option<ICustomer> CustomerAtFrontOfLine =>
        _customersInLine.TryPeek(out var first) && first.State == CustomerState.AtCounter ? new(first) : default;

    public Vector3 CustomerRequestBubbleTransform => _customerRequestBubbleWorldTransform.Position;

    public void RegisterTimeScale(ReadOnlyReactiveProperty<float> timeScale) => _timeScale = timeScale;

    public void SpawnCustomer(Customer customerData, bool isFirstSpawn)
    {
        // He stands where he was made until MoveNextCustomerToWaitAtCounter gives him a place.
        _customersInLine.Enqueue(Create(customerData, (isFirstSpawn ? _firstStartingLocation : _startingLocation).Position));
        OnNewCustomerInstantiated?.Invoke();
    }

    public ICustomer SpawnCustomerAtTable(Vector3 position, Customer customer)
    {
        // Without a TargetLocation he is not moved; his state is left for the caller to set.
        var guest = Create(customer, position);
        _customersGoingTablesOrAtTables.Add(guest);
        guest.AnimateSitting();
        return guest;
    }

    public void MoveNextCustomerToWaitAtCounter()
    {
        int place = 0;
        foreach (var customer in _customersInLine)
        {
            // The third in line gets the head's place plus twice the offset; when the first
            // leaves, the next call gives him one offset less.
            var slot = _waitingLocation + _waitingOffset * place++;
            if (!IsAt(customer, slot)) customer.TargetLocation = slot.ToOption();
        }
    }

    public void MoveFirstCustomerToTable(ITable table)
    {
        if (_customersInLine.Count == 0) return;
        foreach (var seat in table.AvailableSeat)
        {
            var customer = _customersInLine.Dequeue();
            customer.ShowSmileEmoji();
            _customersGoingTablesOrAtTables.Add(customer);
            customer.TargetSeat = seat;
            customer.TargetLocation = seat.SeatLocation.ToOption();
            // The seat is taken at the moment of sending, before the customer has walked there, so
            // the next one sent does not count on it.
            table.SeatCustomer();
            _isCustomerAtFront = false;
        }
    }

    public void EmptyTable(ITable table)
    {
        // FindAll returns a list of its own, which lets the loop remove from the original.
        foreach (var customer in _customersGoingTablesOrAtTables.FindAll(customer => table.IsCustomerSeated(customer.Transform.Position)))
        {
            customer.State = CustomerState.Leaving;
            customer.TargetLocation = _startingLocation.Position.ToOption();
            _customersGoingTablesOrAtTables.Remove(customer);
            _customersLeaving.Add(customer);
        }
    }

    public IEnumerable<ICustomer> GetCustomersAtTable(ITable table)
    {
        // Lazy: the list must not change while a caller walks through the result.
        foreach (var customer in _customersGoingTablesOrAtTables)
            if (table.IsCustomerSeated(customer.Transform.Position)) yield return customer;
    }

    /// <summary>Guests begin together: nobody eats before the last seat is taken.</summary>
    public void CheckIfCustomerIsReadyToEat(ICustomer customer, ITable table)
    {
        if (table.HasAvailableSeats) return;
        customer.AnimateEating();
        EmoteAtRandomIntervals(customer, DestroyToken).Forget();
    }

    public async Task AnimateBurgerToCustomer(SceneObject burger, ICustomer customer, CancellationToken ct)
    {
        if (IsDestroyed || !customer.IsAlive()) return;
        var hands = customer.CarriedItemTransform;
        // Lands on top of what is already carried: with three burgers in hand, 0.75 above the
        // hands.
        await burger.Transform.TweenJump(hands.Position + new Vector3(0, BurgerHeight * hands.Object.Children.Count, 0), HopHeight, HopSeconds)
            .Finished(ct);
        // The burger may have been destroyed during the jump.
        if (burger != null) burger.SetParent(hands.Object);
    }

    private CustomerBehaviour Create(Customer order, Vector3 position)
    {
        var customer = PickcustomerTemplate().Create(position, Quaternion.Identity, Object).AddNew<CustomerBehaviour>();
        customer.Setup(order);
        return customer;
    }

    private Template PickcustomerTemplate()
    {
        // With weights 3 and 1, a draw of 3.2 passes the first sum, 3, and falls to the second
        // template at 4. The first template is the fallback if no sum exceeds the draw, as when
        // the weights are all 0.
        float drawn = Dice.Range(0, _customerTemplates.Sum(static template => template.Change)), sum = 0;
        foreach (var template in _customerTemplates)
        {
            sum += template.Change;
            if (sum > drawn) return template.Template;
        }

        return _customerTemplates[0].Template;
    }

    private static async Task EmoteAtRandomIntervals(ICustomer customer, CancellationToken ct)
    {
        while (customer.IsAlive() && customer.State == CustomerState.AtTable)
        {
            await Wait.Seconds(Dice.Range(ShortestChat, LongestChat + 1), ct);
            // Asked again after the wait, since he may have left in those seconds.
            if (!customer.IsAlive() || customer.State != CustomerState.AtTable) return;
            if (Dice.Value < 0.5f) customer.ShowSmileEmoji();
            else customer.ShowYumEmoji();
        }
    }
}
