/*
 * Furnishes the sand with small houses, castles and pails from two tables. Build goes through both
 * and has Put turn each row into an object with a visible child. The tables differ in the
 * component their things receive: Trampled for those on the beach, Buried for those below the
 * hill. The walkers passed in are shared by every MakesRoom.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What one can make of all this sand: a little town on the beach from the start, half of it still being built, and more of it below the hill for
/// whoever digs that away.
/// </summary>
internal static class SandTown
{
    /// <summary>
    /// Scales for the rows below. They go into the object's size and, through it, into the height
    /// that MakesRoom is told.
    /// </summary>
    private const float House = .8f, Castle = .36f, Ruined = .85f;

    /// <summary>How many bricks lie on each other, once around the house.</summary>
    private static readonly int[] Courses = [4, 3, 4, 4, 2, 1, 1, 2, 3, 3, 4, 4];

    /// <summary>A red one with a spade beside it, 0.5 wide.</summary>
    public static readonly MeshRecipe Pail = new("Pail And Spade", 800, static () => new Shape(
        Kit.Cone(.15f, .21f, .32f, .02f, 16).At(-.12f, 0, 0).Paint(Palette.Red).Gloss(.5f),
        Kit.Cylinder(.185f, .05f, .01f, 16).At(-.12f, .30f, 0).Paint(0xF0C890),
        Kit.Cylinder(.025f, .42f, .01f, 8).At(0, .16f, 0).TurnZ(-14).At(.22f, 0, 0).Paint(Palette.Yellow),
        Kit.Box(.2f, .05f, .05f, .02f, 1).At(0, .56f, 0).TurnZ(-14).At(.22f, 0, 0).Paint(Palette.Yellow),
        Kit.Box(.17f, .2f, .04f, .015f, 1).TurnZ(-14).At(.22f, 0, 0).Paint(Palette.Blue).Gloss(.4f)));

    private static readonly MeshRecipe
        CoralHouse = new("Coral Sand House", 1900, static () => Village.House(1, 0xE56F5C, 0xFF9C7E)),
        MintHouse = new("Mint Sand House", 1900, static () => Village.House(1, 0x2BB7A0, 0x7FF0D2)),
        Tower = new("Sand Tower", 1900, static () => Village.House(2, 0x6F52CC, 0xB79BFF)),
        HalfHouse = new("Half A Sand House", 1900, static () =>
        {
            // Each brick is .01 narrower than its step, and each row rises .01 more than a brick's
            // height, which leaves the joints open.
            const float brick = .28f, high = .24f;
            var house = new Shape();
            // Three stacks make a side and four sides the house. Stack 4, for example, has column
            // 4 % 3 - 1 = 0 and turn 4 / 3 * 90 = 90 degrees: the middle of the second side, two
            // bricks high.
            for (int i = 0; i < Courses.Length; i++)
                for (int row = 0; row < Courses[i]; row++)
                    house.Add(Kit.Box(brick - .01f, high, .17f, .03f, 1).At((i % 3 - 1) * brick, row * (high + .01f), -.36f).TurnY(i / 3 * 90)
                        .Paint(0xF0B98C, 0xFFF0D2));
            return house.Occlude(.35f, .25f);
        });

    /// <summary>
    /// Rows hold ground position, turn in degrees and scale. Height is missing because Put sets
    /// everything on Land.Floor.
    /// </summary>
    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size)[] OnTheBeach =
    [
        (CoralHouse, 6.9f, 7.3f, 40, House), (HalfHouse, 7.9f, 6.5f, 32, Ruined), (Pail, 8.5f, 5.3f, 20, 1), (MintHouse, 10.3f, 4.1f, 26, House),
        (Works.Castle, 8.3f, 2.4f, 32, Castle), (HalfHouse, 11.7f, 3.5f, 32, Ruined), (Tower, 13.2f, 3.3f, 36, House),
        (MintHouse, 14.9f, 3.4f, 22, House), (Pail, 12.5f, 2.7f, -30, 1), (Works.Castle, 19.3f, 11.9f, 32, Castle),
        (Outdoors.SandCastle, 7.5f, 18.5f, 200, 1), (Outdoors.SandCastle, 8.9f, 20.7f, 230, .8f), (Outdoors.SandCastle, 10.2f, 6.4f, 210, .8f),
        (Outdoors.SandCastle, 6.3f, 12.4f, 230, .9f), (Outdoors.SandCastle, 9.1f, 3.6f, 215, .9f), (Outdoors.SandCastle, 12.7f, 4.7f, 240, .8f),
        (Outdoors.SandCastle, 4.5f, 7.5f, 220, 1),
    ];

    /// <summary>
    /// These positions all end in .5, the middle of a grid cell, unlike the loose ones on the
    /// beach.
    /// </summary>
    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size)[] BelowTheHill =
    [
        (CoralHouse, 12.5f, 6.5f, 40, House), (Tower, 14.5f, 6.5f, 28, House), (HalfHouse, 16.5f, 7.5f, 32, Ruined),
        (Works.Castle, 14.5f, 8.5f, 32, Castle), (MintHouse, 12.5f, 8.5f, 24, House), (Pail, 15.5f, 7.5f, 10, 1),
        (CoralHouse, 16.5f, 9.5f, 36, House), (HalfHouse, 13.5f, 10.5f, 32, Ruined), (MintHouse, 15.5f, 10.5f, 30, House),
    ];

    /// <param name="walkers">Nobody of them is to be hidden by a roof.</param>
    public static IEnumerable<SceneObject> Build(params Transform[] walkers)
    {
        // Every thing gets a component of its own, made only when the caller asks for the next
        // object; walking through the result twice would build the town twice.
        foreach (var thing in OnTheBeach) yield return Put(thing, new Trampled(), walkers);
        foreach (var thing in BelowTheHill) yield return Put(thing, new Buried(), walkers);
    }

    /// <summary>
    /// Tall multiplies by the scale because the mesh's size is measured without it: a mesh 2 high
    /// at .36 stands .72 high.
    /// </summary>
    private static SceneObject Put((MeshRecipe Look, float X, float Z, float Turn, float Size) thing, Component fate, Transform[] walkers) =>
        new(thing.Look.Name, new Vector3(thing.X, Land.Floor, thing.Z), new(0, thing.Turn, 0), thing.Size)
        {
            fate, new SceneObject("Look")
            {
                thing.Look.Drawn(), new ContactShade { Radius = .5f },
                new MakesRoom { Walkers = walkers, Tall = thing.Look.Mesh.Size.Y * thing.Size },
            },
        };
}
