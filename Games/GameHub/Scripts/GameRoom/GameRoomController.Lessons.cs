namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.Highlight;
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
        await Teach(roomState, gameHubEngine.PushFocusGameCamera, _isAssignGameButtonHighlightRequired, WaitForPicker, ct, isInLightFirst: true);
    }

    public async Task TryShowRoomBuildTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        if (!roomState.IsLocked.CurrentValue) return;
        await Teach(roomState, gameHubEngine.PushFocusRoomCamera, _isBuildButtonHighlightRequired,
            ct => roomState.IsLocked.FirstAsync(static isLocked => !isLocked, ct), ct);
    }

    public async Task TryShowGamePlayTutorial(IRoomState roomState, IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        if (!roomState.AssignedGame.HasOptionValue()) return;
        await Teach(roomState, gameHubEngine.PushFocusGameCamera, _isPlayGameButtonHighlightRequired,
            ct => Wait.Race(ct, WaitForPlay, token => Wait.Until(() => !roomState.AssignedGame.HasOptionValue(), token)), ct, isInLightFirst: true);
    }

    private async Task WaitForPlay(CancellationToken ct) => _requestedRoomByTutorial = (await WaitUntilPlayGameRequested(ct)).ToOption();

    private async Task WaitForPicker(CancellationToken ct)
    {
        _isTutorialWaitingForGameSelectionOpen = _isTutorialWaitingForGameSelectionClose = true;
        await Wait.Until(() => !_isTutorialWaitingForGameSelectionOpen && !_isTutorialWaitingForGameSelectionClose, ct);
    }

    /// <param name="isInLightFirst">The room or its game is new: he looks at it first, and may find out the rest by himself.</param>
    private async Task Teach(
        IRoomState room, Func<IRoomState, Shared.Camera.ICameraController, IDisposable> pushCamera, ReactiveProperty<bool> isHighlightRequired,
        Func<CancellationToken, Task> waitUntilDone, CancellationToken ct, bool isInLightFirst = false)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var done = waitUntilDone(ct);
        if (isInLightFirst) await uiBlockerController.Enjoy(() => done.IsCompleted, ct, () => _isPickerOpen);
        if (done.IsCompleted)
        {
            await done;
            return;
        }

        using var camera = pushCamera(room, cameraController);
        ForceCurrentRoom(room);
        try
        {
            if (isInLightFirst) await ComeNearer(done, ct);
            else await cameraController.WaitForBlending(ct);
            isHighlightRequired.Value = !done.IsCompleted;
            await done;
        }
        finally
        {
            isHighlightRequired.Value = false;
            ResetForcedCurrentRoom();
        }
    }

    /// <summary>The key that the lesson is about shines all the while, so it can be pressed.</summary>
    private async Task ComeNearer(Task done, CancellationToken ct)
    {
        using var freedom = uiBlockerController.AddUIBlock(UIBlockType.None);
        await cameraController.WaitForBlending(ct);
        await Wait.Until(() => done.IsCompleted || !_isPickerOpen && !Input.Pointer.IsHeld, ct);
    }

    private void ForceCurrentRoom(IRoomState room)
    {
        _currentRoom.Value = room.ToOption();
        _isCurrentRoomForced = true;
    }

    private void ResetForcedCurrentRoom() => _isCurrentRoomForced = false;
}
