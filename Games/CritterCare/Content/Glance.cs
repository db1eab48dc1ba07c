namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>
/// Turns a head a little towards what it looks at. Its own place means straight ahead, and so does what is behind it: no face is lost to a look
/// over the shoulder.
/// </summary>
public sealed class Glance : Component
{
    private const float Most = 32, Behind = 115, Pace = 6;

    private float _turn;

    public required Transform Head { get; init; }
    public required Transform Goal { get; init; }

    /// <summary>Degrees by which it is held up, wherever it looks.</summary>
    public float Lift { get; init; }

    protected override void OnLateUpdate()
    {
        var way = Transform.ToLocalDirection(Goal.Position - Transform.Position);
        float aside = way.LengthSquared() < .05f ? 0 : MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        float wanted = MathF.Abs(aside) > Behind ? 0 : Math.Clamp(aside, -Most, Most);
        _turn = _turn.Nearing(wanted, Pace);
        Head.LocalRotation *= Angles3.ToRotation(-Lift, _turn, 0);
    }
}
