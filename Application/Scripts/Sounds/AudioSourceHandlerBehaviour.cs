namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Sits on a channel's object and leads to its source.</summary>
public sealed class AudioSourceHandlerBehaviour : Component, IAudioSourceHandler
{
    public SingleSource? _audioSource;

    public SceneObject? SceneObject => IsDestroyed ? null : Object;

    public Option<SingleSource> AudioSourceForPlaying => _audioSource.FilterNull();

    void IAudioSourceHandler.Destroy()
    {
        if (!IsDestroyed) Object.Destroy();
    }
}
