/*
 * Holds one item of the home grid in plain fields for the JSON save and offers it through
 * IGridItemSaveState, converting ids and position anew on each read.
 */
namespace Quandrel.Home.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Items;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <inheritdoc cref="IGridItemSaveState"/>
public sealed class GridItemSaveState : IGridItemSaveState
{
    public string? ItemId;
    public string? Guid;
    public SerializedVector3Int Position;
    public int RotationIndex;
    /// <summary>
    /// Collects JSON properties that match no member and writes them back on saving, so they are
    /// not lost.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    ItemId IGridItemSaveState.ItemId => new(ItemId);
    ShortGuid IGridItemSaveState.Guid => ShortGuid.FromShortGuidString(Guid);
    Vector3Int IGridItemSaveState.Position => new(Position.X, Position.Y, Position.Z);
    int IGridItemSaveState.RotationIndex => RotationIndex;

    /// <summary>A cell as the save writes it.</summary>
    public struct SerializedVector3Int
    {
        public int X, Y, Z;
    }
}
