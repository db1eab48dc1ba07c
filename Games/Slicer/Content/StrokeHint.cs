namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The white cut that the showing hand leaves behind, from where it took hold to the tip of its finger.</summary>
internal sealed class StrokeHint : Component
{
    private const float Thick = 15;

    /// <summary>From the middle of the hand to its fingertip.</summary>
    private static readonly Vector2 Tip = new(-16, 78);

    private Vector2 start;

    public required RectTransform Hand { get; init; }

    protected override void OnStarted() => start = Hand.AnchoredPosition;

    protected override void OnLateUpdate()
    {
        var line = (RectTransform)Transform;
        var way = Hand.AnchoredPosition - start;
        line.AnchoredPosition = start + Tip + way / 2;
        line.SizeDelta = new(way.Length(), Thick);
        line.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }
}
