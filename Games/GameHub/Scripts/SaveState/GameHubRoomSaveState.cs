/*
 * Stores one room as plain fields that commands change, while readers see them through the
 * interface, where null becomes an absent Option.
 */
namespace Quandrel.GameHub.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>A room whose build was paid for.</summary>
public sealed class GameHubRoomSaveState : IGameHubRoomSaveState
{
    public int Index;
    public bool IsUnlocked;
    public string? AssignedGame;
    public DateTime? UnlockEndTime;
    public TimeSpan? UnlockDuration;
    /// <summary>
    /// Keeps JSON properties that match no member, so that loading and saving again does not drop
    /// them.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IGameHubRoomSaveState.Index => Index;
    bool IGameHubRoomSaveState.IsUnlocked => IsUnlocked;
    /// <summary>
    /// A blank id counts as no game, just like null.
    /// </summary>
    Option<GameId> IGameHubRoomSaveState.AssignedGame => string.IsNullOrWhiteSpace(AssignedGame) ? default : new GameId(AssignedGame).ToOption();
    Option<DateTime> IGameHubRoomSaveState.UnlockEndTime => UnlockEndTime.ToOption();
    Option<TimeSpan> IGameHubRoomSaveState.UnlockDuration => UnlockDuration.ToOption();
}
