namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Hangs on what carries it like on a rubber band: a fall runs ahead of the picture, a landing is caught softly. When it is lifted at
/// the end it keeps looking down at the goal and comes closer.
/// </summary>
public sealed class DivingCamera : Component
{
    private const float Pull = 13, Approach = 7, NearerPerUnit = 0.9f, LeanPerUnit = 1.6f, MostLean = 3.5f, TiltPerUnit = 3f;
    private const float ShadowReach = 7.5f, ShadowBelow = 1.5f;

    /// <summary>How many units it moves in upon what it sees.</summary>
    public float Nearer { get; set; }

    private float height, lowest, nearer;
    private Vector3 seat, angles;

    protected override void OnStarted()
    {
        (seat, angles) = (Transform.LocalPosition, Transform.LocalAngles);
        height = lowest = Carrier.Position.Y;
    }

    protected override void OnLateUpdate()
    {
        float goal = Carrier.Position.Y;
        height = height.Nearing(goal, Pull);
        lowest = MathF.Min(lowest, height);
        float behind = height - goal, tilt = (height - lowest) * TiltPerUnit + Math.Clamp(behind * LeanPerUnit, -MostLean, MostLean);
        nearer = nearer.Nearing(Nearer, Approach);
        Transform.LocalAngles = angles + new Vector3(tilt, 0, 0);
        Transform.LocalPosition = seat + new Vector3(0, behind, 0) + Transform.Forward * (nearer + (height - lowest) * NearerPerUnit);
        var mood = Stage.Current.Mood;
        (mood.ShadowReach, mood.ShadowCentre) = (ShadowReach, new(0, height - ShadowBelow, 0));
    }

    private Transform Carrier => Transform.Parent!;
}
