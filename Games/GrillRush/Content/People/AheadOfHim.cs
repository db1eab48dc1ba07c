namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Lets the guiding arrow lie well before the player's feet, but in the picture, and never beyond the place that it leads to. From the street it
/// leads through the door.
/// </summary>
internal sealed class AheadOfHim : Component
{
    private const float PerSecond = 10, Farthest = 2.9f, Nearest = 1, Step = .3f, Tip = .35f, BeforeGoal = .9f;

    private static readonly Vector3 BehindDoor = FloorPlan.Entrance + Vector3.UnitZ;

    private float at = Farthest;

    public required WaypointGuideCompass Compass { get; init; }

    protected override void OnLateUpdate()
    {
        var needle = Transform.Parent!;
        var (from, ahead) = (needle.Position, Vector3.UnitZ);
        float wanted = Farthest;
        if (Compass.Goal is { } goal)
        {
            bool isDoorBetween = from.Z < FloorPlan.South && goal.Z > FloorPlan.South;
            if (isDoorBetween) ahead = Vector3.Normalize(needle.ToLocalDirection((BehindDoor - from) with { Y = 0 }));
            else wanted = MathF.Min(Farthest, Vector3.Distance(from, goal) - BeforeGoal);
        }

        while (wanted > Nearest && !WayOut.IsSeen(needle.ToWorld(ahead * (wanted + Tip)))) wanted -= Step;
        at = at.Nearing(MathF.Max(wanted, Nearest), PerSecond);
        Transform.LocalPosition = ahead * at;
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(ahead.X, ahead.Z));
    }
}
