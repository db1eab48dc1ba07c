namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What lies before a chest, down to the foot of the screen: the path to it, and beside the path a pond and toys.</summary>
internal static class ChestGarden
{
    /// <summary>What lies where a screen may have its keys. It shrinks towards the foot of the screen to make room for them.</summary>
    public const string Front = "Foreground";

    private const float Foot = -1100;

    /// <summary>From the middle of the horizon.</summary>
    private static readonly (MeshRecipe Mesh, Vector2 Place, float Size, float Heading)[] Things =
    [
        (FrontGarden.Pond, new(-350, -900), 200, 20), (Playthings.Duckling, new(-330, -890), 260, 150), (Nursery.Blocks, new(440, -905), 160, 20),
        (Nursery.Teddy, new(330, -1040), 250, 20),
        (FrontGarden.FlowerBed, new(-480, -1100), 230, 0), (FrontGarden.FlowerBed, new(520, -1110), 230, 90),
    ];

    /// <summary>The street behind it; each house with the number of its colours.</summary>
    private static readonly (Vector2 Place, float Size, float Heading, int Colours)[] Street =
        [(new(-175, 18), 150, -18, 1), (new(15, 26), 130, -6, 2), (new(190, 12), 160, 16, 3)];

    /// <summary>They have come to see what is in it.</summary>
    private static readonly (Vector2 Place, float Size, float Aside, int Number)[] Neighbours =
        [(new(-90, -1000), 330, -14, 5), (new(120, -1030), 350, 12, 2)];

    public static void Grow(SceneObject meadow, float horizon)
    {
        foreach (var (place, size, heading, colours) in Street)
            meadow.Add(Meadow.Stand(Town.Cottage, place, size, heading, horizon, Palette.Houses[colours]));
        var front = new SceneObject(Front, RectTransform.At(Anchor.Centre, 0, horizon + Foot, 0, 0));
        foreach (var (mesh, place, size, heading) in Things) front.Add(Meadow.Stand(mesh, place, size, heading, -Foot));
        foreach (var (place, size, aside, number) in Neighbours)
            front.Add(GladHero.Neighbour(number, RectTransform.At(Anchor.Centre, place.X, place.Y - Foot, 0, 0), size, aside));
        meadow.Add(new SceneObject("Path", RectTransform.Fill()) { new PathFace { Horizon = horizon } });
        meadow.Add(front);
    }
}
