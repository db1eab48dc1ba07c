namespace Quandrel.Sliding;

using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>Lets the player hear and feel when he leaves the flume, and when it has him back.</summary>
public sealed class RiderFeel : Component
{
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
        if (!Rider.flying && wasFlying)
        {
            Catches++;
            Source.Play(SoundBook.Splash);
            Jolt.Shake();
            if (GameManager.Exists(out var race)) race.splashEffect.Create(Transform.Position, System.Numerics.Quaternion.Identity);
        }

        (wasFlying, wasActive) = (Rider.flying, Rider.active);
    }
}
