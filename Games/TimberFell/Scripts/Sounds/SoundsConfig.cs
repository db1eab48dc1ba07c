/*
 * Holds the sound clips in fields and shows them through ISoundsConfig, while the nested Provider
 * names the key under which the config is loaded.
 */
namespace Quandrel.TimberFell.Sounds;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>The authored sounds.</summary>
public sealed class SoundsConfig : ISoundsConfig
{
    public List<SoundClip> _woodCuttingSounds = [];
    /// <summary>
    /// Code that creates a config with new must set each of these, whereas the cutting sounds start
    /// as an empty list.
    /// </summary>
    public required SoundClip _treeFelledSound, _carTransitionEnterSound, _carTransitionExitSound, _coinCollectingSound;
    public required SoundClip _woodLogCollectingSound, _collectPowerUpSound, _powerUpSpawnSound;

    /// <summary>
    /// The list itself is handed out, not a copy, and it may be empty.
    /// </summary>
    public IReadOnlyList<SoundClip> WoodCuttingSounds => _woodCuttingSounds;
    public SoundClip TreeFelledSound => _treeFelledSound;
    public SoundClip CarTransitionEnterSound => _carTransitionEnterSound;
    public SoundClip CarTransitionExitSound => _carTransitionExitSound;
    public SoundClip CoinCollectingSound => _coinCollectingSound;
    public SoundClip WoodLogCollectingSound => _woodLogCollectingSound;
    public SoundClip CollectPowerUpSound => _collectPowerUpSound;
    public SoundClip PowerUpSpawnSound => _powerUpSpawnSound;

    /// <summary>Hands them out.</summary>
    public sealed class Provider : AddressableResourcesProvider<SoundsConfig, ISoundsConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["TimberFell/Sounds"];
    }
}
