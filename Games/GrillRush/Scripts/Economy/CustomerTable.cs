/*
 * Keeps one table's seats, burgers, trash and tips. Seats are booked by index in _takenSeats,
 * while a guest is found again by his position, since no reference to him is held. A round runs
 * from SeatCustomer through the eating, which the economy controller drives with TickTime, to
 * ActivateTrashPile and EmptyTableOfCustomers. New guests fit only when a seat is free and the
 * trash is gone.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Where guests eat together: they wait for the last seat to be taken, and leave trash and tips.</summary>
public sealed class CustomerTable : Component, ITable
{
    public const string ANIM_BOOL_IS_CLEAN = "isClean";

    public static readonly TimeSpan TABLE_TICK_INTERVAL = TimeSpan.FromMilliseconds(3500);

    public required Animator _animator;

    /// <summary>The save knows the guests by it.</summary>
    public int _tableNumber = 1;

    public required SeatBehaviour[] _seats;
    public required PileOfThings _burgerPile;
    public required ItemProvider _trashPile;
    public required MoneyProvider _moneyPile;

    /// <summary>
    /// Holds indexes into _seats. Its length is taken as the number of guests, so an index must not
    /// be in it twice.
    /// </summary>
    private readonly List<int> _takenSeats = [];
    private TickTimer _timer;

    public event Action<ITable>? OnTableCleaned;

    public int TableNumber => _tableNumber;

    public IPileOfThings BurgerPile => _burgerPile;

    public IMoneyProvider MoneyPile => _moneyPile;

    public IProvider TrashPile => _trashPile;

    public IStorage Trash => _trashPile.Provider;

    public int Seats => _seats.Length;

    public bool IsServiceable => HasAvailableSeats && !HasTrash;

    public bool HasAvailableSeats => _takenSeats.Count < _seats.Length;

    public int SeatedCustomers => _takenSeats.Count;

    public bool HasBurgersLeft => _burgerPile.Amount > 0;

    public bool HasTrash => _trashPile.Amount > 0;

    public bool IsUnlocked => !IsDestroyed && Object.IsActive;

    public TimeSpan Interval => TABLE_TICK_INTERVAL;

    public Option<SeatBehaviour> AvailableSeat
    {
        get
        {
            if (HasAvailableSeats)
                for (int i = 0; i < _seats.Length; i++)
                    if (!_takenSeats.Contains(i)) return _seats[i].ToOption();
            return default;
        }
    }

    public bool TickTime(TimeSpan deltaTime) => _timer.Tick(deltaTime, TABLE_TICK_INTERVAL);

    public bool IsCustomerSeated(Vector3 customer) => GetSeatIndex(customer) >= 0;

    public Option<SeatBehaviour> GetCustomersSeat(Vector3 customer) =>
        GetSeatIndex(customer) is >= 0 and var index ? _seats[index].ToOption() : default;

    /// <summary>Whoever sits was put exactly there, but for the last digit.</summary>
    public int GetSeatIndex(Vector3 seatPosition)
    {
        // Squared distances are compared, hence the squared tolerance. A guest 0.00005 off the
        // seat matches, one 0.0002 off does not, and without a match the result is -1.
        const float tolerance = 1e-4f;
        return Array.FindIndex(_seats, seat => Vector3.DistanceSquared(seat.SeatLocation, seatPosition) < tolerance * tolerance);
    }

    public SeatBehaviour SeatByIndex(int index) => _seats[index];

    public void SeatCustomer()
    {
        for (int i = 0; i < _seats.Length; i++)
        {
            if (_takenSeats.Contains(i)) continue;
            _takenSeats.Add(i);
            return;
        }
    }

    /// <summary>
    /// Books a known seat without a check, so the index must be valid and free.
    /// </summary>
    public void SeatCustomer(int index) => _takenSeats.Add(index);

    public void EmptyTableOfCustomers() => _takenSeats.Clear();

    public void ActivateTrashPile(int burgers)
    {
        // The trash goes in before the flag is cleared, because the count's subscriber in
        // OnStarted sets the same flag to true and would otherwise have the last word.
        _trashPile.Add(burgers);
        _animator.Set(ANIM_BOOL_IS_CLEAN, false);
    }

    protected override void OnStarted() => _trashPile.Provider.ReactiveCount.Subscribe(_ =>
    {
        _animator.Set(ANIM_BOOL_IS_CLEAN, true);
        OnTableCleaned?.Invoke(this);
    }).RegisterTo(DestroyToken);
}
