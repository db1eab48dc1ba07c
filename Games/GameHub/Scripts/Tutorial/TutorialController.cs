/*
 * Walks the player through the chest, the first room and its game, and then the second phase, one
 * awaited step after the other. TryShowTutorialsOnEntry is the way in and fixes the order, in
 * which one step prepares the next. A step finds its room with FindRoom, leads there with GuideTo,
 * which shows a waypoint and a banner until a condition holds, and lets gameRoomController teach
 * what happens inside. Progress is written through Store and read back with HasDone and
 * HasDoneOverall.
 */
namespace Quandrel.GameHub.Tutorial;

using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.SaveState;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>
/// Keeps nothing in mind between visits: where the lesson goes on follows from what is stored and from the rooms, so it may be broken
/// off anywhere. This file has the first phase: a chest, the first room and its game.
/// </summary>
public sealed partial class TutorialController(
    IWaypointGuideController waypointGuideController,
    IGameHubChestsController chestsController,
    ISaveStateController saveStateController,
    IGameRoomController gameRoomController,
    IUIController uiController,
    ISoftCurrencyController softCurrencyController,
    IGameUnlockingController gameUnlockingController,
    IGameInfoProvider gameInfoProvider,
    IGameFlowController gameFlowController,
    IGameHubAnalyticsController analyticsController) : ITutorialController
{
    /// <summary>
    /// True while either chest tutorial runs, the second as well as the first.
    /// </summary>
    private bool _isInFirstChestTutorial;

    public bool IsInFirstChestTutorial => _isInFirstChestTutorial;

    public async Task TryShowTutorialsOnEntry(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        if (HasDone(static record => record.HasSeenTutorialCompleteMessage)) return;
        // In a friend's house the steps for the player's own rooms and chests must not run, so
        // this branch returns before them.
        if (houseState.IsVisitorMode)
        {
            await TryShowForcedFirstGameStealTutorial(houseState, engine, ct);
            return;
        }

        await TryShowForcedFirstOrSecondChestTutorial(engine, ct);
        await TryShowForcedFirstRoomUnlockTutorial(houseState, engine, ct);
        await TryShowForcedFirstGameAssignmentTutorial(houseState, engine, ct);
        // True means that the player is going into the game, so the second phase must not start
        // now; it gets its turn on a later entry.
        if (await TryForceFirstGameStartTutorial(houseState, engine, ct)) return;
        await TryShowForcedSecondRoomUnlockTutorial(houseState, engine, ct);
        await TryShowForcedSecondGameAssignmentTutorial(houseState, engine, ct);
        await TryShowForcedFirstFriendVisitTutorial(houseState, engine, ct);
        await TryFirstTimeAssignOfSecondGameTutorial(houseState, engine, ct);
        await TryShowTutorialCompleteMessage(houseState, ct);
    }

    private async Task TryShowForcedFirstOrSecondChestTutorial(IGameHubEngine engine, CancellationToken ct)
    {
        if (!chestsController.HasAnySpawnedChests) return;
        bool hasSeenFirst = HasDoneOverall(static record => record.HasSeenChestSlotTutorial);
        // The first chest is taught until HasSeenChestSlotTutorial is set, then the second until
        // its own marker is set. This method only reads the two.
        if (hasSeenFirst && HasDone(static record => record.HasSeenSecondChestTutorial)) return;

        using var blocker = gameRoomController.AddTooltipBlocker();
        if (hasSeenFirst) analyticsController.SendTutorialStartSecondChest();
        else analyticsController.SendTutorialStartFirstChest();
        // Reset in the finally below, also on cancellation, so that the flag can't stay on after a
        // visit is broken off.
        _isInFirstChestTutorial = true;
        try
        {
            await GuideTo(engine.FirstChestWaypoint, "GO TO THE CHEST", chestsController.WaitUntilAnyChestIsSelected, ct);
            await chestsController.TryShowFirstChestTutorial(ct);
        }
        finally { _isInFirstChestTutorial = false; }

        if (hasSeenFirst) analyticsController.SendTutorialCompleteSecondChest();
        else analyticsController.SendTutorialCompleteFirstChest();
    }

    /// <summary>Also shows the pad to those who can't pay yet. Whoever starts with another room is on his own: he shall play there.</summary>
    private async Task TryShowForcedFirstRoomUnlockTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        foreach (var room in FindRoom(houseState, 0, static room => room.IsLocked.CurrentValue))
        {
            if (!IsBought(room))
            {
                bool HasBoughtAny() => houseState.Rooms.Any(IsBought);
                if (HasBoughtAny()) return;
                analyticsController.SendTutorialStartUnlockFirstRoom();
                // Waits for any room, not just this one, since the player may pay for another; the
                // lesson goes on only if it was room 0.
                await GuideTo(engine.FirstRoomPurchaseZoneWaypoint, "UNLOCK YOUR FIRST GAME ROOM", ct => Wait.Until(HasBoughtAny, ct), ct);
                if (!IsBought(room)) return;
                analyticsController.SendTutorialCompleteUnlockFirstRoom();
            }

            // FindRoom saw a locked room, but time may have passed in the wait above and the room
            // may be open by now. Then there is nothing left to build.
            if (!room.IsLocked.CurrentValue) return;
            analyticsController.SendTutorialStartBuildFirstRoom();
            await GuideTo(engine.FirstRoomGameAssignmentWaypoint, "ENTER YOUR NEW ROOM", WaitUntilInside(room), ct);
            await gameRoomController.TryShowRoomBuildTutorial(room, engine, ct);
            analyticsController.SendTutorialCompleteBuildFirstRoom();
        }
    }

    private async Task TryShowForcedFirstGameAssignmentTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        if (HasDone(static record => record.HasSeenFirstRoomAssignmentTutorial)) return;
        // A room that is still being built is locked and gives no match, so the step is left for a
        // later entry without a marker.
        foreach (var room in FindRoom(houseState, 0, static room => !room.IsLocked.CurrentValue))
        {
            analyticsController.SendTutorialStartAssignFirstGame();
            if (!IsInside(room)) await GuideTo(engine.FirstRoomGameAssignmentWaypoint, "ENTER YOUR NEW ROOM", WaitUntilInside(room), ct);
            await gameRoomController.TryShowGameAssignmentTutorial(room, engine, ct);
            // The marker is stored only once a game stands in the room or none is left to place;
            // broken off before that, the step comes again.
            await WaitUntilFurnished(houseState, room, ct);
            Store(new MarkFirstRoomAssignmentTutorialAsSeenCommand());
            analyticsController.SendTutorialCompleteAssignFirstGame();
        }
    }

    /// <returns>Whether he wants to play now. Whatever else there is to learn can wait for his next visit, also if he could pay for it.</returns>
    private async Task<bool> TryForceFirstGameStartTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        if (HasDone(static record => record.HasSeenFirstGamePlayTutorial)) return false;
        foreach (var room in FindRoom(houseState, 0, static room => !room.IsLocked.CurrentValue))
        {
            analyticsController.SendTutorialStartPlayFirstGame();
            if (!IsInside(room)) await GuideTo(engine.FirstRoomGameAssignmentWaypoint, "PLAY YOUR NEW GAME", WaitUntilInside(room), ct);
            await gameRoomController.TryShowGamePlayTutorial(room, engine, ct);
            Store(new MarkFirstGamePlayTutorialAsSeenCommand());
            Store(new MarkGameHubFirstPhaseSeenCommand());
            analyticsController.SendTutorialCompletePlayFirstGame();
            // Sets the flag and returns the same value. An empty room gives false, and
            // TryShowTutorialsOnEntry then goes on with the second phase, although both markers
            // are stored.
            return gameFlowController.IsSentIntoGame = room.AssignedGame.HasOptionValue();
        }

        return false;
    }

    /// <summary>Shows the way, and says what to do there, until it is done.</summary>
    private async Task GuideTo(IWaypointGuideTarget target, Option<string> message, Func<CancellationToken, Task> waitUntilDone, CancellationToken ct)
    {
        // Disposed when the method ends, after the finally has set it to false and removed the
        // target.
        using var isWaypointActive = new ReactiveProperty<bool>(false);
        var canOverlayBeClosed = new ReactiveProperty<bool>(false);     // lives as long as its banner
        target.Setup(isWaypointActive);
        waypointGuideController.AddWaypoint(target);
        isWaypointActive.Value = true;
        // Not awaited, so that the banner stands beside the wait. It closes itself when
        // canOverlayBeClosed turns true.
        foreach (string text in message) uiController.ShowUI(new TutorialMessageOverlayUIHandle(text, canOverlayBeClosed), ct).Forget();
        try { await waitUntilDone(ct); }
        finally
        {
            // Reached on success, failure and cancellation alike, so neither banner nor waypoint
            // is left behind by its step.
            canOverlayBeClosed.Value = true;
            isWaypointActive.Value = false;
            waypointGuideController.RemoveWaypoint(target);
        }
    }

    private Task GuideTo(IWaypointGuideTarget target, string message, Func<CancellationToken, Task> waitUntilDone, CancellationToken ct) =>
        GuideTo(target, new Option<string>(message), waitUntilDone, ct);

    /// <summary>
    /// Returns a wait that has not begun; GuideTo starts it once the waypoint is up. A reactive
    /// property gives its current value first, so a room already paid for ends the wait at once.
    /// </summary>
    private static Func<CancellationToken, Task> WaitUntilBought(IRoomState room) =>
        ct => room.UnlockEndTime.FirstAsync(static end => end.HasValue, ct);

    private Func<CancellationToken, Task> WaitUntilInside(IRoomState room) =>
        ct => gameRoomController.CurrentRoom.FirstAsync(current => current.Is(room), ct);

    /// <summary>The player may step into the place of a room that is still to be paid for; nothing can be built there yet.</summary>
    private Func<CancellationToken, Task> WaitUntilInsideBoughtRoom(IRoomState room) =>
        ct => gameRoomController.CurrentRoom.CombineLatest(room.UnlockEndTime, (current, end) => current.Is(room) && end.HasValue)
            .FirstAsync(static isReady => isReady, ct);

    /// <summary>Or until there is nothing left to put there, as all games stand in other rooms.</summary>
    private Task WaitUntilFurnished(IHouseState houseState, IRoomState room, CancellationToken ct) =>
        Wait.Until(
            () =>
                room.AssignedGame.HasOptionValue()
                    || !gameUnlockingController.GetOwnedGames(gameInfoProvider).Except(GameRoomController.GetAllAssignedGames(houseState)).Any(),
            ct);

    /// <summary>
    /// A room has three states: locked without an end time is unpaid, locked with one is being
    /// built, unlocked is finished. The last two count as bought, so a room counts from the payment
    /// on.
    /// </summary>
    private static bool IsBought(IRoomState room) => !room.IsLocked.CurrentValue || room.UnlockEndTime.HasOptionValue();

    private bool IsInside(IRoomState room) => gameRoomController.CurrentRoom.CurrentValue.Is(room);

    /// <summary>
    /// A balance equal to the cost is enough: 500 pays for a room of 500, 499 does not.
    /// </summary>
    private bool CanBeBought(IRoomState room) =>
        room.IsLocked.CurrentValue && !room.UnlockEndTime.HasOptionValue() && softCurrencyController.CurrentAmount.CurrentValue >= room.UnlockCost;

    /// <summary>
    /// Compares RoomIndex and not the position in the list; 0 is the first room, 1 the second. The
    /// condition is checked only at this moment, so callers that wait must look at the room again.
    /// </summary>
    private static Option<IRoomState> FindRoom(IHouseState houseState, int index, Func<IRoomState, bool> condition) =>
        houseState.Rooms.FirstAsOption(room => room.RoomIndex == index && condition(room));

    /// <summary>
    /// A missing save state counts as not done, so the step may be shown.
    /// </summary>
    private bool HasDone(Func<IGameHubSaveState, bool> step) => saveStateController.GetGameHubSaveState().Exists(step);

    private bool HasDoneOverall(Func<IFirstTimeUserExperienceSaveState, bool> step) =>
        saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(step);

    private void Store(ISaveStateCommand step) => saveStateController.ModifyState(step, SerializationTime.NextFrame);
}
