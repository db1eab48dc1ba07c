/*
 * Wraps the SoundSource on which SoundsController sets the pitch and plays a channel's clips.
 */
namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;

/// <summary>A single source of sound.</summary>
public sealed class SingleSource : Component
{
    public required SoundSource _audioSource;

    public SoundSource AudioSource => _audioSource;

    public bool IsPlaying => _audioSource.IsPlaying;
}
