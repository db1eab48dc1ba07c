/*
 * Names the game's sounds apart from how they are loaded; SoundsConfig implements it, and only
 * wood cutting has a list of clips to choose from.
 */
namespace Quandrel.TimberFell.Sounds;

using Quandrel.Runtime;

/// <summary>What is heard in the wood.</summary>
public interface ISoundsConfig
{
    IReadOnlyList<SoundClip> WoodCuttingSounds { get; }
    SoundClip TreeFelledSound { get; }
    SoundClip CarTransitionEnterSound { get; }
    SoundClip CarTransitionExitSound { get; }
    SoundClip CoinCollectingSound { get; }
    SoundClip WoodLogCollectingSound { get; }
    SoundClip CollectPowerUpSound { get; }
    SoundClip PowerUpSpawnSound { get; }
}
