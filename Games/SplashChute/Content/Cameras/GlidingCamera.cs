namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hangs behind the wing and looks down past it, to where one could land.</summary>
internal sealed class GlidingCamera : Component
{
    private const float Behind = 6.6f, Above = 2.6f, LookAhead = 17, LookBelow = 4.2f, Turn = 4.5f, LeanPerDegree = .5f, MostLean = 16;
    private const float FieldOfView = 50, WiderWithTime = 6;

    public required Slider Racer { get; init; }
    public required VirtualCamera Shot { get; init; }

    private Vector3 heading = Vector3.UnitZ;
    private float lean, time;

    protected override void OnLateUpdate()
    {
        if (!Racer.IsFlying)
        {
            (heading, time, lean) = (Racer.Heading with { Y = 0 }, 0, 0);
            if (Racer.IsSliding) Place();
            return;
        }

        time += Clock.Delta;
        float turned = Angles3.Difference(Degrees(heading), Degrees(Racer.Heading));
        heading = Vector3.Normalize(heading.Nearing(Racer.Heading with { Y = 0 }, Turn));
        lean = lean.Nearing(Math.Clamp(-turned * LeanPerDegree, -MostLean, MostLean), Turn);
        Place();
        SplineFollowerCamera.Shade(Racer.CharacterWorldPosition + heading * 10);
    }

    private void Place()
    {
        var racer = Racer.CharacterWorldPosition;
        Transform.Position = racer - heading * Behind + Vector3.UnitY * Above;
        var seen = racer + heading * LookAhead - Vector3.UnitY * LookBelow;
        Transform.Rotation = Angles3.Look(seen - Transform.Position) * Angles3.ToRotation(0, 0, lean);
        Shot.FieldOfView = FieldOfView + MathF.Min(time, 1) * WiderWithTime;
    }

    private static float Degrees(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
