/*
 * Swings its object from the clock alone; differing Phase values keep neighbours out of step.
 */
namespace Quandrel.WallJumping;

using Quandrel.Runtime;

/// <summary>Hangs on a line in the wind.</summary>
public sealed class Fluttering : Component
{
    private const float Degrees = 9, Pace = 2.1f;

    public float Phase { get; init; }

    protected override void OnUpdate()
    {
        float time = Clock.Time * Pace + Phase;
        // Between -4 and 14 degrees about X, up to 3.6 about Z.
        Transform.LocalAngles = new(MathF.Sin(time) * Degrees + 5, 0, MathF.Sin(time * .7f) * Degrees * .4f);
    }
}
