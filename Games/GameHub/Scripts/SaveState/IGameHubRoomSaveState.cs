namespace Quandrel.GameHub.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>What is stored of one room.</summary>
public interface IGameHubRoomSaveState
{
    /// <summary>The room's place in the house.</summary>
    int Index { get; }

    /// <summary>Built, not only paid for.</summary>
    bool IsUnlocked { get; }

    Option<GameId> AssignedGame { get; }

    /// <summary>In UTC.</summary>
    Option<DateTime> UnlockEndTime { get; }

    Option<TimeSpan> UnlockDuration { get; }
}
