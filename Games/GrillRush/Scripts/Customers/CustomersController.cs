/*
 * Runs the flow of visitors: RunGameloop, fed with elapsed time, spawns customers and cars and
 * moves the line up, while the engines report arrivals back through events. A customer who reaches
 * the front gets his request shown, GiveBurgersToCustomer fills it, ForwardFirstToTheTable sends
 * him to a seat, and his arrival there sets off the eating check and the listeners.
 * SetupAfterSceneLoad must come first; where a scene lacks an engine, the loops over its Option do
 * nothing. The unlock flags are copies of the save state, renewed only by
 * RefreshUnlocksFromSaveState.
 */
namespace Quandrel.GrillRush.Customers;

using System.Numerics;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.DriveThru;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Request;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Lets customers and cars come, draws their orders, and seats who was served.</summary>
public sealed class CustomersController(
    ISceneEnginesController sceneEnginesController,
    IRequestController requestController,
    ISaveStateController saveStateController,
    ITableController tableController,
    ITimeScaleController timeScaleController) : ICustomersController, IDisposable
{
    private const int MAXIMUM_CUSTOMERS = 10, CUSTOMER_SPAWN_INTERVAL_IN_MS = 2000, MOVE_IN_LINE_INTERVAL_IN_MS = 1250,
        CAR_CUSTOMER_SPAWN_INTERVAL_IN_MS = 10000;
    private const int STAR_CHANCE_FOR_CUSTOMERS_OUT_OF_100_WITH_ELEVENTH_TABLE = 5, STAR_CHANCE_FOR_CUSTOMERS_OUT_OF_100_WITH_NINTH_TABLE = 1;
    private const int CHANCE_FOR_VIP_CUSTOMER_OUT_OF_100 = 2, BeginnersSales = 6, LargestOrder = 5, SmallestVipOrder = 10, LargestVipOrder = 15;

    private readonly List<ICustomerReachedTableListener> _listeners = [];
    private Option<ICustomerEngine> _customerEngine;
    private Option<IDriveThruEngine> _driveThruEngine;
    private bool _hasUnlockedCustomers, _hasUnlockedCars;
    /// <summary>
    /// The cooldowns count down and the line timer counts up; all start at zero, so a customer and
    /// a car are tried on the first run after their unlock.
    /// </summary>
    private TimeSpan _customerCooldownTime, _checkForLineTimer, _carCustomerSpawnCooldown;

    public Option<ICustomer> NextCustomerAtCounter => _customerEngine.FlatMap(static engine => engine.CustomerAtFrontOfLine);

    public Option<ICarCustomer> NextCustomerAtCarLane => _driveThruEngine.FlatMap(static engine => engine.CustomerAtFrontOfLine);

    public Task SetupAfterSceneLoad(CancellationToken ct)
    {
        _customerEngine = sceneEnginesController.GetEngineAtSceneRoot<ICustomerEngine>();
        _driveThruEngine = sceneEnginesController.GetEngineAtSceneRoot<IDriveThruEngine>();
        requestController.SetupAfterSceneLoad(ct).Forget();
        foreach (var engine in _customerEngine)
        {
            engine.CustomerReachedTable += HandleCustomerSeatingAtTable;
            engine.CustomerReachedFrontOfLine += HandleCustomerReachingFrontOfLine;
            engine.RegisterTimeScale(timeScaleController.TimeScale);
        }

        foreach (var engine in _driveThruEngine)
        {
            engine.CarReachedFrontOfLine += HandleCarReachingFrontOfLine;
            engine.RegisterTimeScale(timeScaleController.TimeScale);
        }

        RefreshUnlocksFromSaveState();
        return Task.CompletedTask;
    }

    public void Dispose()
    {
        foreach (var engine in _customerEngine) engine.CustomerReachedTable -= HandleCustomerSeatingAtTable;
    }

    public void RefreshUnlocksFromSaveState()
    {
        // With no current level both flags are false. Call this again after an unlock, as
        // RunGameloop reads only the flags.
        _hasUnlockedCustomers = saveStateController.GetCurrentLevel().Exists(static level => level.HasUnlockedCustomers);
        _hasUnlockedCars = saveStateController.GetCurrentLevel().Exists(static level => level.HasUnlockedCarCustomers);
    }

    public void RegisterListener(ICustomerReachedTableListener handler) => _listeners.Add(handler);

    public void UnregisterListener(ICustomerReachedTableListener handler) => _listeners.Remove(handler);

    public IEnumerable<ICustomer> CustomersAtTable(ITable table) =>
        _customerEngine.Match(engine => engine.GetCustomersAtTable(table), static () => []);

    public void RunGameloop(TimeSpan interval)
    {
        // At scale 2 the 2000 ms between customers pass in 1000 ms of real time; at scale 0 no
        // timer advances.
        var scaled = interval * timeScaleController.TimeScale.CurrentValue;
        if (_hasUnlockedCustomers)
        {
            _customerCooldownTime -= scaled;
            if (_customerCooldownTime <= TimeSpan.Zero)
            {
                // Renewed before the attempt, so a full line also waits out the whole interval.
                _customerCooldownTime = TimeSpan.FromMilliseconds(CUSTOMER_SPAWN_INTERVAL_IN_MS);
                TrySpawningCustomer();
            }

            _checkForLineTimer += scaled;
            if (_checkForLineTimer.TotalMilliseconds >= MOVE_IN_LINE_INTERVAL_IN_MS)
            {
                _checkForLineTimer = TimeSpan.Zero;
                foreach (var engine in _customerEngine) engine.MoveNextCustomerToWaitAtCounter();
            }
        }

        if (!_hasUnlockedCars) return;
        _carCustomerSpawnCooldown -= scaled;
        if (_carCustomerSpawnCooldown > TimeSpan.Zero) return;
        _carCustomerSpawnCooldown = TimeSpan.FromMilliseconds(CAR_CUSTOMER_SPAWN_INTERVAL_IN_MS);
        // With a full lane this turn is lost, and the next try comes after another 10 scaled
        // seconds.
        foreach (var engine in _driveThruEngine)
            if (!engine.IsQueueFull) engine.SpawnCar(GenerateCustomerForCar());
    }

    public async Task GiveBurgersToCustomer(ICustomer customer, IEnumerable<SceneObject> burgers, CancellationToken ct)
    {
        foreach (var engine in _customerEngine)
            foreach (var burger in burgers)
            {
                var order = customer.CustomerData;
                // Counted before the jump, so request and state are right while the burger is
                // still in the air. The caller has to pass no more burgers than
                // RemainingToBeFilled, because IsOrderFilled holds only at the exact amount.
                order.Fill(1);
                requestController.UpdateCustomerRequest(order.OrderAmount, order.CountOfOrderFilled.CurrentValue, order.Stars);
                if (order.IsOrderFilled) HandleCustomerLeavingFrontOfLine(customer);
                await engine.AnimateBurgerToCustomer(burger, customer, ct);
            }
    }

    /// <summary>Tables fill one after the other, so that guests soon eat.</summary>
    public Option<(ITable Table, int Seat)> ForwardFirstToTheTable(IEnumerable<ITable> availableTables)
    {
        // Of tables 1, 2 and 3 with 2, 3 and 3 guests, table 2 is chosen. Only that table is asked
        // for a seat, so the input must hold tables with room.
        var table = availableTables.OrderByDescending(static table => table.SeatedCustomers).ThenBy(static table => table.TableNumber)
            .FirstOrDefault();
        if (table is null) return default;
        foreach (var engine in _customerEngine)
            foreach (var seat in table.AvailableSeat)
            {
                requestController.HideCustomerRequest();
                // The seat was read before the move, since seating the customer takes it up; the
                // engine reads the same AvailableSeat for itself.
                engine.MoveFirstCustomerToTable(table);
                return (table, table.GetSeatIndex(seat.SeatLocation)).ToOption();
            }

        return default;
    }

    public void EmptyTableOfCustomers(ITable table)
    {
        // The engine goes first: it finds the guests by asking the table who is seated, which has
        // to happen before the table is emptied.
        foreach (var engine in _customerEngine) engine.EmptyTable(table);
        table.EmptyTableOfCustomers();
    }

    public Option<ICustomer> SpawnCustomerAtTable(ITable seatedTable, Vector3 position, int burgerCount)
    {
        foreach (var engine in _customerEngine)
        {
            var customer = engine.SpawnCustomerAtTable(position, new(burgerCount, 0));
            // The state has to be set before the check, as the emoting loop ends at once for
            // anyone not AtTable.
            customer.State = CustomerState.AtTable;
            CheckAndStartCustomerEatingAnimation(seatedTable);
            return customer.ToOption();
        }

        return default;
    }

    public void UpdateRequest(ICarCustomer customer) =>
        requestController.UpdateDriveThruRequest(customer.CustomerData.OrderAmount, customer.CustomerData.CountOfOrderFilled.CurrentValue);

    public void CarOrderFilled(ICarCustomer customer)
    {
        customer.State = CarState.Exiting;
        requestController.HideDriveThruRequest();
        // Sends off whichever car holds the window, so the one passed in has to be that car.
        foreach (var engine in _driveThruEngine) engine.ServeCustomer();
    }

    private void TrySpawningCustomer()
    {
        // Until the first burger is sold customers begin at the nearer start; a missing level
        // counts as nothing sold.
        foreach (var engine in _customerEngine)
            if (engine.CustomersCount < MAXIMUM_CUSTOMERS)
                engine.SpawnCustomer(
                    GenerateNewCustomer(), isFirstSpawn: !saveStateController.GetCurrentLevel().Exists(static level => level.HasSoldBurger));
    }

    /// <summary>
    /// At 6 burgers sold the order is still one burger; from 7 on it is drawn.
    /// </summary>
    private Customer GenerateNewCustomer() =>
        saveStateController.GetCurrentLevel().Exists(static level => level.BurgersSold > BeginnersSales) ? CustomerWithChanceForVIP() : new(1, 0);

    private Customer CustomerWithChanceForVIP()
    {
        int luck = Dice.Next(100);
        // The eleventh table's 5 in 100 replaces the ninth's 1 in 100 and is not added to it.
        int starChance = saveStateController.IsHigherThanLevel(GrillRusherConsts.ELEVENTH_TABLE_ID, 0)
            ? STAR_CHANCE_FOR_CUSTOMERS_OUT_OF_100_WITH_ELEVENTH_TABLE
            : saveStateController.IsHigherThanLevel(GrillRusherConsts.NINTH_TABLE_ID, 0) ? STAR_CHANCE_FOR_CUSTOMERS_OUT_OF_100_WITH_NINTH_TABLE : 0;
        bool isVip = Dice.Next(100) < CHANCE_FOR_VIP_CUSTOMER_OUT_OF_100;
        // Six values from 10 give 10 to 15 for a VIP; five from 1 give 1 to 5 for others.
        int order = isVip ? SmallestVipOrder + Dice.Next(LargestVipOrder - SmallestVipOrder + 1) : 1 + Dice.Next(LargestOrder);
        return new(order, luck < starChance ? 1 : 0);
    }

    /// <summary>
    /// Cars order one burger until a box has been sold, then 1 to 5, and bring no stars.
    /// </summary>
    private Customer GenerateCustomerForCar() =>
        new(saveStateController.GetCurrentLevel().Exists(static level => level.HasSoldBurgerBox) ? 1 + Dice.Next(LargestOrder) : 1, 0);

    private void HandleCustomerReachingFrontOfLine(ICustomer customer, Vector3 position)
    {
        var order = customer.CustomerData;
        requestController.ShowCustomerRequest();
        requestController.UpdateCustomerRequest(order.OrderAmount, order.CountOfOrderFilled.CurrentValue, order.Stars);
        customer.State = CustomerState.AtCounter;
    }

    private void HandleCustomerLeavingFrontOfLine(ICustomer customer)
    {
        // He stays in the queue; the new state hides him from NextCustomerAtCounter until
        // ForwardFirstToTheTable moves him.
        requestController.HideCustomerRequest();
        customer.State = CustomerState.MovingToTable;
    }

    private void HandleCustomerSeatingAtTable(ICustomer customer, Vector3 position)
    {
        customer.State = CustomerState.AtTable;
        foreach (var table in tableController.FindTableBySeat(position))
        {
            customer.FaceCorrectDirection(table);
            CheckAndStartCustomerEatingAnimation(table);
            // A listener must not register or unregister in its callback, as that would change the
            // list under this foreach.
            foreach (var listener in _listeners) listener.CustomerReachedTable(customer, position, table);
        }
    }

    private void CheckAndStartCustomerEatingAnimation(ITable table)
    {
        // Checks the whole table again at each arrival, so the last guest also starts those who
        // sat waiting.
        foreach (var engine in _customerEngine)
            foreach (var customer in engine.GetCustomersAtTable(table)) engine.CheckIfCustomerIsReadyToEat(customer, table);
    }

    private void HandleCarReachingFrontOfLine(ICarCustomer customer)
    {
        requestController.ShowDriveThruRequest();
        UpdateRequest(customer);
        customer.State = CarState.AtCounter;
    }
}
