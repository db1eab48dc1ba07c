/*
 * Plays sounds and vibrations for the other parts of the controller, with steady clips on FX1 and
 * those of rising pitch on FX2.
 */
namespace Quandrel.TitanDash;

using Quandrel.Application.Sounds;
using Quandrel.Runtime;

/// <summary>What is heard and felt.</summary>
public sealed partial class TitanDashController
{
    private const float PulsePause = 0.05f, PitchIncrease = 0.01f;

    private float _pitch = 1;

    private void PlaySound(SoundClip clip, float volume) => soundsController.Play(clip, 1, volume, ISoundsController.Source.FX1);

    private void PlaySound(Func<ISoundsConfig, SoundClip> choose)
    {
        // With no config present the loop does nothing, and choose is not called.
        foreach (var sounds in _soundsConfig) PlaySound(choose(sounds), 1);
    }

    /// <summary>Rises through the whole visit.</summary>
    private void PlaySoundWithIncreasingPitch(SoundClip clip, float volume)
    {
        soundsController.Play(clip, _pitch, volume, ISoundsController.Source.FX2);
        // Raised after playing, so the first clip sounds at 1 and the eleventh at about 1.1.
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
