namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Nobody turns his back on us for long: a pet that rests comes round to us, and whoever fights on the spot is seen from the side at
/// least; a boar, whose snout would reach over its adversary's face, nearly from the front. Who runs looks where he runs, but shows us his
/// flank.
/// </summary>
public sealed class RestingPose : Component
{
    private const float Patience = .25f, MostRest = .6f, RestPace = 9, Pace = 11;

    /// <summary>Degrees from us: at rest, in a fight, a boar in a fight, and running; and by how many a runner turns to us at most.</summary>
    private const float Aside = 24, Profile = 46, Snout = 26, Flank = 105, MostRunning = 60;

    /// <summary>A mere thought of setting out, as pets have it all the time, turns nobody round.</summary>
    private const float Restless = 3;

    /// <summary>So near to each other two who fight are at it, also while they still look for the best place.</summary>
    private const float AtIt = 3.2f;

    private float _rested, _facing;

    public required PetBehavior Pet { get; init; }

    /// <summary>Only those of the player trust us so far.</summary>
    public bool Rests { get; init; } = true;

    protected override void OnStarted() => _facing = Pet.Transform.Angles.Y;

    protected override void OnUpdate()
    {
        bool stands = Pet._agent.Destination is null, fights = Pet.IsFighting;
        float away = fights ? Vector3.Distance(Pet.AttackTarget!.Transform.Position, Pet.Transform.Position) : float.MaxValue;
        stands |= away < AtIt;
        _rested = Rests && !fights ? Math.Clamp(_rested + (stands ? Clock.Delta : -Restless * Clock.Delta), 0, MostRest) : 0;
        float wanted = 0, most = _rested > Patience ? Aside : !stands ? 180 : Rests ? Profile : fights ? Snout : 180;
        var camera = OutputCamera.Main;
        if (camera != null)
        {
            var way = camera.Transform.Position - Pet.Transform.Position;
            float turn = Angles3.Difference(Pet.Transform.Angles.Y, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI);
            wanted = turn - MathF.Sign(turn) * MathF.Min(most, MathF.Abs(turn));
            if (!stands) wanted = MathF.Sign(turn) * Math.Clamp(MathF.Abs(turn) - Flank, 0, MostRunning);
        }

        // Whoever is hit from the other side faces about at once; what we see of him must not spin with that.
        float heading = Pet.Transform.Angles.Y;
        _facing += Angles3.Difference(_facing, heading + wanted) * Clock.Share(_rested > Patience ? RestPace : Pace);
        Transform.LocalAngles = new(0, _facing - heading, 0);
    }
}
