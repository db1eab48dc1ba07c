namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>Turns a head towards what it looks at, as far as a neck allows; its own place means straight ahead.</summary>
public sealed class Glance : Component
{
    private const float Most = 55, Pace = 6;

    private float _turn;

    public required Transform Head { get; init; }
    public required Transform Goal { get; init; }

    protected override void OnLateUpdate()
    {
        var way = Transform.ToLocalDirection(Goal.Position - Transform.Position);
        float wanted = way.LengthSquared() < .05f ? 0 : Math.Clamp(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, -Most, Most);
        _turn = _turn.Nearing(wanted, Pace);
        Head.LocalRotation *= Angles3.ToRotation(0, _turn, 0);
    }
}
