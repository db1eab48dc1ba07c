/*
 * Moves its object on a path of three sines around the place where it was created, up to .55
 * sideways and in depth, and .33 up or down.
 */
namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>Flies about near its place, as fireflies do.</summary>
internal sealed class Wandering : Component
{
    private const float Reach = .55f, Pace = .5f;

    private System.Numerics.Vector3 place;

    public required float Phase { get; init; }

    /// <summary>
    /// Kept once, or the offsets would add up from frame to frame.
    /// </summary>
    protected override void OnCreated() => place = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        float t = Clock.Time * Pace + Phase;
        Transform.LocalPosition = place + Reach * new System.Numerics.Vector3(MathF.Sin(t * 1.3f), MathF.Sin(t * 2.1f + Phase) * .6f, MathF.Cos(t));
    }
}
