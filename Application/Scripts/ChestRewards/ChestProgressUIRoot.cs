/*
 * Plays one step of chest progress taken from the handle. Show triggers the opening animation,
 * Idle fills the bar from the step's current value to its increased one, and Hide plays the
 * closing. The interaction blocker is switched on when the filling starts and off only after the
 * closing, so both halves have to run. The interlude is on for as long as the component is
 * enabled.
 */
namespace Quandrel.Application.ChestRewards;

using System.Globalization;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;

/// <summary>Fills the chest bar before the player's eyes, then closes by itself.</summary>
public sealed class ChestProgressUIRoot : UIRoot<ChestProgressUIHandle>
{
    public const string ANIM_TRIGGER_OPEN = "Open";
    public const string ANIM_TRIGGER_CLOSE = "Close";
    /// <summary>
    /// Twenty ticks, 0.05 seconds apart, make about one second of sound.
    /// </summary>
    private const int TICK_COUNT = 20;
    private const float TICK_INTERVAL = 0.05f, LINGER_DURATION = 0.7f, CLOSE_DURATION = 0.4f;

    public required Label _levelRewardAmountText;
    public required Animator _animator;
    public required SceneObject _interactionBlocker;

    /// <summary>Shows what is missing: 1 when the bar is empty, 0 when it is full.</summary>
    public required SliderBar _chestSlider;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _chestProgressIncreaseClip;
    public required SoundClip _chestProgressFinishedClip;

    protected override void OnEnabled() => World.Current.Get<Interlude>().IsOn = true;

    protected override void OnDisabled() => World.Current.Get<Interlude>().IsOn = false;

    protected override void Init() { }

    protected override Task Show(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_OPEN);
        // Does not wait for the animation, so Idle can follow at once.
        return Task.CompletedTask;
    }

    protected override Task Idle(CancellationToken ct)
    {
        var step = UIHandle.ChestProgressionStep;
        return OpenChestPopupAsync(step.CurrentValue, step.IncreasedValue, UIHandle.OpeningDelay, ct);
    }

    protected override Task Hide(CancellationToken ct) => CloseWindow(ct);

    protected override bool HandleAndroidBackButton() => true;

    /// <summary>
    /// Rounds down, so that 100% never appears early: 999 permille gives 99%.
    /// </summary>
    private static string PerMilleFloatToPercentage(float permille) =>
        string.Create(CultureInfo.InvariantCulture, $"{(int)MathF.Floor(permille / 10)}%");

    private async Task OpenChestPopupAsync(Permille chestProgress, Permille endValue, float openingDelay, CancellationToken ct)
    {
        _interactionBlocker.SetActive(true);
        this.InvokeRepeating(TICK_INTERVAL.Seconds(), () => _soundGenerator.Play(_chestProgressIncreaseClip), TICK_COUNT);
        Show(chestProgress);
        await openingDelay.Seconds(ct);
        _animator.Trigger(ANIM_TRIGGER_OPEN);
        // t gains the clock's delta with each physics step until it reaches 1, so the filling
        // takes as long for a short stretch as for a long one.
        for (float t = 0; t < 1; t += Clock.Delta)
        {
            float permille = float.Lerp(chestProgress.Permilles, endValue.Permilles, t);
            _levelRewardAmountText.Text = PerMilleFloatToPercentage(permille);
            // The slider runs backwards: at 250 permille it stands at 0.75.
            _chestSlider.Value = 1 - permille / Permille.Whole.Permilles;
            await Wait.PhysicsStep(ct);
        }

        _soundGenerator.Play(_chestProgressFinishedClip);
        // The loop ends without drawing t = 1, so the exact end value is set here. The check below
        // relies on it.
        Show(endValue);
        // A full bar has the value 0 and closes without lingering; one that ends at 600 permille
        // stands at 0.4 and stays for another 0.7 seconds.
        if (_chestSlider.Value != 0) await LINGER_DURATION.Seconds(ct);
    }

    private async Task CloseWindow(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_CLOSE);
        // Input stays blocked until the closing animation has had its 0.4 seconds.
        await CLOSE_DURATION.Seconds(ct);
        _interactionBlocker.SetActive(false);
    }

    private void Show(Permille progress)
    {
        _levelRewardAmountText.Text = progress.AsFullPercentageString();
        _chestSlider.Value = 1 - progress.AsFloat();
    }
}
