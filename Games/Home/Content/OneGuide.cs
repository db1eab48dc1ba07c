namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Beside a mark on the ground no arrow at the player's feet points away from it: he would take it for the way to that mark.</summary>
internal sealed class OneGuide : Component
{
    private const float Near = 4.5f, LooksEvery = .2f;

    private ClearOfHead? arrow;
    private float nextLook;

    public required SceneObject Character { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + LooksEvery;
        if (arrow == null)
        {
            arrow = Character.GetInChildren<ClearOfHead>(includeInactive: true)!;
            arrow.Object.Add(GoalSign.Build(Character.Require<WaypointGuideCompass>()));
        }

        var at = Character.Transform.Position;
        arrow.StandsBack = Scenes.FindAll<StandHere>().Exists(mark => mark.Place is { } place && Vector3.Distance(place, at) < Near);
    }
}
