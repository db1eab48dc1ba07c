namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What a racer looks like while things happen to him: his ring waits for him in the water, spins in the stream, is stretched by speed and
/// squashed by blows, and is left behind when he flies.
/// </summary>
internal sealed class RacerFeel : Component
{
    internal const float SeatHeight = .27f;

    private const float SpinPace = .55f, MostSpin = 32, SwayPace = 1.7f, Sway = 11, TurnPerUnit = 3, MostTurn = 18;
    private const float RingSeconds = .3f, RingGoes = .1f, TumbleSpeed = 620, Rising = 7, Vanishing = 1.25f;
    private const float Calm = 26, Fastest = 66, Stretch = .16f, Soft = 8, Rights = 16;
    private const int Landing = 34, Plunge = 24;

    /// <summary>The player rides backwards in his ring, a little aside: so both his arms are up beside his face, and not before it.</summary>
    private const float Turned = -14;

    private const float LeansBack = -16;

    /// <summary>The stream piles up against whoever waits in it, too.</summary>
    internal const float AtRest = .7f;

    private const float HighestWave = 1.3f, WaveWidth = .95f;

    /// <summary>He has been under water from so far below it, and is up again so near to it.</summary>
    private const float Under = -1, Up = -.3f;

    /// <summary>On the wall nobody lies on his side as the wall does: so much of its lean he makes up for.</summary>
    internal const float Upright = .42f;

    /// <summary>His ring is more upright than the wall, too: so much its lower edge is lifted.</summary>
    private const float Lift = .16f;

    private static readonly Vector3 Blow = new(.35f, -.3f, .35f), Nudge = new(.22f, -.18f, .22f);

    /// <summary>The water that he brings along flies up behind him, not before his face.</summary>
    private static readonly Vector3 Behind = new(-50, 0, 0);

    public required Slider Racer { get; init; }

    /// <summary>Carries the figure; turns and stretches with the ring.</summary>
    public required Transform Seat { get; init; }

    public required Transform Ring { get; init; }

    /// <summary>On both sides of the ring; the faster, the higher.</summary>
    public required Transform Waves { get; init; }

    public required Particles Drops { get; init; }
    public required Trail Wake { get; init; }

    private float phase, yaw, tilt, knockedOut, lastAside, seat, size, waves;
    private Quaternion lying;
    private bool isAfloat, wasFlying, hasDived, isBack;

    protected override void OnStarted()
    {
        phase = Transform.Position.Z * 1.7f;
        size = Seat.LocalScale.X;
        Ring.LocalScale = default;
        Racer.SpeedChanged += isFaster => Punch(isFaster ? -Nudge : Blow);
        Racer.Bumped += _ => Punch(Nudge);
    }

    protected override void OnLateUpdate()
    {
        float height = Racer.CharacterWorldPosition.Y;
        hasDived |= Racer.IsFinishing && height < Under;
        if (!isBack && hasDived && height > Up) ComeUp();
        bool floats = isBack || Racer.CurrentRaceProgress > 0 && !Racer.IsFlying && !Racer.IsFinishing && !Racer.HasCrashed;
        if (floats != isAfloat) Float(floats);
        if (wasFlying && !Racer.IsFlying && Racer.IsSliding) Drops.Emit(Landing);
        wasFlying = Racer.IsFlying;
        Wake.IsEmitting = Racer.IsSliding;
        ThrowWaves();
        if (Racer.IsKnockedOut) Tumble();
        else if (Racer.IsSliding) Slide();
        else if (Racer.IsFlying || Racer.IsFinishing) Level();
        else if (isAfloat) LookUp();
    }

    /// <summary>As soon as he is up again he sits in his ring, and enjoys it.</summary>
    private void ComeUp()
    {
        (isBack, lying) = (true, Seat.Rotation);
        Racer._cv.AnimSlide();
        Drops.Transform.Angles = Behind;
        Drops.Emit(Plunge);
    }

    private void ThrowWaves()
    {
        bool throws = Racer.IsSliding && !Racer.IsKnockedOut;
        waves = waves.Nearing(throws ? Math.Clamp(Racer.Speed / Calm, 0, HighestWave) : isAfloat && !isBack ? AtRest : 0, Soft);
        (Waves.LocalPosition, Waves.LocalRotation) = (default, Quaternion.Identity);
        Waves.LocalScale = waves < .05f ? default : size * new Vector3(WaveWidth, waves * (1 + .1f * MathF.Sin(Clock.Time * 24 + phase)), WaveWidth);
    }

