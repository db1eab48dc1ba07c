namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Swims in a wide bend below the lilies, round the place where it was put.</summary>
public sealed class Koi : Component
{
    private const float Wide = .3f, Long = .8f, Pace = .7f, Height = .015f;

    private Vector3 home;

    public float Phase { get; init; }

    protected override void OnStarted() => home = Transform.LocalPosition + new Vector3(0, Height, 0);

    protected override void OnUpdate()
    {
        var (sin, cos) = MathF.SinCos(Clock.Time * Pace + Phase);
        Transform.LocalPosition = home + new Vector3(cos * Wide, 0, sin * Long);
        Transform.LocalAngles = new(0, MathF.Atan2(-sin * Wide, cos * Long) * 180 / MathF.PI + MathF.Sin(Clock.Time * 6 + Phase) * 9, 0);
    }
}
