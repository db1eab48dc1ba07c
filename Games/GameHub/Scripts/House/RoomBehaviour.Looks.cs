/*
 * Turns changes of the room's state into visible ones: the shell pops up when the room is paid
 * for, the furniture when it is built, and the lights follow the assigned game. Setup calls
 * SetStyle once to create the furniture and then subscribes the handlers here. They share
 * _roomContent, _isLocked and _isAccessible with the rest of the class, so SetStyle has to run
 * before any handler that touches the furniture.
 */
namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>How a room changes its looks.</summary>
public sealed partial class RoomBehaviour
{
    private void SetStyle(int styleIndex)
    {
        // The index wraps around the list, so with 3 templates style 4 takes the one at place 1.
        // An empty list would fail here.
        var content = _roomContentTemplates[styleIndex % _roomContentTemplates.Count].Create(_model);
        // The furniture's trigger is passed on to a property of the room, so that others can
        // subscribe to the room without knowing when its furniture is created.
        content.IsPlayerInGameZoneTrigger.Subscribe(isInside => _isPlayerInGameZoneTrigger.Value = isInside).RegisterTo(content.DestroyToken);
        content.Setup(_leftSide);
        _roomContent = content.ToOption();
        Punch(content);
    }

    private void OnIsLockedChanged(bool isLocked)
    {
        _isLocked = isLocked;
        foreach (var content in _roomContent)
        {
            if (!isLocked)
            {
                // Payment normally sets this already; here it also covers a room that is unlocked
                // without ever having had an end time.
                _isAccessible = true;
                _roomContentCreateEffect.SetActive(true);
                _roomContentUnlockReady.SetActive(false);
                Punch(content);
                _roomContentTimerEffect.SetActive(false);
            }

            content.Object.SetActive(!isLocked);
        }
    }

    private void OnUnlockEndTimeChanged(Option<DateTime> unlockEndTime)
    {
        // isNew must be read before _isAccessible is set below, since that flag is what tells the
        // first payment from a later change of the end time.
        bool isBought = unlockEndTime.HasValue, isNew = isBought && !_isAccessible;
        _model.SetActive(isBought);
        if (!isNew) return;     // a shorter build is no new room
        _isAccessible = true;
        _roomCreateEffect.SetActive(true);
        _model.Transform.TweenScale(1, .5f).From(new Vector3(.8f)).Delay(.01f).Ease(Ease.OutBack);
        _roomContentTimerEffect.SetActive(true);
    }

    private void UpdateAssignedGameState(Option<GameId> game)
    {
        var effect = _roomInactiveEffect.Transform;
        // A shrinking still under way must not go on, or it would work against the growth when a
        // game is removed soon after it was assigned.
        effect.KillTweens();
        // Scaling to UnitX flattens the effect in y and z but keeps its width; it is switched off
        // only once that is done.
        if (game.HasValue) effect.TweenScale(Vector3.UnitX, .4f).OnComplete(() => _roomInactiveEffect.SetActive(false));
        else
        {
            _roomInactiveEffect.SetActive(true);
            effect.TweenScale(1, .5f);
        }

        foreach (var content in _roomContent)
        {
            content.Furnish(game, _isFriends);
            if (game.HasValue) content.SetActiveVisuals();
            else content.SetInactiveVisuals();
        }
    }

    private void ShowRoomUnlockReady()
    {
        _roomContentTimerEffect.SetActive(false);
        _roomContentUnlockReady.SetActive(true);
    }

    private static void Punch(RoomContent content)
    {
        // Running tweens are brought to their end first, so that the punch starts from the settled
        // scale and not from the middle of an earlier punch.
        content.Transform.CompleteTweens();
        content.Transform.TweenPunchScale(new(.2f), .5f, 1, .5f);
    }
}
