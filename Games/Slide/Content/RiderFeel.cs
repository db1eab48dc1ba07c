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
    public static readonly Vector3 Behind = new(0, 4.1f, -7.2f), Above = new(0, 6.8f, -7.4f);

    private const float RiseSeconds = .6f;

    public required SlidePlayerController Rider { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private bool wasFlying, wasActive;

    /// <summary>How often he has been caught again.</summary>
    public int Catches { get; private set; }

    protected override void OnLateUpdate()
    {
        if (Rider.active && !wasActive || !Rider.active && wasActive) Source.Play(SoundBook.Whoosh);
        if (Rider.flying && !wasFlying) Source.Play(SoundBook.Sail);
        if (Rider.flying != wasFlying)
        {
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
}
