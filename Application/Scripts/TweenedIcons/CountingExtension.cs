/*
 * Shows the old amount until the first icon lands and then counts to the new one with a ticking
 * sound. Setup has to come before Animate, since it stores the amounts. Subclasses supply the
 * sound through Tick and draw the amount in Show.
 */
namespace Quandrel.Application.TweenedIcons;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Counts from the old to the new amount once the first icon has arrived, ticking at most ten times a second.</summary>
public abstract class CountingExtension : Component, ITweenedIconsTargetExtension
{
    private const float SHORTEST_TICK = 0.1f;

    public float _duration = 0.5f;
    public SoundGeneratorBehaviour? _soundGenerator;
    private bool _hasFirstImpact;
    private int _fromAmount;
    private int _toAmount;

    protected abstract SoundClip? Tick { get; }

    public void Setup(Vector2 fromScreenPosition, Vector2 toScreenPosition, int fromAmount, int toAmount)
    {
        (_fromAmount, _toAmount) = (fromAmount, toAmount);
        // A generator that was assigned beforehand is kept. If none is found either, the counting
        // is silent.
        if (_soundGenerator == null) _soundGenerator = Get<SoundGeneratorBehaviour>();
        Show(fromAmount);
    }

    public async Task Animate(CancellationToken ct)
    {
        // Cleared so that an impact of an earlier flight does not start this count. If no icon
        // lands, only a cancellation ends the wait below.
        _hasFirstImpact = false;
        Show(_fromAmount);
        await Wait.Until(() => _hasFirstImpact, ct);
        // Makes the first gap infinite, so the first step may tick at once.
        float lastTick = float.NegativeInfinity;
        await Tweens.Count(_fromAmount, _toAmount, _duration, amount =>
        {
            // Only the sound is held back; the amount is shown at every step.
            if (Tick is { } tick && Clock.RealTime - lastTick > SHORTEST_TICK)
            {
                lastTick = Clock.RealTime;
                if (_soundGenerator != null) _soundGenerator.Play(tick);
            }

            Show(amount);
        }).For(this).ToTask(ct);
    }

    public void OnParentAnimationSplashStart() { }

    public void OnParentAnimationSplashEnd() { }

    public void OnParentAnimationFlyStart() { }

    public void OnParentAnimationFlyImpact() => _hasFirstImpact = true;

    public void OnParentAnimationFlyEnd() { }

    protected virtual void Show(int amount) { }
}
