namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>A pet that rests turns round to us; before it does anything else it has turned back.</summary>
public sealed class RestingPose : Component
{
    private const float Patience = .5f, Pace = 5, Aside = 24;

    private float _rested, _turn;

    public required PetBehavior Pet { get; init; }

    protected override void OnUpdate()
    {
        _rested = Pet._agent.Destination is null && (Pet.AttackTarget == null || Pet._animator.IsOn(Critters.Won)) ? _rested + Clock.Delta : 0;
        float wanted = 0;
        var camera = OutputCamera.Main;
        if (_rested > Patience && camera != null)
        {
            var way = camera.Transform.Position - Pet.Transform.Position;
            float toUs = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, heading = Pet.Transform.Angles.Y;
            float turn = Angles3.Difference(heading, toUs);
            wanted = turn - MathF.Sign(turn) * MathF.Min(Aside, MathF.Abs(turn));       // a little aside: nobody stares
        }

        _turn = _turn.Nearing(wanted, Pace);
        Transform.LocalAngles = new(0, _turn, 0);
    }
}
