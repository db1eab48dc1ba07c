/*
 * Runs one racer's race from start to finish. RaceUntilEnd awaits Slide and Fly in turn; Slide
 * goes frame by frame until the goal, a blow or a take-off, and only a landing on the chute leads
 * back to it. Touches do not interrupt either loop: they set marks such as _killForceDirection,
 * which are read on a later pass. EvaluateFollower has to refresh _splineSample after the follower
 * has moved, since offsets, wall heights and the rim are measured from it.
 */
namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The race: sliding and flying in turn, until the pool or a crash.</summary>
public sealed partial class Slider
{
    private const float RimWidth = 0.1f, StraightenSeconds = 0.1f;

    /// <summary>A pad throws the player higher than that, and others not.</summary>
    private const float FlightThreshold = 5;

    private const float BlowAside = 10, BlowAhead = 20, BlowHeight = 1.5f, BlowSeconds = 1.5f, BumpAhead = 5;

    public async Task<(RaceEndReason EndReason, TimeSpan Duration, double FlyRatio)> RaceUntilEnd(INavigator navigator, CancellationToken ct)
    {
        double start = Time, inAir = 0;
        _killCount.Value = 0;
        // A blow left over from before would end the first slide at once, and a failure or a hit
        // surface the first flight.
        _hasFailed = false;
        (_killForceDirection, _killSurface) = (null, null);
        _defaultSpeed = navigator.TargetSlidingSpeed();
        RaceEndReason? end = null;
        while (end is null)
        {
            switch (await Slide(navigator, ct))
            {
                case SlideEndReason.ReachedGoal: end = RaceEndReason.ReachedGoal; break;
                case SlideEndReason.Killed: end = RaceEndReason.Crashed; break;
                case SlideEndReason.EnteredFlight:
                    double takeOff = Time;
                    var landing = await Fly(navigator, ct);
                    inAir += Time - takeOff;
                    if (landing != FlyEndReason.EnteredSlide)
                        end = landing == FlyEndReason.ReachedGoal ? RaceEndReason.ReachedGoal : RaceEndReason.Crashed;
                    break;
            }
        }

        // A fail area entered without a contact sets neither of these two values, and then no
        // death is played here.
        if (_killForceDirection is { } direction) AnimateKillFromForce(direction);
        if (_killSurface is { } surface) LieOnSurface(surface.Normal, surface.Point);
        if (end == RaceEndReason.ReachedGoal)
        {
            // A goal reached by air leaves the progress at the last slide's value, so it is set to
            // the end by hand.
            _raceProgress.Value = _follower.Percent = 1;
            await FinalJump(ct);
        }

        // Taken after FinalJump, so a winner's time includes the jump and the dip. 12 s of flight
        // in 40 s give a ratio of 0.3.
        double duration = Time - start;
        return (end.Value, TimeSpan.FromSeconds(duration), duration > 0 ? inAir / duration : 0);
    }

    private static double Time => World.Current.Clock.Time;

    private async Task<SlideEndReason> Slide(INavigator navigator, CancellationToken ct)
    {
        CompleteSpeedModifier();
        _character.Object.SetParent(_follower.Object);
        _follower.Percent = _splineProjector.Project(_character.Position, (float)_follower.Percent).Share;
        _follower.FollowSpeed = navigator.TargetSlidingSpeed();
        _isSliding = true;
        EvaluateFollower();
        RefreshProgress();
        // Stays a little inside the rim so that a landing is not a new take-off: at size 2 and
        // curve length 3 the limit is 5.9, while flight starts beyond 6.
        float limit = _splineSample.Size * _quarterPipe.Length - RimWidth;
        navigator.ResetSlideXOffset(Math.Clamp(GetUncappedXOffset(_character.Position), -limit, limit));
        float x = navigator.GetTargetSlideXOffset();
        _character.TweenLocalRotate(Vector3.Zero, StraightenSeconds);
        _character.LocalPosition = new(x, EvaluatePipe(x), 0);
        _cv.AnimSlide();
        _callbacks?.OnStartedSliding(this);
        EmitSlideParticles(true);
        try
        {
            while (true)
            {
                // A running boost or slowdown owns the speed; writing the navigator's speed over
                // it would wipe it out each frame.
                if (_speedModifierTween is not { IsActive: true, IsPlaying: true })
                    _follower.FollowSpeed = _defaultSpeed = navigator.TargetSlidingSpeed();
                _follower.Move(_follower.FollowSpeed * Clock.Delta);
                RefreshProgress();
                // The goal is asked before the blow, so whoever arrives in the same frame as he is
                // hit has still arrived.
                if (_raceProgress.Value >= 1) return SlideEndReason.ReachedGoal;
                if (_killForceDirection.HasValue) return SlideEndReason.Killed;
                if (EvaluateSliderYOffsetAndRotation(navigator) is { } end) return end;
                await Wait.NextFrame(ct);
            }
        }
        finally
        {
            _isSliding = false;
            EmitSlideParticles(false);
        }
    }

