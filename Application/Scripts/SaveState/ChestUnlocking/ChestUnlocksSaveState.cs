/*
 * Keeps the list of chest slots and a count beside it, changed through
 * EnsureValidSlotAmountSaveStateCommand and read through the interface.
 */
namespace Quandrel.Application.SaveState.ChestUnlocking;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The slots in which chests wait to open.</summary>
public sealed class ChestUnlocksSaveState : IChestUnlockSaveState
{
    /// <summary>
    /// Null until a slot command runs. One slot is then topped up to three, while four stay four.
    /// </summary>
    public List<ChestUnlockSlotSaveState>? ChestUnlockSlots;
    public int TutorialChestsGiven;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<IChestUnlockSlotSaveState> IChestUnlockSaveState.ChestUnlockSlots => ChestUnlockSlots.View();
    int IChestUnlockSaveState.TutorialChestsGiven => TutorialChestsGiven;
}
