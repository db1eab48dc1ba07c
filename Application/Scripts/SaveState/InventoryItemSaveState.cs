/*
 * Keeps one item's count as a raw text id and a number for the serializer; readers see the id as
 * an ItemId, and JSON members without a field here survive the next write.
 */
namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Items;

/// <summary>How many of one home item the player holds.</summary>
public sealed class InventoryItemSaveState : IInventoryItemSaveState
{
    public string? ItemId;
    public int Amount;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    ItemId IInventoryItemSaveState.ItemId => new(ItemId);
    int IInventoryItemSaveState.Amount => Amount;
}
