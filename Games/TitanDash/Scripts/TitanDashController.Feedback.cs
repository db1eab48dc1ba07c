namespace Quandrel.TitanDash;

using Quandrel.Application.Sounds;
using Quandrel.Runtime;

/// <summary>What is heard and felt.</summary>
public sealed partial class TitanDashController
{
    /// <summary>A streak of figures climbs so many notes, then stays.</summary>
    private const int HighestNote = 20;

    private const float PulsePause = 0.05f, PitchIncrease = 0.01f;

    private float _pitch = 1;
    private int _streak;

    private void PlaySound(SoundClip clip, float volume) => soundsController.Play(clip, 1, volume, ISoundsController.Source.FX1);

    private void PlaySound(Func<ISoundsConfig, SoundClip> choose)
    {
        foreach (var sounds in _soundsConfig) PlaySound(choose(sounds), 1);
    }

    /// <summary>Every figure of the own colour sounds a note higher than the one before.</summary>
    private void PlayNextNote()
    {
        float pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, Math.Min(_streak++, HighestNote));
        foreach (var sounds in _soundsConfig) soundsController.Play(sounds.CollectPositiveSound, pitch, 1, ISoundsController.Source.FX2);
    }

    /// <summary>Rises through the whole visit.</summary>
    private void PlaySoundWithIncreasingPitch(SoundClip clip, float volume)
    {
        soundsController.Play(clip, _pitch, volume, ISoundsController.Source.FX2);
        _pitch += PitchIncrease;
    }

    private void PlayLightHapticsFeedback() => hapticsController.LightFeedback();

    private async Task PlayRepeatHapticsFeedback(int amount)
    {
        for (int i = 0; i < amount; i++)
        {
            hapticsController.LightFeedback();
            await Wait.Seconds(PulsePause, _levelToken);
        }
    }
}