    private void Float(bool floats)
    {
        isAfloat = floats;
        Ring.CompleteTweens();      // or the end of a blow would bring it back
        Ring.TweenScale(floats ? size : 0, floats ? RingSeconds : RingGoes).Ease(floats ? Ease.OutBack : Ease.InQuad);
    }

    private void Slide()
    {
        float delta = Clock.Delta, time = Clock.Time, aside = Racer._character.LocalPosition.X;
        float steering = delta > 0 ? (aside - lastAside) / delta : 0;
        lastAside = aside;
        TurnTo(Towards(Stage.Current.Camera.Position) + (Racer.IsPlayer
            ? Turned + MathF.Sin(time * SwayPace) * Sway + Math.Clamp(steering * TurnPerUnit, -MostTurn, MostTurn)
            : MathF.Sin(time * SpinPace + phase) * MostSpin));
        tilt = tilt.Nearing(Math.Clamp(-steering * 1.6f, -16, 16), Soft);
        seat = seat.Nearing(SeatHeight, Soft);
        float haste = Math.Clamp((Racer.Speed - Calm) / (Fastest - Calm), 0, 1) * Stretch,
            hop = MathF.Abs(MathF.Sin(time * 9 + phase)) * (.05f + haste * .6f) + MathF.Abs(aside) * Lift;
        Seat.LocalRotation = Ring.LocalRotation =
            Angles3.ToRotation(0, 0, -aside * Chute.LeanPerUnit * Upright) * Angles3.ToRotation(-haste * 60, yaw, tilt);
        Ring.LocalPosition = new(0, hop, 0);
        Seat.LocalPosition = new(0, seat + hop, 0);
        Seat.LocalScale = size * new Vector3(1 - haste, 1 - haste * .5f, 1 + haste * 1.4f);
    }

    /// <summary>Until the start he has time for us: from above, who looks down the chute is nothing but a hat.</summary>
    private void LookUp()
    {
        Ring.LocalPosition = Seat.LocalPosition = default;
        TurnTo(Towards(Stage.Current.Camera.Position));
        Seat.LocalRotation = Angles3.ToRotation(0, yaw, 0) * Angles3.ToRotation(LeansBack, 0, 0);
    }

    private void TurnTo(float goal) => yaw += Angles3.Difference(yaw, goal) * Clock.Share(Soft);

    /// <summary>All have their rings spin until they face those who watch.</summary>
    private float Towards(Vector3 eye)
    {
        var way = Seat.Parent!.ToLocalDirection(eye - Seat.Position);
        return (MathF.Atan2(way.X, way.Z) * 180 / MathF.PI + 360) % 360;
    }

    private void Level()
    {
        (yaw, tilt, seat) = (yaw.Nearing(0, Soft), tilt.Nearing(0, Soft), seat.Nearing(isBack ? SeatHeight : 0, Soft));
        Seat.LocalAngles = new(0, yaw, tilt);
        Seat.LocalPosition = new(0, seat, 0);
        Seat.LocalScale = new(size);
        if (isBack) Surfaces();
    }

    /// <summary>He bobs up the last bit, and rights himself.</summary>
    private void Surfaces()
    {
        var place = Racer.CharacterWorldPosition;
        place.Y = MathF.Max(place.Y, 0);
        (Ring.Position, Ring.Rotation) = (place, Quaternion.Identity);
        (Seat.Position, Seat.Rotation) = (place + new Vector3(0, seat, 0), lying = lying.Nearing(Quaternion.Identity, Rights));
    }

    /// <summary>Out of the race: head over heels, up and away.</summary>
    private void Tumble()
    {
        knockedOut += Clock.Delta;
        Seat.LocalAngles = new(knockedOut * TumbleSpeed, yaw, 0);
        Seat.LocalPosition += new Vector3(0, Rising * Clock.Delta, 0);
        Seat.LocalScale = new(size * Math.Clamp((Vanishing - knockedOut) * 4, 0, 1));
        if (isAfloat) Float(false);
        isAfloat = false;
    }

    private void Punch(Vector3 by)
    {
        if (!isAfloat) return;
        Ring.CompleteTweens();
        Ring.TweenPunchScale(by * size, .4f, 2, .6f);
    }
}
