namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Lets somebody turn to the viewer as soon as its object is switched on.</summary>
public sealed class TurningRound : Component
{
    private const float TowardsViewer = 176, Seconds = 0.35f;

    public required Transform Who { get; init; }

    protected override void OnEnabled() => Who.TweenRotate(new System.Numerics.Vector3(0, TowardsViewer, 0), Seconds).Ease(Ease.OutBack);
}
