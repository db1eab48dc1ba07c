/*
 * Creates the objects that carry the shared clips and the channels, plays effects through them and
 * destroys them in the end. Setup must run first: until it has filled a field, that option is
 * empty, and the clip properties or Play quietly yield nothing. Play also needs sounds to be
 * enabled, then picks the channel by its Source value and sets pitch and volume for the clip.
 */
namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Owns the three channels and the shared clips; silent until the settings switch sounds on.</summary>
public sealed class SoundsController : ISoundsController, IDisposable
{
    private const string AUDIO_SOURCE_KEY = "Application/AudioSource";
    private const string DEFAULT_SOUNDS_KEY = "Application/DefaultSounds";

    /// <summary>
    /// Starts as false, so Play does nothing before SetSoundsEnabled(true).
    /// </summary>
    private bool _isEnabled;
    private Option<IAudioSourceHandler> _audioSourceFX1;
    private Option<IAudioSourceHandler> _audioSourceFX2;
    private Option<IAudioSourceHandler> _audioSourceFX3;
    private Option<IDefaultSounds> _defaultSounds;

    /// <summary>
    /// Looked up in the shared object on each access, so callers get a clip as soon as Setup has
    /// stored that object, even while the channels are still being made.
    /// </summary>
    public Option<SoundClip> DefaultPop => _defaultSounds.Map(static sounds => sounds.GetDefaultPopSound());
    public Option<SoundClip> DefaultPop02 => _defaultSounds.Map(static sounds => sounds.GetDefaultPop02Sound());
    public Option<SoundClip> DefaultUIShowSound => _defaultSounds.Map(static sounds => sounds.GetUIShowSound());
    public Option<SoundClip> DefaultUIHideSound => _defaultSounds.Map(static sounds => sounds.GetUIHideSound());
    public Option<SoundClip> DefaultUIButtonTapSound => _defaultSounds.Map(static sounds => sounds.GetUIButtonTapSound());
    public Option<SoundClip> DefaultUIButtonCloseSound => _defaultSounds.Map(static sounds => sounds.GetUIButtonCloseSound());
    public Option<SoundClip> GainExperienceSound => _defaultSounds.Map(static sounds => sounds.GetGainExperienceSound());

    public async Task Setup(CancellationToken ct)
    {
        _defaultSounds = Assets.Instantiate(DEFAULT_SOUNDS_KEY).Object.Get<IDefaultSounds>().ToOption();
        await Wait.NextFrame(ct);
        // The channels are made one after another, each with a frame's wait, so the first can
        // already play while the third is missing.
        _audioSourceFX1 = await CreateSource(ct);
        _audioSourceFX2 = await CreateSource(ct);
        _audioSourceFX3 = await CreateSource(ct);
    }

    public void SetSoundsEnabled(bool isEnabled)
    {
        _isEnabled = isEnabled;
        // The flag only stops new calls of Play; the master volume also silences what is already
        // sounding.
        World.Current.Get<SoundSystem>().MasterVolume = isEnabled ? 1 : 0;
    }

    public void Play(SoundClip soundClip, float pitch, float volumeScale, ISoundsController.Source source)
    {
        if (!_isEnabled) return;
        // An undefined Source value gives an empty option, and nothing plays.
        var handler = source switch
        {
            ISoundsController.Source.FX1 => _audioSourceFX1,
            ISoundsController.Source.FX2 => _audioSourceFX2,
            ISoundsController.Source.FX3 => _audioSourceFX3,
            _ => default,
        };
        foreach (var channel in handler)
        {
            foreach (var single in channel.AudioSourceForPlaying)
            {
                // Pitch belongs to the source, not to the single clip, so it is set before each
                // sound; otherwise a clip would inherit the pitch of the one before. Volume goes
                // along with the clip instead.
                single.AudioSource.Pitch = pitch;
                single.AudioSource.Play(soundClip, volumeScale);
            }
        }
    }

    /// <summary>
    /// Empty options are skipped, so this also works when Setup never ran.
    /// </summary>
    public void Dispose()
    {
        foreach (var source in _audioSourceFX1) source.Destroy();
        foreach (var source in _audioSourceFX2) source.Destroy();
        foreach (var source in _audioSourceFX3) source.Destroy();
        foreach (var sounds in _defaultSounds) sounds.Destroy();
    }

    private static async Task<Option<IAudioSourceHandler>> CreateSource(CancellationToken ct)
    {
        var channel = Assets.Instantiate(AUDIO_SOURCE_KEY).Object;
        // Puts the channel among the lasting scenes, so that it does not go away with the scene in
        // which it was made.
        World.Current.Scenes.Lasting.Add(channel);
        await Wait.NextFrame(ct);
        // If the object has no IAudioSourceHandler, the option is empty and the channel stays
        // silent.
        return channel.Get<IAudioSourceHandler>().ToOption();
    }
}
