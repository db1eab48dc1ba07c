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
    public static readonly Vector3 Behind = new(0, 5.2f, -6.2f), Above = new(0, 7, -8.2f);

    /// <summary>So far above him it looks: he rides in the lower half of the picture, and whom he chases in the upper one.</summary>
    public static readonly Vector3 Aim = new(0, 2.3f, 0);

    /// <summary>Who flies looks for what is below him.</summary>
    private static readonly Vector3 AimInAir = new(0, 1.3f, 0);

    /// <summary>Whoever slides up to the rim takes the view with him for this share of the way.</summary>
    private const float ShareAside = .55f, AsidePace = 5;

    /// <summary>And whoever races beside him is to be seen too.</summary>
    private const float ShareOfRival = .32f;

    /// <summary>So far ahead of him the flume is to be seen: the view turns into the bend by this share, and so many degrees at most.</summary>
    private const float LooksAhead = 11, ShareOfBend = .5f, MostOfBend = 30, BendPace = 2.5f;

    private const float RiseSeconds = .6f, BetweenGlances = 2.5f;

    /// <summary>Drops that fly up around him when the flume has him back.</summary>
    private const int Drops = 70;

    /// <summary>In the air the view turns towards the flume, by so many degrees at most, or he would fly before nothing but trees.</summary>
    private const float MostRound = 100, RoundPace = 4;

    public required SlidePlayerController Rider { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private bool wasFlying, wasActive;
    private float aside, nextGlance, round, bend, settled = 1;
    private Vector3 landed = Behind;
    private ShortCut shortCut = null!;
    private Weaving[] rivals = [];

    /// <summary>How often he has been caught again.</summary>
    public int Catches { get; private set; }

    /// <summary>How far the view has gone with him from the middle of the flume, to the right.</summary>
    public float Aside => aside;

    /// <summary>Until a landing is over, he is nobody's child, and his place is one in the world.</summary>
    public bool IsInFlume => !Rider.flying && ReferenceEquals(Rider.Transform.Parent, Rider.follower.Transform);

    protected override void OnStarted() => (shortCut, rivals) = (Object.Require<ShortCut>(), [.. Scenes.FindAll<Weaving>()]);

    protected override void OnLateUpdate()
    {
        if (Rider.active && !wasActive || !Rider.active && wasActive) Source.Play(SoundBook.Whoosh);
        if (!Rider.active && wasActive && Rider.cv != null) Rider.cv.AnimSlide();       // into the lake he rides his leaf, too
        if (Rider.flying && !wasFlying) Source.Play(SoundBook.Sail);
        if (Rider.active && !Rider.flying && !wasFlying) LookAside();
        if (Rider.active && IsInFlume && Clock.Time > nextGlance)        // he enjoys it, and wants to see that we do
        {
            nextGlance = Clock.Time + BetweenGlances;
            GlancesBack.Now();
        }

        if (Rider.flying != wasFlying)
        {
            if (Rider.flying && Rider.cv != null) Rider.cv.AnimSlide();         // the leaf is his seat in the air too
            if (Rider.flying) (aside, round) = (0, 0);
            Rider.flyCamera.KillTweens();
            if (!Rider.flying) (landed, settled, bend) = (Rider.flyCamera.FollowOffset, 0, 0);
        }

        if (Rider.flying && Rider.active && Rider.flyCamera.OffsetSpace == FollowSpace.Heading) LookAtFlume();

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

    private void LookAtFlume()
    {
        var way = shortCut.Goal - Rider.Transform.Position;
        float there = Angles3.Difference(Rider.Transform.Angles.Y, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
        round = round.Nearing(Math.Clamp(there, -MostRound, MostRound), RoundPace);
        float share = Ease.InOutSine.At(MathF.Min(1, Rider.time / RiseSeconds));
        Rider.flyCamera.FollowOffset = Vector3.Transform(Vector3.Lerp(Behind, Above, share), Angles3.ToRotation(0, round, 0));
        Rider.flyCamera.LookAtOffset = Vector3.Lerp(Aim, AimInAir, share);
    }

    private void LookAside()
    {
        float beside = 0;
        foreach (var rival in rivals)
            if (rival.IsBesideThePlayer) beside = rival.Aside;
        float own = IsInFlume ? Rider.Transform.LocalPosition.X : 0;
        aside = aside.Nearing(own * ShareAside + beside * ShareOfRival, AsidePace);
        var way = Flume.Way.At((float)Rider.follower.Percent * Flume.Way.Length + LooksAhead).Place - Rider.follower.Transform.Position;
        float there = Angles3.Difference(Rider.follower.Transform.Angles.Y, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
        bend = bend.Nearing(Math.Clamp(there * ShareOfBend, -MostOfBend, MostOfBend), BendPace);
        settled = MathF.Min(1, settled + Clock.Delta / RiseSeconds);
        var away = Vector3.Lerp(landed, Behind, Ease.InOutSine.At(settled));
        Rider.flyCamera.FollowOffset = Vector3.Transform(away, Angles3.ToRotation(0, bend, 0)) + new Vector3(aside, 0, 0);
        Rider.flyCamera.LookAtOffset = Vector3.Lerp(AimInAir, Aim, settled) + Rider.follower.Transform.Right * aside;
    }
}
