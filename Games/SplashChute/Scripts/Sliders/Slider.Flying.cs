/*
 * Carries a racer through the air, from the chute's rim to a landing, a crash or the pool. The
 * race loop awaits Fly, which moves him one physics step at a time until he is back near the
 * chute, is marked for the goal, or a touch has set a crash mark. The landing tests work from
 * _splineSample, so his position is projected onto the spline before offset and height are
 * measured. After the goal the race loop awaits FinalJump, where one chain of tweens turns him
 * while another moves him.
 */
namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Out of the chute: a glide under a wing, and the jump into the pool.</summary>
public sealed partial class Slider
{
    private const string GliderAppear = "Glider Appear", GliderDisappear = "Glider Disappear";

    /// <summary>Nobody lands where he took off.</summary>
    private const float ShortestFlight = 0.5f;

    private const float LandingMargin = 0.5f, LandingHeight = 1;

    private const float JumpHeight = 12, JumpTime = 2, DipDepth = -6, DipAhead = 4, DipTime = 2, SurfaceSeconds = 1.6f;
    private const float RaiseSeconds = 0.8f, DiveSeconds = 1;
    private const int SwimRings = 3;

    private static readonly Vector3 Raised = new(-10, 0, 0), Headlong = new(80, 0, 0);

    /// <summary>How much faster than at take-off he flies, by the seconds in the air.</summary>
    public required Curve _flySpeedMultiplierOverTime;

    /// <summary>How fast he sinks, by the same time.</summary>
    public required Curve _flyFallSpeedOverTime;

    public required ClipPlayer _glider;

    public bool IsFlying { get; private set; }

    /// <summary>Under way to the pool, or in it.</summary>
    public bool IsFinishing { get; private set; }

    /// <summary>Goes with the physics steps, whose triggers and contacts end it.</summary>
    private async Task<FlyEndReason> Fly(INavigator navigator, CancellationToken ct)
    {
        // Ends a running boost or slowdown at its final value, the usual speed, so the take-off
        // speed read below is neither doubled nor cut.
        CompleteSpeedModifier();
        // Killing the pad's sequence also sets _jumpHeight to null. A height left above
        // FlightThreshold would lift him off again as soon as he slid.
        _jump?.Kill();      // what a pad began, the wing goes on with
        float heading = _character.Angles.Y;
        navigator.ResetFlightRotation(heading);
        _callbacks?.OnStartedFlying(this);
        _character.Object.SetParent(Object);
        _character.Angles = new(0, heading, 0);
        _characterRigidbody.IsKinematic = false;
        _cv.AnimFly();
        EmitFlyParticles(true);
        _glider.Object.SetActive(true);
        _glider.Play(GliderAppear);
        IsFlying = true;
        float seconds = 0, speed = _follower.FollowSpeed;
        FlyEndReason? end = null;
        try
        {
            while (end is null)
            {
                float step = Clock.Delta;
                // Forward still has the heading of the step before, as the new one is set on the
                // next line. At speed 10, multiplier 1.5, fall speed 4 and a step of 0.02 s he
                // goes 0.3 ahead and 0.08 down.
                var way = _character.Forward * speed * _flySpeedMultiplierOverTime.At(seconds) - Vector3.UnitY * _flyFallSpeedOverTime.At(seconds);
                _character.Rotation = Angles3.ToRotation(0, navigator.GetTargetFlightRotation(), 0);
                _character.Position += way * step;
                seconds += step;
                if (seconds > ShortestFlight) end = EvaluateCharacterFlyPosition();
                await Wait.PhysicsStep(ct);
                // Touches come in during the wait, so they are asked about after it, and a crash
                // overrules a landing or goal found in the same step.
                if (HasCrashed || IsKnockedOut) end = FlyEndReason.Crashed;
            }

            return end.Value;
        }
        finally
        {
            // Runs on cancellation too, so the body is moved by code again whatever ended the
            // flight.
            IsFlying = false;
            _characterRigidbody.IsKinematic = true;
            EmitFlyParticles(false);
            _glider.Play(GliderDisappear);
        }
    }

