namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A ring where a tap would lead at this moment. Green: tap now. White: the flip he is in ends well without one. Yellow: first over the floor, and on
/// with another flip, for which there will be green in the air. Red: into the floor, wait. Both lie on the floor itself, and a second ring rises out
/// of it, so that they are seen behind furniture, too.
/// </summary>
internal sealed class LandingMark : Component
{
    private const float Size = .95f, Above = .04f, AlarmHeight = 2, AlarmsPerSecond = 1.1f;

    /// <summary>So far before the end of a seat it turns red for who flies on: nobody taps at once.</summary>
    private const float Edge = .2f, High = 5, Sight = 5;

    /// <summary>Where he lands it has to be dry until he leaps on, and not the very rim: from there the next hop falls short.</summary>
    private const float Dry = .1f, Rim = .1f, MovingRim = .25f, Brink = .05f, Rest = 1.2f, Looks = .15f;

    /// <summary>Seconds after a leap between which another flip can follow, and for how long it has to lead to a seat: a hand is late.</summary>
    private const float Soonest = .2f, Latest = .75f, Step = .05f, LongEnough = .25f;

    private readonly List<Seat> moving = [];
    private int jumps;
    private bool wasFloor;

    public required SomerHopPlayer Rules { get; init; }
    public required MeshRenderer Ring { get; init; }
    public required MeshRenderer Brim { get; init; }
    public required MeshRenderer Alarm { get; init; }

    /// <summary>One flip alone ends on the floor: the one he is in, or the next one.</summary>
    public bool NeedsSecond { get; private set; }

    /// <summary>He stands, and no number of flips leads to anything yet.</summary>
    public bool HasToWait { get; private set; }

    /// <summary>The last leap began all the same.</summary>
    public bool HasNotWaited { get; private set; }

    protected override void OnStarted() => moving.AddRange(Scenes.FindAll<Seat>().FindAll(static seat => !seat.Stop.IsStill));

    protected override void OnLateUpdate()
    {
        CastHit hit = default;
        int now = Rules.CurrentJumpCount;
        bool isSeen = !Rules.GameOver && now < Rules._jumpMaxCount && Rules.FindLanding(out hit);
        bool isFloor = isSeen && (hit.Object.Layer == Layers.Ground || !Carries(hit, now == 0) || now > 0 && IsAtItsEnd());
        bool leadsOn = now + 1 < Rules._jumpMaxCount && (now == 0 ? isFloor && WillLeadOn() : NeedsSecond);
        if (now == 0 && isFloor && !leadsOn && IsStill(hit)) isFloor = false;       // the very rim is better than nothing
        if (now > 0 && jumps == 0) HasNotWaited = HasToWait;
        HasToWait = now == 0 && isFloor && !leadsOn;
        if (now == 0) NeedsSecond = isFloor;
        else if (now > jumps) NeedsSecond = wasFloor;
        (jumps, wasFloor) = (now, isFloor);
        Transform.LocalScale = new(isSeen ? Size * (1 + .06f * MathF.Sin(Clock.Time * 7)) : 0);
        if (!isSeen) return;
        Transform.Position = new(hit.Point.X, (isFloor ? 0 : hit.Point.Y) + Above, hit.Point.Z);
        Ring.Colour = isFloor ? leadsOn ? Palette.Yellow : Palette.Red : now == 0 || NeedsSecond ? Palette.Leaf : Palette.White;
        Ring.Pass = Brim.Pass = isFloor && !IsBehindHim() ? DrawPass.Airy : DrawPass.Signal;
        Alarm.Colour = Ring.Colour;
        float rise = Clock.Time * AlarmsPerSecond % 1;
        Alarm.Transform.LocalPosition = new(0, rise * AlarmHeight, 0);
        Alarm.Transform.LocalScale = new(isFloor ? 1 - rise * rise : 0);
    }

    /// <summary>What he stands on hides it.</summary>
    private bool IsBehindHim()
    {
        var (camera, place) = (OutputCamera.Main, Transform.Position);
        return camera != null && Physics.Raycast(place, camera.Transform.Position - place, out var hit) && hit.Object.Transform.Position.X < place.X;
    }

    private static bool IsStill(in CastHit hit) =>
        hit.Object.Layer != Layers.Ground && (!hit.Object.TryGet<Seat>(out var seat) || seat.Stop.IsStill);

    private static bool Carries(in CastHit hit, bool stands) => !hit.Object.TryGet<Seat>(out var seat) || !stands && seat.Stop.IsStill
        || Carries(seat, hit.Point.X, SomerHopPlayer.JUMP_SECONDS);

    /// <param name="after">Seconds until he comes down there.</param>
    private static bool Carries(Seat seat, float x, float after)
    {
        for (float rest = 0; rest <= Rest; rest += Looks)
            if (seat.PlaceIn(after + rest).Y <= Dry) return false;
        // a whale stays where it is: whoever would only ever reach its rim would wait for good
        float rim = seat.Stop.Dive > 0 && seat.Stop.Drift == 0 ? Brink : MathF.Min(seat.Stop.IsStill ? Rim : MovingRim, seat.Reach / 3);
        return MathF.Abs(seat.PlaceIn(after).X - x) < seat.Reach - rim;
    }

    /// <summary>Whether there will be green in the air if he leaps now, and for long enough: where nothing moves, he would wait in vain.</summary>
    private bool WillLeadOn()
    {
        if (Rules._jumpMaxCount > 2) return true;
        float good = 0, enough = HasMovingAhead() ? LongEnough : Step;
        for (float time = Soonest; time < Latest; time += Step)
        {
            good = IsDryAt(Rules._player.Position.X + Rules._jumpDistance * (1 + time / SomerHopPlayer.JUMP_SECONDS), time) ? good + Step : 0;
            if (good >= enough) return true;
        }

        return false;
    }

    private bool HasMovingAhead()
    {
        foreach (var seat in moving)
            if (seat.Transform.Position.X - Rules._player.Position.X is > 0 and < Sight) return true;
        return false;
    }

    private bool IsDryAt(float x, float leapsOnAfter)
    {
        foreach (var seat in moving)
            if (Carries(seat, x, leapsOnAfter + SomerHopPlayer.JUMP_SECONDS)) return true;
        return Physics.Raycast(new(x, Rules._player.Position.Y + High, 0), -Vector3.UnitY, out var hit) && IsStill(hit);
    }

    private bool IsAtItsEnd() =>
        Physics.Raycast(Rules._player.Position + new Vector3(Rules._jumpDistance + Edge, High, 0), -Vector3.UnitY, out var beyond)
        && beyond.Object.Layer == Layers.Ground;
}
