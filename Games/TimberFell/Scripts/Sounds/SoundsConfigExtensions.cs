namespace Quandrel.TimberFell.Sounds;

using Quandrel.Application.Sounds;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Plays the sounds of a config that may not be loaded.</summary>
internal static class SoundsConfigExtensions
{
    public static void Play(this ISoundsController sounds, Option<ISoundsConfig> config, Func<ISoundsConfig, SoundClip> clip)
    {
        foreach (var loaded in config) sounds.Play(clip(loaded), 1, 1, ISoundsController.Source.FX1);
    }
}
