namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Lets the guiding arrow lie well before the player's feet, but in the picture, and not where the place that it leads to is seen near by: there
/// another one hangs. From the street it leads through the door.
/// </summary>
internal sealed class AheadOfHim : Component
{
    private const float PerSecond = 10, Farthest = 2.9f, Nearest = 1, Step = .3f, Tip = .35f, Near = 3.4f;

    /// <summary>In the middle of one nobody would know it for an arrow.</summary>
    private const float OverStools = .5f;

    private static readonly Vector3 BehindDoor = FloorPlan.Entrance + Vector3.UnitZ;

    private float at = Farthest, size, shown;

    public required WaypointGuideCompass Compass { get; init; }

    protected override void OnCreated() => size = Transform.LocalScale.X;

    protected override void OnLateUpdate()
    {
        var needle = Transform.Parent!;
        var (from, ahead) = (needle.Position, Vector3.UnitZ);
        float wanted = Farthest;
        bool isNeeded = true;
        if (Compass.Goal is { } goal)
        {
            bool isDoorBetween = from.Z < FloorPlan.South && goal.Z > FloorPlan.South;
            if (isDoorBetween) ahead = Vector3.Normalize(needle.ToLocalDirection((BehindDoor - from) with { Y = 0 }));
            else isNeeded = Vector3.Distance(from, goal) > Near || !WayOut.IsSeen(goal);
        }

        while (wanted > Nearest && !WayOut.IsSeen(needle.ToWorld(ahead * (wanted + Tip)))) wanted -= Step;
        at = at.Nearing(MathF.Max(wanted, Nearest), PerSecond);
        shown = shown.Nearing(isNeeded ? 1 : 0, PerSecond);
        Transform.LocalScale = new(size * shown);
        Transform.LocalPosition = ahead * at + Vector3.UnitY * OverStools;
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(ahead.X, ahead.Z));
    }
}
