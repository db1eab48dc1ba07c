namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Shrinks after a while, and is gone for good.</summary>
public sealed class Fading : Component
{
    public required float After { get; init; }
    public float Seconds { get; init; } = .5f;

    protected override void OnStarted() =>
        Tweens.Sequence().Wait(After).Append(Transform.TweenScale(0, Seconds)).OnComplete(Object.Destroy).For(this);
}
