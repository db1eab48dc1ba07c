namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Once no other car comes, those who are home line the road, hop and wave to whoever is still on his way.</summary>
internal sealed class HomeCrowd : Component
{
    private const float Apart = 1.02f, Pace = 8, Gone = .05f, LeanBack = -18, Lane = 2;

    private float share;

    public required CubeClogEngine Engine { get; init; }

    public static SceneObject Build(CubeClogEngine engine, Vector3 place)
    {
        var colours = CubePeople.Suits;
        var crowd = new SceneObject("Home Crowd", place, scale: 0) { new HomeCrowd { Engine = engine } };
        for (int i = 0; i < colours.Length; i++)
            crowd.Add(Cube(colours[i], new((i - (colours.Length - 1) / 2f) * Apart, 0, 0), i * .7f));
        return crowd;
    }

    public static SceneObject Cube(Rgba colour, Vector3 place, float phase)
    {
        var body = CubeFolk.Person.Drawn(colour);
        return new("Cube", place, new(LeanBack, 180, 0))
        {
            new ContactShade { Radius = .52f, Floor = 0 },
            new SceneObject("Hops") { body, CubeArms.Of(body, waving: 1), new Hopping { Phase = phase } },
        };
    }

    /// <summary>The last car has to leave the lane first.</summary>
    private bool IsRoom => Engine.NextVehicle == null && !Engine.IsOver
        && (Engine.CurrentVehicle == null || Engine.CurrentVehicle.Transform.Position.Z > Transform.Position.Z + Lane);

    protected override void OnUpdate()
    {
        share = share.Nearing(IsRoom ? 1 : 0, Pace);
        Transform.LocalScale = new(share < Gone ? 0 : share);
    }
}
