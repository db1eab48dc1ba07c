/*
 * Setup searches the scene, inactive objects included, hands each station its handler and keeps
 * lists of those needed later. Grills, counters and unlockables are then served from these lists,
 * so Setup has to run first, and once. What may be bought and what lies in the save comes in as
 * arguments. The engine itself keeps track of which booster spawn points are taken.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Finds the stations of the scene and does to them what the economy decides.</summary>
public sealed class EconomyEngine : Component, IEconomyEngine
{
    /// <summary>More than anybody ever leaves lying: who reads more of them has a damaged number before him, and would count for ever.</summary>
    private const int MostThings = 100_000;

    public required Sprite _customGameCurrencyIcon;

    /// <summary>Receives the first money of all.</summary>
    public required MoneyProvider _initialMoneyPile;

    /// <summary>What lies on the floor to be taken; each has a <see cref="BoosterBehaviour"/>.</summary>
    public required Template<BoosterBehaviour> _movementSpeedBooster, _moneyBooster, _carryingCapacityBooster;

    /// <summary>
    /// The place in this array is the index by which a booster's position is known; changing the
    /// order moves boosters whose index was kept.
    /// </summary>
    public required Transform[] _boosterSpawnPoints;

    /// <summary>Where the player begins: outside, or inside once there is a counter to stand at.</summary>
    public required Transform _gameStartSpawnPoint, _insideSpawnPoint;

    /// <summary>
    /// Holds the burger providers alone; ProduceBurgersInGrills ticks each entry once a call.
    /// </summary>
    private readonly List<IItemProvider> _burgerProviderList = [];
    private readonly List<UnlockeableItemBehaviour> _unlockables = [];
    private readonly List<ICustomerCounter> _counters = [];
    private readonly List<IConversionCounter> _conversionCounters = [];
    /// <summary>
    /// Indexes into _boosterSpawnPoints. Spawn adds one and FreePosition takes it out.
    /// </summary>
    private readonly List<int> _usedSpawnPoints = [];
    private IPlayerCollectsBoostHandler? _boosterHandler;

    public ICustomerCounter? BurgerCustomerCounter => CounterFor(CarryableItemType.Burger);

    public IReadOnlyList<IConversionCounter> ConversionCounters => _conversionCounters;

    public ICustomerCounter? BurgerBoxCounter => CounterFor(CarryableItemType.BurgerBox);

    public Sprite CustomCurrencySprite => _customGameCurrencyIcon;

    public Vector3 GameStartSpawnPoint => _gameStartSpawnPoint.Position;

    public Vector3 InsideStartSpawnPoint => _insideSpawnPoint.Position;

    public void Setup(
        IMoneyCollectionHandler moneyCollectionHandler, IItemCollectionHandler burgerCollectionHandler, IItemDepositHandler burgerDepositHandler,
        IMoneyDepositHandler moneyDepositHandler, IPlayerCollectsBoostHandler boosterCollectionHandler)
    {
        // The lists are added to, not replaced: a second Setup would enter each grill twice and
        // make it tick at double speed.
        _unlockables.AddRange(Scenes.FindAll<UnlockeableItemBehaviour>(includeInactive: true));
        _counters.AddRange(Scenes.FindAll<CustomerCounter>(includeInactive: true));
        _boosterHandler = boosterCollectionHandler;
        foreach (var money in Scenes.FindAll<MoneyProvider>(includeInactive: true)) money.Setup(moneyCollectionHandler);
        foreach (var provider in Scenes.FindAll<ItemProvider>(includeInactive: true))
        {
            // Providers of any other type get no handler here.
            if (provider.ProvidedItemType is not (CarryableItemType.Burger or CarryableItemType.BurgerBox or CarryableItemType.Trash)) continue;
            provider.Setup(burgerCollectionHandler);
            if (provider.ProvidedItemType == CarryableItemType.Burger) _burgerProviderList.Add(provider);
        }

        foreach (var sink in Scenes.FindAll<ItemSink>(includeInactive: true)) sink.Setup(burgerDepositHandler);
        foreach (var sink in Scenes.FindAll<UnlockBehaviour>(includeInactive: true)) sink.Setup(moneyDepositHandler);
        _conversionCounters.AddRange(Scenes.FindAll<ConversionCounter>(includeInactive: true));
    }

    /// <summary>
    /// Adds to what the pile already holds and gives the provider back, so that the caller can save
    /// its pile.
    /// </summary>
    public IMoneyProvider ApplyInitialMoney(int amount)
    {
        _initialMoneyPile.Add(amount);
        return _initialMoneyPile;
    }

    public void ProduceBurgersInGrills(int count, TimeSpan deltaTime, float timeScale, Action<IItemProvider> onBurgerAdded)
    {
        foreach (var grill in _burgerProviderList)
        {
            // A locked grill is not ticked, so it gathers no time towards its first burger. With a
            // time scale of 2, a turn of 100 ms counts as 200 ms.
            if (!grill.IsUnlocked || !grill.TickTime(deltaTime * timeScale)) continue;
            grill.Add(count);
            // Called after the burgers are added, so the receiver sees the new amount.
            onBurgerAdded(grill);
        }
    }

    public void IterateUnlockedContent(IReadOnlyList<ItemUnlockAndLevel> unlockData, IReadOnlyList<string> unlockeableUpgrades)
    {
        foreach (var unlockable in _unlockables)
        {
            string name = unlockable.UnlockName;
            // A name without an entry gives level 0 and maximum 0: not unlocked, not for sale, and
            // not upgradeable, since 0 is not below 0.
            var data = unlockData.FirstOrDefault(item => item.Name == name);
            // Tells an item for sale at level 0 from one that has no entry at all; data.Level is 0
            // for both.
            bool isUnlockeable = unlockData.Any(item => item.Name == name && item.Level == 0);
            // The chart may still list an item at its top level: at 3 of 3 it is no longer
            // offered.
            bool isUpgradeable = data.Level < data.MaximumLevel && unlockeableUpgrades.Contains(name);
            unlockable.SetUnlocked(data.Level > 0, isUnlockeable, isUpgradeable, data);
        }
    }

    /// <summary>
    /// A name that no station bears gives false, so UpdateUnlockedContent does not unlock it by
    /// itself.
    /// </summary>
    public bool HasNoLockedContent(string unlockeable) => _unlockables.Find(item => item.UnlockName == unlockeable) is { HasNoLockedContent: true };

    public void SetupPiles(IReadOnlyDictionary<string, int> pileCounts)
    {
        // A pile whose id is not among the counts keeps what it has.
        foreach (var pile in Scenes.FindAll<PileOfThings>(includeInactive: true))
            if (pileCounts.TryGetValue(pile.Id, out int count)) pile.SetTo(Math.Min(count, MostThings));
    }

    public Option<(Vector3 Position, int Index)> GetRandomBoostLocation()
    {
        // With five points and 1 and 3 taken, 0, 2 and 4 are free; the dice choose a place in this
        // list, which is then turned back into the point's own index.
        int[] free = [.. Enumerable.Range(0, _boosterSpawnPoints.Length).Except(_usedSpawnPoints)];
        return free.Length > 0 ? At(free[Dice.Next(free.Length)]) : default;
    }

    /// <summary>
    /// Takes the lowest free index: with 0 and 1 taken it gives 2. When every point is taken the
    /// result is empty, as with the random choice.
    /// </summary>
    public Option<(Vector3 Position, int Index)> GetNextBoostLocation()
    {
        for (int i = 0; i < _boosterSpawnPoints.Length; i++)
            if (!_usedSpawnPoints.Contains(i)) return At(i);
        return default;
    }

    /// <summary>
    /// The index must lie within the array, or the access throws.
    /// </summary>
    public Vector3 GetBoosterPositionByIndex(int positionIndex) => _boosterSpawnPoints[positionIndex].Position;

    public void SpawnMovementSpeedBooster(int suitableLocationIndex, float multiplier, DateTime endTime, DateTime now) =>
        Spawn(_movementSpeedBooster, GrillRusherConsts.MOVEMENT_SPEED_POWERUP, suitableLocationIndex, multiplier, endTime, now);

    public void SpawnCarryingCapacityBooster(int suitableLocationIndex, float multiplier, DateTime endTime, DateTime now) =>
        Spawn(_carryingCapacityBooster, GrillRusherConsts.CARRYING_CAPACITY_POWERUP, suitableLocationIndex, multiplier, endTime, now);

    public void SpawnMoneyBooster(int suitableLocationIndex, float multiplier, DateTime endTime, DateTime now) =>
        Spawn(_moneyBooster, GrillRusherConsts.MONEY_POWERUP, suitableLocationIndex, multiplier, endTime, now);

    /// <summary>
    /// Has to be called when a booster goes, or its point stays taken. An index that is not in the
    /// list changes nothing.
    /// </summary>
    public void FreePosition(int boosterPosition) => _usedSpawnPoints.Remove(boosterPosition);

    private void Spawn(Template<BoosterBehaviour> template, string type, int index, float multiplier, DateTime endTime, DateTime now)
    {
        // Marks the point as taken without asking whether it was free, so the caller brings a free
        // index, such as one from the two location methods.
        _usedSpawnPoints.Add(index);
        var booster = template.Create(GetBoosterPositionByIndex(index), Quaternion.Identity);
        // Setup of the engine must have come first, as the handler is null until then.
        booster.Setup(multiplier, _boosterHandler!, type, endTime, now);
    }

    /// <summary>
    /// The first counter found for these goods wins; a second one selling the same is not reached
    /// this way. Null means that the scene has none.
    /// </summary>
    private ICustomerCounter? CounterFor(CarryableItemType goods)
    {
        foreach (var counter in _counters)
            if (counter.SoldGoodsType == goods) return counter;
        return null;
    }

    private Option<(Vector3 Position, int Index)> At(int index) => (GetBoosterPositionByIndex(index), index).ToOption();
}
