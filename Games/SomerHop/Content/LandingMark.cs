namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A ring where a tap would lead at this moment. Green: tap now. White: the flip he is in ends well without one. Yellow: first over the floor, and on
/// with another flip. Red: into the floor; there a second ring rises out of it, so that the warning is seen behind furniture, too.
/// </summary>
internal sealed class LandingMark : Component
{
    private const float Size = .95f, Above = .04f, AlarmHeight = 2, AlarmsPerSecond = 1.1f;

    /// <summary>So far before the end of a seat it turns red for who flies on: nobody taps at once.</summary>
    private const float Edge = .3f, High = 5;

    /// <summary>Where he lands it has to be dry until he leaps on, and not the very rim: from there the next hop falls short.</summary>
    private const float Dry = .1f, Rim = .25f, Rest = .6f;

    private int jumps;
    private bool wasFloor;

    public required SomerHopPlayer Rules { get; init; }
    public required MeshRenderer Ring { get; init; }
    public required MeshRenderer Alarm { get; init; }

    /// <summary>One flip alone ends on the floor: the one he is in, or the next one.</summary>
    public bool NeedsSecond { get; private set; }

    protected override void OnStarted() => Alarm.Colour = Palette.Red;

    protected override void OnLateUpdate()
    {
        CastHit hit = default;
        int now = Rules.CurrentJumpCount;
        bool isSeen = !Rules.GameOver && now < Rules._jumpMaxCount && Rules.FindLanding(out hit);
        bool isFloor = isSeen && (hit.Object.Layer == Layers.Ground || !Carries(hit, now == 0) || now > 0 && IsAtItsEnd());
        if (now == 0) NeedsSecond = isFloor;
        else if (now > jumps) NeedsSecond = wasFloor;
        (jumps, wasFloor) = (now, isFloor);
        Transform.LocalScale = new(isSeen ? Size * (1 + .06f * MathF.Sin(Clock.Time * 7)) : 0);
        if (!isSeen) return;
        Transform.Position = hit.Point + new Vector3(0, Above, 0);
        bool leadsOn = now + 1 < Rules._jumpMaxCount && (now == 0 || NeedsSecond);
        Ring.Colour = isFloor ? leadsOn ? Palette.Yellow : Palette.Red : now == 0 || NeedsSecond ? Palette.Leaf : Palette.White;
        float rise = Clock.Time * AlarmsPerSecond % 1;
        Alarm.Transform.LocalPosition = new(0, rise * AlarmHeight, 0);
        Alarm.Transform.LocalScale = new(isFloor && !leadsOn ? 1 - rise * rise : 0);
    }

    private static bool Carries(in CastHit hit, bool stands)
    {
        if (!hit.Object.TryGet<Seat>(out var seat) || !stands && seat.Stop is { Drift: 0, Dive: 0 }) return true;
        Vector3 place = seat.PlaceIn(SomerHopPlayer.JUMP_SECONDS), later = seat.PlaceIn(SomerHopPlayer.JUMP_SECONDS + Rest);
        return MathF.Min(place.Y, later.Y) > Dry && MathF.Abs(place.X - hit.Point.X) < seat.Reach - MathF.Min(Rim, seat.Reach / 3);
    }

    private bool IsAtItsEnd() =>
        Physics.Raycast(Rules._player.Position + new Vector3(Rules._jumpDistance + Edge, High, 0), -Vector3.UnitY, out var beyond)
        && beyond.Object.Layer == Layers.Ground;
}
