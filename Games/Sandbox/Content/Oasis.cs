namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What the desert can turn into: castles and flowers along a river from the start, and a garden with palms along a brook below the dunes for whoever
/// digs them away.
/// </summary>
internal static class Oasis
{
    /// <summary>A red one with a spade beside it, 0.5 wide.</summary>
    public static readonly MeshRecipe Pail = new("Pail And Spade", 800, static () => new Shape(
        Kit.Cone(.15f, .21f, .32f, .02f, 16).At(-.12f, 0, 0).Paint(Palette.Red).Gloss(.5f),
        Kit.Cylinder(.185f, .05f, .01f, 16).At(-.12f, .30f, 0).Paint(0xF0C890),
        Kit.Cylinder(.025f, .42f, .01f, 8).At(0, .16f, 0).TurnZ(-14).At(.22f, 0, 0).Paint(Palette.Yellow),
        Kit.Box(.2f, .05f, .05f, .02f, 1).At(0, .56f, 0).TurnZ(-14).At(.22f, 0, 0).Paint(Palette.Yellow),
        Kit.Box(.17f, .2f, .04f, .015f, 1).TurnZ(-14).At(.22f, 0, 0).Paint(Palette.Blue).Gloss(.4f)));

    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size)[] OnTheBeach =
    [
        (Works.Castle, 6.6f, 2.5f, 32, .5f), (Pail, 7.9f, 1.6f, 20, 1), (BathToys.Duck, 8.5f, 4.5f, 20, .62f), (BathToys.Duck, 9.7f, 3.4f, 60, .42f),
        (BathToys.Duck, 4.5f, 7.5f, 0, .62f), (FrontGarden.FlowerBed, 11.6f, 4.4f, 0, .75f), (FrontGarden.FlowerBed, 9.4f, 7.5f, 80, .7f),
        (FrontGarden.FlowerBed, 12.5f, 2.4f, 150, .7f), (Works.Castle, 14.6f, 3, 32, .46f),
        (Outdoors.SandCastle, 8.9f, 20.7f, 230, .8f),
    ];

    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size)[] BelowTheDunes =
    [
        (Nature.Palm, 11.5f, 8.5f, 40, .8f), (Nature.Palm, 16.5f, 7.5f, 160, .7f), (FrontGarden.FlowerBed, 15.6f, 5.6f, 0, .8f),
        (FrontGarden.FlowerBed, 16.5f, 9.5f, 70, .8f), (FrontGarden.FlowerBed, 12.5f, 11, 130, .7f), (Nature.Mushroom, 15.3f, 10.5f, 0, 1.1f),
    ];

    /// <param name="walkers">Nobody of them is to be hidden by a tower or a crown.</param>
    public static IEnumerable<SceneObject> Build(params Transform[] walkers)
    {
        foreach (var thing in OnTheBeach) yield return Put(thing, new Trampled(), walkers);
        foreach (var thing in BelowTheDunes) yield return Put(thing, new Buried(), walkers);
    }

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
