namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Utils;
using R3;

/// <summary>One timed slot and the chest in it. The same object stands for the slot for good.</summary>
public interface IChestUnlockSlotHandle
{
    Option<string> ConfigType { get; }
    Option<ChestId> Id { get; }
    Option<bool> HasBeenSeen { get; }
    ReadOnlyReactiveProperty<bool> HasChest { get; }
    ReadOnlyReactiveProperty<Option<TimeSpan>> Duration { get; }

    /// <summary>In UTC; absent until the player starts the timer.</summary>
    ReadOnlyReactiveProperty<Option<DateTime>> EndTime { get; }

    ReadOnlyReactiveProperty<Option<int>> PremiumCurrencyCost { get; }
}
