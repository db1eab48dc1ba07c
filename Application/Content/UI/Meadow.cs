namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The player's own meadow as the ground of a screen: what he gets comes home.</summary>
internal static class Meadow
{
    /// <summary>Of what stands at the horizon, and of what one looks down at.</summary>
    private const float Level = -10, Steep = -34;

    private static readonly (MeshRecipe Mesh, Vector2 Place, float Size, float Heading)[] Things =
    [
        (Nature.Pine, new(-250, 30), 190, 0), (Nature.RoundTree, new(-450, -10), 230, 40), (Nature.Pine, new(130, 40), 170, 70),
        (Nature.RoundTree, new(545, 0), 220, 150), (Town.Cottage, new(345, -25), 250, 200),
        (FrontGarden.FlowerBed, new(-470, -260), 200, 0), (FrontGarden.FlowerBed, new(490, -310), 210, 90),
        (Nature.Mushroom, new(-490, -560), 260, 20), (Nature.Flower, new(-400, -610), 330, 0), (Nature.Tuft, new(-300, -560), 300, 0),
        (Nature.Flower, new(470, -560), 360, 50), (Nature.Tuft, new(380, -600), 300, 40), (Nature.Flower, new(-200, -800), 380, 90),
        (Nature.Tuft, new(230, -790), 320, 80),
    ];

    /// <param name="horizon">Above the middle of the screen.</param>
    public static SceneObject Ground(float horizon)
    {
        var ground = new SceneObject("Ground", RectTransform.Fill())
        {
            new CanvasGroup(), new MeadowFace { Horizon = horizon, CatchesTouches = true },
        };
        foreach (var (mesh, place, size, heading) in Things)
        {
            var view = new ModelView { Scale = size, Angles = new(place.Y < -100 ? Steep : Level, heading, 0) };
            var stand = new SceneObject(mesh.Name, RectTransform.At(Anchor.Centre, place.X, horizon + place.Y, 0, 0)) { view };
            view.Show(new SceneObject("Model") { mesh.Drawn() });
            ground.Add(stand);
        }

        return ground;
    }
}
