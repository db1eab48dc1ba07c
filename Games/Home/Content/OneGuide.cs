namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Beside a mark on the ground no arrow at the player's feet points away from it: he would take it for the way to that mark.</summary>
internal sealed class OneGuide : Component
{
    private const float Near = 4.5f, LooksEvery = .2f;

    /// <summary>What lies so far within the picture needs no arrow that leads to it: it has its own.</summary>
    private const float Beside = .12f, Below = .2f, Above = .8f;

    private ClearOfHead? arrow;
    private WaypointGuideCompass? compass;
    private float nextLook;

    public required SceneObject Character { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + LooksEvery;
        if (arrow == null)
        {
            arrow = Character.GetInChildren<ClearOfHead>(includeInactive: true)!;
            compass = Character.Require<WaypointGuideCompass>();
            arrow.Object.Add(GoalSign.Build(compass));
        }

        var at = Character.Transform.Position;
        arrow.StandsBack = compass!.Goal is { } goal && IsSeen(goal)
            || Scenes.FindAll<StandHere>().Exists(mark => mark.Place is { } place && Vector3.Distance(place, at) < Near);
    }

    private static bool IsSeen(Vector3 goal)
    {
        var place = Stage.Current.CurvedScreenPoint(goal);
        float x = place.X / GameView.Width, y = place.Y / GameView.Height;
        return place.Z > 0 && x is > Beside and < 1 - Beside && y is > Below and < Above;
    }
}
