/*
 * Takes the ball from press to landing, and on to bouncing, death or victory. A press starts the
 * fall; letting go looks for the segment below and either lands at once, waits for the first ring
 * to break, or leaves the goal to the trigger. StopFalling snaps the ball onto the ring and starts
 * IdleJump, which repeats itself until the next press. Die and Win both clear _active, after which
 * presses, triggers and updates are ignored, and report the result to the engine.
 */
namespace Quandrel.PileDelve;

using System.Numerics;
using Quandrel.Runtime;

public sealed partial class BallBehaviour
{
    private const float LookFrom = 3, BounceLookFrom = 1, LookDown = 10;
    private const float BounceHeight = 2, BounceSeconds = 0.6f, RestSeconds = 0.1f;
    private const float FarCharacter = 8, CharacterSeconds = 0.3f, FirmMeter = 0.1f;

    private void HandleBallFalling()
    {
        // Ends the bounce, its squash and any waiting IdleJump, which would otherwise pull against
        // the fall.
        _ball.KillTweens();
        _ballCollider.Enabled = true;
        _falling = true;
        _passedFirstRing = false;
        if (_boosting) ShowBoostEffect(true);
        _characterAnimator.Trigger("Jump");
    }

    private void HandleBallFallingStop()
    {
        // A short press may have been ended by the ring it broke; lifting the finger then must not land the ball twice.
        if (!_falling || !FindSegmentBelow(LookFrom, out var segment)) return;
        // Over the goal nothing happens here: the ball falls on, and OnTriggerEnter calls Win. A
        // ball caught on something hard has already set _passedFirstRing, so it goes straight to
        // StopFalling and is saved.
        if (!_passedFirstRing && segment.Breakable) WaitToStopFalling().Forget();
        else if (!segment.Goal) StopFalling();
    }

    /// <summary>However short the press, it breaks one ring.</summary>
    private async Task WaitToStopFalling()
    {
        await Wait.Until(() => _passedFirstRing, DisableToken);
        await Wait.NextFrame(DisableToken);
        // Both flags are needed: Win and Die clear _active but leave _falling as it is, while a
        // landing in the meantime clears only _falling.
        if (_active && _falling) StopFalling();
    }

    private void StopFalling()
    {
        _falling = false;
        _ballCollider.Enabled = false;
        // A death segment still set here means that the player let go in time; it must be cleared,
        // or the next fall would begin caught.
        if (_deathSegment != null) _engine.CountRescue();
        _deathSegment = null;
        // Without a segment below, the ball stays at the height where it was let go.
        float height = _ball.Position.Y;
        if (FindSegmentBelow(LookFrom, out var segment))
        {
            var ring = segment.Ring;
            height = ring.Transform.Position.Y;
            // A short hop onto a soft ring does not shake it: from -0.5 the meter needs more than
            // 0.6 seconds of falling to pass 0.1.
            if (!segment.Breakable || _boostActivationTimer > FirmMeter || _boosting) Punch(ring, new(0.2f, -0.2f, 0.2f), 0.3f, 1, 0.2f);
            // Reached when the finger was lifted above the last soft ring: once that is broken,
            // the goal lies below. Win takes over, so no rings are cleared and no bounce begins.
            if (segment.Goal)
            {
                ring.Transform.KillTweens();
                Win(segment);
                return;
            }

            _stack!.ClearRingsAboveCurrent(ring);
        }

        _ball.Position = _ball.Position with { Y = height };
        MoveCharacter(height);
        if (_boosting) ShowBoostEffect(false);
        Tweens.After(RestSeconds, IdleJump).For(_ball);     // ends with the ball's other movements when it falls again
    }

