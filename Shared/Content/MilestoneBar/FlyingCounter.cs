/*
 * Turns a plain counter into one that icons can fly to, by adding a flight target, a sound source
 * and extensions for icon and amount. The counter must bring an icon and a label of its own: Build
 * looks for them at once, and throws if either is missing.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Counters into which icons fly.</summary>
internal static class FlyingCounter
{
    private const float IconSize = 74;

    /// <summary>
    /// Looks at direct children only and takes the first image that has a sprite, so a background
    /// without one is passed over.
    /// </summary>
    public static Image IconOf(SceneObject counter)
    {
        foreach (var child in counter.Children)
            if (child.Get<Image>() is { Sprite: not null } icon) return icon;
        throw new InvalidOperationException($"\"{counter.Name}\" has no icon.");
    }

    /// <summary>
    /// Unlike IconOf, this also finds a label that is inactive.
    /// </summary>
    public static Label AmountOf(SceneObject counter) =>
        counter.GetInChildren<Label>(includeInactive: true)
        ?? throw new InvalidOperationException($"\"{counter.Name}\" has no amount.");

    /// <param name="makeCounter">Builds the counter, and once more the copy that plays a flight.</param>
    public static SceneObject Build(Func<SceneObject> makeCounter)
    {
        var counter = makeCounter();
        var icon = IconOf(counter);
        counter.Add(new TweenedIconsUITarget
        {
            _counterTemplate = new Template(() =>
            {
                // The copy is a full counter with a template of its own. The recursion ends
                // because the builder runs only when a copy is made.
                var copy = Build(makeCounter);
                copy.Add(new CanvasGroup { BlocksTouches = false });        // taps belong to the counter beneath
                // The sprite is read when an icon is made, not here, so a picture changed
                // meanwhile is the one that flies.
                return copy;
            }),
            _iconTemplate = new Template(() => Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, IconSize, IconSize), icon.Sprite!.Icon)),
            _flyTargetLocation = icon.Rect,
            _flyStaggerDelay = 0.04f,
        });
        counter.Add(new SoundGeneratorBehaviour());
        counter.Add(new TweenedIconsUITargetIconExtension { _icon = icon.Rect });
        counter.Add(new TweenedIconsUITargetAmountTextExtension
        {
            _textField = AmountOf(counter), _useCompactNumberFormat = true, _textUpdateClip = SoundBook.Tick,
        });
        return counter;
    }
}
