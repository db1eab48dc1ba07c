/*
 * Lifts its object along the absolute value of a sine, up from the place kept at creation and back
 * to it.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bounces on the spot, to be noticed.</summary>
public sealed class Bobbing : Component
{
    private Vector3 place;

    public float Height { get; init; } = .28f;
    public float PerSecond { get; init; } = 1.6f;

    protected override void OnCreated() => place = Transform.LocalPosition;

    /// <summary>
    /// At 1.6 bounces a second, one takes .625 s and peaks halfway.
    /// </summary>
    protected override void OnUpdate() =>
        Transform.LocalPosition = place + new Vector3(0, MathF.Abs(MathF.Sin(Clock.Time * PerSecond * MathF.PI)) * Height, 0);
}
