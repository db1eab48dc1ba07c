namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hangs so far behind the wing that all of it is seen, and looks down past it, to where one could land.</summary>
internal sealed class GlidingCamera : Component
{
    private const float Behind = 8.8f, Above = 4.4f, LookAhead = 17, LookBelow = 7, Turn = 4.5f, LeanPerDegree = .5f, MostLean = 16;
    private const float FieldOfView = 50, WiderWithTime = 6;

    public required Slider Racer { get; init; }
    public required VirtualCamera Shot { get; init; }

    /// <summary>
    /// Who flies wants to see the chute: where he may come down in it, or else so far ahead of him. The view only glances towards it, or nobody
    /// would know where he flies and what his finger does.
    /// </summary>
    private const float ChuteAhead = 70, Glance = .6f, MostRound = 29, RoundPace = 3;

    private Vector3 heading = Vector3.UnitZ;
    private float lean, time, round;
    private BackToChute? back;

    /// <summary>The shot sticks to him, so that he stays in the picture on its way from the chute.</summary>
    protected override void OnStarted() => (Shot.Follow, Shot.Damping) = (Racer._character, 0);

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
            if (back == null) back = Scenes.Find<BackToChute>();
            var goal = (back == null ? null : back.Place) ?? way.At(MathF.Min(1, (float)Racer._follower.Percent + ChuteAhead / way.Length)).Position;
            var chute = goal - Racer.CharacterWorldPosition;
            round = round.Nearing(Math.Clamp(Angles3.Difference(Degrees(heading), Degrees(chute)) * Glance, -MostRound, MostRound), RoundPace);
        }

        Place();
        SplineFollowerCamera.Shade(Racer.CharacterWorldPosition + heading * 10);
    }

    private void Place()
    {
        var forward = Vector3.Transform(heading, Angles3.ToRotation(0, round, 0));
        Shot.FollowOffset = Vector3.UnitY * Above - forward * Behind;
        var seen = forward * LookAhead - Vector3.UnitY * LookBelow;
        Transform.Rotation = Angles3.Look(seen - Shot.FollowOffset) * Angles3.ToRotation(0, 0, lean);
        Shot.FieldOfView = FieldOfView + MathF.Min(time, 1) * WiderWithTime;
    }

    private static float Degrees(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
