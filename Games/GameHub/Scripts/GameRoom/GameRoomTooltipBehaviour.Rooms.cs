/*
 * Maps the state of a room to the parts of the bubble that are visible: no game, a game, or a
 * running timer. UpdateRoomState runs when lock, game or end time change, while RunUnlockTimer
 * repeats the timer part alone, because passing time raises no event. Both go through
 * SetRemainingTime, so texts, bars and buttons follow one calculation.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Time;
using Quandrel.Application.Utils;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What the bubble shows in which phase of its room.</summary>
public sealed partial class GameRoomTooltipBehaviour
{
    private void UpdateRoomState(IHouseState houseState, IRoomState room, ITimeController timeController)
    {
        SetRemainingTime(room, timeController);
        // A game counts only in an open room, so the building parts and the game parts are never
        // on together.
        bool isOpen = !room.IsLocked.CurrentValue, hasGame = isOpen && room.AssignedGame.HasOptionValue();
        _noGameAssignedMaximized.SetActive(isOpen && !hasGame);
        _noGameAssignedMinimized.SetActive(isOpen && !hasGame);
        // In the player's own house the first panel shows, in a visited one the second;
        // PlayButtonHighlightRect relies on this choice.
        _gameAssignedMaximized.SetActive(hasGame && !houseState.IsVisitorMode);
        _gameAssignedVisitingMaximized.SetActive(hasGame && houseState.IsVisitorMode);
        _gameAssignedMinimized.SetActive(hasGame);
        _playGameButton.Object.SetActive(hasGame);
        _removeGameButton.Object.SetActive(hasGame);
        _gameBanner.Object.SetActive(hasGame);
        // A locked room without an end time is not being built, so none of these panels shows for
        // it.
        bool isBuilding = !isOpen && room.UnlockEndTime.HasOptionValue();
        _roomUnlockingMinimized.SetActive(isBuilding);
        _roomUnlockingMaximized.SetActive(isBuilding);
    }

    private void SetRemainingTime(IRoomState room, ITimeController timeController)
    {
        // Without an end time the timer parts keep their last look; the panels around them are
        // switched off by UpdateRoomState.
        foreach (var end in room.UnlockEndTime.CurrentValue)
        {
            var timeLeft = end - timeController.UtcNow;
            bool isReady = timeLeft <= TimeSpan.Zero, isCheap = timeLeft <= FreeSkipTime;
            _maximizedTimerText.Text = _minimizedTimerText.Text = isReady ? "Ready!" : timeLeft.ToShortenedTimerString();
            // The bar shows the share still to wait: 15 minutes left of 60 give 0.25. A duration
            // of zero would make the division meaningless and gives an empty bar, and the clamp
            // keeps a longer rest at 1.
            _maximizedTimerFillImage.FillAmount = _minimizedTimerFillImage.FillAmount =
                isReady || room.UnlockDuration <= TimeSpan.Zero ? 0 : Math.Clamp((float)(timeLeft / room.UnlockDuration), 0, 1);
            _buildButton.Object.SetActive(isReady);
            _skipTimerButton.Object.SetActive(!isReady);
            _skipPriceLabel.Text = isCheap ? "Free" : _skipTimerCost.ToInvariantString();
            // No video is offered when the skip is free anyway: with 12 minutes left it depends on
            // the offer, with 3 it is hidden.
            _watchAdButton.Object.SetActive(!isCheap && _isAdAvailable);
        }
    }

    private async Task RunUnlockTimer(IRoomState room, ITimeController timeController, CancellationToken ct)
    {
        // Left through cancellation, which makes the wait throw.
        while (true)
        {
            SetRemainingTime(room, timeController);
            await Wait.Seconds(TimeBetweenLooks, ct);
        }
    }
}
