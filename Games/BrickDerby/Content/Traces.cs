/*
 * Builds the moon's set pieces from Kit primitives: two flat recipes for prints on the ground and
 * one for a rover, which Parked places with a driver. Steps and Tracks can be drawn by others,
 * while Rover is reached only through Parked. Each recipe fills a Shape in its own space, with y =
 * 0 as the ground.
 */
namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What earlier visitors have left on the moon: their steps, and a rover that somebody who lives there drives now.</summary>
internal static class Traces
{
    private static readonly Rgba Pressed = 0xAE9AE4;

    /// <summary>Of boots, 3 long along z.</summary>
    public static readonly MeshRecipe Steps = new("Moon Steps", 500, static () =>
    {
        var steps = new Shape();
        for (int i = 0; i < 7; i++)
        {
            // Left and right alternate while z climbs by .46, from -1.4 for the first print to
            // 1.36 for the seventh.
            float aside = i % 2 == 0 ? -.13f : .13f, along = i * .46f - 1.4f;
            // Sole and heel just overlap: the sole begins .06 behind the middle of the print, the
            // heel ends .05 behind it.
            steps.Add(Print(.085f, .12f).At(aside, 0, along + .06f), Print(.068f, .07f).At(aside, 0, along - .12f));
        }

        return steps.Paint(Pressed);
    });

    /// <summary>Of the rover's wheels, behind it.</summary>
    public static readonly MeshRecipe Tracks = new("Rover Tracks", 800, static () =>
    {
        var tracks = new Shape();
        foreach (int side in FigureParts.Sides)
            for (int i = 0; i < 9; i++) tracks.Add(Kit.Box(.2f, .006f, .1f, .002f, 1).At(side * .48f, 0, -i * .2f - .6f));
        return tracks.Paint(Pressed);
    });

    /// <summary>1.5 long, looks along +z.</summary>
    private static readonly MeshRecipe Rover = new("Moon Rover", 3200, static () =>
    {
        var rover = new Shape(Kit.Box(.72f, .20f, 1.4f, .07f, 2).At(0, .30f, 0).Paint(Palette.White),
            Kit.Box(.66f, .18f, .34f, .06f, 2).At(0, .46f, .50f).Paint(Palette.Orange).Gloss(.4f),
            Kit.Cylinder(.025f, .62f, .01f, 8).At(.26f, .46f, -.5f).Paint(Palette.White),
            Kit.Lathe([(0, 0, 0), (.24f, .12f, .03f), (.21f, .13f, .01f), (0, .04f, 0)], 14).TurnX(50).At(.26f, 1.06f, -.5f).Paint(Palette.White));
        foreach (int side in FigureParts.Sides)
        {
            rover.Add(Kit.Ball(.06f, 2).At(side * .22f, .54f, .67f).Paint(Palette.YellowLight).Glow(.8f));
            // Tyre and hub are pushed back by half their length before the turn, so that each
            // stays centred on its axle. The lift of .21 equals the tyre's radius, which sets it
            // on the ground.
            for (int i = -1; i <= 1; i++)
                rover.Add(Kit.Cylinder(.21f, .17f, .05f, 12).At(0, -.085f, 0).TurnZ(90).At(side * .46f, .21f, i * .48f).Paint(Palette.InkSoft),
                    Kit.Cylinder(.10f, .19f, .03f, 7).At(0, -.095f, 0).TurnZ(90).At(side * .46f, .21f, i * .48f).Paint(Palette.Orange));
        }

        return rover;
    });

    public static SceneObject Parked(Vector3 place, float turn, Rgba driver) => new("Rover", place, new(0, turn, 0), 1.2f)
    {
        Rover.Drawn(),
        new SceneObject("Driver", new Vector3(0, .44f, 0), default, .8f)
        {
            new SceneObject("Look") { Moonling.Look.Drawn(driver), new Hopping { Height = .1f } },
        },
    };

    /// <summary>
    /// A cone of radius 1 and only .004 high, so wide and deep are half sizes: .085 gives a sole
    /// .17 wide.
    /// </summary>
    private static Shape Print(float wide, float deep) => Kit.Lathe([(1, 0, 0), (0, .004f, 0)], 12, null, 1).Scale(wide, 1, deep);
}
