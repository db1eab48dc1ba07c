namespace Quandrel.MunchSwell;

using Quandrel.Runtime;

/// <summary>What the game sounds like.</summary>
public interface ISoundsConfig
{
    SoundClip EatingSound { get; }
    SoundClip GrowingSound { get; }

    /// <summary>Something is thrown at the boss.</summary>
    SoundClip BossTakeDamageSound { get; }

    SoundClip BossDieSound { get; }

    /// <summary>The boss lands before the creature.</summary>
    SoundClip BossGroundSlamSound { get; }

    SoundClip LevelFailedSound { get; }
}
