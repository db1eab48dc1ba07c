namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hangs behind the wing and looks down past it, to where one could land.</summary>
internal sealed class GlidingCamera : Component
{
    private const float Behind = 6.6f, Above = 3.4f, LookAhead = 17, LookBelow = 6.5f, Turn = 4.5f, LeanPerDegree = .5f, MostLean = 16;
    private const float FieldOfView = 50, WiderWithTime = 6;

    public required Slider Racer { get; init; }
    public required VirtualCamera Shot { get; init; }

    /// <summary>Who flies wants to see the chute: so far ahead of him it is looked for, and the view turns towards it by so much at most.</summary>
    private const float ChuteAhead = 70, MostRound = 160, RoundPace = 3;

    /// <summary>From beside him the wing would hide his face, unless one looks in below it.</summary>
    private const float BelowWing = 1.5f, LevelLook = 3.1f, Sideways = 70;

    private Vector3 heading = Vector3.UnitZ;
    private float lean, time, round;

    protected override void OnLateUpdate()
    {
        if (!Racer.IsFlying)
        {
            (heading, time, lean, round) = (Racer.Heading with { Y = 0 }, 0, 0, 0);
            if (Racer.IsSliding) Place();
            return;
        }

        time += Clock.Delta;
        float turned = Angles3.Difference(Degrees(heading), Degrees(Racer.Heading));
        heading = Vector3.Normalize(heading.Nearing(Racer.Heading with { Y = 0 }, Turn));
        lean = lean.Nearing(Math.Clamp(-turned * LeanPerDegree, -MostLean, MostLean), Turn);
        if (Racer._follower.Spline is { } way)
        {
            var chute = way.At(MathF.Min(1, (float)Racer._follower.Percent + ChuteAhead / way.Length)).Position - Racer.CharacterWorldPosition;
            round = round.Nearing(Math.Clamp(Angles3.Difference(Degrees(heading), Degrees(chute)), -MostRound, MostRound), RoundPace);
        }

        Place();
        SplineFollowerCamera.Shade(Racer.CharacterWorldPosition + heading * 10);
    }

    private void Place()
    {
        var racer = Racer.CharacterWorldPosition;
        float beside = MathF.Min(MathF.Abs(round) / Sideways, 1);
        var forward = Vector3.Transform(heading, Angles3.ToRotation(0, round, 0));
        Transform.Position = racer - forward * Behind + Vector3.UnitY * float.Lerp(Above, BelowWing, beside);
        var seen = racer + forward * LookAhead - Vector3.UnitY * float.Lerp(LookBelow, LevelLook, beside);
        Transform.Rotation = Angles3.Look(seen - Transform.Position) * Angles3.ToRotation(0, 0, lean);
        Shot.FieldOfView = FieldOfView + MathF.Min(time, 1) * WiderWithTime;
    }

    private static float Degrees(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
