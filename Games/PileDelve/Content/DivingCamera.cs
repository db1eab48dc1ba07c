namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hangs on what carries it like on a rubber band: a fall runs ahead of the picture, a landing is caught softly.</summary>
public sealed class DivingCamera : Component
{
    private const float Pull = 13, LeanPerUnit = 1.6f, MostLean = 3.5f;
    private const float ShadowReach = 7.5f, ShadowBelow = 1.5f;

    private float height;
    private Vector3 seat, angles;

    protected override void OnStarted()
    {
        (seat, angles) = (Transform.LocalPosition, Transform.LocalAngles);
        height = Carrier.Position.Y;
    }

    protected override void OnLateUpdate()
    {
        float goal = Carrier.Position.Y;
        height = float.Lerp(goal, height, MathF.Exp(-Pull * Clock.Delta));
        float behind = height - goal;
        Transform.LocalPosition = seat + new Vector3(0, behind, 0);
        Transform.LocalAngles = angles + new Vector3(Math.Clamp(behind * LeanPerUnit, -MostLean, MostLean), 0, 0);
        var mood = Stage.Current.Mood;
        (mood.ShadowReach, mood.ShadowCentre) = (ShadowReach, new(0, height - ShadowBelow, 0));
    }

    private Transform Carrier => Transform.Parent!;
}
