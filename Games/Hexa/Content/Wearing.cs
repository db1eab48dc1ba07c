namespace Quandrel.HexIsland;

using Quandrel.Runtime;

/// <summary>Wood and stone that nobody picks up goes back into the ground: the island stays tidy, however much is felled.</summary>
public sealed class Wearing : Component
{
    private const float Lies = 2.2f, Seconds = .7f;

    public required Transform Look { get; init; }

    protected override void OnStarted() => Look.TweenScale(0, Seconds).Delay(Lies).Ease(Ease.InQuad).OnComplete(Object.Destroy);
}
