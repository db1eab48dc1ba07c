/*
 * Loads the hub's sounds through Load; Play then lets the caller pick one of them by a function.
 */
namespace Quandrel.GameHub.Sounds;

using Quandrel.AddressableResources;
using Quandrel.Application.Sounds;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Plays the sounds of the hub, once they are loaded.</summary>
public sealed class HubSounds(IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider, ISoundsController soundsController)
{
    private Option<ISoundsConfig> _soundsConfig;

    public async Task Load(CancellationToken ct) => _soundsConfig = await soundsConfigProvider.Get(ct);

    public void Play(Func<ISoundsConfig, SoundClip> choose)
    {
        // Before Load has finished the Option is empty, so the loop does not run and the call is
        // silently dropped.
        foreach (var sounds in _soundsConfig) soundsController.Play(choose(sounds), 1, 1, ISoundsController.Source.FX1);
    }
}
