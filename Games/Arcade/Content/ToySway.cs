/*
 * Turns the model with a sine of real time and lifts it for a moment after its button changes.
 */
namespace Quandrel.Arcade.Content;

using Quandrel.Runtime;

/// <summary>A toy shows itself from both sides, and hops when it is touched.</summary>
public sealed class ToySway : Component
{
    private const float Degrees = 24, Period = 5, Hop = 34, HopSeconds = .3f;

    private float phase;

    public required Button Button { get; init; }
    public required ModelView View { get; init; }

    /// <summary>
    /// Toys at different x swing out of step: 100 further along is 1 radian ahead.
    /// </summary>
    protected override void OnEnabled() => phase = Transform.Position.X * .01f;

    protected override void OnUpdate()
    {
        // The hop peaks at 34 after .15 seconds and ends after .3.
        float turn = MathF.Sin(Clock.RealTime * MathF.Tau / Period + phase) * Degrees, since = Button.SinceChange / HopSeconds;
        View.Stage.Transform.LocalAngles = View.Angles with { Y = turn };
        View.Stage.Transform.LocalPosition = new(0, since < 1 ? MathF.Sin(since * MathF.PI) * Hop : 0, 0);
    }
}
