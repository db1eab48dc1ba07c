namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// What the camera looks at. Near the counter that is the counter itself, with grill, guests and tables around it, and the player walks about within
/// the picture; farther off it goes with him, draws back to keep both in view, and leans towards where he is to go.
/// </summary>
internal sealed class Overlook : Component
{
    private const float Pace = 2.5f;

    /// <summary>How far from the player the picture's middle may lie, down and up the picture.</summary>
    private const float MostBefore = 4.2f, MostBeyond = 3.1f;

    /// <summary>From the player's middle to the picture's edges: neither he nor what he carries is cut off, and on the right lie keys.</summary>
    private const float MarginLeft = 1.6f, MarginRight = 2.6f;

    /// <summary>So far to a side the counter may lie; from there on one draws back for it, by so much a metre, and at most so far.</summary>
    private const float Beside = 1.6f, BackPerMetre = 1.4f, MostBack = 4;

    /// <summary>So far from the counter one begins to leave it, and so far it is left.</summary>
    private const float Leaving = 5.5f, Left = 8.5f;

    /// <summary>Of the way back to the counter: from the street, too, one looks into the restaurant.</summary>
    private const float LooksBack = .32f;

    /// <summary>There one looks hardly to the side, but from farther away, and not so far beyond him: below him the stick is explained.</summary>
    private const float FromStreet = .3f, BackOnStreet = 3, BeyondOnStreet = 2.5f;

    /// <summary>West of here are the offices, with more to see than on the way to them; so far before them one begins to look there.</summary>
    private const float Offices = -9, BeforeOffices = 2;

    /// <summary>From the offices, too, one looks a little towards the kitchen: behind them there is only a wall.</summary>
    private const float FromOffices = .4f;

    /// <summary>He is in the middle of what a card at the foot leaves free.</summary>
    private const float AboveCard = 2.1f;

    /// <summary>At the window one looks to the cars outside: from so far, and so much to the right of him and before him.</summary>
    private const float NearWindow = 1.6f, FarFromWindow = 3.4f, ToCars = 1.1f, BeforeHim = -1.6f;

    /// <summary>Where the counter is far, the picture leans to where he is to go.</summary>
    private const float GoalShare = .4f, MostToGoal = 1.2f;

    private static readonly Quaternion Heading = Angles3.ToRotation(0, FloorPlan.CameraHeading, 0);
    private static readonly Vector3 Right = Vector3.Transform(Vector3.UnitX, Heading), Deep = Vector3.Transform(Vector3.UnitZ, Heading),
        Look = Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(FloorPlan.CameraHeight, FloorPlan.CameraHeading, 0));

    /// <summary>Half of the picture's width, one metre before the camera.</summary>
    private static readonly float HalfWide = MathF.Tan(FloorPlan.FieldOfView / 2 * (MathF.PI / 180)) * 9 / 16;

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
        if (MakesRoom.IsThere) return Deep * -AboveCard;
        var way = WayTo(FloorPlan.Bustle);
        float share = Math.Clamp((Left - way.Length()) / (Left - Leaving), LooksBack, 1);
        bool isInside = Player.Position.Z > FloorPlan.South;
        float beside = isInside ? Math.Clamp((Player.Position.X - Offices) / BeforeOffices, FromOffices, 1) : FromStreet;
        float atWindow = Math.Clamp((FarFromWindow - WayTo(FloorPlan.WindowWork).Length()) / (FarFromWindow - NearWindow), 0, 1);
        float toCounter = float.Lerp(Vector3.Dot(way, Right) * share * beside, ToCars, atWindow);
        float back = isInside ? Math.Clamp((MathF.Abs(toCounter) - Beside) * BackPerMetre, 0, MostBack) : BackOnStreet;
        var wish = Right * toCounter + Deep * float.Lerp(Vector3.Dot(way, Deep) * (isInside ? 1 : share), BeforeHim, atWindow);
        if (Compass.Goal is { } goal)
        {
            var there = WayTo(goal) * GoalShare;
            wish += there * ((1 - share) * MostToGoal / MathF.Max(there.Length(), MostToGoal));
        }

        float deep = Math.Clamp(Vector3.Dot(wish, Deep), -MostBefore, isInside ? MostBeyond : BeyondOnStreet);
        float half = (FloorPlan.CameraDistance + back - deep * Vector3.Dot(Deep, Look)) * HalfWide;
        return Right * Math.Clamp(Vector3.Dot(wish, Right), MarginRight - half, half - MarginLeft) + Deep * deep - Look * back;
    }

    private Vector3 WayTo(Vector3 place) => (place - Player.Position) with { Y = 0 };
}
