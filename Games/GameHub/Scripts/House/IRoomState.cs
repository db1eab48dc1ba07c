namespace Quandrel.GameHub.House;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;
using R3;

/// <summary>One room of the house that is shown.</summary>
public interface IRoomState
{
    int RoomIndex { get; }
    int StyleIndex { get; }
    int RequiredPlayerLevel { get; }
    int UnlockCost { get; }
    TimeSpan UnlockDuration { get; }

    /// <summary>True until the room is built.</summary>
    ReadOnlyReactiveProperty<bool> IsLocked { get; }

    /// <summary>It is the next room, and the player is shown what it asks for.</summary>
    ReadOnlyReactiveProperty<bool> IsTeased { get; }

    /// <summary>The player's level is high enough.</summary>
    ReadOnlyReactiveProperty<bool> CanBeUnlocked { get; }

    /// <summary>In UTC; absent until the room is paid for.</summary>
    ReadOnlyReactiveProperty<Option<DateTime>> UnlockEndTime { get; }

    ReadOnlyReactiveProperty<bool> IsPastUnlockEndTime { get; }
    ReadOnlyReactiveProperty<Option<GameId>> AssignedGame { get; }
}
