/*
 * Draws three balloons, with their necks and threads, as a single mesh, and hands it out in an
 * object that starts switched off, for the clips of the chest choice screen to switch by its name.
 */
namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a new chest comes down on: a bunch of balloons above its lid.</summary>
internal static class ChestBalloons
{
    private const float Knot = .55f, Radius = .19f, Thread = .014f;

    private static readonly (Vector3 Place, Rgba Dark, Rgba Light)[] All =
    [
        (new(-.30f, 1.16f, 0), Palette.Red, Palette.RedLight), (new(.02f, 1.34f, .08f), Palette.Yellow, Palette.YellowLight),
        (new(.33f, 1.15f, 0), Palette.Blue, Palette.BlueLight),
    ];

    private static readonly MeshRecipe Bunch = new("Balloons", 3000, static () =>
    {
        var bunch = new Shape();
        // A ball is stretched to 1.18 radii in height, so the red one ends at 1.16 - .224 = .936;
        // its thread stops at 1.2 radii, .932, just beneath.
        foreach (var (place, dark, light) in All)
            bunch.Add(
                Kit.Ball(1, 3).Scale(Radius, Radius * 1.18f, Radius).At(place.X, place.Y, place.Z).Paint(dark, light).Gloss(.9f),
                Kit.Cone(.05f, .01f, .06f, .01f, 8).At(place.X, place.Y - Radius * 1.18f - .04f, place.Z).Paint(dark),
                Kit.Tube([new(0, Knot, 0), place - new Vector3(0, Radius * 1.2f, 0)], Thread, 5, cap: 1).Paint(Palette.White));
        return bunch;
    });

    public static SceneObject Build(string name) => new(name, active: false) { Bunch.Drawn() };
}
