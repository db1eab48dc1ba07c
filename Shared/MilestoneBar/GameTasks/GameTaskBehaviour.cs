/*
 * Binds a widget to one task: Setup copies the task's present state and subscribes to its later
 * progress. A new value starts FillAsync, which waits for the icons' flight and then has
 * SetProgressTo run the bar, with the text following the bar's value. IsAboutToComplete, set when
 * the progress arrives, decides whether the shrinking is appended, and the end of the shrinking
 * sets IsComplete.
 */
namespace Quandrel.Shared.MilestoneBar.GameTasks;

using Quandrel.Application.TweenedIcons;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using R3;

/// <summary>Shows a task: icons fly into its bar, the bar fills, and when the task is done it shrinks away.</summary>
public sealed class GameTaskBehaviour : Component
{
    private const int MOST_CAPSULES = 8;
    private const float SHOW_DURATION = 0.5f, FILL_DURATION = 1.5f, COMPLETE_DURATION = 0.5f;

    public required Image _progressIcon;
    public required TweenedIconsUITarget _taskTarget;
    public required Template _taskSliderFillParticleEffect;
    public required Transform _taskSliderFillParticleContainer;
    public required SliderBar _progressSlider;
    public required Label _progressText;
    public required Label _coinsText;

    private Sequence? _punchTween;

    /// <summary>The task was done at the latest progress; the running animation ends with the widget gone.</summary>
    public bool IsAboutToComplete { get; set; }

    /// <summary>It has shrunk away and can be destroyed.</summary>
    public bool IsComplete { get; set; }

    public void Setup(GameTask task, TweenedIconsUIRenderer tweenedIconsUIRenderer, RectTransform tweenedIconsStartLocation)
    {
        foreach (var sprite in task.TaskSprite) _progressIcon.Sprite = sprite;
        _progressSlider.Min = 0;
        _progressSlider.Max = task.TotalSteps;
        _progressSlider.Value = task.StepsProgress.CurrentValue;
        // Totals from 2 to 8 divide the bar into that many steps; 1 or 9 gives 0.
        if (_progressSlider.Get<BarFace>() is { } bar) bar.Steps = task.TotalSteps is > 1 and <= MOST_CAPSULES ? task.TotalSteps : 0;
        _progressText.Text = task.GetDescriptionForProgress(task.StepsProgress.CurrentValue);
        _coinsText.Text = task.Coins > 0 ? "<sprite name=\"Coin\">" + task.Coins.ToInvariantString() : "";
        // A reactive property repeats its current value on subscription. That one is already shown
        // above, so it is skipped, or Setup would start a fill at once.
        task.StepsProgress.Skip(1).Subscribe(progress =>
        {
            // Set before the fill starts, because SetProgressTo reads it only after the flight.
            IsAboutToComplete = task.IsFinished;
            FillAsync(progress, task, tweenedIconsUIRenderer, tweenedIconsStartLocation, DestroyToken).Forget();
        }).RegisterTo(DestroyToken);
    }

    public void PlayShowAnimation()
    {
        Transform.LocalScale = System.Numerics.Vector3.Zero;
        Transform.TweenScale(1, SHOW_DURATION).Ease(Ease.OutBack);
    }

    public async Task FillAsync(
        int target, GameTask task, TweenedIconsUIRenderer tweenedIconsUIRenderer, RectTransform tweenedIconsStartLocation, CancellationToken ct)
    {
        var from = tweenedIconsStartLocation.ToScreenRect().Centre;
        // The flight counts from what the bar shows now, cut to a whole number: a bar halted at
        // 2.7 counts as 2.
        await tweenedIconsUIRenderer.TweenIcons(from, (int)_progressSlider.Value, _taskTarget, target, ct);
        SetProgressTo(target, task);
    }

    public void SetProgressTo(int value, GameTask gameTask)
    {
        // Ends the earlier sequence so that two don't drive the slider at once; the new one goes
        // on from where the bar stands.
        _punchTween?.Kill();
        _taskSliderFillParticleEffect.Create(_taskSliderFillParticleContainer.Object);
        _punchTween = Tweens.Sequence().Append(_progressSlider.TweenValue(value, FILL_DURATION).Ease(Ease.OutQuad)
            .OnUpdate(() => _progressText.Text = gameTask.GetDescriptionForProgress((int)_progressSlider.Value)));
        // Appended, so it follows the fill: 1.5 seconds of filling, then 0.5 of shrinking before
        // IsComplete is set.
        if (IsAboutToComplete) _punchTween.Append(CreateCompleteAnimation());
    }

    public Tween CreateCompleteAnimation() => Transform.TweenScale(0, COMPLETE_DURATION).Ease(Ease.InBack).OnComplete(() => IsComplete = true);
}
