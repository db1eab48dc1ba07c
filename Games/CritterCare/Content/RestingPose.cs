namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>A pet of the player that rests comes round to us. Whoever runs, digs or fights looks where he does it.</summary>
public sealed class RestingPose : Component
{
    private const float Patience = .25f, MostRest = .6f, Pace = 10;

    /// <summary>Degrees from us.</summary>
    private const float Aside = 24;

    /// <summary>A mere thought of setting out, as pets have it all the time, turns nobody round.</summary>
    private const float Restless = 3;

    private float _rested, _facing;

    public required PetBehavior Pet { get; init; }

    private bool IsResting => Pet._agent.Destination is null && Pet._animator.StateOf() is "Idle" or Critters.Cheer;

    protected override void OnStarted() => _facing = Pet.Transform.Angles.Y;

    protected override void OnUpdate()
    {
        _rested = Pet.IsFighting ? 0 : Math.Clamp(_rested + (IsResting ? Clock.Delta : -Restless * Clock.Delta), 0, MostRest);
        float heading = Pet.Transform.Angles.Y, wanted = heading;
        var camera = OutputCamera.Main;
        if (_rested > Patience && camera != null)
        {
            var way = camera.Transform.Position - Pet.Transform.Position;
            float turn = Angles3.Difference(heading, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
            wanted += MathF.CopySign(MathF.Max(MathF.Abs(turn) - Aside, 0), turn);
        }

        _facing += Angles3.Difference(_facing, wanted) * Clock.Share(Pace);
        Transform.LocalAngles = new(0, _facing - heading, 0);
    }
}
