namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Utils;

/// <summary>A table with its seats, and what lies on it: burgers, tips, trash.</summary>
public interface ITable : ITickTimeable
{
    event Action<ITable>? OnTableCleaned;

    int TableNumber { get; }

    IPileOfThings BurgerPile { get; }

    IMoneyProvider MoneyPile { get; }

    int Seats { get; }

    /// <summary>Clean, and with a free seat.</summary>
    bool IsServiceable { get; }

    bool HasAvailableSeats { get; }

    Option<SeatBehaviour> AvailableSeat { get; }

    int SeatedCustomers { get; }

    bool HasBurgersLeft { get; }

    bool HasTrash { get; }

    bool IsUnlocked { get; }

    bool IsCustomerSeated(Vector3 customer);

    Option<SeatBehaviour> GetCustomersSeat(Vector3 customer);

    void ActivateTrashPile(int burgers);

    void EmptyTableOfCustomers();

    /// <summary>Takes the first free seat.</summary>
    void SeatCustomer();

    void SeatCustomer(int index);

    /// <summary>-1 when no seat is there.</summary>
    int GetSeatIndex(Vector3 seatPosition);

    SeatBehaviour SeatByIndex(int index);

    /// <summary>What the last guests have left.</summary>
    IStorage Trash { get; }
}
