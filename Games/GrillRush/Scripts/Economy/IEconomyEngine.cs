/*
 * Gives the economy code one way to reach what a scene holds: its counters, spawn points, piles
 * and boosters. Setup passes in the handlers that react to collecting, depositing and paying.
 * Boosters are placed by a location index, which the location queries return together with the
 * position.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>All stations of the scene, and everything in it that can be bought.</summary>
public interface IEconomyEngine
{
    /// <summary>
    /// Null is allowed here, as it is for BurgerBoxCounter, so a caller has to test for it before
    /// use.
    /// </summary>
    ICustomerCounter? BurgerCustomerCounter { get; }

    IReadOnlyList<IConversionCounter> ConversionCounters { get; }

    ICustomerCounter? BurgerBoxCounter { get; }

    Sprite CustomCurrencySprite { get; }

    Vector3 GameStartSpawnPoint { get; }

    Vector3 InsideStartSpawnPoint { get; }

    IMoneyProvider ApplyInitialMoney(int amount);

    void ProduceBurgersInGrills(int count, TimeSpan deltaTime, float timeScale, Action<IItemProvider> onBurgerAdded);

    void Setup(
        IMoneyCollectionHandler moneyCollectionHandler, IItemCollectionHandler burgerCollectionHandler, IItemDepositHandler burgerDepositHandler,
        IMoneyDepositHandler moneyDepositHandler, IPlayerCollectsBoostHandler boosterCollectionHandler);

    void IterateUnlockedContent(IReadOnlyList<ItemUnlockAndLevel> unlockData, IReadOnlyList<string> unlockeableUpgrades);

    /// <summary>True for a thing that nobody has to pay for.</summary>
    bool HasNoLockedContent(string unlockeable);

    void SpawnMovementSpeedBooster(int suitableLocationIndex, float multiplier, DateTime endTime, DateTime now);

    /// <summary>
    /// Position and index arrive together or not at all, so the empty case has to be handled before
    /// either is read.
    /// </summary>
    Option<(Vector3 Position, int Index)> GetNextBoostLocation();

    Vector3 GetBoosterPositionByIndex(int positionIndex);

    void SpawnCarryingCapacityBooster(int suitableLocationIndex, float multiplier, DateTime endTime, DateTime now);

    void SpawnMoneyBooster(int suitableLocationIndex, float multiplier, DateTime endTime, DateTime now);

    void FreePosition(int boosterPosition);

    void SetupPiles(IReadOnlyDictionary<string, int> pileCounts);

    Option<(Vector3 Position, int Index)> GetRandomBoostLocation();
}
