/*
 * Hangs shelves and lamps on the inner face of the north wall. The two meshes are modelled around
 * a point on the wall, with what sticks out into the room at negative z; Build pairs them with
 * their places along x, and Hung makes the objects.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What hangs on the wall of the kitchen, between the hoods and where there are none yet. The wall is behind it, towards +z.</summary>
internal static class WallDecor
{
    /// <summary>
    /// Boxes .3 deep with their middle at -.14 reach .01 behind this point, and so end .01 before
    /// the wall.
    /// </summary>
    private const float OnWall = FloorPlan.North - .02f;

    /// <summary>1.5 wide: sauces and jars above, pans below.</summary>
    private static readonly MeshRecipe Shelf = new("Sauce Shelf", 1500, static () =>
    {
        var shelf = new Shape(Kit.Box(1.5f, .09f, .3f, .03f, 1).At(0, .42f, -.14f).Paint(Palette.WoodLight));
        Rgba[] sauces = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.Red, Palette.Orange, Palette.Yellow];
        // Six jars from -.6 to .6, standing at .51: the board's .42 and its thickness of .09.
        for (int i = 0; i < sauces.Length; i++)
            shelf.Add(Kit.Lathe([(0, 0, 0), (.075f, 0, .02f), (.075f, .2f, .04f), (.025f, .25f, 0), (.02f, .33f, .01f), (0, .33f, 0)], 10, null, 1)
                .At(-.6f + i * .24f, .51f, -.14f).Paint(sauces[i]).Gloss(.4f));
        // Turned by 90 degrees, the pans hang flat against the wall. Each handle goes from .26 to
        // .42, where the board begins.
        for (int i = 0; i < 3; i++)
            shelf.Add(Kit.Lathe([(0, 0, 0), (.15f, 0, .02f), (.17f, .06f, .01f), (0, .06f, 0)], 14, null, 1).TurnX(-90)
                    .At(-.45f + i * .45f, .13f, -.03f).Paint(i == 1 ? Palette.Red : Palette.InkSoft),
                Kit.Box(.045f, .16f, .04f, .01f, 1).At(-.45f + i * .45f, .26f, -.05f).Paint(Palette.WoodDark));
        return shelf;
    });

    /// <summary>A warm light under a red shade.</summary>
    private static readonly MeshRecipe Lamp = new("Diner Lamp", 300, static () => new Shape(
        Kit.Box(.12f, .12f, .3f, .03f, 1).At(0, .38f, -.14f).Paint(Palette.White),
        Kit.Lathe([(.27f, .1f, 0), (.2f, .26f, .05f), (.07f, .38f, .02f), (0, .4f, 0)], 18, null, 1).At(0, 0, -.32f).Paint(Palette.Red).Gloss(.4f),
        Kit.Lathe([(0, 0, 0), (.13f, .03f, .05f), (.17f, .13f, 0)], 14, null, 1).At(0, 0, -.32f).Paint(0xFFF0A8).Glow(1)));

    public static IEnumerable<SceneObject> Build()
    {
        // Objects are made only as the caller enumerates, and anew each time. The first shelf
        // hangs midway between the grills at -6.9 and -3.0.
        foreach (float x in (float[])[-4.95f, -1.12f]) yield return Hung(Shelf, new(x, 1.55f, OnWall));
        foreach (float x in (float[])[4.15f, 6.5f, -10.6f, -13.05f]) yield return Hung(Lamp, new(x, 1.85f, OnWall));
    }

    private static SceneObject Hung(MeshRecipe thing, Vector3 place) => new(thing.Name, position: place) { thing.Drawn() };
}