    /// <summary>He may have come down in a bend far below: the whole way is searched.</summary>
    private FlyEndReason? EvaluateCharacterFlyPosition()
    {
        _splineSample = _splineProjector.Project(_character.Position);
        _follower.Percent = _splineSample.Share;
        float aside = GetUncappedXOffset(_character.Position) - LandingMargin;
        // The goal mark comes first: whoever has it goes on to the pool even where he could land.
        // Null means fly on.
        return _isMarkedAsReadyForFinalJump ? FlyEndReason.ReachedGoal
            : IsWithinSlideBorder(aside) && IsCloseToSlideSurface(aside) ? FlyEndReason.EnteredSlide : null;
    }

    private bool IsWithinSlideBorder(float aside) => MathF.Abs(aside / _splineSample.Size) < _quarterPipe.Length;

    private bool IsCloseToSlideSurface(float aside) => MathF.Abs(_character.Position.Y - SlideWorldY(aside)) < LandingHeight;

    /// <summary>The height of the chute's surface in the world, also where the chute leans.</summary>
    private float SlideWorldY(float aside) =>
        _splineSample.Position.Y + Vector3.Transform(new(aside, EvaluatePipe(aside), 0), _splineSample.Rotation).Y;

    private async Task FinalJump(CancellationToken ct)
    {
        IsFinishing = true;
        ShowJumpOffParticles();
        Emit(_cv.particleSplashChute, true);
        _cv.AnimFly();
        _cv.RemoveRighHandItem();
        if (_callbacks is null) return;
        var (splash, water) = _callbacks.OnSliderStartedFinalJump(this);
        var landing = splash with { Y = 0 };
        Submerged.Below(landing.Y, _cv, water);
        // Turning takes 0.8 + 1 = 1.8 s and the way to the water 2 s, so the dive is over before
        // JumpAndLand begins its own turn. Raising those times above JumpTime would set two
        // rotation tweens on him at once.
        await Wait.All(RotateAndSplash(water, ct), JumpAndLand(landing, ct));
    }

    private async Task RotateAndSplash(Rgba water, CancellationToken ct)
    {
        await _character.TweenRotate(Raised, RaiseSeconds).Finished(ct);
        await _character.TweenRotate(Headlong, DiveSeconds).Finished(ct);
        for (int i = 0; i < 2; i++)
        {
            var drops = _splashEffect.Create(_character.Position with { Y = 0 }, Quaternion.Identity).GetInChildren<Particles>();
            if (drops != null) drops.Emit(drops.Burst, water);
        }
    }

    private async Task JumpAndLand(Vector3 landing, CancellationToken ct)
    {
        await _character.TweenJump(landing, JumpHeight, JumpTime).Finished(ct);
        Emit(_cv.particleSplashChute, false);
        Emit(_cv.particleBubbles, true);
        _cv.AnimSwim();
        // A negative jump height bends the arc downwards: he sinks 6 units and comes up 4 further
        // along Z. The turn back to zero takes 1.6 s of these 2, so he is level before he
        // surfaces.
        await Wait.All(
            _character.TweenRotate(Vector3.Zero, SurfaceSeconds).Finished(ct),
            _character.TweenJump(landing + new Vector3(0, 0, DipAhead), DipDepth, DipTime).Finished(ct));
        Emit(_cv.particleBubbles, false);
        if (_cv.particleSwim == null) return;
        _cv.particleSwim.Object.SetActive(true);
        _cv.particleSwim.Emit(SwimRings);
    }

    private void ShowJumpOffParticles()
    {
        EmitSlideParticles(false);
        EmitFlyParticles(true);
        _flyParticles.Object.SetActive(false);
        _flyParticles.Object.SetActive(true);
    }

    private void EmitSlideParticles(bool isEmitting) => _slideParticles.IsEmitting = isEmitting;

    private void EmitFlyParticles(bool isEmitting) => _flyParticles.IsEmitting = isEmitting;

    private static void Emit(Particles? particles, bool isEmitting)
    {
        if (particles == null) return;
        if (isEmitting) particles.Object.SetActive(true);
        particles.IsEmitting = isEmitting;
    }
}
