/*
 * Holds the hub's progress: rooms, tutorial marks and the visitors' coins. Commands derived from
 * GameHubSaveStateCommand write its fields, and readers get the same object as IGameHubSaveState,
 * which has no setters. Code that goes through the rooms should use SavedRooms, not the raw array.
 */
namespace Quandrel.GameHub.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The hub's record in the save.</summary>
public sealed class GameHubSaveState : IGameHubSaveState
{
    /// <summary>
    /// Empty for a new record, but a stored null replaces the empty array.
    /// </summary>
    public GameHubRoomSaveState[]? Rooms = [];
    public bool HasSeenFirstRoomAssignmentTutorial;
    public bool HasSeenFirstGamePlayTutorial;
    public bool HasSeenSecondChestTutorial;
    public bool HasSeenSecondRoomAssignmentTutorial;
    public bool HasAssignedASecondGameOnce;
    public int VisitorBankStack;
    public bool HasSeenTutorialCompleteMessage;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    /// <summary>The stored list may be missing, and so may entries of it.</summary>
    internal IEnumerable<GameHubRoomSaveState> SavedRooms => (Rooms ?? []).Where(static room => room is not null);

    /// <summary>
    /// The filter yields the stored objects themselves, not copies, so changes made by commands
    /// show here.
    /// </summary>
    IEnumerable<IGameHubRoomSaveState> IGameHubSaveState.Rooms => SavedRooms;
    bool IGameHubSaveState.HasSeenFirstRoomAssignmentTutorial => HasSeenFirstRoomAssignmentTutorial;
    bool IGameHubSaveState.HasSeenFirstGamePlayTutorial => HasSeenFirstGamePlayTutorial;
    bool IGameHubSaveState.HasSeenSecondChestTutorial => HasSeenSecondChestTutorial;
    bool IGameHubSaveState.HasSeenSecondRoomAssignmentTutorial => HasSeenSecondRoomAssignmentTutorial;
    bool IGameHubSaveState.HasAssignedASecondGameOnce => HasAssignedASecondGameOnce;
    int IGameHubSaveState.VisitorBankStack => VisitorBankStack;
    bool IGameHubSaveState.HasSeenTutorialCompleteMessage => HasSeenTutorialCompleteMessage;
}
