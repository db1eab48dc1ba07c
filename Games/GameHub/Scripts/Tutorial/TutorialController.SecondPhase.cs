/*
 * Takes the player from the second room to a second game, as the later steps of
 * TryShowTutorialsOnEntry. In his own house he buys and builds room 1, looks for a game to put
 * there, is sent to the exit while he has fewer than two games, and places the second one once he
 * owns it. At a friend's house only TryShowForcedFirstGameStealTutorial runs. Each step checks for
 * itself whether it applies, and otherwise returns without showing anything.
 */
namespace Quandrel.GameHub.Tutorial;

using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.GameHub.House;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The second room, and the second game: the player's own, or one found at a friend's.</summary>
public sealed partial class TutorialController
{
    private const int GamesForTwoRooms = 2;

    /// <summary>
    /// Counted anew at each read: with one game the visit to a friend may apply, with two the
    /// placing of the second game.
    /// </summary>
    private bool HasGamesForTwoRooms => gameUnlockingController.GetOwnedGames(gameInfoProvider).Count() >= GamesForTwoRooms;

    private async Task TryShowForcedSecondRoomUnlockTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        foreach (var room in FindRoom(houseState, 1, static room => room.IsLocked.CurrentValue))
        {
            // Skipped when the room is already paid for or the balance is below its cost; the
            // build part below may still apply.
            if (CanBeBought(room))
            {
                analyticsController.SendTutorialStartUnlockSecondRoom();
                using var blocker = gameRoomController.AddTooltipBlocker();
                await GuideTo(engine.SecondRoomPurchaseZoneWaypoint, "UNLOCK THE SECOND ROOM", async ct =>
                {
                    await WaitUntilBought(room)(ct);
                    // Stored as part of the wait, before GuideTo clears the banner, since the
                    // check below asks for this marker.
                    Store(new MarkGameHubSecondPhaseSeenCommand());
                }, ct);
                analyticsController.SendTutorialCompleteUnlockSecondRoom();
            }

            // Goes on only while the room is still locked and the second phase is marked. With a
            // balance of 300, a cost of 500 and no marker, CanBeBought fails and the method ends
            // here.
            if (!room.IsLocked.CurrentValue || !HasDoneOverall(static record => record.HasSeenGameHubSecondPhase)) return;
            analyticsController.SendTutorialStartBuildSecondRoom();
            using (gameRoomController.AddTooltipBlocker([room]))
            {
                await GuideTo(engine.SecondRoomGameAssignmentWaypoint, "ENTER YOUR NEW ROOM", WaitUntilInsideBoughtRoom(room), ct);
                await gameRoomController.TryShowRoomBuildTutorial(room, engine, ct);
            }

            analyticsController.SendTutorialCompleteBuildSecondRoom();
        }
    }

    /// <summary>Whoever has a single game finds the picker empty, and learns where to look. Who plays there already knows the room.</summary>
    private async Task TryShowForcedSecondGameAssignmentTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        if (HasDone(static record => record.HasSeenSecondRoomAssignmentTutorial)) return;
        foreach (var room in FindRoom(houseState, 1, static room => !room.IsLocked.CurrentValue))
        {
            analyticsController.SendTutorialStartTryAssignSecondGame();
            using var blocker = gameRoomController.AddTooltipBlocker([room]);
            if (!room.AssignedGame.HasOptionValue())
            {
                await GuideTo(engine.SecondRoomGameAssignmentWaypoint, "ENTER YOUR NEW ROOM", WaitUntilInside(room), ct);
                await gameRoomController.TryShowGameAssignmentTutorial(room, engine, ct);
            }

            // Stored also when the room stays empty. TryShowForcedFirstFriendVisitTutorial does
            // nothing without this marker.
            Store(new MarkSecondRoomAssignmentTutorialAsSeenCommand());
            analyticsController.SendTutorialCompleteTryAssignSecondGame();
        }
    }

    private async Task TryShowForcedFirstFriendVisitTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        // This step stores no marker, so it comes back on later entries as long as the exit is
        // available and the player has fewer than two games.
        if (!houseState.IsExitZoneAvailable.CurrentValue || HasGamesForTwoRooms) return;
        if (!HasDone(static record => record.HasSeenSecondRoomAssignmentTutorial)) return;
        analyticsController.SendTutorialStartSendPlayerToExit();
        using var blocker = gameRoomController.AddTooltipBlocker();
        await GuideTo(engine.ExitWaypoint, "VISIT ANOTHER PLAYER", ct => engine.PlayerIsInExitZone.FirstAsync(static isInside => isInside, ct), ct);
        analyticsController.SendTutorialCompleteSendPlayerToExit();
    }

    private async Task TryFirstTimeAssignOfSecondGameTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        if (!HasGamesForTwoRooms || HasDone(static record => record.HasAssignedASecondGameOnce)) return;
        // A second room that already has a game gives no match, so nothing is shown or stored.
        foreach (var room in FindRoom(houseState, 1, static room => !room.IsLocked.CurrentValue && !room.AssignedGame.HasOptionValue()))
        {
            analyticsController.SendTutorialStartAssignSecondGame();
            if (!IsInside(room))
            {
                // The blocker lasts only for the way to the room and is gone before the assignment
                // starts.
                using var blocker = gameRoomController.AddTooltipBlocker([room]);
                await GuideTo(engine.SecondRoomGameAssignmentWaypoint, "ADD YOUR NEW GAME TO YOUR ROOM", WaitUntilInside(room), ct);
            }

            await gameRoomController.TryShowGameAssignmentTutorial(room, engine, ct);
            await WaitUntilFurnished(houseState, room, ct);
            Store(new MarkSecondGameAssignedOnceCommand());
            analyticsController.SendTutorialCompleteAssignSecondGame();
        }
    }

    private async Task TryShowTutorialCompleteMessage(IHouseState houseState, CancellationToken ct)
    {
        if (HasDone(static record => record.HasSeenTutorialCompleteMessage)) return;
        if (!FindRoom(houseState, 1, static room => !room.IsLocked.CurrentValue && room.AssignedGame.HasOptionValue()).HasValue) return;
        analyticsController.SendTutorialShowCompleteMessage();
        await uiController.ShowUI(new TutorialCompleteMessageUIHandle(), ct);
        // Stored only after ShowUI has ended, so a message broken off by an exception comes again.
        // Once it is set, TryShowTutorialsOnEntry returns at once, also at a friend's house.
        Store(new MarkTutorialCompleteMessageAsSeenCommand());
    }

    /// <summary>At a friend's, the second room has the game that the player lacks.</summary>
    private async Task TryShowForcedFirstGameStealTutorial(IHouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        if (HasGamesForTwoRooms) return;
        foreach (var room in FindRoom(houseState, 1, static room => !room.IsLocked.CurrentValue))
        {
            analyticsController.SendTutorialStartGuidePlayFriendsGame();
            if (!IsInside(room))
            {
                using var blocker = gameRoomController.AddTooltipBlocker([room]);
                // An empty Option shows the waypoint without a banner.
                await GuideTo(engine.SecondRoomGameAssignmentWaypoint, default(Option<string>), WaitUntilInside(room), ct);
            }

            await gameRoomController.TryShowGamePlayTutorial(room, engine, ct);
            // Without a game in the room there is nothing to be sent into, so the flag is then
            // false.
            gameFlowController.IsSentIntoGame = room.AssignedGame.HasOptionValue();
            analyticsController.SendTutorialCompleteGuidePlayFriendsGame();
        }
    }
}
