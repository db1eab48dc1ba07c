/*
 * Lets SoundsController read the shared clips, any of which may be null, and remove the object
 * that carries them.
 */
namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;

/// <summary>The clips that every screen shares.</summary>
public interface IDefaultSounds
{
    SoundClip? GetDefaultPopSound();

    SoundClip? GetDefaultPop02Sound();

    SoundClip? GetUIShowSound();

    SoundClip? GetUIHideSound();

    SoundClip? GetUIButtonTapSound();

    SoundClip? GetUIButtonCloseSound();

    SoundClip? GetGainExperienceSound();

    void Destroy();
}
