namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.SplashChute;

/// <summary>
/// How one races down the chute: look ahead for mats and gaps, keep to the fast water between them, ram whoever comes alongside, and in
/// the air steer for the farthest bend that can be reached.
/// </summary>
public sealed class ChuteRacer
{
    private const float UnitsPerScreen = 8, DegreesPerScreen = 80, Quick = .035f;
    private const float Ahead = 55, Rim = 3.9f, Rammed = 3.4f, Near = .15f;
    private const float Step = .05f, Above = .8f, TurnCost = 9, CrossCost = 30, Outside = 7, LeapSpeed = 26, WorthALeap = 260, InView = 45,
        PostRoom = 2.6f, BehindUrchins = 4, Graze = .45f;

    private readonly (float Way, float Fall)[] path = new (float, float)[160];
    private float tookOff, nextThought;
    private float? leap;
    private bool wasFlying, isThere;

    private readonly Slider me = Scenes.FindAll<Slider>().Find(static slider => slider.IsPlayer) ?? throw new PlayException("Nobody races");
    private readonly List<Slider> others = Scenes.FindAll<Slider>().FindAll(static slider => !slider.IsPlayer);
    private readonly SlideTrack track = Scenes.Find<SlideTrack>() ?? throw new PlayException("There is no track");
    private readonly List<CapsuleCollider> posts = Scenes.FindAll<CapsuleCollider>()
        .FindAll(static post => post.Object.Get<ColliderEvents>() is { IsFailArea: true });
    private readonly List<SlideObject> rows = [.. Scenes.FindAll<SlideObject>().OrderBy(static row => row.SlidePositionPercent)];

    /// <summary>Looks at nothing, and sways from wall to wall.</summary>
    public bool IsClumsy { get; init; }

    /// <summary>Never touches the glass.</summary>
    public bool HandsOff { get; init; }

    /// <summary>Steers once to so far beside the middle, where the water is fast, and leaves it at that.</summary>
    public float? SteersOnceTo { get; init; }

    /// <summary>Steers right over each mat that he sees, with a slow hand, and knows nothing else.</summary>
    public bool IsBeginner { get; init; }

    /// <summary>Slides into all that slows him down.</summary>
    public bool IsHopeless { get; init; }

    /// <summary>So far down the track he has raced as well as anybody.</summary>
    public double HopelessFrom { get; init; }

    private bool HasGivenUp => IsHopeless && Progress >= HopelessFrom;

    /// <summary>Leaves the chute for good at the next bend.</summary>
    public bool IsReckless { get; init; }

    /// <summary>Stays in the chute until he has knocked somebody out.</summary>
    public bool IsHunter { get; init; }

    /// <summary>Takes the way through the air wherever there is one.</summary>
    public bool Flies { get; init; } = true;

    public bool IsFlying => me.IsFlying;

    public double Progress => me.CurrentRaceProgress;

    /// <summary>How far the finger is to move in this frame, in widths of the view.</summary>
    public float Steer() => HandsOff || isThere ? 0 : me.IsFlying ? SteerInAir() : me.IsSliding ? SteerInChute() : 0;

    private float Length => track.SlideSpline.Length;

    private float SteerInChute()
    {
        wasFlying = false;
        var at = track.SlideSpline.At((float)me.GetCachedFollowerPercent());
        float x = Vector3.Transform(me.CharacterWorldPosition - at.Position, Quaternion.Conjugate(at.Rotation)).X;
        isThere = SteersOnceTo is { } once && MathF.Abs(x - once) < Near;
        float goal = SteersOnceTo ?? (IsReckless && at.Share > .12f ? Outside : IsClumsy ? Sway()
            : WantsToLeap(at) is { } side ? side : Choose(at.Share * Length, x));
        float quick = IsClumsy || IsBeginner ? Quick / 3 : Quick;
        return Math.Clamp((goal - x) * .16f / UnitsPerScreen, -quick, quick);
    }

    /// <summary>Over which rim, if that saves a good part of the way.</summary>
    private float? WantsToLeap(SplineSample at)
    {
        if (!Flies || IsHunting || at.Share * Length < 110 || Clock.Time < nextThought) return leap;
        nextThought = Clock.Time + .25f;
        var ahead = Vector3.Transform(Vector3.UnitZ, at.Rotation);
        float heading = MathF.Atan2(ahead.X, ahead.Z);
        Foresee(0, LeapSpeed);
        float turn = Difference(heading, FindLanding(heading, out float landing));
        return leap = landing - at.Share * Length > WorthALeap ? MathF.CopySign(Outside, turn) : null;
    }

    private static float Sway() => MathF.Sin(Clock.Time * 1.1f) * 3.7f;

    private bool IsHunting => IsHunter && me.KillCount.CurrentValue == 0;

    /// <summary>Passes somebody on his free side, and turns in as soon as he is alongside.</summary>
    private float? Hunt(float x)
    {
        Slider? prey = null;
        float nearest = 30;
        foreach (var other in others)
        {
            float ahead = Beside(other).Along;
            if (other.IsKnockedOut || ahead < -.7f || ahead > nearest) continue;
            (prey, nearest) = (other, ahead);
        }

        if (prey == null) return null;
        float there = Math.Clamp(x + Beside(prey).Aside, -Rim, Rim);
        return nearest < .45f ? there : nearest > 12 ? 0 : there > 0 ? there - Rammed : there + Rammed;
    }

