namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// What the camera looks at: the player, and a little towards where he is to go; if that is near, or nowhere, towards the counter, where guests and
/// burgers are, instead of a bare wall.
/// </summary>
internal sealed class Overlook : Component
{
    private const float Share = 0.25f, Most = 1.25f, Pace = 2.5f, Near = 4;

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

    private Vector3 Wanted()
    {
        var goal = Compass.Goal is { } place && Vector3.Distance(place, Player.Position) > Near ? place : FloorPlan.Bustle;
        var way = (goal - Player.Position) with { Y = 0 } * Share;
        float length = way.Length();
        return length > Most ? way * (Most / length) : way;
    }
}
