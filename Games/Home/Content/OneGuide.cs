namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>The arrow at the player's feet shows what it leads to, and rests while that is in the picture, below an arrow of its own.</summary>
internal sealed class OneGuide : Component
{
    private const float LooksEvery = .2f;

    /// <summary>So far within the picture it is seen at once.</summary>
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

        arrow.StandsBack = compass!.Goal is { } goal && IsSeen(goal);
    }

    private static bool IsSeen(Vector3 goal)
    {
        var place = Stage.Current.CurvedScreenPoint(goal);
        float x = place.X / GameView.Width, y = place.Y / GameView.Height;
        return place.Z > 0 && x is > Beside and < 1 - Beside && y is > Below and < Above;
    }
}
