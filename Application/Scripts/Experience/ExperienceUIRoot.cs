/*
 * Plays the steps of one gain on the experience bar. Idle opens the popup and takes the steps in
 * order; RunBar fills the bar for each, and ShowLevelReached celebrates if the step ends a level.
 * When the steps are through, Idle ends and Hide plays the closing animation. The steps come ready
 * from the handle, so nothing here changes the player's experience.
 */
namespace Quandrel.Application.Experience;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Haptics;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Runs the experience bar through one gain, with a flash at each level reached, and closes by itself.</summary>
public sealed class ExperienceUIRoot : UIRoot<ExperienceUIHandle>
{
    private const string ANIM_TRIGGER_OPEN = "Open", ANIM_TRIGGER_CLOSE = "Close", ANIM_TRIGGER_FULL = "Full";
    private const float FILL_DURATION = 1;

    public float _progressionClosingDelay = 0.1f;
    public float _openingDelay = 0.1f;
    public required Label _levelText;
    public required Label _levelGlowText;
    public required Animator _animator;
    public required SceneObject _interactionBlocker;
    public required Label _experienceAmountText;
    public required SliderBar _experienceSlider;
    public required HapticsGeneratorBehaviour _hapticsGeneratorBehaviour;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _spinClip;

    protected override void Init() { }

    /// <summary>
    /// Nothing to wait for here, as Idle triggers the opening itself, after the texts are set.
    /// </summary>
    protected override Task Show(CancellationToken ct) => Task.CompletedTask;

    protected override async Task Idle(CancellationToken ct)
    {
        _interactionBlocker.SetActive(true);
        // The sum of the steps, so a gain cut short by the last level shows the smaller number.
        _experienceAmountText.Text = $"+{UIHandle.TotalExperience.ToInvariantString()} XP";
        _animator.Trigger(ANIM_TRIGGER_OPEN);
        _soundGenerator.Play(_spinClip);
        foreach (var step in UIHandle.Steps)
        {
            _levelText.Text = step.Level.ToInvariantString();
            await RunBar(step, ct);
            // Follows every step, the last included, so the final state stays visible for a moment
            // before closing.
            await _progressionClosingDelay.Seconds(ct);
        }
    }

    protected override async Task Hide(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_CLOSE);
        await _animator.AwaitPlayingAnimation(ct);
        // Input stays blocked until the closing animation has ended.
        _interactionBlocker.SetActive(false);
    }

    /// <summary>The key is swallowed: neither this popup nor a screen below it closes.</summary>
    protected override bool HandleAndroidBackButton() => true;

    /// <summary>At the last level there is nothing more to reach, and the bar is full.</summary>
    private static float Share(int amount, int full) => full > 0 ? (float)Math.Min(amount, full) / full : 1;

    private async Task RunBar(ExperienceAdditionStep step, CancellationToken ct)
    {
        await _openingDelay.Seconds(ct);
        // Set without animation: after a level-up this drops the full bar to 0 before it fills
        // again.
        _experienceSlider.Value = Share(step.StartingAmount, step.ExperienceNeededForNextLevel);
        await _experienceSlider.TweenValue(Share(step.NewTotal, step.ExperienceNeededForNextLevel), FILL_DURATION).Ease(Ease.OutQuad).ToTask(ct);
        // The step carries the level it started from, so the one reached is one higher.
        if (step.LevelUp) await ShowLevelReached(step.Level + 1, ct);
    }

    private Task ShowLevelReached(int level, CancellationToken ct)
    {
        _hapticsGeneratorBehaviour.LightFeedback();
        _animator.Trigger(ANIM_TRIGGER_FULL);
        _levelGlowText.Text = _levelText.Text = level.ToInvariantString();
        // The caller awaits this, so the next step waits until the flash is over.
        return _animator.AwaitPlayingAnimation(ct);
    }
}
