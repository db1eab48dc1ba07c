/*
 * Stores a chest's ids as text and turns them into typed ids whenever a reader asks through the
 * interface.
 */
namespace Quandrel.Application.SaveState.Chests;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Chests;
using Quandrel.Utils;

/// <summary>A chest that waits to be placed or opened.</summary>
public sealed class ChestSaveState : IChestSaveState
{
    public string? Guid;
    public string? HomeGridGuid;
    public string? ConfigType;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    ChestId IChestSaveState.Id => new(ShortGuid.FromShortGuidString(Guid));
    /// <summary>
    /// Blank text is filtered out before parsing, so a chest without a home grid gives no value.
    /// </summary>
    Option<ShortGuid> IChestSaveState.HomeGridGuid => HomeGridGuid.FilterNullOrWhiteSpace().Map(ShortGuid.FromShortGuidString);
    /// <summary>
    /// Only null falls back to the default; an empty string is passed on as it is.
    /// </summary>
    string IChestSaveState.ConfigType => ConfigType ?? ChestConfigTypes.DEFAULT;
}
