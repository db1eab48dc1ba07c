/*
 * Lets dust rise only while the runner moves forward along z faster than a set pace.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Little clouds behind the heels of somebody who runs.</summary>
internal sealed class RunnerDust : Component
{
    private const float Slowest = 2;

    private float last;

    public required TitanDashCharacterVisuals Runner { get; init; }
    public required Particles Dust { get; init; }

    protected override void OnUpdate()
    {
        float place = Runner.Transform.Position.Z;
        // With frames of .02 seconds, more than .04 must be gained since the last one.
        Dust.IsEmitting = place - last > Slowest * Clock.Delta;
        last = place;
    }
}
