/*
 * Rescales its object each frame from a growing base size and two sine waves.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A flame that grows, and licks about.</summary>
internal sealed class Flickering : Component
{
    private float since;

    public required float Size { get; init; }
    public float Phase { get; init; }
    public float GrowSeconds { get; init; } = 1.3f;

    protected override void OnUpdate()
    {
        since += Clock.Delta;
        // Growth is linear and then stays at 1: with 1.3 seconds, half the size is reached after
        // .65. Phase keeps flames from moving in step.
        float size = Size * MathF.Min(since / GrowSeconds, 1), t = Clock.Time * 9 + Phase;
        Transform.LocalScale = new(size * (1 + .10f * MathF.Sin(t * 1.3f)), size * (1 + .18f * MathF.Sin(t)), size);
    }
}
