namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A made-up friend of the player, with a garden that tells what kind of person lives there.</summary>
/// <param name="Face">The racer whose face and flag stand for him in the list.</param>
/// <param name="Rooms">The look of each room whose game has none of its own.</param>
/// <param name="Garden">What stands before his house: beside him on the terrace, and behind the fence, where it has to be low.</param>
internal sealed record Neighbour(string Name, int Level, int Face, MeshRecipe Hat, int[] Rooms, Func<IEnumerable<SceneObject>> Garden)
{
    private const float Lawn = GroundMeshes.LawnHeight, ByHisSide = -3.6f, TerraceZ = -.95f, GardenZ = -7.2f;

    private static readonly Vector3 Door = new(-2.1f, 0, -.8f);

    /// <summary>In the order in which they come up. The first is there from the start and has what a new player lacks.</summary>
    public static readonly Neighbour[] All =
    [
        new("Juniper", 1, 1, Hats.Wreath, [2, 1], static () =>
        [
            Beside(Nature.Campfire, .8f), Low(Nature.Mushroom, -2.6f, 1.7f), Low(Nature.Mushroom, -3.3f, 1.2f), Low(Nature.Stump, 2.4f, 1.2f), Low(Nature.Bush, 3.4f, 1.2f), Friend(Pets.Fox, -1.9f),
        ]),
        new("Captain Oats", 1, 2, Hats.Pirate, [6, 0], static () =>
        [
            Beside(Harbour.Barrel, 1.1f), Low(Harbour.Boat, 2.9f, 1, 60, Palette.Red), Low(Harbour.Crate, -2.4f, .8f), Low(Harbour.Barrel, -3.3f), Low(Outdoors.SandCastle, -1.6f, .8f),
        ]),
        new("Mimi & Bo", 2, 3, Hats.Bunny, [4, 2, 0], static () =>
        [
            Beside(Home.Basket), Friend(Pets.Cat, 2.2f), Friend(Pets.Dog, -2.4f), Friend(Pets.Bunny, 3.5f), Low(Outdoors.BirdBath, -3.6f), Low(Play.Ball, 1.1f, .45f, 0, Palette.Red),
        ]),
        new("Professor Plum", 2, 4, Hats.Wizard, [5, 3, 1], static () =>
        [
            Beside(Leisure.Telescope), Low(Nature.Crystal, -2.4f, 1.6f), Low(Nature.Crystal, -3.1f, 1.1f, 50), Low(Art.Rooms.Globe, 2.6f), Friend(Pets.Owl, 3.6f),
        ]),
        new("Tilda", 3, 5, Hats.Straw, [7, 6, 2, 4], static () =>
        [
            Beside(Outdoors.Beehive), Low(Outdoors.VegetableBed, -2.8f), Low(Landmarks.FlowerBox, 2.6f), Low(Art.Garden.Pumpkin, 3.9f, 1.6f), Low(Art.Garden.Melon, 1.3f, 1.4f),
        ]),
        new("The Noodles", 4, 6, Hats.Chef, [0, 4, 7, 1, 2], static () =>
        [
            Beside(Outdoors.Barbecue), Low(Kitchen.Table, 2.7f), Low(Kitchen.Stool, 1.8f), Low(Kitchen.Stool, 3.6f), Low(Kitchen.BurgerBox, -2.2f, 1.8f), Low(Kitchen.Drink, -3.1f, 2.6f),
        ]),
        new("Big Finn", 5, 7, Hats.Beanie, [3, 1, 6, 0, 5], static () =>
        [
            Beside(Outdoors.Surfboard), Low(Nursery.Trampoline, 2.8f, .9f), Low(Play.Ball, -1.6f, .5f), Low(Outdoors.Pool, -3.3f, .7f),
        ]),
        new("Wanda Wow", 6, 8, Hats.Propeller, [4, 5, 2, 7, 3, 0], static () =>
        [
            Beside(Nursery.RockingHorse), Low(Nursery.Drum, -2.2f, 1.2f), Low(Treasure.PresentBox, -3.3f, 1.4f, 20), Low(Nursery.Train, 2.6f), Low(Nursery.Duck, 3.9f, .7f, 150),
        ]),
        new("Old Gus", 7, 2, Hats.Straw, [1, 0, 3, 6, 2, 5, 4], static () =>
        [
            Beside(Town.Bench), Low(Outdoors.Wheelbarrow, 2.6f), Low(Outdoors.Gnome, -1.9f), Low(Outdoors.Gnome, -2.8f, .8f, 150), Low(Nature.BenchLog, -3.8f), Friend(Pets.Turtle, 3.8f),
        ]),
        new("Queen Zola", 9, 3, Hats.Crown, [2, 7, 4, 5, 3, 6, 0, 1], static () =>
        [
            Beside(Treasure.Trophy, 1.5f), Low(Landmarks.Fountain, 2.8f, .6f), Low(Landmarks.FlowerBox, -2.8f), Friend(Pets.Unicorn, -1.5f), Friend(Pets.Dragon, 4.1f),
        ]),
    ];

    /// <summary>At home, and glad to see somebody.</summary>
    public IEnumerable<SceneObject> Build()
    {
        Rgba skin = Palette.Skins[(Face - 1) % Palette.Skins.Length], hair = Palette.Hairs[((Face - 1) * 5 + 1) % Palette.Hairs.Length];
        var host = Figure.Create(new(skin, hair, Palette.Jumpers[Face % Palette.Jumpers.Length], Palette.BlueDark) { Hair = Hairs.Short, Hat = Hat }, Name);
        host.Transform.LocalPosition = Door;
        host.Transform.LocalAngles = new(0, 165, 0);
        host.Add(new Animator(Welcome.Moves));
        host.Add(new Welcome());
        host.Add(new ContactShade { Radius = .5f });
        return [host, DollHouse.Solid(Door.X, Door.Z, .5f, .5f), .. Garden()];
    }

    private static SceneObject Beside(MeshRecipe thing, float size = 1) => new("Beside")
    {
        Scenery.Stand(thing, ByHisSide, TerraceZ, 160, size, .7f), DollHouse.Solid(ByHisSide, TerraceZ, .9f, .7f),
    };

    private static SceneObject Low(MeshRecipe thing, float x, float size = 1, float turn = 180, Rgba? tint = null)
    {
        var standing = Scenery.Stand(thing, x, GardenZ + x * 1.7f % .5f, turn, size, tint: tint);
        standing.Transform.LocalPosition += new Vector3(0, Lawn, 0);
        return standing;
    }

    private static SceneObject Friend(PetKind kind, float x)
    {
        var pet = Pet.Create(kind);
        pet.Transform.LocalPosition = new(x, Lawn, GardenZ);
        pet.Transform.LocalAngles = new(0, 180 + x * 14, 0);
        pet.Add(new ClipPlayer(x * 10 % 2 < 1 ? PetClips.Happy : PetClips.Idle) { PlaysAtOnce = true });
        pet.Add(new ContactShade { Radius = .45f });
        return pet;
    }
}
