/*
 * Holds the authored clips in required fields and hands them out through ISoundsConfig. The nested
 * provider loads the whole set under one addressable key, and the controller picks a clip from it
 * for each event.
 */
namespace Quandrel.TitanDash;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>The authored sounds.</summary>
public sealed class SoundsConfig : ISoundsConfig
{
    public required SoundClip _upgradeSound, _passGateSound, _collectPositiveSound, _collectNegativeSound, _collectCoinSound, _breakThroughWallSound;
    public required SoundClip _punchingSound, _bossGroundCollisionSound, _playerDieSound, _whooshSound, _finalBlowSound;
    public required SoundClip[] _footstepSounds;

    public SoundClip UpgradeSound => _upgradeSound;
    public SoundClip PassGateSound => _passGateSound;
    public SoundClip CollectPositiveSound => _collectPositiveSound;
    public SoundClip CollectNegativeSound => _collectNegativeSound;
    public SoundClip CollectCoinSound => _collectCoinSound;
    /// <summary>
    /// The only property whose field bears a different name.
    /// </summary>
    public SoundClip WallCollisionSound => _breakThroughWallSound;
    public SoundClip PunchingSound => _punchingSound;
    public SoundClip BossGroundCollisionSound => _bossGroundCollisionSound;
    public SoundClip PlayerDieSound => _playerDieSound;
    public SoundClip WhooshSound => _whooshSound;
    public SoundClip FinalBlowSound => _finalBlowSound;
    /// <summary>
    /// Hands out the array itself, not a copy, so a change to the array shows in a list taken
    /// earlier.
    /// </summary>
    public IReadOnlyList<SoundClip> FootstepSounds => _footstepSounds;

    /// <summary>Loads the sounds of the game.</summary>
    public sealed class Provider : AddressableResourcesProvider<SoundsConfig, ISoundsConfig>
    {
        /// <summary>
        /// Has to match the address the asset is registered under, or the load fails.
        /// </summary>
        protected override IEnumerable<string> AddressableKeys => ["TitanDash/Sounds"];
    }
}