    /// <summary>
    /// Each jump calls this again when it completes, and the check of _falling ends the chain. The
    /// ball comes back to the place where it started, so the height set by StopFalling is kept.
    /// </summary>
    private void IdleJump()
    {
        if (_falling) return;
        var place = _ball.Position;
        _bounceEffectTemplate.Create(place, Quaternion.Identity);
        if (FindSegmentBelow(BounceLookFrom, out var segment) && !segment.Goal)
        {
            var contact = _contactEffectTemplate.Create(place, Quaternion.Identity, segment.Object);
            if (contact.Get<PuddleBehaviour>() is { } puddle)
            {
                // Bounces are passed on only when the contact effect carries a puddle; above the
                // goal, or with no segment found, nobody hears of them.
                foreach (var callbacks in _callbacks) callbacks.OnBounce();
                puddle.PlayScaleTween();
            }
        }

        _ball.TweenJump(place, BounceHeight, BounceSeconds).OnComplete(IdleJump);
        // The parts add up to 0.3 + 0.18 + 0.1 + 0.02 = 0.6 seconds, the same as BounceSeconds, so
        // the ball is flattest as it touches the ring. Change them together.
        Tweens.Sequence()
            .Append(_ball.TweenScale(new Vector3(0.9f, 1.2f, 0.9f), 0.3f))
            .Append(_ball.TweenScale(1, 0.18f))
            .Wait(0.1f)
            .Append(_ball.TweenScale(new Vector3(1.2f, 0.6f, 1.2f), 0.02f))
            .For(_ball);
    }

    private void Die(Segment segment)
    {
        _active = false;
        var ring = segment.Ring;
        float height = ring.Transform.Position.Y;
        _deathEffectTemplate.Create(_ball.Position, Quaternion.Identity);
        _contactEffectTemplate.Create(_ball.Position with { Y = height }, Quaternion.Identity, segment.Object);
        _ball.Object.SetActive(false);
        MoveCharacter(segment.Transform.Position.Y);
        _characterAnimator.Set("moving", false);
        _characterAnimator.Set("Bounce", false);
        _characterAnimator.Set("Dead", true);
        // As a child of the segment, the character moves along with it.
        _characterAnimator.Object.SetParent(segment.Object);
        _engine.FinishGame(false);
    }

    private void Win(Segment segment)
    {
        // Both OnTriggerEnter and StopFalling can lead here; the check keeps a level from being
        // won twice.
        if (!_active) return;
        _active = false;
        DeActivateBoost();
        // Has to follow DeActivateBoost, which sets the stack's rotate speed to 1.
        _stack!.StopSpinning();
        var ring = segment.Ring;
        float height = ring.Transform.Position.Y;
        _victoryEffect.Transform.Position = _ball.Position;
        _victoryEffect.SetActive(true);
        _contactEffectTemplate.Create(_ball.Position with { Y = height }, Quaternion.Identity, segment.Object);
        MoveCharacter(height);
        Punch(ring, new(0.3f, -0.3f, 0.3f), 0.4f, 3, 0.8f);
        _characterAnimator.Set("moving", false);
        _characterAnimator.Set("Bounce", false);
        _characterAnimator.Trigger("Win");
        _engine.FinishGame(true);
        // OnUpdate no longer moves the camera once _active is false, so this movement has it to
        // itself.
        _cameraParent.TweenMoveY(height + 3.5f, 1);
        _ball.LocalScale = Vector3.One;
    }

    private void MoveCharacter(float height)
    {
        var character = _characterAnimator.Transform;
        var target = character.Position with { Y = height };
        // Only the height differs, so this compares heights. From 30 down to 10 the gap is 20: the
        // character is put at 18 and drops the last 8.
        if (Vector3.Distance(character.Position, target) > FarCharacter)
        {
            character.Position = target + new Vector3(0, FarCharacter, 0);
            _characterAnimator.Trigger("Jump");
        }

        character.TweenMove(target, CharacterSeconds).Ease(Ease.Linear);
    }

    private static void Punch(Ring ring, Vector3 by, float seconds, int vibrato, float elasticity)
    {
        // A punch that began during another would take the distorted scale for its resting one, so
        // the scale goes back to one first.
        ring.Transform.KillTweens();
        ring.Transform.LocalScale = Vector3.One;
        ring.Transform.TweenPunchScale(by, seconds, vibrato, elasticity);
    }

    /// <summary>
    /// The ray starts the given distance above the ball and is 10 long, so from 3 it reaches 7
    /// below, and a ring the ball has just sunk into is still found. When the result is false,
    /// segment is null and must not be used. A hit without a SegmentCollider counts as nothing
    /// found.
    /// </summary>
    private bool FindSegmentBelow(float from, out Segment segment)
    {
        segment = null!;
        if (!Physics.Raycast(_ball.Position + new Vector3(0, from, 0), -Vector3.UnitY, out var hit, LookDown, _segmentLayer, triggers: true))
            return false;
        if (hit.Object.Get<SegmentCollider>() is not { } found) return false;
        segment = found.MySegment;
        return true;
    }
}
