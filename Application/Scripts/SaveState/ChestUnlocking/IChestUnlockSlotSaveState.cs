/*
 * Lets readers tell an occupied slot from an empty one.
 */
namespace Quandrel.Application.SaveState.ChestUnlocking;

using Quandrel.Utils;

/// <summary>One chest slot.</summary>
public interface IChestUnlockSlotSaveState
{
    Option<IChestUnlockDataSaveState> ChestUnlockData { get; }
}
