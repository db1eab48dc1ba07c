/*
 * Decides which room is the current one, shows the overlay for it and tells a waiting caller which
 * room the player wants to play. Zone events from the engine set the current room unless a lesson
 * has forced one or the newest tooltip blocker forbids it. The overlay follows that property, and
 * its buttons come back through a callback handler that holds the house and engine it was opened
 * with. Call Setup to receive the zone events; clicks on play matter while someone awaits
 * WaitUntilPlayGameRequested. The other parts of the class add building, game choice and lessons
 * on the same fields.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.AddressableResources;
using Quandrel.Application.Ads;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Haptics;
using Quandrel.Application.Highlight;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.House;
using Quandrel.GameHub.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <inheritdoc cref="IGameRoomController"/>
public sealed partial class GameRoomController(
    HubSounds sounds,
    IUIController uiController,
    ICameraController cameraController,
    IGameInfoProvider gameInfoProvider,
    IHighlightController highlightController,
    IUIBlockerController uiBlockerController,
    ISaveStateController saveStateController,
    IGameUnlockingController gameUnlockingController,
    ITimeController timeController,
    IExperienceController experienceController,
    IShopConnectedPremiumCurrencyController premiumCurrencyController,
    IGameHubAnalyticsController analyticsController,
    IAdsController adsController,
    IHapticsController hapticsController,
    CancellationToken cancellationToken) : IGameRoomController
{
    private readonly ReactiveProperty<Option<IRoomState>> _currentRoom = new();
    /// <summary>
    /// Raised and lowered by the lessons and passed to the overlay.
    /// </summary>
    private readonly ReactiveProperty<bool> _isAssignGameButtonHighlightRequired = new(false), _isPlayGameButtonHighlightRequired = new(false),
        _isBuildButtonHighlightRequired = new(false);
    /// <summary>
    /// Its IsOpen tells the overlay whether a video can be offered; it is renewed after a video and
    /// when the player leaves a game zone.
    /// </summary>
    private readonly VideoOffer _video = new(adsController, saveStateController, timeController);
    /// <summary>
    /// Works like a stack: the blocker added last decides alone, and the one before it counts again
    /// once that is gone.
    /// </summary>
    private readonly List<GameRoomTooltipBlocker> _gameRoomTooltipBlockers = [];
    /// <summary>
    /// Holds one request at a time; a newer wait replaces the older one here, and clicks then reach
    /// the newer.
    /// </summary>
    private Option<TaskCompletionSource<IRoomState>> _requestedRoomToPlay;
    private Option<IRoomState> _requestedRoomByTutorial;
    /// <summary>
    /// While true, zone events leave the current room alone.
    /// </summary>
    private bool _isCurrentRoomForced;

    public event Action? RoomBuilt;

    public ReadOnlyReactiveProperty<Option<IRoomState>> CurrentRoom => _currentRoom;

    /// <summary>
    /// Call once for an engine; a second call would add both handlers again.
    /// </summary>
    public void Setup(IGameHubEngine gameHubEngine)
    {
        gameHubEngine.PlayerEnteredGameZone += OnPlayerEnteredGameZone;
        gameHubEngine.PlayerExitedGameZone += OnPlayerExitedGameZone;
    }

    public Task OpenOverlayUIAndWaitUntilShown(HouseState houseState, IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        var overlay = new GameRoomTooltipOverlayUIHandle(
            houseState, gameHubEngine, SKIP_TIMER_PC_COST, cameraController, gameUnlockingController, gameInfoProvider, CurrentRoom,
            _isAssignGameButtonHighlightRequired, _isPlayGameButtonHighlightRequired, _isBuildButtonHighlightRequired, _video.IsOpen,
            highlightController, timeController, new GameRoomTooltipCallbackHandler(houseState, this, gameHubEngine));
        // The overlay's whole run is not awaited, since that would hold the caller until it
        // closes; the returned task covers just its appearance.
        uiController.ShowUI(overlay, ct).Forget();
        return overlay.WaitUntilShown(ct);
    }

    /// <summary>A room that the player chose in a lesson is played once the lesson is over, unless its game has gone meanwhile.</summary>
    public async Task<IRoomState> WaitUntilPlayGameRequested(CancellationToken ct)
    {
        // A choice from a lesson answers at once, without a new click. If its game has gone, it is
        // dropped below and a real click is awaited.
        foreach (var room in _requestedRoomByTutorial.Filter(static room => room.AssignedGame.HasOptionValue())) return room;
        _requestedRoomByTutorial = default;
        var request = new TaskCompletionSource<IRoomState>();
        _requestedRoomToPlay = request.ToOption();
        // Without this a cancelled caller would hang, as the request ends otherwise through a
        // click alone. The registration is released when the method returns.
        using var registration = ct.UnsafeRegister(static (request, ct) => ((TaskCompletionSource<IRoomState>)request!).TrySetCanceled(ct), request);
        return await request.Task;
    }

    /// <summary>
    /// An empty list allows no room, so no zone can become current until the handle is disposed.
    /// </summary>
    public IDisposable AddTooltipBlocker() => AddTooltipBlocker([]);

    public IDisposable AddTooltipBlocker(IEnumerable<IRoomState> allowedRooms) => new GameRoomTooltipBlocker(this, [.. allowedRooms]);

    private void SetRequestedRoomToPlay(IRoomState room)
    {
        // Nothing happens if nobody has asked yet, and a second click on an answered request is
        // ignored.
        foreach (var request in _requestedRoomToPlay) request.TrySetResult(room);
    }

    private void OnPlayerEnteredGameZone(IRoomState room)
    {
        // If the newest blocker allows room A, entering B changes nothing, even if an older
        // blocker would allow B.
        if (_isCurrentRoomForced || (_gameRoomTooltipBlockers.Count > 0 && !_gameRoomTooltipBlockers[^1].IsAllowed(room))) return;
        _currentRoom.Value = room.ToOption();
    }

    private void OnPlayerExitedGameZone(IRoomState room)
    {
        if (_isCurrentRoomForced) return;
        // Clears the room being left and no other: if the player enters B before the exit from A
        // is reported, B stays current.
        if (_currentRoom.Value.Is(room)) _currentRoom.Value = default;
        _video.Renew(cancellationToken);
    }

    /// <summary>Keeps the player from making any other room the current one.</summary>
    private sealed class GameRoomTooltipBlocker : IDisposable
    {
        private readonly GameRoomController _gameRoomController;
        private readonly IReadOnlyList<IRoomState> _allowedRooms;

        public GameRoomTooltipBlocker(GameRoomController gameRoomController, IReadOnlyList<IRoomState> allowedRooms)
        {
            (_gameRoomController, _allowedRooms) = (gameRoomController, allowedRooms);
            // In force from construction on. A room that is already current stays so, because the
            // list is consulted on entering.
            _gameRoomController._gameRoomTooltipBlockers.Add(this);
        }

        public bool IsAllowed(IRoomState room) => _allowedRooms.Contains(room);

        /// <summary>
        /// Removes this very blocker and not the newest, so handles may be disposed in any order,
        /// and a second call finds nothing to remove.
        /// </summary>
        public void Dispose() => _gameRoomController._gameRoomTooltipBlockers.Remove(this);
    }

    /// <summary>Answers the buttons of one opened overlay.</summary>
    private sealed class GameRoomTooltipCallbackHandler(HouseState houseState, GameRoomController gameRoomController, IGameHubEngine gameHubEngine)
        : GameRoomTooltipOverlayUIHandle.ICallbacks
    {
        public void OnAssignGame(IRoomState room) => gameRoomController.ShowGameSelectionForRoom(room, houseState, gameHubEngine);

        /// <summary>
        /// Starts no game by itself; it completes the request, and whoever awaits it goes on from
        /// there.
        /// </summary>
        public void OnPlayGame(IRoomState room) => gameRoomController.SetRequestedRoomToPlay(room);

        public void OnRemoveGame(IRoomState room) => gameRoomController.RemoveGameFromRoom(room, houseState);

        public void OnBuildRoom(IRoomState room) => gameRoomController.BuildRoom(room, houseState);

        public void OnSkipRoomUnlock(IRoomState room) => gameRoomController.SkipRoomUnlock(room, houseState);

        public void OnWatchAd(IRoomState room) => gameRoomController.WatchAd(room, houseState);
    }
}
