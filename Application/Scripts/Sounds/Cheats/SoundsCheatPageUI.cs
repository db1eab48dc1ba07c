/*
 * Lets a tester hear the shared clips with a chosen pitch and volume. ISoundsController only
 * supplies the clips; they play on the page's own source, not on its channels. Sliders, the play
 * button and the repeat loop all end in Play, which drops requests that come too close together.
 * The scale controls work by moving the pitch slider, and UpdateLabels turns slider values into
 * texts and into the delay that the loop reads.
 */
namespace Quandrel.Application.Sounds.Cheats;

using System.Globalization;
using Quandrel.Application.Cheats;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using static SoundPitchHelper;

/// <summary>Plays the default sounds at any pitch and volume, on a scale, and again and again.</summary>
public sealed class SoundsCheatPageUI : CheatsPageUI
{
    /// <summary>
    /// Both the gap that Play enforces and the shortest wait of the repeat loop.
    /// </summary>
    private const double LEAST_SECONDS_BETWEEN_SOUNDS = 0.1;

    public required Dropdown _soundFileDropdown;
    public required Label _pitchLabel;
    public required SliderBar _pitchSlider;
    public required Label _volumeLabel;
    public required SliderBar _volumeSlider;
    public required Button _playButton;
    public required Toggle _repeatToggle;
    public required Label _repeatDelayLabel;
    public required SliderBar _repeatDelaySlider;
    public required Label _musicalScaleOffsetLabel;
    public required Dropdown _musicalScaleDropdown;
    public required SliderBar _musicalScaleOffsetSlider;
    public required SoundSource _audioSource;

    private bool _isRepeating;
    /// <summary>
    /// Time of the last request that Play let through, whatever control it came from. The start
    /// value lets the first one pass.
    /// </summary>
    private double _lastSliderChangeTime = double.MinValue;
    private TimeSpan _repeatDelay;

    public void Setup(ISoundsController soundsController)
    {
        foreach (var slider in (SliderBar[])[_pitchSlider, _volumeSlider]) slider.Changed += _ => Try();
        _playButton.Clicked += () => Play(soundsController);
        _repeatToggle.Changed += _ => RepeatPlayAsync(soundsController, DestroyToken).Forget();
        _repeatDelaySlider.Changed += _ => UpdateLabels();
        _musicalScaleDropdown.Changed += _ => Tune();
        _musicalScaleOffsetSlider.Changed += _ => Tune();
        UpdateLabels();

        void Tune()
        {
            // Offset 4 on the major scale is 2+2+1+2 = 7 semitones, a factor of about 1.5.
            _pitchSlider.Value = GetMusicalScalePitch(
                _musicalScaleDropdown.Value == 1 ? Scale.Major : Scale.Minor, (int)_musicalScaleOffsetSlider.Value);
            Try();
        }

        void Try()
        {
            UpdateLabels();
            // While the loop runs, it picks up the new values with its next sound, so no extra one
            // is needed.
            if (!_isRepeating) Play(soundsController);
        }
    }

    private void UpdateLabels()
    {
        // Read anew by the loop before each wait, so a change works from the next wait on.
        _repeatDelay = TimeSpan.FromSeconds(_repeatDelaySlider.Value);
        _pitchLabel.Text = string.Create(CultureInfo.InvariantCulture, $"Pitch: {_pitchSlider.Value:F2}");
        // Rounds up: 0.505 is shown as 51%, and only zero shows as 0%.
        _volumeLabel.Text = $"Volume: {((int)MathF.Ceiling(_volumeSlider.Value * 100)).ToInvariantString()}%";
        _repeatDelayLabel.Text = $"Repeat delay: {_repeatDelay:ss\\.fff}";
        _musicalScaleOffsetLabel.Text = $"Offset: {((int)MathF.Round(_musicalScaleOffsetSlider.Value)).ToInvariantString()}";
    }

    /// <summary>A slider that is dragged asks for more sounds than anybody can hear.</summary>
    private void Play(ISoundsController soundsController)
    {
        if (Clock.RealTime - _lastSliderChangeTime <= LEAST_SECONDS_BETWEEN_SOUNDS) return;
        (_audioSource.Pitch, _audioSource.Volume) = (_pitchSlider.Value, _volumeSlider.Value);
        foreach (var clip in GetSelectedClip(soundsController)) _audioSource.Play(clip);
        _lastSliderChangeTime = Clock.RealTime;
    }

    /// <summary>
    /// The numbers must match the order of the dropdown's entries; any other number gives no clip,
    /// and Play stays silent.
    /// </summary>
    private Option<SoundClip> GetSelectedClip(ISoundsController soundsController) => _soundFileDropdown.Value switch
    {
        0 => soundsController.DefaultPop,
        1 => soundsController.DefaultPop02,
        2 => soundsController.DefaultUIShowSound,
        3 => soundsController.DefaultUIHideSound,
        4 => soundsController.DefaultUIButtonTapSound,
        5 => soundsController.DefaultUIButtonCloseSound,
        6 => soundsController.GainExperienceSound,
        _ => default,
    };

    private async Task RepeatPlayAsync(ISoundsController soundsController, CancellationToken ct)
    {
        // One loop at a time. If the toggle goes off and on again during a wait, the running loop
        // simply carries on and this call ends.
        if (_isRepeating) return;
        while (_repeatToggle.IsOn)
        {
            _isRepeating = true;
            Play(soundsController);
            // Cancelling the token, which belongs to the page, ends the loop here.
            await Wait.Seconds(Math.Max(_repeatDelay.TotalSeconds, LEAST_SECONDS_BETWEEN_SOUNDS), ct);
        }

        _isRepeating = false;
    }
}
