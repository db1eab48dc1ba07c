/*
 * Moves goods and money between stations, turn by turn. The methods that take an interval check
 * whether a station can work and whether its time has come, then start the handover as a task that
 * outlives the turn. A flag for each kind of handover keeps the next turn from starting a second
 * one. Goods in guests' hands are tracked in _heldByGuests, so a pile is saved after its amount or
 * its held share has changed. Tips and sales go through AddMoney, which also feeds the takings
 * that size the money powerup.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.DriveThru;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The turns of the stations: grills, counter, packing table, window and tables.</summary>
public sealed partial class EconomyAndGameplayMegaController
{
    private const int MONEY_PER_BURGER = 5, MONEY_PER_BOX = 24, BURGERS_PER_BURGERBOX = 4;

    private static readonly TimeSpan BoxFlight = TimeSpan.FromMilliseconds(500);

    /// <summary>
    /// By pile, what guests and cars hold in their hands. Until they have paid it belongs to the tray from which they have it; while they walk,
    /// to the table to which they go.
    /// </summary>
    private readonly Dictionary<string, int> _heldByGuests = [];

    /// <summary>
    /// Each is set before the first await of its handler and cleared in a finally block, so a
    /// cancelled or failed handover does not block its station for good.
    /// </summary>
    private bool _handleBurgerSellingToCustomer, _handleOperationCounter, _handleBurgerBoxSelling;

    public void CustomerReachedTable(ICustomer customer, Vector3 position, ITable table)
    {
        int burgers = customer.CustomerData.OrderAmount;
        // Burgers pass from hand to table without changing the sum: 2 on the pile and 3 held
        // become 5 and 0. The pile is set first, because Hold saves it.
        table.BurgerPile.SetTo(table.BurgerPile.Amount + burgers);
        Hold(table.BurgerPile, -burgers, SerializationTime.NextFrame);
    }

    private void ProduceBurgersAutomatically(TimeSpan interval, int count)
    {
        foreach (var engine in _engine)
            engine.ProduceBurgersInGrills(
                count, interval, timeScaleController.TimeScale.CurrentValue, grill => SavePile(grill.Provider, SerializationTime.NextFrame));
    }

    private TimeSpan Scaled(TimeSpan interval) => interval * timeScaleController.TimeScale.CurrentValue;

    /// <summary>
    /// Rounded down once for the whole amount. At a multiplier of 1.5, three burgers at 5 bring 22,
    /// while three single sales would bring 7 each, 21 in all.
    /// </summary>
    private int Earnings(int amount) => (int)MathF.Floor(upgradeController.EarningMultiplier * amount);

    private void AddMoney(IMoneyProvider money, int amount)
    {
        money.Add(amount);
        _takings.Add(amount);
        SavePile(money.Pile, SerializationTime.Never);
    }

    private void Hold(IStorage pile, int change, SerializationTime time)
    {
        // A pile without an entry counts as 0. A positive change means goods were taken into
        // hands, a negative one that they were paid for or put down.
        _heldByGuests[pile.Id] = _heldByGuests.GetValueOrDefault(pile.Id) + change;
        SavePile(pile, time);
    }

    private void TrySellingBurger(TimeSpan interval, CancellationToken ct)
    {
        if (_handleBurgerSellingToCustomer || _handleUnlockOrUpgrade) return;
        foreach (var engine in _engine)
            foreach (var customer in customersController.NextCustomerAtCounter)
            {
                if (engine.BurgerCustomerCounter is not { IsStaffedByEmployee: true } counter) return;
                // TickTime stands last on purpose: the selling time runs only while a table is
                // free and the tray has burgers.
                if (!tableController.AvailableTables.Any() || counter.AmountAvailable < 1 || !counter.TickTime(Scaled(interval))) return;
                // An order may be filled in parts. If 3 are wanted and 2 lie there, 2 are handed
                // over now and the last one in a later turn.
                int reduction = Math.Min(customer.CustomerData.RemainingToBeFilled, counter.AmountAvailable);
                if (reduction > 0) HandleBurgerSellingToCustomer(customer, counter, reduction, ct).Forget();
            }
    }

    private async Task HandleBurgerSellingToCustomer(ICustomer customer, ICustomerCounter counter, int reduction, CancellationToken ct)
    {
        _handleBurgerSellingToCustomer = true;
        try
        {
            var burgers = counter.Sink.RemoveFrom(reduction);
            // What left the tray is held in its name until the order is paid, so the two together
            // stay the same.
            Hold(counter.Sink, reduction, SerializationTime.Never);
            saveStateController.ModifyState(new AddBurgerSold(), SerializationTime.Never);
            await customersController.GiveBurgersToCustomer(customer, burgers, ct);
            var order = customer.CustomerData;
            if (!order.IsOrderFilled) return;

            // Releases the whole order at once, including parts from earlier turns: 2 and then 1
            // were added, now 3 are taken off.
            Hold(counter.Sink, -order.OrderAmount, SerializationTime.Never);
            AddMoney(counter.MoneyPile, Earnings(MONEY_PER_BURGER * order.OrderAmount));
            foreach (var listener in _listeners)
            {
                listener.BurgersSold(reduction);
                if (counter.IsStaffedByPlayer) Play(static sounds => sounds.SellBurgerSound);
            }

            foreach (var (table, seat) in customersController.ForwardFirstToTheTable(tableController.AvailableTables))
                Reserve(table, seat, order.OrderAmount);
            tableController.UpdateTablesClean();
            if (order.Stars < 1) return;
            StoreStars(order.Stars);
            // The flag is still set while the stars are shown, so the next sale waits for them.
            await ShowStars(order.Stars, ct);
        }
        finally { _handleBurgerSellingToCustomer = false; }
    }

    /// <summary>From now on he is a guest of that table: whoever closes the game finds him sitting there.</summary>
    private void Reserve(ITable table, int seat, int burgers)
    {
        saveStateController.ModifyState(new SeatCustomerAtTableSaveStateCommand(table.TableNumber, seat, burgers), SerializationTime.NextFrame);
        // The burgers now count for the table although the guest is still walking;
        // CustomerReachedTable takes them off again when he puts them down.
        Hold(table.BurgerPile, burgers, SerializationTime.NextFrame);
    }

    private void OperateConversionCounters(TimeSpan interval, CancellationToken ct)
    {
        if (_handleOperationCounter) return;
        foreach (var engine in _engine)
            foreach (var counter in engine.ConversionCounters)
            {
                // A counter without staff or burgers, or with a full pile of boxes, is passed over
                // before TickTime, so no packing time builds up.
                if (!counter.IsStaffed || counter.AmountAvailable == 0 || counter.Provider.Amount == counter.Provider.Capacity) continue;
                if (counter.TickTime(Scaled(interval))) HandleOperationCounter(counter, ct).Forget();
            }
    }

    private async Task HandleOperationCounter(IConversionCounter counter, CancellationToken ct)
    {
        _handleOperationCounter = true;
        try
        {
            var item = counter.Sink.RemoveFrom(1);
            SavePile(counter.Sink, SerializationTime.Never);
            await counter.AddItemsForOperation(item, ct);
            // Until the box is full, each turn ends here and StoredItems carries the count over to
            // the next.
            if (counter.StoredItems != counter.ItemsForConversion) return;
            await counter.AnimateItemForConversion(counter.Provider, ct);
            SavePile(counter.Provider, SerializationTime.Never);
            // Comes after the box has reached the pile, so the new box starts with its first
            // place.
            counter.Reset();
        }
        finally { _handleOperationCounter = false; }
    }

    private void TrySellingBurgerBox(TimeSpan interval, CancellationToken ct)
    {
        foreach (var engine in _engine)
            foreach (var car in customersController.NextCustomerAtCarLane)
            {
                if (engine.BurgerBoxCounter is not { IsStaffedByEmployee: true, AmountAvailable: > 0 } counter || _handleBurgerBoxSelling)
                {
                    // While no box can be sold, or a sale is still running, only the car's request
                    // is refreshed; the selling time stands still.
                    customersController.UpdateRequest(car);
                    return;
                }

                if (!counter.TickTime(Scaled(interval))) return;
                int change = Math.Min(car.CustomerData.RemainingToBeFilled, counter.AmountAvailable);
                if (change > 0) HandleBurgerBoxSelling(counter, car, change, ct).Forget();
            }
    }

    private async Task HandleBurgerBoxSelling(ICustomerCounter counter, ICarCustomer car, int change, CancellationToken ct)
    {
        _handleBurgerBoxSelling = true;
        try
        {
            car.Fill(change);
            // The amount is set before Hold, which saves the pile: 5 boxes less 2 leaves 3 on the
            // tray and 2 held.
            counter.Sink.AnimateAndSetTo(counter.AmountAvailable - change, car.Transform);
            Hold(counter.Sink, change, SerializationTime.Never);
            await Wait.Time(BoxFlight, ct);
            if (!saveStateController.GetCurrentLevel().Exists(static level => level.HasSoldBurgerBox))
                saveStateController.ModifyState(new MarkBurgerBoxAsSold(), SerializationTime.Never);
            // A partly filled car stays first in line and is served again in a later turn.
            if (!car.CustomerData.IsOrderFilled) return;

            Hold(counter.Sink, -car.CustomerData.OrderAmount, SerializationTime.Never);
            AddMoney(counter.MoneyPile, Earnings(MONEY_PER_BOX * car.CustomerData.OrderAmount));
            // Listeners count burgers, not boxes, so 2 boxes are reported as 8.
            foreach (var listener in _listeners) listener.BurgersSold(change * BURGERS_PER_BURGERBOX);
            await Wait.Time(BoxFlight, ct);
            customersController.CarOrderFilled(car);
        }
        finally { _handleBurgerBoxSelling = false; }
    }

    private void FeedTables(TimeSpan interval)
    {
        foreach (var table in tableController.Tables)
        {
            // Eating starts only when all seats are booked and as many guests are listed at the
            // table. TickTime is asked last, so the time before that does not count.
            if (table.HasAvailableSeats || customersController.CustomersAtTable(table).Count() < table.Seats
                || !table.TickTime(Scaled(interval))) continue;
            if (table.HasBurgersLeft)
            {
                table.BurgerPile.SetTo(table.BurgerPile.Amount - 1);
                SavePile(table.BurgerPile, SerializationTime.Never);
                AddMoney(table.MoneyPile, Earnings(MONEY_PER_BURGER));
            }

            // Checked again after the bite, so the turn that eats the last burger also clears the
            // table.
            if (!table.HasBurgersLeft) Clear(table);
        }
    }

    private void Clear(ITable table)
    {
        // Added up before the guests are sent away, since their orders give the amount of trash:
        // orders of 2 and 3 leave 5.
        int burgers = customersController.CustomersAtTable(table).Sum(static customer => customer.CustomerData.OrderAmount);
        tableController.DirtyTable(burgers, table);
        SavePile(table.Trash, SerializationTime.Never);
        customersController.EmptyTableOfCustomers(table);
        saveStateController.ModifyState(new EmptyTableSaveStateCommand(table.TableNumber), SerializationTime.NextFrame);
        analyticsController.SendTableFed(table.TableNumber);
    }
}
