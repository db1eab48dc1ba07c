/*
 * Holds the restaurant's set-up and its main loop. Initialize comes first, then
 * SetupAfterSceneLoad, which fetches the engine and the configs; SetupPlayerInLevel and Gameloop
 * rely on these. The save state owns the money, the pile counts and the unlocks. Money is changed
 * there by a command and then read back into _coins, which is what the rest of the game sees.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.AddressableResources;
using Quandrel.Application.Ads;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Boosters;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.Sounds;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>
/// Runs the restaurant's money and goods: every 100 ms its stations get their turn; in between it answers whoever stands at one of them.
/// </summary>
public sealed partial class EconomyAndGameplayMegaController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    IAdsController adsController,
    ISaveStateController saveStateController,
    ISceneEnginesController sceneEnginesController,
    IPlayerController playerController,
    IWorkerController workerController,
    CancellationToken gameToken,
    IAddressableResourcesProvider<IUnlockOrderChart> unlockOrderChartProvider,
    ICustomersController customersController,
    ITableController tableController,
    IAddressableResourcesProvider<ICostConfig> costConfigProvider,
    INoAdsController noAdsController,
    IUIController uiController,
    ITimeScaleController timeScaleController,
    IUpgradeController upgradeController,
    IBoosterUIController boosterUIController,
    IGrillRushAnalyticsController analyticsController,
    ISoundsController soundsController,
    IGrillRushOverlayController overlayController,
    ITimeController timeController) :
    IEconomyAndGameplayMegaController, IMoneyCollectionHandler, IItemCollectionHandler, IItemDepositHandler, IMoneyDepositHandler,
    ICustomerReachedTableListener, IPlayerCollectsBoostHandler, IGrillRushOverlayController.IOverlayHandler, IInitializable, IDisposable
{
    /// <summary>No guest orders more; a damaged save may say so.</summary>
    private const int MOST_BURGERS = 20;

    /// <summary>
    /// Handed to the stations as the time gone by, whatever a turn really took; their clocks count
    /// turns, not measured time.
    /// </summary>
    private static readonly TimeSpan LoopInterval = TimeSpan.FromMilliseconds(100);

    /// <summary>
    /// A copy of the level's GameCurrency. Payable reads it, so it must be brought up to date after
    /// each command that changes the money, or a spot could be paid with coins already spent.
    /// </summary>
    private readonly ReactiveProperty<int> _coins = new(0);
    private readonly List<IEconomyAndGameplayMegaController.IBurgersSoldListener> _listeners = [];
    private readonly List<IEconomyAndGameplayMegaController.IUnlockStarsListener> _unlockStarsListeners = [];
    /// <summary>
    /// This and the three below are empty until SetupAfterSceneLoad. A foreach over one of them
    /// runs once or not at all, which takes the place of a null check.
    /// </summary>
    private Option<IEconomyEngine> _engine;
    private Option<IUnlockOrderChart> _unlockOrderChart;
    private Option<ICostConfig> _costConfig;
    private Option<ISoundsConfig> _soundsConfig;

    public ReadOnlyReactiveProperty<int> GameCurrency => _coins;

    public Option<Sprite> GameCurrencySprite => _engine.Map(static engine => engine.CustomCurrencySprite);

    /// <summary>
    /// What is registered here is taken back in Dispose. The purse is read again after the scene
    /// has loaded.
    /// </summary>
    public void Initialize()
    {
        UpdateGameCurrencyFromSaveState();
        customersController.RegisterListener(this);
        overlayController.RegisterListener(this);
    }

    public void Dispose()
    {
        customersController.UnregisterListener(this);
        overlayController.UnregisterListener(this);
    }

    /// <summary>
    /// With no current level the purse shows 0.
    /// </summary>
    public void UpdateGameCurrencyFromSaveState() =>
        _coins.Value = saveStateController.GetCurrentLevel().Match(static level => level.GameCurrency, static () => 0);

    /// <summary>
    /// Goes through the save state and reads the sum back, so whoever watches GameCurrency learns
    /// of it at once.
    /// </summary>
    public void ExpendCurrency(int cost)
    {
        saveStateController.ModifyState(new ReduceGameCurrencySaveStateCommand(cost), SerializationTime.NextFrame);
        UpdateGameCurrencyFromSaveState();
    }

    public void RegisterBurgerSold(IEconomyAndGameplayMegaController.IBurgersSoldListener listener) => _listeners.Add(listener);

    public void UnregisterBurgerSold(IEconomyAndGameplayMegaController.IBurgersSoldListener listener) => _listeners.Remove(listener);

    public void RegisterUnlockStarsGiven(IEconomyAndGameplayMegaController.IUnlockStarsListener listener) => _unlockStarsListeners.Add(listener);

    public void UnregisterUnlockStarsGiven(IEconomyAndGameplayMegaController.IUnlockStarsListener listener) => _unlockStarsListeners.Remove(listener);

    public async Task SetupAfterSceneLoad(CancellationToken ct)
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IEconomyEngine>();
        _unlockOrderChart = await unlockOrderChartProvider.Get(ct);
        _costConfig = await costConfigProvider.Get(ct);
        _soundsConfig = await soundsConfigProvider.Get(ct);
        UpdateGameCurrencyFromSaveState();
        foreach (var engine in _engine)
        {
            // Must come before UpdateUnlockedContent: Setup finds the stations that the engine
            // then goes through to show what is unlocked. This class plays all five handler parts.
            engine.Setup(this, this, this, this, this);
            UpdateUnlockedContent();
            await Wait.NextFrame(ct);       // for the stations to start: how much their piles hold depends on their levels
            RestorePowerups(engine);
            boosterUIController.Setup();
            // Sets each pile to its saved count, in which SavePile had included goods under way
            // and those held by guests.
            foreach (var piles in saveStateController.GetCurrentLevel().FlatMap(static level => level.PileCounts)) engine.SetupPiles(piles);
            // Comes after the saved counts, so the first money is added to what the pile held; the
            // other way round it would be saved in place of that count.
            GiveInitialMoney(engine);
        }

        // Goes through a copy, as activating a booster may change the saved end times while they
        // are being read.
        foreach (var times in saveStateController.GetCurrentLevel().FlatMap(static level => level.BoosterEndTimes))
            foreach (var (type, endTime) in times.ToArray()) ActivateBoosterOfType(type, endTime);
    }

    public void SetupCustomers()
    {
        // A saved table number that the scene no longer has yields no table, and its guests are
        // passed over.
        foreach (var tables in saveStateController.GetCurrentLevel().FlatMap(static level => level.CustomersAtTables))
            foreach (var (number, guests) in tables)
                foreach (var table in tableController.GetTableByNumber(number)) Seat(table, guests);
    }

    /// <summary>
    /// Call it after SetupAfterSceneLoad: without an engine nothing happens, and IsUnlocked needs
    /// the cost config to find the counter.
    /// </summary>
    public void SetupPlayerInLevel(ICameraController cameraController)
    {
        foreach (var engine in _engine)
            playerController.SetupPlayer(
                IsUnlocked(GrillRusherConsts.CASHIER_COUNTER_ID) ? engine.InsideStartSpawnPoint : engine.GameStartSpawnPoint, cameraController);
    }

    /// <summary>
    /// One turn goes through the stations in a fixed order, so burgers made at its start can be
    /// sold in the same turn. The steps are not awaited: what they set going runs on while the next
    /// turns come.
    /// </summary>
    public async Task Gameloop(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            ProduceBurgersAutomatically(LoopInterval, 1);
            TrySellingBurger(LoopInterval, ct);
            OperateConversionCounters(LoopInterval, ct);
            TrySellingBurgerBox(LoopInterval, ct);
            FeedTables(LoopInterval);
            SpawnPowerups(LoopInterval);
            DeleteOldPowerups();
            customersController.RunGameloop(LoopInterval);
            // The pause follows the work, so a turn lasts the interval and the time its steps
            // took. Cancelling ends the loop here or at the next check.
            await Wait.Time(LoopInterval, ct);
        }
    }

    private void GiveInitialMoney(IEconomyEngine engine)
    {
        // The mark lies in the save, so the money comes once for a level and not at each start.
        if (saveStateController.GetCurrentLevel().Exists(static level => level.HasBeenGivenInitialMoney)) return;
        // The pile enters the save state before the mark, so the mark is not set ahead of the
        // money it stands for.
        SavePile(engine.ApplyInitialMoney(GrillRusherConsts.STARTING_MONEY_AMOUNT).Pile, SerializationTime.Never);
        saveStateController.ModifyState(new MarkInitialMoneyGivenSaveStateCommand(), SerializationTime.NextFrame);
    }

    /// <summary>A table may have had more seats when the game was last played: who sat there has gone.</summary>
    private void Seat(ITable table, ICustomerTable guests)
    {
        foreach (var guest in guests.SeatIndexes)
        {
            // A table with 4 seats takes indexes 0 to 3; a guest saved at 4 or at -1 is left out.
            if (guest.SeatIndex < 0 || guest.SeatIndex >= table.Seats) continue;
            var seat = table.SeatByIndex(guest.SeatIndex);
            // The seat is taken before the guest is spawned for it.
            table.SeatCustomer(guest.SeatIndex);
            foreach (var customer in customersController.SpawnCustomerAtTable(table, seat.SeatLocation, Math.Min(guest.BurgerCount, MOST_BURGERS)))
                customer.FaceCorrectDirection(table);
        }
    }

    /// <summary>With what is not there, but will lie there when the player comes back: he may leave at any moment.</summary>
    private void SavePile(IStorage pile, SerializationTime time)
    {
        // Goods can be under way to a sink alone; any other storage adds 0.
        int underWay = pile is IPileOfThingsSink sink ? sink.ItemsUnderWay : 0;
        // With 6 lying there, 3 under way and 2 held by guests, 11 are saved. A pile that no guest
        // holds anything from adds 0 for them.
        saveStateController.ModifyState(
            new UpdatePileSaveStateCommand(pile.Id, pile.Amount + underWay + _heldByGuests.GetValueOrDefault(pile.Id)), time);
    }

    private void Play(Func<ISoundsConfig, SoundClip> choose)
    {
        // Before the sounds config is loaded this stays silent, and choose is not called.
        foreach (var sounds in _soundsConfig) soundsController.Play(choose(sounds), 1, 1, ISoundsController.Source.FX1);
    }
}
