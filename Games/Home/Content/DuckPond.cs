namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A family of ducks lives on it. When somebody larger comes to swim, they parade around him on the bank.</summary>
internal sealed class DuckPond : Component
{
    private const float Reach = 1.7f, Bank = 1.2f, PerSecond = 3;

    private Vector3[] places = [];

    public required SceneObject Family { get; init; }

    public Afloat? Guest { get; set; }

    /// <summary>Whether what is set down there has room on the water. On a full lawn there is none.</summary>
    public bool IsInReach(Vector3 place) =>
        Object.GetInParents<MakesWay>() is { IsStanding: true } && Vector3.Distance(place with { Y = 0 }, Transform.Position with { Y = 0 }) < Reach;

    protected override void OnCreated() => places = [.. Family.Children.Select(static duck => duck.Transform.LocalPosition)];

    protected override void OnUpdate()
    {
        for (int i = 0; i < places.Length; i++)
        {
            var duck = Family.Children[i].Transform;
            var goal = Guest == null ? places[i] : Vector3.Normalize(places[i] with { Y = 0 }) * Bank;
            if (duck.LocalPosition != goal) duck.LocalPosition = Vector3.Lerp(duck.LocalPosition, goal, Clock.Share(PerSecond));
        }
    }
}
