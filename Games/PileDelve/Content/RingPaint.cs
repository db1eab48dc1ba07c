namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Paints a soft segment in the hue of its ring.</summary>
public sealed class RingPaint : Component
{
    public required MeshRenderer Rend { get; init; }

    /// <summary>From one ring to the next.</summary>
    public required float Step { get; init; }

    protected override void OnStarted()
    {
        if (TowerLook.Of(Rend.SharedMaterial) is not { } look) return;
        float depth = -Transform.Parent!.LocalPosition.Y;
        Rend.SharedMaterial = look.Shade((int)MathF.Round(depth / Step), Object.SiblingIndex);
    }
}
