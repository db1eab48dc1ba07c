namespace Quandrel.GameHub.House;

using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using R3;

/// <summary>The house that is shown: the player's own, or a friend's.</summary>
public interface IHouseState
{
    IReadOnlyList<IRoomState> Rooms { get; }
    IReadOnlyReactiveCollection<IVisitorState> Visitors { get; }
    int StyleIndex { get; }

    /// <summary>It is a friend's house.</summary>
    bool IsVisitorMode { get; }

    string DisplayName { get; }
    ReadOnlyReactiveProperty<bool> IsExitZoneAvailable { get; }
    ReadOnlyReactiveProperty<bool> HasNewGamesAvailableAtOtherHouses { get; }
}
