namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// What the camera looks at. Near the counter that is the counter itself, with grill, guests and tables around it, and the player walks about within
/// the picture; farther off it goes with him, and leans towards where he is to go.
/// </summary>
internal sealed class Overlook : Component
{
    private const float Pace = 2.5f;

    /// <summary>How far from the player the picture's middle may lie: to a side, and down or up the picture.</summary>
    private const float MostAside = 1.45f, MostBefore = 4.2f, MostBeyond = 3.1f;

    /// <summary>So far from the counter one begins to leave it, and so far it is left.</summary>
    private const float Leaving = 5.5f, Left = 8.5f;

    /// <summary>Of the way back to the counter: from the street, too, one looks into the restaurant.</summary>
    private const float LooksBack = .32f;

    /// <summary>West of here are the offices, with more to see than on the way to them.</summary>
    private const float Offices = -9;

    private const float GoalShare = .4f, MostToGoal = .5f;

    private static readonly Quaternion Heading = Angles3.ToRotation(0, FloorPlan.CameraHeading, 0);
    private static readonly Vector3 Right = Vector3.Transform(Vector3.UnitX, Heading), Deep = Vector3.Transform(Vector3.UnitZ, Heading);

    public required Transform Player { get; init; }

    public required WaypointGuideCompass Compass { get; init; }

    private Vector3 aside;

    protected override void OnEnabled()
    {
        aside = Wanted();
        Transform.Position = Player.Position + aside;
    }

    protected override void OnLateUpdate()
    {
        aside = aside.Nearing(Wanted(), Pace);
        Transform.Position = Player.Position + aside;
    }

    /// <summary>
    /// Inside, the picture keeps to the height of the counter wherever he goes: from wall to tables there is something everywhere.
    /// </summary>
    private Vector3 Wanted()
    {
        var way = WayTo(FloorPlan.Bustle);
        float share = Math.Clamp((Left - way.Length()) / (Left - Leaving), LooksBack, 1);
        bool isInside = Player.Position.Z > FloorPlan.South, isInOffices = isInside && Player.Position.X < Offices;
        var wish = Right * (isInOffices ? 0 : Vector3.Dot(way, Right) * share) + Deep * (Vector3.Dot(way, Deep) * (isInside ? 1 : share));
        if (Compass.Goal is { } goal)
        {
            var there = WayTo(goal) * GoalShare;
            wish += there * (MostToGoal / MathF.Max(there.Length(), MostToGoal));
        }

        return Right * Math.Clamp(Vector3.Dot(wish, Right), -MostAside, MostAside)
            + Deep * Math.Clamp(Vector3.Dot(wish, Deep), -MostBefore, MostBeyond);
    }

    private Vector3 WayTo(Vector3 place) => (place - Player.Position) with { Y = 0 };
}
