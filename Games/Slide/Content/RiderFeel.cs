namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Slide;

/// <summary>Lets the player hear and feel when he leaves the flume, and when it has him back.</summary>
public sealed class RiderFeel : Component
{
    /// <summary>Behind who rides, and higher behind who flies: he wants to see where he comes down.</summary>
    public static readonly Vector3 Behind = new(0, 5.6f, -6.8f), Above = new(0, 7, -8.2f);

    /// <summary>So far above him it looks: he rides in the lower half of the picture, and whom he chases in the upper one.</summary>
    public static readonly Vector3 Aim = new(0, 2.7f, 0);

    /// <summary>Who flies looks for what is below him.</summary>
    private static readonly Vector3 AimInAir = new(0, 1.3f, 0);

    /// <summary>With a rival on each side of him it is seen from so much farther away.</summary>
    private const float Roomier = .2f;

    /// <summary>Whoever slides up to the rim takes the view with him for this share of the way.</summary>
    private const float ShareAside = .66f, AsidePace = 5;

    /// <summary>And whoever races beside him is to be seen too.</summary>
    private const float ShareOfRival = .32f;

    /// <summary>
    /// So far ahead of him the flume is to be seen: the view turns into the bend by this share, and so many degrees at most. In the air it turns all
    /// the way to the leg that may catch him, or he would fly before nothing but trees.
    /// </summary>
    private const float LooksAhead = 11, LooksBeyondGoal = 4, ShareOfBend = .5f, MostOfBend = 30, BendPace = 2.5f, AirPace = 4;

    /// <summary>So far above that leg the view comes down to it, and so far above it has done so.</summary>
    private const float Sails = 2.3f, Lands = .3f;

    /// <summary>Whoever has strayed far from it is seen lower in the picture by a share of the way, and it comes into view behind him.</summary>
    private const float Near = 16, ShareOfWay = .3f, MostBeyond = 1.2f;

    private const float BetweenGlances = 2.5f;

    /// <summary>Drops that fly up around him when the flume has him back.</summary>
    private const int Drops = 26;

    public required SlidePlayerController Rider { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private bool wasFlying, wasActive, wasInFlume = true;
    private float aside, nextGlance, heading, turn, height, onward, room;
    private ShortCut shortCut = null!;
    private OwnLane[] rivals = [];

    /// <summary>How often he has been caught again.</summary>
    public int Catches { get; private set; }

    /// <summary>Until a landing is over, he is nobody's child, and his place is one in the world.</summary>
    public bool IsInFlume => !Rider.flying && ReferenceEquals(Rider.Transform.Parent, Rider.follower.Transform);

    protected override void OnStarted() => (shortCut, rivals) = (Object.Require<ShortCut>(), [.. Scenes.FindAll<OwnLane>()]);

    protected override void OnLateUpdate()
    {
        if (Rider.active && !wasActive || !Rider.active && wasActive) Source.Play(SoundBook.Whoosh);
        if (Rider.flying && !wasFlying) Source.Play(SoundBook.Sail);
        if (Rider.active && Rider.flyCamera.OffsetSpace == FollowSpace.Heading) Look(Rider.flyCamera.Follow!);
        if (Rider.active && IsInFlume && Clock.Time > nextGlance)        // he enjoys it, and wants to see that we do
        {
            nextGlance = Clock.Time + BetweenGlances;
            GlancesBack.Now();
        }

        if (Rider.flying != wasFlying) Rider.flyCamera.KillTweens();
        if (!Rider.flying && wasFlying)
        {
            Catches++;
            Source.Play(SoundBook.Splash);
            Jolt.Shake();
            GlancesBack.Now();
            Rider.slideParticles.Emit(Drops);
        }

        (wasFlying, wasActive) = (Rider.flying, Rider.active);
    }

    /// <summary>From behind him, and from higher up as long as he has the flume below him.</summary>
    private void Look(Transform carrier)
    {
        float before = heading;
        heading = carrier.Angles.Y;
        if (!wasInFlume) turn += Angles3.Difference(heading, before);       // as he turns in the air, the view stays as it is
        wasInFlume = IsInFlume;
        var way = FindFlume() - carrier.Position;
        float there = Angles3.Difference(heading, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI), above = 0, beyond = 0;
        if (Rider.flying)
        {
            above = Math.Clamp((carrier.Position.Y - shortCut.Goal.Y - Lands) / (Sails - Lands), 0, 1);
            beyond = Math.Clamp((new Vector2(way.X, way.Z).Length() - Near) * ShareOfWay, 0, MostBeyond);
        }
        else there = Math.Clamp(there * ShareOfBend, -MostOfBend, MostOfBend);

        turn += Angles3.Difference(turn, there) * Clock.Share(wasInFlume ? BendPace : AirPace);
        (height, onward) = (height.Nearing(above, AirPace), onward.Nearing(beyond, AirPace));
        Accompany();
        var view = Angles3.ToRotation(0, turn, 0);
        Rider.flyCamera.FollowOffset = Vector3.Transform(Vector3.Lerp(Behind * (1 + room), Above, height), view) + new Vector3(aside, 0, 0);
        Rider.flyCamera.LookAtOffset = Vector3.Lerp(Aim, AimInAir, height) + carrier.Right * aside
            + Vector3.Transform(new(0, 0, onward), Angles3.ToRotation(0, heading + turn, 0));
    }

    /// <summary>What is to be seen of it: the next bend, or where it may catch him.</summary>
    private Vector3 FindFlume()
    {
        float place = Rider.flying ? shortCut.Leg + LooksBeyondGoal : (float)Rider.follower.Percent * Flume.Way.Length + LooksAhead;
        return Flume.Way.At(MathF.Min(place, Flume.Way.Length)).Place;
    }

    /// <summary>Goes aside with him, and makes room for those who race beside him.</summary>
    private void Accompany()
    {
        var (beside, count) = (0f, 0);
        foreach (var rival in rivals)
            if (rival.IsBesideThePlayer) (beside, count) = (beside + rival.Aside, count + 1);
        float own = IsInFlume ? Rider.Transform.LocalPosition.X : 0;
        aside = aside.Nearing(Rider.flying ? 0 : own * ShareAside + beside * ShareOfRival, AsidePace);
        room = room.Nearing(count > 1 ? Roomier : 0, BendPace);
    }
}
