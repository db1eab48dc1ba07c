/*
 * Carries services, live values and button callbacks from the hub to the UI root that draws the
 * room bubbles. It has no logic of its own: the constructor arguments are stored once in get-only
 * properties. GameRoomTooltipOverlayUIRoot reads them in Init and Show and stays subscribed to the
 * room and highlight streams until it is destroyed, so such changes arrive through the streams and
 * need no new handle.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Highlight;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.GameHub.House;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>The bubbles over the rooms of the house.</summary>
public sealed class GameRoomTooltipOverlayUIHandle(
    IHouseState houseState,
    IGameHubEngine gameHubEngine,
    int skipTimerCost,
    ICameraController cameraController,
    IGameUnlockingController gameUnlockingController,
    IGameInfoProvider gameInfoProvider,
    ReadOnlyReactiveProperty<Option<IRoomState>> currentRoom,
    ReadOnlyReactiveProperty<bool> isAssignButtonHighlightRequired,
    ReadOnlyReactiveProperty<bool> isPlayButtonHighlightRequired,
    ReadOnlyReactiveProperty<bool> isBuildButtonHighlightRequired,
    ReadOnlyReactiveProperty<bool> isAdAvailable,
    IHighlightController highlightController,
    ITimeController timeController,
    GameRoomTooltipOverlayUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What the player may do with a room.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// In this and the other callbacks the room is that of the clicked bubble, bound when the
        /// bubble was made, whatever CurrentRoom holds by then.
        /// </summary>
        void OnAssignGame(IRoomState room);

        void OnPlayGame(IRoomState room);

        void OnRemoveGame(IRoomState room);

        void OnBuildRoom(IRoomState room);

        void OnSkipRoomUnlock(IRoomState room);

        void OnWatchAd(IRoomState room);
    }

    public override string AddressableKey => "GameHub/GameRoomTooltipOverlayUI";

    public override bool IsBlockingLowerUI => false;

    public IHouseState HouseState { get; } = houseState;
    public IGameHubEngine GameHubEngine { get; } = gameHubEngine;
    public int SkipTimerCost { get; } = skipTimerCost;
    public ICameraController CameraController { get; } = cameraController;
    public IGameUnlockingController GameUnlockingController { get; } = gameUnlockingController;
    public IGameInfoProvider GameInfoProvider { get; } = gameInfoProvider;
    /// <summary>
    /// Each new value minimises all bubbles before the one of that room opens; an empty option
    /// leaves them all small.
    /// </summary>
    public ReadOnlyReactiveProperty<Option<IRoomState>> CurrentRoom { get; } = currentRoom;
    /// <summary>
    /// For this and the next two flags the root skips the value it finds on subscribing, so only a
    /// later change sets or removes a highlight.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> IsAssignButtonHighlightRequired { get; } = isAssignButtonHighlightRequired;
    public ReadOnlyReactiveProperty<bool> IsPlayButtonHighlightRequired { get; } = isPlayButtonHighlightRequired;
    public ReadOnlyReactiveProperty<bool> IsBuildButtonHighlightRequired { get; } = isBuildButtonHighlightRequired;
    public ReadOnlyReactiveProperty<bool> IsAdAvailable { get; } = isAdAvailable;
    public IHighlightController HighlightController { get; } = highlightController;
    public ITimeController TimeController { get; } = timeController;
    public ICallbacks Callbacks { get; } = callbacks;
}
