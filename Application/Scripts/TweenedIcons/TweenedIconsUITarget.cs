/*
 * Lets icons fly into a counter, using a copy that lives for one flight. Clone builds the copy
 * under the asking screen, lays it over the original and returns the target on it; the caller
 * awaits TweenIcons on that copy and then disposes it. TweenIcons sets up the extensions on its
 * object, has AnimateIcons build the flight, and runs both together. The flight in turn tells the
 * extensions of each stage.
 */
namespace Quandrel.Application.TweenedIcons;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>
/// A counter into which icons fly: they burst out in a ring, then rush one after the other in an arc to the counter's icon. The
/// flight is played by a copy of the counter, which is built anew and takes over how the original looks.
/// </summary>
public sealed class TweenedIconsUITarget : Component, ITweenedIconsTarget, ITweenedIconsTargetClone
{
    private const float SPLASH_STAGGER = 0.02f;

    /// <summary>Builds the same counter once more, with a target on its root.</summary>
    public required Template _counterTemplate;
    public required Template _iconTemplate;
    public required RectTransform _flyTargetLocation;
    public int _maxIconCount = 20;
    public float _splashDuration = 0.3f;
    public float _splashScale = 1.2f;
    public float _splashRadiusMin = 25;
    public float _splashRadiusMax = 150;
    public float _flyDelay;
    public float _flyDuration = 0.5f;
    public float _flyScale = 1;
    public float _flyStaggerDelay;
    /// <summary>
    /// Quick at first and slow at the end: at half the time, 0.875 of the way is done.
    /// </summary>
    public Func<float, float> _splashAnimationCurve = static t => 1 - (1 - t) * (1 - t) * (1 - t);

    public ITweenedIconsTargetClone Clone(RectTransform parent)
    {
        var copy = _counterTemplate.Create(parent.Object);
        // The look is copied first and the copy switched on after, because CounterLook leaves the
        // root's active state alone.
        CounterLook.Copy(Object, copy);
        copy.SetActive(true);
        var (rect, own) = ((RectTransform)copy.Transform, (RectTransform)Transform);
        rect.AnchorPoint = Vector2.Zero;
        rect.SizeDelta = own.Size;
        // Dividing by the parent's scale cancels it out: an original at scale 2 under a parent at
        // 4 gets 0.5, which shows as 2 again.
        copy.Transform.LocalScale = own.Scale / parent.Scale;
        copy.Transform.Position = own.Position;
        // Needs a generator on both sides. The search in the original includes inactive objects,
        // and the first one found serves all generators of the copy.
        if (copy.GetInChildren<SoundGeneratorBehaviour>() is not null
            && Object.GetInChildren<SoundGeneratorBehaviour>(includeInactive: true) is { } sounds)
            foreach (var generator in copy.GetAllInChildren<SoundGeneratorBehaviour>(includeInactive: true)) generator.SetupFromOther(sounds);
        return copy.Require<TweenedIconsUITarget>();
    }

    public async Task TweenIcons(SceneObject parent, Vector2 fromScreenPosition, int fromAmount, int toAmount, CancellationToken ct)
    {
        // Without a canvas there is no scale to convert screen positions with, so it leaves before
        // any extension is set up.
        if (Object.GetInParents<Canvas>() is not { } canvas)
        {
            Log.Warning("Unable to find canvas for tweened icons");
            return;
        }

        var toScreenPosition = _flyTargetLocation.ScreenRect.Centre;
        var extensions = new List<ITweenedIconsTargetExtension>();
        Object.GetAll(extensions);
        // Done even if the amounts are equal, so that the extensions still get to show the amount.
        foreach (var extension in extensions) extension.Setup(fromScreenPosition, toScreenPosition, fromAmount, toAmount);
        if (fromAmount == toAmount) return;     // no icon would arrive, and the counting waits for the first

        // Filled by AnimateIcons as it goes, so the finally block can destroy the icons even after
        // a cancellation or an exception. They hang on the given parent and not on the copy, so
        // disposing the copy would not remove them.
        var icons = new List<SceneObject>();
        try
        {
            // Widened to long before subtracting, since two ints can lie further apart than an int
            // holds: from -2,000,000,000 to 2,000,000,000 is 4,000,000,000.
            var flight = AnimateIcons(
                parent, icons, extensions, fromScreenPosition, toScreenPosition, Math.Abs((long)toAmount - fromAmount), canvas.ScaleFactor);
            // Animate is called on the extensions before the flight's task is taken, so
            // CountingExtension has cleared its flag by the time an icon lands. A count that
            // outlasts the flight is still awaited.
            await Wait.All([.. extensions.Select(extension => extension.Animate(ct)), flight.ToTask(ct)]);
        }
        finally
        {
            foreach (var icon in icons) icon.Destroy();
        }
    }

