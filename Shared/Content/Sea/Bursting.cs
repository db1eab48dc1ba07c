/*
 * Scales its object up and then flat once started, and destroys it at the end, so whoever adds it
 * has nothing to clear away.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Springs open to a size, flattens and is gone.</summary>
public sealed class Bursting : Component
{
    /// <summary>
    /// Share of Seconds spent growing: of .6 seconds, .33 open and .27 flatten.
    /// </summary>
    private const float Opening = .55f;

    public required float To { get; init; }
    public required float Seconds { get; init; }

    protected override void OnStarted() => Tweens.Sequence()
        .Append(Transform.TweenScale(To, Seconds * Opening).Ease(Ease.OutQuad))
        .Append(Transform.TweenScale(new System.Numerics.Vector3(To * 1.15f, 0, To * 1.15f), Seconds * (1 - Opening)).Ease(Ease.InQuad))
        .Call(Object.Destroy);
}
