namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>Clears the way as soon as everybody has jumped.</summary>
public sealed class Sinking : Component
{
    private const float Depth = 9, Seconds = .5f;

    /// <summary>Seconds after the signal.</summary>
    public required float After { get; init; }

    protected override void OnStarted() => GameManager.ReadyRace += Sink;

    protected override void OnDisabled() => GameManager.ReadyRace -= Sink;

    private void Sink() =>
        Transform.TweenMoveBy(new Vector3(0, -Depth, 0), Seconds).Delay(After).Ease(Ease.InQuad).OnComplete(Object.Destroy);
}
