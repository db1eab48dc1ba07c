namespace Quandrel.SplashChute.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Notices when the player comes down far beyond where he could have slid meanwhile, and makes something of it.</summary>
internal sealed class Shortcut : Component
{
    /// <summary>Units a second: whoever keeps to the stream.</summary>
    private const float Sliding = 32;
    private const float Least = 60, Jolt = 1.2f;

    private float from, since;
    private bool wasFlying;

    public required Slider Racer { get; init; }
    public required SoundSource Voice { get; init; }

    /// <summary>Units by which the last flight has brought him farther than the chute would have; 0 for none worth a word.</summary>
    public float Saved { get; private set; }

    public float SavedAt { get; private set; }

    private float Way => (float)Racer.GetCachedFollowerPercent() * Racer._follower.Spline!.Length;

    protected override void OnUpdate()
    {
        bool isFlying = Racer.IsFlying;
        if (isFlying && !wasFlying) (from, since) = ((float)Racer.CurrentRaceProgress * Racer._follower.Spline!.Length, Clock.Time);
        if (wasFlying && !isFlying && Racer.IsSliding) Land();
        wasFlying = isFlying;
    }

    private void Land()
    {
        float saved = Way - from - (Clock.Time - since) * Sliding;
        if (saved < Least) return;
        (Saved, SavedAt) = (saved, Clock.Time);
        GlancesBack.Now();
        Voice.Play(SoundBook.Success, .7f);
    }
}
