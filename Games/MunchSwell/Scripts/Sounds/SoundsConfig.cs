/*
 * Keeps the clips in required fields and hands them out read-only through ISoundsConfig. The
 * nested provider names the single addressable key for the asset, so a renamed asset needs the
 * same change here, or the sounds are not found.
 */
namespace Quandrel.MunchSwell;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>The authored sounds.</summary>
public sealed class SoundsConfig : ISoundsConfig
{
    public required SoundClip _eatingSound, _growingSound, _bossTakeDamageSound, _bossDieSound, _bossGroundSlamSound, _levelFailedSound;

    public SoundClip EatingSound => _eatingSound;
    public SoundClip GrowingSound => _growingSound;
    public SoundClip BossTakeDamageSound => _bossTakeDamageSound;
    public SoundClip BossDieSound => _bossDieSound;
    public SoundClip BossGroundSlamSound => _bossGroundSlamSound;
    public SoundClip LevelFailedSound => _levelFailedSound;

    /// <summary>Loads the sounds of the game.</summary>
    public sealed class Provider : AddressableResourcesProvider<SoundsConfig, ISoundsConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["MunchSwell/Sounds"];
    }
}
