/*
 * Builds one task card: a text above a progress bar, a reward at the right end, and a
 * GameTaskBehaviour that holds references to these parts. The milestone bar uses Build as a
 * template, so each call has to make a fresh card that shares no objects with another. Reward
 * supplies both the picture and the target for the icons that fly to it.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;

/// <summary>The task on a card, with the reward it leads to at its end.</summary>
internal static class TaskWidget
{
    public const float Width = 490, Height = 112;

    /// <summary>
    /// The reward stands 6 beyond the card's edge and so takes 118 - 6 = 112 of its width. That is
    /// the right inset of text and bar, which must change along with it.
    /// </summary>
    private const float RewardSize = 118, BarHeight = 30;

    public static SceneObject Build()
    {
        var text = Widgets.Text(RectTransform.Across(1, -14, 48, 30, 112), "", Theme.Plain(36, TextAlign.Left));
        var coins = Widgets.Text(RectTransform.At(Anchor.BottomRight, 8, -14, 118, 44), "", Theme.OnColour(34, Theme.Treat), "Coins");
        var bar = Widgets.Bar(RectTransform.Across(0, 20, BarHeight, 28, 112), 0, Theme.Treat);
        var reward = Reward();
        // An empty layer over the bar, given to the behaviour as the container for the bursts that
        // its spark template makes.
        var sparks = new SceneObject("Sparks", RectTransform.Fill());
        bar.Add(sparks);
        return new SceneObject("Task", RectTransform.At(Anchor.Centre, 0, 0, Width, Height))
        {
            Looks.Card(40), new InvisibleGraphic(), text, bar, reward, coins,
            new GameTaskBehaviour
            {
                _progressIcon = reward.GetInChildren<Image>(includeInactive: true)!,
                _taskTarget = reward.Require<TweenedIconsUITarget>(),
                _taskSliderFillParticleEffect = new Template(static () => new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10))
                {
                    new SparksFace { Burst = 36, Speed = 800, Size = 18 },
                }),
                _taskSliderFillParticleContainer = sparks.Transform,
                _progressSlider = bar.Require<SliderBar>(),
                _progressText = text.Require<Label>(),
                _coinsText = coins.Require<Label>(),
            },
        };
    }

    /// <summary>
    /// Passes itself to Template uncalled, which puts off the next copy; calling it there would
    /// recurse without end. The extension is given the same icon rect as the target.
    /// </summary>
    private static SceneObject Reward()
    {
        var icon = new Image { Sprite = "Chest", Shadow = 0.3f };
        var reward = new SceneObject("Reward", RectTransform.At(Anchor.Right, 6, 6, RewardSize, RewardSize))
        {
            new SceneObject("Icon", RectTransform.Fill()) { icon },
            new TweenedIconsUITarget
            {
                _counterTemplate = new Template(Reward),
                _iconTemplate = new Template(static () => Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 84, 84), "Star")),
                _flyTargetLocation = icon.Rect,
            },
        };
        reward.Add(new TweenedIconsUITargetIconExtension { _icon = icon.Rect });
        return reward;
    }
}
