/*
 * Joins a tray, a money pile and a work force into one selling point, and decides when the next
 * sale is due. The sale itself is made by the economy controller, which asks TickTime before each
 * one and then takes the goods from Sink.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>Sells what lies on its tray, as long as somebody works there.</summary>
public sealed class CustomerCounter : Component, ICustomerCounter, ISpeedAdjustable
{
    public required ItemSink _sinkOfItems;
    public required MoneyProvider _moneyProvider;
    public required WorkForceBehaviour _workForceBehaviour;

    /// <summary>The player is quick, whatever the counter's level.</summary>
    public float _playerSellingInterval = 0.2f;

    /// <summary>
    /// The interval stays zero until UpdateSpeedByUpgrade sets it.
    /// </summary>
    private TimeSpan _sellingInterval, _tickTime;

    public IPileOfThingsSink Sink => _sinkOfItems.Sink;

    public CarryableItemType SoldGoodsType => _sinkOfItems.ItemType;

    public int AmountAvailable => _sinkOfItems.ItemCount;

    public IMoneyProvider MoneyPile => _moneyProvider;

    public bool IsStaffedByEmployee => _workForceBehaviour.HasEmployeeWorkForce;

    public bool IsStaffedByPlayer => _workForceBehaviour.HasPlayerWorkForce;

    public TimeSpan Interval => _sellingInterval;

    public void UpdateSpeedByUpgrade(TimeSpan timeSpan) => _sellingInterval = timeSpan;

    public bool TickTime(TimeSpan deltaTime)
    {
        _tickTime += deltaTime;
        bool isPlayerAtWork = !_workForceBehaviour.HasEmployee && _workForceBehaviour.HasEmployeeWorkForce;
        // The shorter wait wins for the player: at a counter interval of 1 s he sells after 0.2 s,
        // at 0.1 s after 0.1 s.
        bool isDue = _tickTime >= _sellingInterval || isPlayerAtWork && _tickTime >= TimeSpan.FromSeconds(_playerSellingInterval);
        // Surplus time is dropped, so a long frame brings one sale, not several.
        if (isDue) _tickTime = default;
        return isDue;
    }
}
