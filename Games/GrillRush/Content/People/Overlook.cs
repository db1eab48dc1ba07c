namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// What the camera looks at: the player, and a little towards the counter, where guests and burgers are, instead of a bare wall; less so towards
/// where he is to go.
/// </summary>
internal sealed class Overlook : Component
{
    private const float Share = 0.4f, MostToBustle = 1.7f, MostToGoal = 0.8f, Most = 1.5f, Pace = 2.5f;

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

    private Vector3 Wanted() =>
        NoMoreThan(Most, Towards(FloorPlan.Bustle, MostToBustle) + (Compass.Goal is { } goal ? Towards(goal, MostToGoal) : default));

    private Vector3 Towards(Vector3 place, float most) => NoMoreThan(most, (place - Player.Position) with { Y = 0 } * Share);

    private static Vector3 NoMoreThan(float most, Vector3 way) => way * (most / MathF.Max(way.Length(), most));
}
