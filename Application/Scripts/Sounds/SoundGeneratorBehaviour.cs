namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Plays the sounds of a screen's parts; silent until the screen runs.</summary>
public sealed class SoundGeneratorBehaviour : Component, ISoundGenerator
{
    private Option<ISoundsController> _soundsController;

    public void Setup(ISoundsController soundsController) => _soundsController = soundsController.ToOption();

    /// <summary>For copies of screen parts made while the screen runs.</summary>
    public void SetupFromOther(SoundGeneratorBehaviour soundGenerator) => _soundsController = soundGenerator._soundsController;

    public void Play(SoundClip soundClip)
    {
        foreach (var sounds in _soundsController) sounds.Play(soundClip, 1, 1, ISoundsController.Source.FX1);
    }

    /// <summary>For streaks that climb: each note of the scale has a number, from 0 on.</summary>
    public void PlayStreak(SoundClip soundClip, int note)
    {
        float pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, note);
        foreach (var sounds in _soundsController) sounds.Play(soundClip, pitch, 1, ISoundsController.Source.FX2);
    }

    public void PlayButtonTapSound() => Play(_soundsController.FlatMap(static sounds => sounds.DefaultUIButtonTapSound));

    public void PlayButtonCloseSound() => Play(_soundsController.FlatMap(static sounds => sounds.DefaultUIButtonCloseSound));

    public void PlayShowSound() => Play(_soundsController.FlatMap(static sounds => sounds.DefaultUIShowSound));

    public void PlayHideSound() => Play(_soundsController.FlatMap(static sounds => sounds.DefaultUIHideSound));

    private void Play(Option<SoundClip> clip)
    {
        foreach (var sound in clip) Play(sound);
    }
}
