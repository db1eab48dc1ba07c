/*
 * Builds a glowing speck that sways around the place it was given; the phase shifts its path and
 * its pulse, so that several don't move as one.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Drifts about its place, and glows now and then.</summary>
internal sealed class Firefly : Component
{
    private const float Reach = .9f, Lowest = .15f;

    private readonly float phase;
    private Vector3 place;

    private Firefly(float phase) => this.phase = phase;

    public static SceneObject Build(Vector3 place, float phase)
    {
        var halo = HomeTree.Halo.Drawn(0xFFE070);
        (halo.Pass, halo.Opacity) = (DrawPass.Soft, .6f);
        return new("Firefly", place, scale: .09f) { Diner.Puff.Airy(0xFFF3A8), new SceneObject("Halo", default, scale: 2.8f) { halo }, new Firefly(phase) };
    }

    protected override void OnCreated() => place = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        float t = Clock.Time * .35f + phase;
        // Added to the stored place, not to the last position, so it never strays more than .9
        // along x or z.
        Transform.LocalPosition = place + new Vector3(MathF.Sin(t * 1.3f), .35f * MathF.Sin(t * 2.1f), MathF.Cos(t)) * Reach;
        // The factor swings between .15 and 1.15.
        Transform.LocalScale = new(.09f * MathF.Max(Lowest, .65f + .5f * MathF.Sin(t * 4.7f)));
    }
}
