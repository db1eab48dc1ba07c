namespace Quandrel.GameHub.SaveState;

/// <summary>What the hub has stored.</summary>
public interface IGameHubSaveState
{
    /// <summary>One entry for each build that was started, the oldest first.</summary>
    IEnumerable<IGameHubRoomSaveState> Rooms { get; }

    bool HasSeenFirstRoomAssignmentTutorial { get; }
    bool HasSeenFirstGamePlayTutorial { get; }
    bool HasSeenSecondChestTutorial { get; }
    bool HasSeenSecondRoomAssignmentTutorial { get; }
    bool HasAssignedASecondGameOnce { get; }

    /// <summary>The coins that visitors left at the desk.</summary>
    int VisitorBankStack { get; }

    bool HasSeenTutorialCompleteMessage { get; }
}
