/*
 * Exposes clips that are set on the object's fields to SoundsController, which finds this
 * component as IDefaultSounds on the object it instantiates. A field left unset is handed out as
 * null.
 */
namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;

/// <summary>Carries the clips that every screen shares.</summary>
public sealed class DefaultSoundsBehaviour : Component, IDefaultSounds
{
    public SoundClip? _genericPopSound;
    public SoundClip? _genericPop02Sound;
    public SoundClip? _uiShowSound;
    public SoundClip? _uiHideSound;
    public SoundClip? _uiButtonTapSound;
    public SoundClip? _uiButtonCloseSound;
    public SoundClip? _gainExperienceSound;

    public SoundClip? GetDefaultPopSound() => _genericPopSound;

    public SoundClip? GetDefaultPop02Sound() => _genericPop02Sound;

    public SoundClip? GetUIShowSound() => _uiShowSound;

    public SoundClip? GetUIHideSound() => _uiHideSound;

    public SoundClip? GetUIButtonTapSound() => _uiButtonTapSound;

    public SoundClip? GetUIButtonCloseSound() => _uiButtonCloseSound;

    public SoundClip? GetGainExperienceSound() => _gainExperienceSound;

    /// <summary>
    /// Removes the whole object, not just this component; the check makes a call after its
    /// destruction do nothing.
    /// </summary>
    void IDefaultSounds.Destroy()
    {
        if (!IsDestroyed) Object.Destroy();
    }
}
