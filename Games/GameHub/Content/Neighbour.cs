/*
 * Lists the made-up friends and turns one of them into what stands around his house. The table
 * holds the garden as a function, so its objects are only made when Build calls it. Build makes
 * the host, plants the free plots it finds in the scene as a side effect, and returns the host,
 * his solid spot and the garden. Pride, Beside, Low and Friend each fix a spot or a row, so that
 * an entry names little more than the thing, its size and its x.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A made-up friend of the player, with a garden that tells what kind of person lives there.</summary>
/// <param name="Portrait">The picture in the list of friends.</param>
/// <param name="Face">The racer who lends him face and flag.</param>
/// <param name="Rooms">The look of each room.</param>
/// <param name="Garden">What stands before his house: on the terrace, and behind the fence, where it has to be low.</param>
/// <param name="Plots">What he has where others have rooms, the first plot first.</param>
internal sealed record Neighbour(
    string Name, int Level, string Portrait, int Face, MeshRecipe Hat, int[] Rooms, Func<IEnumerable<SceneObject>> Garden, FreePlot.Thing[][] Plots)
{
    /// <summary>
    /// ByHisSide is an x, 1.5 to the left of Door. The names in Z are depths before the house,
    /// falling from -.95 on the terrace over -2.1 for the pets to -7.2 for the garden behind the
    /// fence. Lawn is the height by which things there are lifted.
    /// </summary>
    private const float Lawn = GroundMeshes.LawnHeight, ByHisSide = -3.6f, TerraceZ = -.95f, PetsZ = -2.1f, GardenZ = -7.2f;

    /// <summary>
    /// On either side of x = 0, so that the way into the hallway stays free between the host and
    /// his showpiece.
    /// </summary>
    private static readonly Vector3 Door = new(-2.1f, 0, -.8f), ShownAt = new(1.5f, 0, -1.05f);

    /// <summary>In the order in which they come up. The first is there from the start and has what a new player lacks.</summary>
    public static readonly Neighbour[] All =
    [
        new("Juniper", 1, "Juniper", 1, Hats.Wreath, [2, 1], static () =>
        [
            Pride(Nature.Mushroom, 4), Beside(Nature.Campfire, .8f), Low(Nature.Mushroom, -2.6f, 1.7f), Low(Nature.Mushroom, -3.3f, 1.2f),
            Low(Nature.Stump, 2.4f, 1.2f), Low(Nature.Bush, 3.4f, 1.2f), Friend(Pets.Fox, -3.2f),
        ],
        [
            [new(Outdoors.Tent, .2f, .45f, 1.2f, 0), new(Nature.Mushroom, 1.25f, -1.1f, 1.6f, 0), new(Nature.BenchLog, -.9f, -1, 1, 70)],
            [new(Outdoors.AppleTree, .3f, .6f, 1.1f), new(Nature.Campfire, -.3f, -.8f, .9f, 0)],
        ]),
        new("Captain Oats", 1, "Pirate", 2, Hats.Pirate, [6, 0], static () =>
        [
            Pride(Harbour.Boat, .9f, 60, Palette.Red), Beside(Harbour.Barrel, 1.1f), Low(Harbour.Boat, 2.9f, 1, 60, Palette.Red),
            Low(Harbour.Crate, -2.4f, .8f), Low(Harbour.Barrel, -3.3f), Low(Outdoors.SandCastle, -1.6f, .8f),
        ],
        [
            [new(Harbour.Lighthouse, .2f, .5f), new(Harbour.Crate, -1, .9f, 1, 20), new(Harbour.Barrel, 1.2f, -.9f, 1, 0)],
            [new(Nature.Palm, .6f, .7f, 1.1f), new(Outdoors.SandCastle, -.5f, 0, 1.3f), new(Outdoors.DeckChair, .9f, -.9f, .9f, 200)],
        ]),
        new("Mimi & Bo", 2, "Bunny", 3, Hats.Bunny, [4, 2, 0], static () =>
        [
            Pride(Nursery.Teddy, 1.5f, 0), Beside(Home.Basket), Friend(Pets.Cat, -4), Friend(Pets.Dog, -3), Friend(Pets.Bunny, -1.2f),
            Low(Outdoors.BirdBath, -3.6f), Low(Play.Ball, 1.1f, .45f, 0, Palette.Red),
        ],
        [
            [new(Nursery.BallPit, 0, .2f), new(Play.Ball, 1.2f, -1.2f, .5f, 0)],
            [new(Nursery.PlayTent, .2f, .4f, 1.3f), new(Nursery.Blocks, -.9f, -.9f, .9f, 200)],
            [new(Outdoors.BlossomTree, .3f, .5f, 1.1f), new(Outdoors.Birdhouse, -1, .6f, 1.2f)],
        ]),
        new("Professor Plum", 2, "Wizard", 4, Hats.Wizard, [5, 3, 1], static () =>
        [
            Pride(Art.Rooms.Globe, 1.4f), Beside(Leisure.Telescope), Low(Nature.Crystal, -2.4f, 1.6f), Low(Nature.Crystal, -3.1f, 1.1f, 50),
            Low(Art.Rooms.Globe, 2.6f), Friend(Pets.Owl, -3.4f),
        ],
        [
            [new(Nature.Crystal, .4f, .6f, 3.2f, 0), new(Nature.Crystal, -.7f, .8f, 2, 60), new(Nature.Crystal, 1.1f, -.4f, 1.4f, 20)],
            [new(Leisure.Telescope, .2f, .2f, 1.6f, 200), new(Home.Bookshelf, .3f, 1.3f)],
            [new(Landmarks.Fountain, 0, .2f, .9f, 0)],
        ]),
        new("Tilda", 3, "Gardener", 5, Hats.Straw, [7, 6, 2, 4], static () =>
        [
            Pride(Outdoors.Scarecrow, 1), Beside(Outdoors.Beehive), Low(Outdoors.VegetableBed, -2.8f), Low(Landmarks.FlowerBox, 2.6f),
            Low(Art.Garden.Pumpkin, 3.9f, 1.6f), Low(Art.Garden.Melon, 1.3f, 1.4f),
        ],
        [
            [new(Outdoors.AppleTree, .3f, .6f, 1.1f), new(Outdoors.Wheelbarrow, -.6f, -.7f, 1, 130)],
            [new(Outdoors.VegetableBed, .1f, .6f), new(Art.Garden.Pumpkin, -.6f, -.9f, 2, 0), new(Art.Garden.Melon, .5f, -1, 1.8f, 0)],
        ]),
        new("The Noodles", 4, "Chef", 6, Hats.Chef, [0, 4, 7, 1, 2], static () =>
        [
            Pride(Art.Rooms.Cake, 1.6f), Beside(Outdoors.Barbecue), Low(Kitchen.Table, 2.7f), Low(Kitchen.Stool, 1.8f), Low(Kitchen.Stool, 3.6f),
            Low(Kitchen.BurgerBox, -2.2f, 1.8f), Low(Kitchen.Drink, -3.1f, 2.6f),
        ],
        [
            [new(Art.Rooms.DiningTable, 0, 0, 1, 0), new(Outdoors.Parasol, .9f, .9f, 1.2f, 0)],
            [new(Vehicles.Truck, 0, .4f, .9f, 90), new(Kitchen.Drink, -.9f, -1, 3, 0)],
        ]),
        new("Big Finn", 5, "Surfer", 7, Hats.Beanie, [3, 1, 6, 0, 5], static () =>
        [
            Pride(Outdoors.DeckChair, 1.1f, 200), Beside(Outdoors.Surfboard), Low(Nursery.Trampoline, 2.8f, .9f), Low(Play.Ball, -1.6f, .5f),
            Low(Outdoors.Pool, -3.3f, .7f),
        ],
        [
            [new(Outdoors.Pool, 0, .1f, .82f)],
            [new(Leisure.Goal, .1f, .8f), new(Play.Ball, -.4f, -.6f, .5f, 0), new(Nature.Palm, 1.3f, 1.2f, 1, 0)],
        ]),
        new("Wanda Wow", 6, "Acrobat", 8, Hats.Propeller, [4, 5, 2, 7, 3, 0], static () =>
        [
            Pride(Leisure.ToyDispenser, 1.1f), Beside(Nursery.RockingHorse), Low(Nursery.Drum, -2.2f, 1.2f),
            Low(Treasure.PresentBox, -3.3f, 1.4f, 20), Low(Nursery.Train, 2.6f), Low(Nursery.Duck, 3.9f, .7f, 150),
        ],
        [
            [new(Nursery.Trampoline, 0, .2f, 1.1f, 0), new(Treasure.PresentBox, 1.2f, -1.1f, 1.2f, 20)],
            [new(Nursery.Duck, .2f, .3f, 1.3f, -20), new(Nursery.Drum, -1, -.9f, 1.1f, 0)],
        ]),
        new("Old Gus", 7, "Grandpa", 1, Hats.Straw, [1, 0, 3, 6, 2, 5, 4], static () =>
        [
            Pride(Art.Rooms.Gramophone, 1.3f), Beside(Town.Bench), Low(Outdoors.Wheelbarrow, 2.6f), Low(Outdoors.Gnome, -1.9f),
            Low(Outdoors.Gnome, -2.8f, .8f, 150), Low(Nature.BenchLog, -3.8f), Friend(Pets.Turtle, -3.4f),
        ],
        [
            [new(Outdoors.Swing, .1f, .4f), new(Outdoors.Gnome, -1, -1, 1, 190), new(Outdoors.Gnome, 1.2f, -1.1f, .9f, 160)],
            [new(Outdoors.BlossomTree, .4f, .6f, 1.1f), new(Town.Bench, -.3f, -.7f, 1.1f)],
        ]),
        new("Queen Zola", 9, "Queen", 3, Hats.Crown, [2, 7, 4, 5, 3, 6, 0, 1], static () =>
        [
            Pride(Leisure.Piano, .9f, 0), Beside(Treasure.Trophy, 1.5f), Low(Landmarks.Fountain, 2.8f, .6f), Low(Landmarks.FlowerBox, -2.8f),
            Friend(Pets.Unicorn, -3.6f), Friend(Pets.Dragon, -1.1f),
        ],
        [
            [new(Landmarks.Fountain, 0, .2f, 1, 0)],
            [new(Treasure.Trophy, .1f, .5f, 3), new(Landmarks.FlowerBox, -.2f, -1, .9f)],
        ]),
    ];

    /// <summary>At home, and glad to see somebody.</summary>
    public IEnumerable<SceneObject> Build()
    {
        // Face counts from 1, the palettes from 0. Face 2 takes skin 1, hair 6 and jumper 2, each
        // wrapped round by the length of its palette, so larger numbers fit as well, while 0 would
        // give a negative index. The same Face gives the same colours: Juniper and Old Gus differ
        // by the hat.
        Rgba skin = Palette.Skins[(Face - 1) % Palette.Skins.Length], hair = Palette.Hairs[((Face - 1) * 5 + 1) % Palette.Hairs.Length];
        var host = Figure.Create(
            new(skin, hair, Palette.Jumpers[Face % Palette.Jumpers.Length], Palette.BlueDark) { Hair = Hairs.Short, Hat = Hat }, Name);
        host.Transform.LocalPosition = Door;
        host.Transform.LocalAngles = new(0, 165, 0);
        // Runs the table of moves that Welcome brings, so the two belong on the figure together.
        host.Add(new Animator(Welcome.Moves));
        host.Add(new Welcome());
        host.Add(new ContactShade { Radius = .5f });
        // Zip pairs the first free plot with the first entry of Plots and stops when either runs
        // out: with three free plots and two entries the third stays bare. Which plot comes first
        // depends on the order of FindAll. The plots must already be in the scene, with IsFree
        // settled, because this runs at the call and not when the result is read.
        foreach (var (plot, things) in Scenes.FindAll<FreePlot>().Where(static plot => plot.IsFree).Zip(Plots)) plot.Plant(things);
        // The solid spot is an object of its own, not a child of the host. Both take their place
        // from Door, and moving only the host would leave it behind.
        return [host, DollHouse.Solid(Door.X, Door.Z, .5f, .5f), .. Garden()];
    }

    /// <summary>What everybody has to see who comes up to the house.</summary>
    private static SceneObject Pride(MeshRecipe thing, float size, float turn = 180, Rgba? tint = null) => new("Pride")
    {
        Scenery.Stand(thing, ShownAt.X, ShownAt.Z, turn, size, .8f / size, tint: tint), DollHouse.Solid(ShownAt.X, ShownAt.Z, 1.2f, 1),
    };

    /// <summary>
    /// The solid spot keeps its measures whatever the size, so they have to be looked at again for
    /// a much larger thing.
    /// </summary>
    private static SceneObject Beside(MeshRecipe thing, float size = 1) => new("Beside")
    {
        Scenery.Stand(thing, ByHisSide, TerraceZ, 160, size, .7f), DollHouse.Solid(ByHisSide, TerraceZ, .9f, .7f),
    };

    /// <summary>
    /// Unlike Pride and Beside it returns the thing alone, with no solid spot round it.
    /// </summary>
    private static SceneObject Low(MeshRecipe thing, float x, float size = 1, float turn = 180, Rgba? tint = null)
    {
        // Breaks up the row without any dice, so the same entry gives the same garden again. The
        // remainder keeps the sign of x: at x = 2.4 it is 4.08 % .5 = .08, so z = -7.12, and at x
        // = -2.6 it is -.42, so z = -7.62. Nothing strays as much as .5 from the row.
        var standing = Scenery.Stand(thing, x, GardenZ + x * 1.7f % .5f, turn, size, tint: tint);
        // Added and not set, so that the x and z that Stand has given it are kept.
        standing.Transform.LocalPosition += new Vector3(0, Lawn, 0);
        return standing;
    }

    private static SceneObject Friend(PetKind kind, float x)
    {
        var pet = Pet.Create(kind);
        pet.Transform.LocalPosition = new(x, 0, PetsZ);
        // Pets farther out are turned farther aside: at x = -1.1 the angle is 160 - 15.4 = 144.6,
        // at x = -4 it is 160 - 56 = 104.
        pet.Transform.LocalAngles = new(0, 160 + x * 14, 0);
        pet.Add(new ClipPlayer(x * 10 % 2 < 1 ? PetClips.Happy : PetClips.Idle) { PlaysAtOnce = true });
        pet.Add(new ContactShade { Radius = .45f });
        return pet;
    }
}
