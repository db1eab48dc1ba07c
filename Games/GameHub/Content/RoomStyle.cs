namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// What a room may be furnished with. Everything is told for a room left of the hallway, seen from its middle; on the right it stands
/// mirrored.
/// </summary>
/// <param name="Seats">Where somebody sits, and where he looks, in degrees clockwise from +z.</param>
/// <param name="Solids">What nobody walks through: the middle on the floor, and the sides.</param>
/// <param name="Game">Where players vanish to when they go into the game.</param>
public sealed record RoomStyle(
    string Name, MeshRecipe Furniture, (float X, float Y, float Z, float Heading)[] Seats, (float X, float Z, float Wide, float Deep)[] Solids, Vector3 Game)
{
    public static readonly RoomStyle[] All =
    [
        new("Diner", RoomMeshes.Diner, [(-.82f, .46f, -.5f, 90), (.92f, .46f, -.5f, -90)], [(-.78f, 1.05f, 1.5f, .7f), (.05f, -.55f, .9f, .9f)], new(.05f, 1, -.55f)),
        new("Workshop", RoomMeshes.Workshop, [(.62f, .46f, -.75f, -70), (-1.15f, .46f, -.5f, 80)], [(.02f, 1.18f, 1.8f, .7f), (-.35f, -.35f, .7f, .7f)], new(-.35f, .7f, -.35f)),
        new("Rings", RoomMeshes.Rings, [(1.0f, .3f, -1.05f, -50), (-1.15f, .3f, -1.1f, 50)], [(-.1f, .15f, 1.7f, 1.7f)], new(-.1f, 1.2f, .15f)),
        new("Arena", RoomMeshes.Arena, [(-1.1f, .42f, -1.0f, 45), (.95f, .42f, -1.1f, -40)], [(-.1f, .45f, 2, 1.6f)], new(-.1f, .9f, .45f)),
        new("Sweets", RoomMeshes.Sweets, [(-1.05f, .34f, -.95f, 60), (.8f, .34f, -1.05f, -45)], [(-.2f, .55f, 1.7f, 1.2f)], new(-.2f, .9f, .5f)),
        new("Blocks", RoomMeshes.Blocks, [(-1.05f, .4f, -.9f, 70), (.75f, .4f, -1.1f, -30)], [(-.3f, .7f, 1.7f, 1.2f)], new(-.3f, 1, .6f)),
        new("Harbour", RoomMeshes.Harbour, [(-1.05f, .46f, -1f, 40), (.7f, .46f, -1.15f, -30)], [(-.2f, .5f, 1.8f, 1.3f)], new(-.2f, .8f, .5f)),
        new("Pool", RoomMeshes.Pool, [(-.95f, .12f, -.55f, 100), (.35f, .12f, -.75f, -60)], [(-.9f, 1, 1.2f, 1)], new(-.3f, .3f, -.3f)),
    ];
}
