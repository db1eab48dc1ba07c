/*
 * Stores a chest's timer and identity in plain JSON types, which the explicit interface members
 * convert to richer types on each read, so nothing converted is cached.
 */
namespace Quandrel.Application.SaveState.ChestUnlocking;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Chests;
using Quandrel.Utils;

/// <summary>The chest in a slot, and its timer.</summary>
public sealed class ChestUnlockDataSaveState : IChestUnlockDataSaveState
{
    public DateTime? EndTimeUtc;
    public int DurationInSeconds;
    public string? Config;
    public string? Guid;
    public bool HasSlotBeenSeen;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<DateTime> IChestUnlockDataSaveState.EndTimeUtc => EndTimeUtc.ToOption();
    /// <summary>
    /// The file counts whole seconds: 90 is read as a TimeSpan of 00:01:30.
    /// </summary>
    TimeSpan IChestUnlockDataSaveState.Duration => TimeSpan.FromSeconds(DurationInSeconds);
    string? IChestUnlockDataSaveState.Config => Config;
    /// <summary>
    /// The text is parsed anew on each access, so a malformed one shows up here and not while the
    /// document loads.
    /// </summary>
    ChestId IChestUnlockDataSaveState.Guid => new(ShortGuid.FromShortGuidString(Guid));
    bool IChestUnlockDataSaveState.HasSlotBeenSeen => HasSlotBeenSeen;
}
