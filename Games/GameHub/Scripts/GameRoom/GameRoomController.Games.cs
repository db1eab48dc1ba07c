/*
 * Lets the player pick a game for a room, or take one out, and keeps the live house, the save and
 * analytics in step. A click leads to ChooseGame, which opens the picker with free and already
 * placed games and awaits its result. The picker may ask to show the exit first, which is done
 * with a camera trip before any game is assigned. Two flags report the picker's opening and
 * closing to the lesson that waits for them.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Putting games into rooms and taking them out.</summary>
public sealed partial class GameRoomController
{
    /// <summary>
    /// Seconds the camera rests on the exit, after the blend towards it has ended.
    /// </summary>
    private const float TimeAtExit = 1;

    /// <summary>
    /// Raised together by WaitForPicker; the first falls when the picker is requested, the second
    /// when it has ended.
    /// </summary>
    private bool _isTutorialWaitingForGameSelectionOpen, _isTutorialWaitingForGameSelectionClose;

    /// <summary>In the order of the rooms; a game may stand in several.</summary>
    public static IEnumerable<GameId> GetAllAssignedGames(IHouseState houseState) =>
        houseState.Rooms.Select(static room => room.AssignedGame.CurrentValue).ExtractValues();

    private void ShowGameSelectionForRoom(IRoomState room, HouseState houseState, IGameHubEngine engine)
    {
        _isTutorialWaitingForGameSelectionOpen = false;
        ChooseGame(room, houseState, engine, cancellationToken).Forget();
    }

    private async Task ChooseGame(IRoomState room, HouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        // Copied to a list because the filter below runs lazily and needs a fixed set to compare
        // with.
        var assigned = GetAllAssignedGames(houseState).ToList();
        // With A, B and C unlocked and B standing in some room, A and C are available and B goes
        // to the assigned list.
        var available = gameUnlockingController.GetUnlockedGames().Distinct().Where(game => !assigned.Contains(game));
        highlightController.RemoveHighlight();
        // True while the save has neither mark, and also when there is no hub save yet. One of the
        // two marks is enough to turn it off.
        bool forceFirstGame = !saveStateController.GetGameHubSaveState().Exists(static record => record.HasSeenFirstRoomAssignmentTutorial
            || record.HasSeenTutorialCompleteMessage);
        var picker = new GameSelectionUIHandle(GetInfos(available), GetInfos(assigned), forceFirstGame, highlightController);
        GameSelectionUIResult result;
        // The flag falls even if the picker fails or is cancelled; otherwise the lesson would go
        // on waiting for a closing that never comes.
        try { result = await uiController.ShowUIWithResult<GameSelectionUIHandle, GameSelectionUIResult>(picker, ct); }
        finally { _isTutorialWaitingForGameSelectionClose = false; }

        if (result.Type == GameSelectionUIResultType.ShowMe) await ShowExit(engine, ct);
        // A picker closed without a choice gives no game, and the room stays as it was.
        foreach (var game in result.GameId)
        {
            houseState.AssignGame(room, game);
            saveStateController.ModifyState(new AssignGameToRoomCommand(room, game), SerializationTime.NextFrame);
            analyticsController.SendRoomAssignGame(room.RoomIndex, game);
        }
    }

    private async Task ShowExit(IGameHubEngine engine, CancellationToken ct)
    {
        // The block ends before the last wait on purpose: disposing the handle gives up the exit
        // view, and the second wait then covers the way back.
        using (engine.PushExitAreaCamera(cameraController))
        {
            await cameraController.WaitForBlending(ct);
            await Wait.Seconds(TimeAtExit, ct);
        }

        await cameraController.WaitForBlending(ct);
    }

    private void RemoveGameFromRoom(IRoomState room, HouseState houseState)
    {
        // Taken before the removal, because analytics needs the game after the room has let go of
        // it.
        var assigned = room.AssignedGame.CurrentValue;
        if (!assigned.HasValue) Log.Warning("Attempt to remove a game from a room without an assigned game.");
        foreach (var game in assigned)
        {
            houseState.RemoveGame(room);
            saveStateController.ModifyState(new RemoveGameFromRoomCommand(room), SerializationTime.NextFrame);
            analyticsController.SendRoomRemoveGame(room.RoomIndex, game);
        }
    }

    /// <summary>
    /// Games without info are dropped, so the picker may show fewer games than were passed in.
    /// </summary>
    private IEnumerable<IGameInfo> GetInfos(IEnumerable<GameId> games) => games.Select(gameInfoProvider.GetGameInfo).ExtractValues();
}
