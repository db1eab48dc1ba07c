/*
 * Plays each gain of experience on the bar as one or more steps. A step added to
 * ExperienceAdditionSteps runs OnExperienceFillChanged, which fills the bar through
 * OpenExperiencePopupAsync and then reports the step through the callbacks. A step that levels up
 * empties the bar for the one after it; when no more steps are left, ShowStatus sets the bar and
 * the text to the player's actual status.
 */
namespace Quandrel.Home.MainButtons;

using Quandrel.Application.Experience;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The experience bar: it fills level by level, and says when it has shown a step.</summary>
public sealed partial class MainButtonsUIRoot
{
    private const string MaximumLevel = "Max";
    private const int StartParticles = 20, LevelUpParticles = 100;
    private const float StartSeconds = 0.75f, FillSeconds = 1;

    public required Image _experienceFill;
    public required Label _levelText;

    /// <summary>Hidden while its stars fly; has a group of its own.</summary>
    public required RectTransform _experienceIcon;
    public required SparksFace _levelIndicatorReceivingParticles, _experienceIconStartParticles;

    private void InitExperience()
    {
        Follow(UIHandle.ExperienceAdditionSteps.ObserveAdd(), added => OnExperienceFillChanged(added.Value, DestroyToken).Forget());
        Follow(UIHandle.CelebratedLevel, _ => ShowStatus());
    }

    private void ShowStatus()
    {
        var status = UIHandle.PlayerExperienceStatus.CurrentValue;
        _experienceFill.FillAmount = status.Fill;
        UpdateLevelText(status.Level, status.IsMaximumLevel);
    }

    private void UpdateLevelText(int level, bool isMaximumLevel) => _levelText.Text = isMaximumLevel ? MaximumLevel : level.ToInvariantString();

    private async Task OnExperienceFillChanged(ExperienceAdditionStep step, CancellationToken ct)
    {
        // The stars and their wait of 0.75 seconds come once per gain; later steps go straight on
        // to the bar.
        if (step.First) await AnimateExperience(ct);
        // "Max" is held back until the bar has filled: OpenExperiencePopupAsync sets the text
        // again at its end.
        UpdateLevelText(step.Level, isMaximumLevel: false);
        int needed = step.ExperienceNeededForNextLevel;
        // Both amounts are capped, so the bar can't overfill: with 100 needed, a new total of 130
        // fills it to 1, not 1.3.
        await OpenExperiencePopupAsync(
            step.Level, step.IsMaximumLevel, Math.Min(step.StartingAmount, needed), Math.Min(step.NewTotal, needed), needed, step.LevelUp, ct);
        UIHandle.Callbacks.OnExperienceStepDisplayed(step);
        if (step.LevelUp || UIHandle.ExperienceAdditionSteps.Count > 0) return;      // the next level follows
        ShowStatus();       // two gains at once cut each other short
        _experienceIcon.Object.Require<CanvasGroup>().TweenFade(1, StartSeconds);
    }

    private Task AnimateExperience(CancellationToken ct)
    {
        _experienceIconStartParticles.Emit(StartParticles);
        var icon = _experienceIcon.Object.Require<CanvasGroup>();
        // A fade-in left from an earlier gain would bring the icon back while its stars fly.
        Tweens.Kill(icon);
        icon.Alpha = 0;
        return Tweens.Sequence().Wait(StartSeconds).ToTask(ct);
    }

    private async Task OpenExperiencePopupAsync(
        int level, bool isMaximumLevel, int expOld, int endValue, int neededValue, bool showLevelUpAnimation, CancellationToken ct)
    {
        _experienceFill.FillAmount = Share(expOld, neededValue);
        await AnimateFillAmount(Share(endValue, neededValue), ct);
        if (showLevelUpAnimation) OnNextLevelReached();
        UpdateLevelText(level, isMaximumLevel);
    }

    private Task AnimateFillAmount(float newValue, CancellationToken ct) =>
        _experienceFill.TweenFill(newValue, FillSeconds).Ease(Ease.OutCirc).ToTask(ct);

    private void OnNextLevelReached()
    {
        _levelIndicatorReceivingParticles.Emit(LevelUpParticles);
        // The next step belongs to a new level, so the bar must not stay full.
        _experienceFill.FillAmount = 0;
    }

    /// <summary>Where nothing more is needed, the bar is full.</summary>
    private static float Share(int value, int needed) => needed > 0 ? (float)value / needed : 1;
}
