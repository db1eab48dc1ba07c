namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What a racer looks like while things happen to him: his ring waits for him in the water, spins in the stream, is stretched by speed and
/// squashed by blows, and is left behind when he flies. Rings that meet push each other aside, though the race knows them at one place.
/// </summary>
internal sealed class RacerFeel : Component
{
    private const float SeatHeight = .27f, SpinPace = .55f, MostSpin = 32, SwayPace = 1.7f, Sway = 11, TurnPerUnit = 3, MostTurn = 18;
    private const float RingSeconds = .3f, TumbleSpeed = 620, Rising = 7, Vanishing = 1.25f;
    private const float Calm = 26, Fastest = 66, Stretch = .16f, Soft = 8, Rights = 16;
    private const int Landing = 34, Plunge = 24;

    /// <summary>The player rides backwards in his ring, a little aside: so both his arms are up beside his face, and not before it.</summary>
    private const float Turned = -14;

    private const float LeansBack = -16;

    private const float HighestWave = 1.3f, WaveWidth = .95f;

    /// <summary>From the middle of one ring to that of the next.</summary>
    private const float ElbowRoom = 2.6f, Beside = 2.9f, Before = 2.1f, Follows = 9, Leads = 8;

    /// <summary>So much higher than straight aside the wall of the chute is, for each square unit.</summary>
    private const float Hollow = .11f;

    /// <summary>On the wall nobody lies on his side as the wall does: so much of its lean each ring makes up for, and lifts its lower edge.</summary>
    private const float Upright = .42f, Lift = .16f;

    private static readonly Vector3 Blow = new(.35f, -.3f, .35f), Nudge = new(.22f, -.18f, .22f);

    /// <summary>The water of his dive flies up behind him, not before his face.</summary>
    private static readonly Vector3 Behind = new(-50, 0, 0);

    public required Slider Racer { get; init; }

    /// <summary>Carries the figure; turns and stretches with the ring.</summary>
    public required Transform Seat { get; init; }

    public required Transform Ring { get; init; }

    /// <summary>On both sides of the ring; the faster, the higher.</summary>
    public required Transform Waves { get; init; }

    public required Particles Drops { get; init; }
    public required Trail Wake { get; init; }

    private readonly List<Slider> others = [];
    private Vector3 elbowed;
    private float phase, yaw, tilt, knockedOut, lastAside, seat, size, waves;
    private Quaternion lying;
    private bool isAfloat, wasFlying, isBack;
    private Tween? growing;

    protected override void OnStarted()
    {
        phase = Transform.Position.Z * 1.7f;
        size = Seat.LocalScale.X;
        Ring.LocalScale = default;
        Racer.SpeedChanged += isFaster => Punch(isFaster ? -Nudge : Blow);
        Racer.Bumped += _ => Punch(Nudge);
        foreach (var other in Scenes.FindAll<Slider>())
            if (other != Racer) others.Add(other);
    }

    protected override void OnLateUpdate()
    {
        if (!isBack && Racer.IsFinishing && Racer.CharacterWorldPosition.Y < 0) ComeUp();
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

    /// <summary>As soon as he has dived in he sits in his ring again, and enjoys it.</summary>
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
        waves = waves.Nearing(throws ? Math.Clamp(Racer.Speed / Calm, 0, HighestWave) : 0, Soft);
        Waves.LocalPosition = elbowed;
        Waves.LocalScale = waves < .05f ? default : size * new Vector3(WaveWidth, waves * (1 + .1f * MathF.Sin(Clock.Time * 24 + phase)), WaveWidth);
    }

    private void Float(bool floats)
    {
        isAfloat = floats;
        growing?.Kill();
        growing = Ring.TweenScale(floats ? size : 0, RingSeconds).Ease(floats ? Ease.OutBack : Ease.InQuad);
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
        elbowed = elbowed.Nearing(Racer.IsPlayer ? default : FindRoom(), Soft);
        Ring.LocalPosition = elbowed + new Vector3(0, hop, 0);
        Seat.LocalPosition = elbowed + new Vector3(0, seat + hop, 0);
        Seat.LocalScale = size * new Vector3(1 - haste, 1 - haste * .5f, 1 + haste * 1.4f);
    }

    /// <summary>Until the start he has time for us: from above, who looks down the chute is nothing but a hat.</summary>
    private void LookUp()
    {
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

    /// <summary>Away from all who slide on the same spot. The player stays where he steers.</summary>
    private Vector3 FindRoom()
    {
        var push = Vector3.Zero;
        foreach (var other in others)
        {
            if (!other.IsSliding) continue;
            var way = Racer.CharacterWorldPosition - other.CharacterWorldPosition;
            float distance = way.Length();
            if (distance is > .01f and < ElbowRoom) push += way * ((ElbowRoom - distance) / distance * (other.IsPlayer ? 1 : .5f));
        }

        var aside = Seat.Parent!.ToLocalDirection(push) with { Y = 0 } + new Vector3(OutOfSight(), 0, 0);
        return aside with { Y = aside.X * aside.X * Hollow };
    }

    /// <summary>Whoever slides between us and the player, or right before him, keeps to one side of him: both faces are seen.</summary>
    private float OutOfSight()
    {
        if (others.Find(static other => other.IsPlayer) is not { IsSliding: true } player) return 0;
        var way = Racer.CharacterWorldPosition - player.CharacterWorldPosition;
        float ahead = Vector3.Dot(way, player.Heading);
        if (ahead is < -Follows or > Leads || way.Length() > Follows) return 0;
        float own = Racer._character.LocalPosition.X, his = player._character.LocalPosition.X, apart = own - his;
        float side = MathF.Abs(his) > 1 ? -MathF.Sign(his) : apart < 0 ? -1 : 1, room = ahead > 0 ? Before : Beside;
        return apart * side > room ? 0 : his + side * room - own;
    }

    private void Level()
    {
        elbowed = elbowed.Nearing(default, Soft);
        (yaw, tilt, seat) = (yaw.Nearing(0, Soft), tilt.Nearing(0, Soft), seat.Nearing(isBack ? SeatHeight : 0, Soft));
        Seat.LocalAngles = new(0, yaw, tilt);
        Seat.LocalPosition = elbowed + new Vector3(0, seat, 0);
        Seat.LocalScale = new(size);
        if (isBack) Surfaces();
    }

    /// <summary>The dive goes deeper and lasts longer than anybody wants to look at bare water.</summary>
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
        Ring.CompleteTweens();
        Ring.TweenPunchScale(by * size, .4f, 2, .6f);
    }
}
