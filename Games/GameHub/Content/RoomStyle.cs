namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// What a room may be furnished with: each game has furniture of its own. Everything is told for a room left of the hallway, seen from
/// its middle; on the right it stands mirrored.
/// </summary>
/// <param name="Game">Who it belongs to.</param>
/// <param name="Toy">What moves while the game can be played.</param>
/// <param name="Seats">Where somebody sits, and where he looks, in degrees clockwise from +z: so that one sees his face.</param>
/// <param name="Solids">What nobody walks through: the middle on the floor, and the sides.</param>
/// <param name="Entry">Where players vanish to when they go into the game.</param>
public sealed record RoomStyle(
    string Name, GameId Game, MeshRecipe Furniture, Func<SceneObject> Toy, (float X, float Y, float Z, float Heading)[] Seats,
    (float X, float Z, float Wide, float Deep)[] Solids, Vector3 Entry)
{
    public static readonly RoomStyle[] All =
    [
        new(
            "Diner", new("GrillRush"), RoomMeshes.Diner, RoomToys.Burger, [(-.82f, .46f, -.5f, 118), (.92f, .46f, -.5f, -118)],
            [(-.6f, 1.05f, 1.9f, .7f), (.05f, -.55f, .9f, .9f)], new(.05f, 1, -.55f)) { Hat = Hats.Chef },
        new(
            "Workshop", new("TimberFell"), RoomMeshes.Workshop, RoomToys.Axe, [(.72f, .46f, -.75f, -120), (-1.15f, .46f, -.6f, 120)],
            [(.02f, 1.18f, 1.8f, .7f), (-.25f, -.1f, .7f, .7f)], new(-.25f, .7f, -.1f)) { Hat = Hats.Beanie },
        new(
            "Rings", new("PileDelve"), RoomMeshes.Rings, RoomToys.Tower, [(1.1f, .3f, -.8f, -120), (-1.2f, .3f, -.8f, 120)],
            [(-.1f, .25f, 1.7f, 1.7f)], new(-.1f, 1.2f, .25f)) { Hat = Hats.Propeller },
        new(
            "Arena", new("TitanDash"), RoomMeshes.Arena, RoomToys.Titan, [(-1.1f, .42f, -1.0f, 120), (.95f, .42f, -1.1f, -120)],
            [(-.1f, .45f, 2, 1.6f)], new(-.1f, .9f, .45f)) { Hat = Hats.Crown },
        new(
            "Sweets", new("MunchSwell"), RoomMeshes.Sweets, RoomToys.Doughnut, [(-1.05f, .34f, -.95f, 120), (.8f, .34f, -1.05f, -120)],
            [(-.2f, .55f, 1.7f, 1.2f)], new(-.2f, .9f, .5f)) { Hat = Hats.Bunny },
        new(
            "Blocks", new("HamletCraft"), RoomMeshes.Blocks, RoomToys.Cubes, [(-1.05f, .4f, -.9f, 120), (.75f, .4f, -1.1f, -120)],
            [(-.3f, .7f, 1.7f, 1.2f)], new(-.3f, 1, .6f)) { Hat = Hats.Straw },
        new(
            "Harbour", new("BargeBrawl"), RoomMeshes.Harbour, RoomToys.Boat, [(-1.05f, .46f, -1f, 120), (.7f, .46f, -1.15f, -120)],
            [(-.2f, .5f, 1.8f, 1.3f)], new(-.2f, .8f, .5f)) { Hat = Hats.Pirate },
        new(
            "Pool", new("SplashChute"), RoomMeshes.Pool, RoomToys.Duck, [(-.95f, .12f, -.65f, 130), (.45f, .12f, -.75f, -130)], [(-.9f, 1, 1.2f, 1)],
            new(-.3f, .3f, -.3f)) { Hat = Hats.Frog },
    ];

    /// <summary>For all games without furniture of their own: a machine that shows the picture of the game.</summary>
    private static readonly RoomStyle Machine = new(
        "Machine", default, RoomMeshes.Machine, RoomToys.Coin, [(-1.1f, .42f, -.95f, 120), (.9f, .42f, -1.05f, -120)], [(-.1f, .75f, 1.5f, .9f)],
        new(-.1f, 1.2f, .4f)) { Screen = new(-.1f, 1.32f, .325f), Hat = Hats.Wizard };

    /// <summary>What whoever runs it wears.</summary>
    public required MeshRecipe Hat { get; init; }

    /// <summary>Where the picture of the game hangs.</summary>
    public Vector3? Screen { get; private init; }

    public static RoomStyle Of(GameId game) => Array.Find(All, style => style.Game == game) ?? Machine;
}
