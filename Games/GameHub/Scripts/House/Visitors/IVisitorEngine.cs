namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The scene side of the visitors. What is asked of a visitor without a figure is done at once.</summary>
public interface IVisitorEngine
{
    ReadOnlyReactiveProperty<bool> IsPlayerInCurrencyStackRange { get; }

    void SetupInitialCurrencyStack(int initialAmount);

    void SpawnVisitorAtEntrance(IVisitorState visitor, Option<IHatConfig> hat);

    /// <summary>Ends when the visitor stands first in line.</summary>
    Task QueueUpVisitorAtDeskUntilReadyForRoomAssignment(IVisitorState visitor, CancellationToken ct);

    Task MoveVisitorToSeat(IVisitorState visitor, IVisitorSeat seat, CancellationToken ct);

    Task MoveVisitorToExitAndDeSpawn(IVisitorState visitor, CancellationToken ct);

    Option<IVisitorSeat> GetFreeSeatInRoom(IRoomState room);

    void AddCurrencyToVisitorBank(VisitorState visitor, int amount);

    void CollectCurrencyFromVisitorBank(Transform player, IHapticsController hapticsController);
}