    void IDisposable.Dispose()
    {
        // The copy hangs under the asking screen and may already have been destroyed along with
        // it.
        if (!IsDestroyed) Object.Destroy();
    }

    private Sequence AnimateIcons(
        SceneObject parent, List<SceneObject> icons, List<ITweenedIconsTargetExtension> extensions, Vector2 from, Vector2 to,
        long difference, float scaleFactor)
    {
        var flight = Tweens.Sequence();
        flight.CallAt(0, () => extensions.ForEach(static e => e.OnParentAnimationSplashStart()));
        flight.CallAt(_splashDuration, () => extensions.ForEach(static e => e.OnParentAnimationSplashEnd()));
        flight.CallAt(_splashDuration + _flyDelay, () => extensions.ForEach(static e => e.OnParentAnimationFlyStart()));
        // Turns screen positions into canvas units: at a scale factor of 2, 400 becomes 200.
        var (start, end) = (from / scaleFactor, to / scaleFactor);
        // One icon for each unit of difference, up to the limit: with a limit of 20, a change of 5
        // gives 5 icons and one of 300 gives 20. The direction does not matter, as the difference
        // comes in without a sign.
        int count = (int)Math.Min(_maxIconCount, difference);
        for (int i = 0; i < count; i++)
        {
            // Each burst lasts a little longer than the one before: from 0.3 the first takes 0.32
            // and the second 0.34. Since the flight starts when the burst ends, the icons leave
            // one after the other even with a _flyStaggerDelay of 0.
            _splashDuration += SPLASH_STAGGER;
            var icon = _iconTemplate.Create(parent);
            icons.Add(icon);
            var rect = (RectTransform)icon.Transform;
            rect.AnchorPoint = Vector2.Zero;
            rect.AnchoredPosition = start;
            var burst = start + RandomDirection() * Dice.Range(_splashRadiusMin, _splashRadiusMax);
            flight.Insert(0, rect.TweenScale(_splashScale, _splashDuration).Ease(Ease.OutBack));
            flight.Insert(0, rect.TweenAnchored(burst, _splashDuration).Ease(_splashAnimationCurve));

            float fly = _splashDuration + _flyDelay + _flyStaggerDelay * i;
            flight.Insert(fly, rect.TweenScale(_flyScale, _flyDuration));
            // X slows down towards the end while Y speeds up, and this difference bends the path
            // into an arc.
            flight.Insert(fly, rect.TweenAnchoredX(end.X, _flyDuration).Ease(Ease.OutQuad));
            flight.Insert(fly, rect.TweenAnchoredY(end.Y, _flyDuration).Ease(Ease.InQuad));
            // The impact of the first icon is what CountingExtension waits for. The icon is only
            // hidden here, since TweenIcons destroys them all at the end.
            flight.Call(() =>
            {
                extensions.ForEach(static e => e.OnParentAnimationFlyImpact());
                icon.SetActive(false);
            });
        }

        flight.Call(() => extensions.ForEach(static e => e.OnParentAnimationFlyEnd()));
        return flight;
    }

    /// <summary>
    /// Gives a vector of length 1 at an even random angle, which the caller stretches to the
    /// radius. SinCos returns the sine first, hence y before x.
    /// </summary>
    private static Vector2 RandomDirection()
    {
        var (y, x) = MathF.SinCos(Dice.Range(0, MathF.Tau));
        return new(x, y);
    }
}
