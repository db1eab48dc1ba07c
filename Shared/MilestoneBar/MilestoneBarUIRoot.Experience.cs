/*
 * Shows the player's level and fills a round dial with experience. InitExperience draws the
 * standing status, then plays each step as the controller adds it to the shared collection.
 * ShowStep ends by reporting the step as displayed, which lets the controller add the next one.
 * The level shown here also decides which hints about unlocking the game are visible.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.Experience;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.Utils;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;

// The dial that fills with experience.
public sealed partial class MilestoneBarUIRoot
{
    /// <summary>
    /// The fill and the ticking sound both wait for the delay, so they start together while the
    /// icons are under way.
    /// </summary>
    private const float FILL_DELAY = 0.5f, FILL_DURATION = 1;
    /// <summary>
    /// Ten ticks at 0.05 seconds take about half a second, the first half of the fill.
    /// </summary>
    private const int TICK_COUNT = 10;
    private const float TICK_INTERVAL = 0.05f;

    public required TweenedIconsUITarget _experiencePointTarget;
    public required Image _experienceFill;
    public required RectTransform _experienceDialKnob;
    public required SceneObject _playerLevelUpGlow;
    public required Label _playerLevel;
    public required Button _playerLevelButton;
    public required SoundClip _progressIncreaseClip;

    /// <summary>
    /// The level on the dial, which can differ from the saved one during an animation;
    /// ShowWaysToGame compares against it.
    /// </summary>
    private int _shownPlayerLevel;

    private void InitExperience()
    {
        var status = UIHandle.PlayerExperienceStatus.CurrentValue;
        SetExperienceFill(status.Fill);
        ShowPlayerLevel(status.Level);
        // Enough experience below the last level means that a level-up is still waiting.
        _playerLevelUpGlow.SetActive(!status.IsMaximumLevel && status.CurrentExperience >= status.ExperienceNeeded);
        Follow(UIHandle.ExperienceAdditionSteps.ObserveAdd(), added => ShowStep(added.Value, DestroyToken).Forget());
    }

    private async Task ShowStep(ExperienceAdditionStep step, CancellationToken ct)
    {
        ShowPlayerLevel(step.Level);
        // The icons fly and the sound plays once for a whole gain, however many levels its steps
        // cross.
        if (step.First)
        {
            var from = _tweenedIconsStartLocation.ToScreenRect().Centre;
            _tweenedIconsUIRenderer.TweenIcons(from, step.StartingAmount, _experiencePointTarget, step.NewTotal, ct).Forget();
            PlayDialSound(ct).Forget();
        }

        // Set without a tween, since the dial may still stand where the last step or level-up left
        // it.
        SetExperienceFill(GetShare(step.StartingAmount, step));
        await Wait.Seconds(FILL_DELAY, ct);
        await Tweens.Number(_experienceFill.FillAmount, GetShare(step.NewTotal, step), FILL_DURATION, SetExperienceFill).Ease(Ease.OutCirc).For(this)
            .Finished(ct);
        // The next level starts with an empty dial; a further step then fills it from its own
        // starting amount.
        if (step.LevelUp)
        {
            _playerLevelUpGlow.SetActive(true);
            ShowPlayerLevel(step.Level + 1);
            SetExperienceFill(0);
        }

        // Has to come last: it removes the step and so releases the next one.
        UIHandle.Callbacks.OnExperienceStepDisplayed(step);
    }

    private void ShowPlayerLevel(int level)
    {
        _playerLevel.Text = level.ToInvariantString();
        // Must be stored before ShowWaysToGame reads it.
        _shownPlayerLevel = level;
        ShowWaysToGame();
    }

    /// <summary>At the last level nothing more is needed: the dial is full.</summary>
    private static float GetShare(int amount, ExperienceAdditionStep step)
    {
        int needed = step.ExperienceNeededForNextLevel;
        // 30 of 120 gives 0.25, and 150 of 120 stops at 1. Zero needed is caught before the
        // division.
        return needed > 0 ? (float)Math.Min(amount, needed) / needed : 1;
    }

    private void SetExperienceFill(float fill)
    {
        _experienceFill.FillAmount = fill;
        // The knob goes round with the fill: 0.25 turns it by -90 degrees.
        _experienceDialKnob.LocalAngles = new(0, 0, fill * -360);
    }

    private async Task PlayDialSound(CancellationToken ct)
    {
        await Wait.Seconds(FILL_DELAY, ct);
        this.InvokeRepeating(
            TICK_INTERVAL.Seconds(), () => SoundsController.Play(_progressIncreaseClip, 1, 1, ISoundsController.Source.FX1), TICK_COUNT);
    }
}
