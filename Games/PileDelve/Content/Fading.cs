namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Shrinks and destroys its object after a while.</summary>
public sealed class Fading : Component
{
    public required float After { get; init; }

    public float Shrinking { get; init; } = 0.5f;

    protected override void OnStarted() =>
        Tweens.Sequence().Wait(After).Append(Transform.TweenScale(0, Shrinking)).OnComplete(Object.Destroy).For(this);
}
