/*
 * SoundsController keeps one for each channel, plays through its source and destroys it on
 * Dispose.
 */
namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One channel's object and source.</summary>
public interface IAudioSourceHandler
{
    SceneObject? SceneObject { get; }

    Option<SingleSource> AudioSourceForPlaying { get; }

    void Destroy();
}
