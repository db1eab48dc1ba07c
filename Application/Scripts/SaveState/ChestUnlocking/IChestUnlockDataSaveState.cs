namespace Quandrel.Application.SaveState.ChestUnlocking;

using Quandrel.Application.Chests;
using Quandrel.Utils;

/// <summary>The chest in a slot, and its timer.</summary>
public interface IChestUnlockDataSaveState
{
    Option<DateTime> EndTimeUtc { get; }
    TimeSpan Duration { get; }
    string? Config { get; }
    ChestId Guid { get; }
    bool HasSlotBeenSeen { get; }
}
