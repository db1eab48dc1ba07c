/*
 * Runs the lessons for assigning a game, building a room and playing. Each entry method checks
 * that its lesson still has a point and then calls Teach with a camera, a highlight flag and a
 * task that ends when the player has done the step. Teach blocks the UI, forces the room to be
 * current, waits for the camera and raises the highlight, which the overlay receives. Whatever
 * ends the lesson, the highlight and the forced room are released.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Three things that a new player is shown in a room, each with a finger on the button that does it.</summary>
public sealed partial class GameRoomController
{
    public async Task TryShowGameAssignmentTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        if (roomState.AssignedGame.HasOptionValue()) return;
        await Teach(roomState, gameHubEngine.PushFocusGameCamera, _isAssignGameButtonHighlightRequired, WaitForPicker, ct);
    }

    public async Task TryShowRoomBuildTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        if (!roomState.IsLocked.CurrentValue) return;
        // Done as soon as the room is open, whichever way it was finished.
        await Teach(roomState, gameHubEngine.PushFocusRoomCamera, _isBuildButtonHighlightRequired,
            ct => roomState.IsLocked.FirstAsync(static isLocked => !isLocked, ct), ct);
    }

    public async Task TryShowGamePlayTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        if (!roomState.AssignedGame.HasOptionValue()) return;
        // Ends on a play request, or when the game disappears from the room, since the button
        // would then have nothing to start.
        await Teach(roomState, gameHubEngine.PushFocusGameCamera, _isPlayGameButtonHighlightRequired,
            ct => Wait.Race(ct, WaitForPlay, token => Wait.Until(() => !roomState.AssignedGame.HasOptionValue(), token)), ct);
    }

    /// <summary>
    /// Keeps the chosen room, because the request is used up by this lesson;
    /// WaitUntilPlayGameRequested looks here first when it is called afterwards.
    /// </summary>
    private async Task WaitForPlay(CancellationToken ct) => _requestedRoomByTutorial = (await WaitUntilPlayGameRequested(ct)).ToOption();

    private async Task WaitForPicker(CancellationToken ct)
    {
        // Both must be up before the wait begins. Closing the picker without a choice also ends
        // the lesson.
        _isTutorialWaitingForGameSelectionOpen = _isTutorialWaitingForGameSelectionClose = true;
        await Wait.Until(() => !_isTutorialWaitingForGameSelectionOpen && !_isTutorialWaitingForGameSelectionClose, ct);
    }

    private async Task Teach(
        IRoomState room, Func<IRoomState, Shared.Camera.ICameraController, IDisposable> pushCamera, ReactiveProperty<bool> isHighlightRequired,
        Func<CancellationToken, Task> waitUntilDone, CancellationToken ct)
    {
        // Released in reverse order after the finally block: first the camera, then the UI block.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        using var camera = pushCamera(room, cameraController);
        // Set before the camera moves, so the bubble belongs to the taught room even if the player
        // stands elsewhere.
        ForceCurrentRoom(room);
        try
        {
            await cameraController.WaitForBlending(ct);
            // Raised after the blend, when the button has come to rest in view.
            isHighlightRequired.Value = true;
            await waitUntilDone(ct);
        }
        finally
        {
            isHighlightRequired.Value = false;
            ResetForcedCurrentRoom();
        }
    }

    private void ForceCurrentRoom(IRoomState room)
    {
        _currentRoom.Value = room.ToOption();
        _isCurrentRoomForced = true;
    }

    /// <summary>
    /// Lifts the lock and leaves the current room as it is, until a zone event changes it.
    /// </summary>
    private void ResetForcedCurrentRoom() => _isCurrentRoomForced = false;
}
