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
    public static readonly Vector3 Behind = new(0, 3.9f, -5.4f), Above = new(0, 5.6f, -6);

    /// <summary>So far above him it looks.</summary>
    public static readonly Vector3 Aim = new(0, 1.8f, 0);

    /// <summary>Whoever slides up to the rim takes the view with him for this share of the way.</summary>
    private const float ShareAside = .55f, AsidePace = 5;

    private const float RiseSeconds = .6f, BetweenGlances = 2.5f;

    public required SlidePlayerController Rider { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private bool wasFlying, wasActive;
    private float aside, nextGlance;

    /// <summary>How often he has been caught again.</summary>
    public int Catches { get; private set; }

    /// <summary>Until a landing is over, he is nobody's child, and his place is one in the world.</summary>
    public bool IsInFlume => !Rider.flying && ReferenceEquals(Rider.Transform.Parent, Rider.follower.Transform);

    protected override void OnLateUpdate()
    {
        if (Rider.active && !wasActive || !Rider.active && wasActive) Source.Play(SoundBook.Whoosh);
        if (Rider.flying && !wasFlying) Source.Play(SoundBook.Sail);
        if (Rider.active && IsInFlume) LookAside();
        if (Rider.active && IsInFlume && Clock.Time > nextGlance)        // he enjoys it, and wants to see that we do
        {
            nextGlance = Clock.Time + BetweenGlances;
            GlancesBack.Now();
        }

        if (Rider.flying != wasFlying)
        {
            if (Rider.flying) (aside, Rider.flyCamera.LookAtOffset) = (0, Aim);
            Rider.flyCamera.KillTweens();
            Rider.flyCamera.TweenFollowOffset(Rider.flying ? Above : Behind, RiseSeconds).Ease(Ease.InOutSine);
        }

        if (!Rider.flying && wasFlying)
        {
            Catches++;
            Source.Play(SoundBook.Splash);
            Jolt.Shake();
            GlancesBack.Now();
            if (GameManager.Exists(out var race)) race.splashEffect.Create(Transform.Position, Quaternion.Identity);
        }

        (wasFlying, wasActive) = (Rider.flying, Rider.active);
    }

    private void LookAside()
    {
        aside = aside.Nearing(Rider.Transform.LocalPosition.X * ShareAside, AsidePace);
        Rider.flyCamera.FollowOffset = Rider.flyCamera.FollowOffset with { X = aside };
        Rider.flyCamera.LookAtOffset = Aim + Rider.follower.Transform.Right * aside;
    }
}
