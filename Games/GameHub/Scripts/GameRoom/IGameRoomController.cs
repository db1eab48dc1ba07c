namespace Quandrel.GameHub.GameRoom;

using Quandrel.GameHub.House;
using Quandrel.Utils;
using R3;

/// <summary>Everything that a player does with a room once it stands: build, fill, empty and play it.</summary>
public interface IGameRoomController
{
    event Action RoomBuilt;

    /// <summary>The room that the player stands in, or that a lesson shows.</summary>
    ReadOnlyReactiveProperty<Option<IRoomState>> CurrentRoom { get; }

    void Setup(IGameHubEngine gameHubEngine);

    Task OpenOverlayUIAndWaitUntilShown(HouseState houseState, IGameHubEngine gameHubEngine, CancellationToken ct);

    Task<IRoomState> WaitUntilPlayGameRequested(CancellationToken ct);

    Task TryShowGameAssignmentTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct);

    Task TryShowRoomBuildTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct);

    Task TryShowGamePlayTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct);

    /// <summary>While the newest blocker is held, no room becomes the current one.</summary>
    IDisposable AddTooltipBlocker();

    IDisposable AddTooltipBlocker(IEnumerable<IRoomState> allowedRooms);
}
