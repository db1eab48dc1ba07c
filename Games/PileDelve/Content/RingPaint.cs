namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Makes a soft segment a slice of what its ring is, in the hue of that ring.</summary>
public sealed class RingPaint : Component
{
    public required MeshRenderer Rend { get; init; }

    /// <summary>From one ring to the next.</summary>
    public required float Step { get; init; }

    public required RingKind Kind { get; init; }

    /// <summary>So many make a ring.</summary>
    public required int Count { get; init; }

    protected override void OnStarted()
    {
        if (TowerLook.Of(Rend.SharedMaterial) is not { } look) return;
        float depth = -Transform.Parent!.LocalPosition.Y;
        int ring = (int)MathF.Round(depth / Step);
        Rend.SharedMaterial = look.Shade(ring, Object.SiblingIndex);
        Rend.Mesh = RingSets.SliceOf(Kind, look.HueOf(ring), Count);
    }
}
