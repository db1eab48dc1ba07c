namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The player's own meadow as the ground of a screen: what he gets comes home.</summary>
public static class Meadow
{
    /// <summary>Of what stands at the horizon, and of what one looks down at.</summary>
    private const float Level = -10, Steep = -34;

    private static readonly (MeshRecipe Mesh, Vector2 Place, float Size, float Heading)[] Things =
    [
        (Nature.Pine, new(-215, 50), 180, 0), (Nature.Pine, new(120, 50), 170, 70), (Nature.RoundTree, new(330, 20), 200, 150),
        (Nature.RoundTree, new(545, -10), 240, 40), (Town.Cottage, new(-410, -25), 240, -24),
        (FrontGarden.FlowerBed, new(-480, -270), 200, 0), (FrontGarden.FlowerBed, new(490, -310), 210, 90),
        (FrontGarden.FlowerBed, new(-400, -660), 230, 200), (FrontGarden.FlowerBed, new(420, -640), 240, 40),
        (Nature.Mushroom, new(-255, -585), 280, 20), (Nature.Flower, new(262, -575), 360, 50), (Nature.Tuft, new(300, -560), 300, 40),
    ];

    /// <param name="horizon">Above the middle of the screen.</param>
    public static SceneObject Ground(float horizon)
    {
        var ground = new SceneObject("Ground", RectTransform.Fill())
        {
            new MeadowFace { Horizon = horizon, CatchesTouches = true },
        };
        foreach (var (mesh, place, size, heading) in Things) ground.Add(Stand(mesh, place, size, heading, horizon));
        return ground;
    }

    /// <summary>Puts something onto it.</summary>
    /// <param name="place">From the middle of the horizon.</param>
    /// <param name="colours">Of a house; none: its usual ones.</param>
    public static SceneObject Stand(MeshRecipe mesh, Vector2 place, float size, float heading, float horizon, (Rgba Wall, Rgba Roof)? colours = null)
    {
        var view = new ModelView { Scale = size, Angles = new(place.Y < -100 ? Steep : Level, 0, 0) };
        var stand = new SceneObject(mesh.Name, RectTransform.At(Anchor.Centre, place.X, horizon + place.Y, 0, 0)) { view };
        view.Show(new SceneObject("Model", angles: new(0, heading, 0)) { mesh.Drawn(colours?.Roof, colours?.Wall) });
        return stand;
    }
}
