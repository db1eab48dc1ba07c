namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>Wherever one is on the slope, mist lies in the valley below: the deeper a crown stands, the paler it is.</summary>
public sealed class ValleyMist : Component
{
    private const float BelowEye = 15, Depth = 70;

    private static readonly Rgba Colour = new(0xFF, 0xE4, 0xDC, 145);

    public required Mood Air { get; init; }

    protected override void OnStarted() => (Air.MistDepth, Air.MistColour) = (Depth, Colour);

    protected override void OnLateUpdate() => Air.MistHeight = Stage.Current.Camera.Position.Y - BelowEye;
}
