namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>What the game sounds like.</summary>
public interface ISoundsConfig
{
    SoundClip UpgradeSound { get; }
    SoundClip PassGateSound { get; }
    SoundClip CollectPositiveSound { get; }
    SoundClip CollectNegativeSound { get; }
    SoundClip CollectCoinSound { get; }

    /// <summary>A wall breaks, on the road or before the flying titan.</summary>
    SoundClip WallCollisionSound { get; }

    SoundClip PunchingSound { get; }

    /// <summary>A step of the score road, ever higher.</summary>
    SoundClip BossGroundCollisionSound { get; }

    SoundClip PlayerDieSound { get; }
    SoundClip WhooshSound { get; }
    SoundClip FinalBlowSound { get; }
    IReadOnlyList<SoundClip> FootstepSounds { get; }
}
