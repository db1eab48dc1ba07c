namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Hangs so far behind the wing that all of it is seen, and looks down past it. Whoever flies has to find the chute again: it goes round him until
/// the chute is in the picture, beside him, if he can reach it.
/// </summary>
internal sealed class GlidingCamera : Component
{
    private const float Behind = 10.4f, Above = 5.4f, LookAhead = 17, LookBelow = 7.6f;

    /// <summary>So near to the sea one looks along it, and not at bare water.</summary>
    private const float Low = 3, High = 18, AlongTheSea = -1;

    private const float Turn = 4.5f, LeanPerDegree = .5f, MostLean = 16, FieldOfView = 50, WiderWithTime = 6;

    /// <summary>Degrees from the middle of the picture to the chute, and from his way to ours: beyond nobody would know where he flies.</summary>
    private const float Beside = 9, MostRound = 22, RoundPace = 4.5f;

    private Vector3 heading = Vector3.UnitZ;
    private float lean, time, round;

    public required Slider Racer { get; init; }
    public required VirtualCamera Shot { get; init; }
    public required BackToChute Back { get; init; }

    /// <summary>On which side of him the chute is seen.</summary>
    public bool IsChuteRight { get; private set; }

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
        if (Back.Goal is { } chute)
            LookRound(Angles3.Difference(Degrees(heading), Degrees(chute - Racer.CharacterWorldPosition)));
        else round = round.Nearing(0, RoundPace);
        Place();
        SplineFollowerCamera.Shade(Racer.CharacterWorldPosition + Transform.Forward * 10);
    }

    /// <param name="chute">Degrees from his way to it.</param>
    private void LookRound(float chute)
    {
        IsChuteRight = chute > round;
        round = round.Nearing(Math.Clamp(chute - (IsChuteRight ? Beside : -Beside), -MostRound, MostRound), RoundPace);
    }

    private void Place()
    {
        var forward = Vector3.Transform(heading, Angles3.ToRotation(0, round, 0));
        Shot.FollowOffset = Vector3.UnitY * Above - forward * Behind;
        float high = Math.Clamp((Racer.CharacterWorldPosition.Y - Low) / (High - Low), 0, 1);
        var seen = forward * LookAhead - Vector3.UnitY * float.Lerp(AlongTheSea, LookBelow, high);
        Transform.Rotation = Angles3.Look(seen - Shot.FollowOffset) * Angles3.ToRotation(0, 0, lean);
        Shot.FieldOfView = FieldOfView + MathF.Min(time, 1) * WiderWithTime;
    }

    private static float Degrees(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
