/*
 * Turns the save record of one slot into values that views can subscribe to. UpdateData sets them
 * all from the record and the price, ResetData empties them, and the constructors go through these
 * two. RefreshCost and ReduceTimerBy change a single value and leave the record alone.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Utils;
using R3;

/// <summary>Mirrors the record of one slot for those who show it.</summary>
public sealed class ChestUnlockSlotHandle : IChestUnlockSlotHandle
{
    private readonly ReactiveProperty<bool> _hasChest = new(false);
    private readonly ReactiveProperty<Option<TimeSpan>> _duration = new(default);
    private readonly ReactiveProperty<Option<DateTime>> _endTime = new(default);
    private readonly ReactiveProperty<Option<int>> _premiumCurrencyCost = new(default);
    private Option<IChestUnlockDataSaveState> _data;

    public ChestUnlockSlotHandle(IChestUnlockDataSaveState data, int premiumCurrencyCost) =>
        UpdateData(data.ToOption(), premiumCurrencyCost.ToOption());

    public ChestUnlockSlotHandle() => ResetData();

    /// <summary>
    /// Like Id and HasBeenSeen, read from the record on each call and not observable; empty when
    /// there is no chest.
    /// </summary>
    public Option<string> ConfigType => _data.Map(static data => data.Config);

    public Option<ChestId> Id => _data.Map(static data => data.Guid);

    public Option<bool> HasBeenSeen => _data.Map(static data => data.HasSlotBeenSeen);

    public ReadOnlyReactiveProperty<bool> HasChest => _hasChest;

    public ReadOnlyReactiveProperty<Option<TimeSpan>> Duration => _duration;

    public ReadOnlyReactiveProperty<Option<DateTime>> EndTime => _endTime;

    public ReadOnlyReactiveProperty<Option<int>> PremiumCurrencyCost => _premiumCurrencyCost;

    public void UpdateData(Option<IChestUnlockDataSaveState> data, Option<int> premiumCurrencyCost)
    {
        // Set first, since subscribers run within the assignments that follow and may read Id or
        // ConfigType.
        _data = data;
        _hasChest.Value = data.HasValue;
        _duration.Value = data.Map(static data => data.Duration);
        // Empty also for a chest whose clock has no end yet.
        _endTime.Value = data.FlatMap(static data => data.EndTimeUtc);
        _premiumCurrencyCost.Value = premiumCurrencyCost;
    }

    public void ResetData() => UpdateData(default, default);

    public void RefreshCost(int newCost) => _premiumCurrencyCost.Value = newCost.ToOption();

    /// <summary>Moves the end shown here; the record is changed by a command of its own.</summary>
    public void ReduceTimerBy(TimeSpan reduction)
    {
        // Does nothing without an end time. An end at 12:00 less 30 minutes becomes 11:30, until
        // UpdateData sets it anew from the record.
        foreach (var endTime in _endTime.Value) _endTime.Value = (endTime - reduction).ToOption();
    }
}
