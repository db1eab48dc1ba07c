/*
 * Registers two assets by path, each with a function that builds a scene object: an audio channel,
 * and the set of default sounds taken from the sound book. The paths are the keys under which the
 * assets are registered, so a change here must be matched wherever they are asked for.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The channels and the clips that every screen shares.</summary>
public sealed class SoundsContent : Content
{
    public override void Register()
    {
        Assets.Register("Application/AudioSource", Channel);
        Assets.Register("Application/DefaultSounds", static () => new SceneObject("DefaultSounds")
        {
            new DefaultSoundsBehaviour
            {
                _genericPopSound = SoundBook.Pop,
                _genericPop02Sound = SoundBook.Pop2,
                _uiShowSound = SoundBook.Open,
                _uiHideSound = SoundBook.Close,
                _uiButtonTapSound = SoundBook.Release,
                _uiButtonCloseSound = SoundBook.ToggleOff,      // its screen leaves with a sound of its own
                _gainExperienceSound = SoundBook.Star,
            },
        });
    }

    /// <summary>
    /// Three layers on one object: the handler drives the single source, which wraps the sound
    /// source. All three must be added, as each only refers to the next.
    /// </summary>
    private static SceneObject Channel()
    {
        var source = new SoundSource();
        var single = new SingleSource { _audioSource = source };
        return new SceneObject("AudioSource") { source, single, new AudioSourceHandlerBehaviour { _audioSource = single } };
    }
}