    /// <summary>Puts him where his navigator wants him, up the walls and over them.</summary>
    private SlideEndReason? EvaluateSliderYOffsetAndRotation(INavigator navigator)
    {
        EvaluateFollower();
        float x = navigator.GetTargetSlideXOffset(), rim = _quarterPipe.Length * _splineSample.Size;
        if (!navigator.IsAllowedToFly()) x = Math.Clamp(x, -rim, rim);
        if (_rotationMultiplier > 0) _character.LocalAngles = _character.LocalAngles with { Z = x * _rotationMultiplier };
        _character.LocalPosition = new(x, EvaluatePipe(x) + (_jumpHeight ?? 0), _character.LocalPosition.Z);
        return navigator.IsAllowedToFly() && IsReadyToTakeOff(x) ? SlideEndReason.EnteredFlight : null;
    }

    private bool IsReadyToTakeOff(float x) => IsBeyondSlideBorders(x) || IsElevatedBeyondFlightThreshold();

    private bool IsBeyondSlideBorders(float x) => _quarterPipe.Length < MathF.Abs(x) / _splineSample.Size;

    /// <summary>
    /// No pad jump means null, which never compares as greater. The player's rise to 6 passes 5
    /// after about 0.6 of its 1 s.
    /// </summary>
    private bool IsElevatedBeyondFlightThreshold() => _jumpHeight > FlightThreshold;

    private void EvaluateFollower() => _splineSample = _follower.Spline!.At((float)_follower.Percent);

    /// <summary>The height of the chute so far aside.</summary>
    private float EvaluatePipe(float x) => _quarterPipe.At(MathF.Abs(x / _splineSample.Size)) * _splineSample.Size;

    /// <summary>How far a place lies to the right of the way.</summary>
    private float GetUncappedXOffset(Vector3 place) =>
        Vector3.Transform(place - _splineSample.Position, Quaternion.Conjugate(_splineSample.Rotation)).X;

    private void AnimateKillFromForce(float direction)
    {
        _bumpEffect.Create(_character.Position + _character.Forward * BumpAhead, Quaternion.Identity);
        _cv.AnimSlideTakeDamage();
        _character.TweenLocalJump(
            _character.LocalPosition + new Vector3(direction <= 0 ? -BlowAside : BlowAside, 0, BlowAhead), BlowHeight, BlowSeconds);
    }

    private void LieOnSurface(Vector3 normal, Vector3 point)
    {
        _character.Position = point + normal;
        _character.Rotation = Turn(_character.Up, normal) * _character.Rotation;
        _cv.AnimDieAgainstSurface();
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    private static Quaternion Turn(Vector3 from, Vector3 to)
    {
        // Both must be unit vectors. From up to +X, along is 0 and the cross product (0, 0, -1),
        // which gives a quarter turn about Z. For opposite directions the cross product and 1 +
        // along both come near zero, leaving nothing to normalise, hence the fixed half turn.
        float along = Vector3.Dot(from, to);
        return along < -0.9999f
            ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI)
            : Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + along));
    }
}
