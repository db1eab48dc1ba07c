/*
 * Wraps a slot's chest data so that a slot can exist in the list without a chest.
 */
namespace Quandrel.Application.SaveState.ChestUnlocking;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>One chest slot; empty without data.</summary>
public sealed class ChestUnlockSlotSaveState : IChestUnlockSlotSaveState
{
    public ChestUnlockDataSaveState? Data;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    /// <summary>
    /// Data set to null is how a slot is emptied; readers test the option instead of null.
    /// </summary>
    Option<IChestUnlockDataSaveState> IChestUnlockSlotSaveState.ChestUnlockData => new(Data);
}
