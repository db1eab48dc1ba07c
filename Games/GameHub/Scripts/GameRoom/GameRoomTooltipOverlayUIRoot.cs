/*
 * Keeps one bubble for each room of the house and opens the one whose room is current. Init
 * creates the bubbles, binds their buttons and subscribes to the handle's streams; Show loads them
 * all before the layer appears; Idle then moves them every frame. _tooltips maps rooms to bubbles
 * and is filled only in Init, while _maximisedTooltip is set only when the current room changes
 * and tells OpenBubble and the highlights which bubble to use.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.GameHub.House;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="GameRoomTooltipOverlayUIHandle"/>
public sealed class GameRoomTooltipOverlayUIRoot : UIRoot<GameRoomTooltipOverlayUIHandle>
{
    public required Template<GameRoomTooltipBehaviour> _tooltipTemplate;
    public required SceneObject _tooltipContainer;

    private readonly Dictionary<IRoomState, GameRoomTooltipBehaviour> _tooltips = [];
    private Option<GameRoomTooltipBehaviour> _maximisedTooltip;

    /// <summary>The bubble with keys, while the player is in a room.</summary>
    public Option<RectTransform> OpenBubble => _maximisedTooltip.Map(static tooltip => (RectTransform)tooltip.Transform);

    /// <inheritdoc cref="GameRoomTooltipBehaviour.IsInviting"/>
    public bool IsInviting
    {
        // Bubbles that are switched off are passed over, so an invitation on a hidden one does not
        // count.
        get
        {
            foreach (var tooltip in _tooltips.Values)
                if (tooltip.Object.IsActive && tooltip.IsInviting) return true;
            return false;
        }
    }

    /// <summary>The bubbles of rooms in front cover those behind.</summary>
    protected override void Init()
    {
        foreach (var room in UIHandle.HouseState.Rooms.OrderBy(static room => room.RoomIndex))
        {
            var tooltip = _tooltipTemplate.Create(_tooltipContainer);
            // Each new bubble goes to the front of the child list, which is drawn first. Rooms 0,
            // 1 and 2 thus end up as 2, 1, 0, and room 0 covers the others.
            tooltip.Object.SiblingIndex = 0;
            Connect(tooltip, room);
            _tooltips.Add(room, tooltip);
            room.AssignedGame.Subscribe(game => tooltip.ChangeAssignedGame(
                UIHandle.HouseState, game, UIHandle.GameUnlockingController, UIHandle.GameInfoProvider, DestroyToken).Forget())
                .RegisterTo(DestroyToken);
        }

        // Must come after the loop: a reactive property hands over its current value on
        // subscribing, and the handler looks that room up in _tooltips.
        UIHandle.CurrentRoom.Subscribe(OnCurrentRoomChanged).RegisterTo(DestroyToken);
        FollowHighlight(UIHandle.IsAssignButtonHighlightRequired, static tooltip => tooltip.AssignButtonHighlightRect);
        FollowHighlight(UIHandle.IsPlayButtonHighlightRequired, static tooltip => tooltip.PlayButtonHighlightRect);
        FollowHighlight(UIHandle.IsBuildButtonHighlightRequired, static tooltip => tooltip.BuildButtonHighlightRect);
    }

    protected override async Task Show(CancellationToken ct)
    {
        // ToList runs the lazy query here and once, so all loads start together and each bubble is
        // set up a single time.
        var loads = _tooltips.Select(pair => pair.Value.SetupAsync(
            UIHandle.HouseState, pair.Key, UIHandle.GameUnlockingController, UIHandle.TimeController, UIHandle.GameInfoProvider,
            UIHandle.SkipTimerCost, UIHandle.IsAdAvailable, ct)).ToList();
        await Wait.All(loads);
        await base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct)
    {
        // Runs on beside Idle with the same token. The first placing happens at once, before the
        // first wait.
        UpdateTooltipPositions(ct).Forget();
        return Wait.Cancelled(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    private void Connect(GameRoomTooltipBehaviour tooltip, IRoomState room)
    {
        var callbacks = UIHandle.Callbacks;
        tooltip.AssignGameButtonClick += () => callbacks.OnAssignGame(room);
        tooltip.PlayGameButtonClick += () => callbacks.OnPlayGame(room);
        tooltip.RemoveGameButtonClick += () => callbacks.OnRemoveGame(room);
        tooltip.BuildButtonClick += () => callbacks.OnBuildRoom(room);
        tooltip.SkipTimerButtonClick += () => callbacks.OnSkipRoomUnlock(room);
        tooltip.WatchAdButtonClick += () => callbacks.OnWatchAd(room);
    }

    /// <summary>After the cameras have moved, or the bubbles would lag behind their rooms.</summary>
    private async Task UpdateTooltipPositions(CancellationToken ct)
    {
        // The loop has no exit of its own; it ends by an exception, such as the cancellation of
        // ct. A room for which the engine yields no position keeps its bubble where it was.
        while (true)
        {
            foreach (var (room, tooltip) in _tooltips)
                foreach (var point in UIHandle.GameHubEngine.GetRoomGameTooltipPosition(room)) tooltip.UpdateCanvasPosition(point);
            await Wait.EndOfFrame(ct);
        }
    }

    private void OnCurrentRoomChanged(Option<IRoomState> currentRoom)
    {
        // Minimising all of them first means that at most one bubble is open, whichever was open
        // before.
        foreach (var tooltip in _tooltips.Values) tooltip.Minimize();
        _maximisedTooltip = currentRoom.FlatMap(room => _tooltips.GetValueOrDefault(room).ToOption());
        foreach (var tooltip in _maximisedTooltip) tooltip.Maximize();
    }

    /// <summary>
    /// Skip(1) drops the value present on subscribing. The area is read when the flag turns on,
    /// from the bubble open at that moment; with none open nothing is highlighted.
    /// </summary>
    private void FollowHighlight(ReadOnlyReactiveProperty<bool> isRequired, Func<GameRoomTooltipBehaviour, RectTransform> getArea) =>
        isRequired.Skip(1).Subscribe(isOn =>
    {
        if (!isOn) UIHandle.HighlightController.RemoveHighlight();
        else
            foreach (var tooltip in _maximisedTooltip)
                UIHandle.HighlightController.Highlight(DestroyToken, LeaveHubUIRoot.LeaveOpenBeside(getArea(tooltip))).Forget();
    }).RegisterTo(DestroyToken);
}
