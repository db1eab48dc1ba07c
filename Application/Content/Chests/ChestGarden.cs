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

    public static void Grow(SceneObject meadow, float horizon)
    {
        var front = new SceneObject(Front, RectTransform.At(Anchor.Centre, 0, horizon + Foot, 0, 0));
        foreach (var (mesh, place, size, heading) in Things) front.Add(Meadow.Stand(mesh, place, size, heading, -Foot));
        meadow.Add(new SceneObject("Path", RectTransform.Fill()) { new PathFace { Horizon = horizon } });
        meadow.Add(front);
    }
}
