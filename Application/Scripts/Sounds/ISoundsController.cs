namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Plays the sound effects of the application and its games on three channels.</summary>
public interface ISoundsController
{
    Task Setup(CancellationToken ct);

    void SetSoundsEnabled(bool isEnabled);

    /// <summary>The pitch bends everything that sounds on the channel.</summary>
    void Play(SoundClip soundClip, float pitch, float volumeScale, Source source);

    Option<SoundClip> DefaultPop { get; }
    Option<SoundClip> DefaultPop02 { get; }
    Option<SoundClip> DefaultUIShowSound { get; }
    Option<SoundClip> DefaultUIHideSound { get; }
    Option<SoundClip> DefaultUIButtonTapSound { get; }
    Option<SoundClip> DefaultUIButtonCloseSound { get; }
    Option<SoundClip> GainExperienceSound { get; }

    /// <summary>The channel a clip plays on: interface and most effects on the first, rising streaks on the second.</summary>
    enum Source
    {
        FX1 = 0,
        FX2 = 1,
        FX3 = 2,
    }
}