    private float Choose(float distance, float x)
    {
        if (IsHunting && Hunt(x) is { } side) return side;
        foreach (var row in rows)
        {
            float way = (float)row.SlidePositionPercent * Length - distance;
            bool isBad = row.ShouldNPCsAvoidObjects;
            if (way < (isBad ? -BehindUrchins : -3)) continue;
            if (way > Ahead) break;
            if (isBad && !HasGivenUp) return row.GetFreeSlot() is { } gap ? gap.Transform.LocalPosition.X : 0;
            var filled = row.ObjectSlots.Where(static slot => slot.SlotObject != null && slot.SlotObject.IsActive)
                .MinBy(slot => MathF.Abs(slot.Transform.LocalPosition.X - x));
            if (filled == null) continue;
            if (HasGivenUp && !isBad) return filled.Transform.LocalPosition.X > 0 ? -Rim : Rim;
            bool isPad = filled.SlotObject!.Get<SlideJumpPad>() is not null;
            if (!isPad || Flies) return filled.Transform.LocalPosition.X * (IsBeginner ? 1 : Graze);
            return filled.Transform.LocalPosition.X > 0 ? -2 : 2.5f;
        }

        if (HasGivenUp) return Rim;
        if (IsBeginner) return x;
        foreach (var other in others)
        {
            if (other.IsKnockedOut || IsHopeless) continue;
            var (along, aside) = Beside(other);
            if (MathF.Abs(along) < 2.2f && MathF.Abs(aside) < Rammed) return Math.Clamp(x + aside, -Rim, Rim);
        }

        return 0;
    }

    private (float Along, float Aside) Beside(Slider other)
    {
        float along = (float)(other.GetCachedFollowerPercent() - me.GetCachedFollowerPercent()) * Length;
        var at = track.SlideSpline.At((float)me.GetCachedFollowerPercent());
        return (along, Vector3.Transform(other.CharacterWorldPosition - me.CharacterWorldPosition, Quaternion.Conjugate(at.Rotation)).X);
    }

    /// <summary>Heads for the farthest place on the track at which he can come down, best along it.</summary>
    private float SteerInAir()
    {
        if (!wasFlying) tookOff = Clock.Time;
        wasFlying = true;
        leap = null;
        if (IsReckless) return 0;
        float heading = MathF.Atan2(me.Heading.X, me.Heading.Z), quick = IsClumsy ? Quick * .6f : Quick;
        Foresee(Clock.Time - tookOff);
        float wanted = PassPosts(FindLanding(heading, out _));
        return Math.Clamp(Difference(heading, wanted) * 180 / MathF.PI * .12f / DegreesPerScreen, -quick, quick);
    }

    private float PassPosts(float heading)
    {
        var (x, z) = MathF.SinCos(heading);
        foreach (var post in posts)
        {
            var way = post.Object.Transform.Position - me.CharacterWorldPosition;
            float ahead = way.X * x + way.Z * z, aside = way.X * z - way.Z * x;
            if (ahead > 0 && ahead < InView && MathF.Abs(aside) < PostRoom && way.Y + post.Height > -ahead / 2)
                return heading - MathF.CopySign(MathF.Atan2(PostRoom - MathF.Abs(aside), ahead), aside);
        }

        return heading;
    }

    /// <summary>The heading to the best place to come down, and how far down the track that is.</summary>
    private float FindLanding(float heading, out float landing)
    {
        var place = me.CharacterWorldPosition;
        float best = float.MinValue, wanted = heading;
        landing = 0;
        for (float share = MathF.Max(0, (float)me.GetCachedFollowerPercent() - 20 / Length); share < 1; share += 4 / Length)
        {
            var there = track.SlideSpline.At(share);
            Vector3 way = there.Position - place, along = Vector3.Transform(Vector3.UnitZ, there.Rotation);
            float distance = MathF.Sqrt(way.X * way.X + way.Z * way.Z), reach = ReachFor(place.Y - there.Position.Y - Above);
            float turn = MathF.Atan2(way.X, way.Z), cross = MathF.Abs(Difference(MathF.Atan2(along.X, along.Z), turn));
            // To be there too early is mended by a detour, to be there too late by nothing.
            float spare = reach - distance - MathF.Abs(Difference(turn, heading)) * TurnCost;
            float worth = (spare > 0 ? share * Length - spare * 3 : -1000 + spare * 10) - cross * CrossCost;
            if (worth > best) (best, wanted, landing) = (worth, turn, spare > 0 ? share * Length : 0);
        }

        return wanted;
    }

    private static float Difference(float from, float to) => Angles3.Difference(from * 180 / MathF.PI, to * 180 / MathF.PI) * MathF.PI / 180;

    /// <summary>How far he will have flown and fallen, step by step.</summary>
    private void Foresee(float seconds, float? speed = null)
    {
        float way = 0, fall = 0;
        for (int i = 0; i < path.Length; i++)
        {
            path[i] = (way, fall);
            way += (speed ?? me.Speed) * me._flySpeedMultiplierOverTime.At(seconds) * Step;
            fall += me._flyFallSpeedOverTime.At(seconds) * Step;
            seconds += Step;
        }
    }

    private float ReachFor(float fall)
    {
        for (int i = 1; i < path.Length; i++)
            if (path[i].Fall >= fall) return path[i].Way;
        return path[^1].Way;
    }
}
