/*
 * Builds each picture from a wooden board and a coloured ground, made by Framed, and adds its
 * motif in front. Lower z is nearer to the viewer, so parts that overlap need different depths.
 */
namespace Quandrel.Home.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Small framed pictures, their middles at the origin; they hang before z = 0.</summary>
internal static class Paintings
{
    /// <summary>
    /// From back to front come sun, hill and house. The wall starts at -.14 and is .13 high, so the
    /// roof sits on it at -.01.
    /// </summary>
    public static Shape Hill() => Framed(.96f, .70f, 0x9BE3FF).Add(
        Kit.Cylinder(.11f, .02f, .005f, 16).TurnX(-90).At(.22f, .12f, -.07f).Paint(Palette.Yellow),
        Kit.Plate([new(-.40f, -.27f), new(.40f, -.27f), new(.40f, -.12f), new(.16f, -.02f), new(-.12f, -.10f), new(-.40f, .05f)], .02f)
            .At(0, 0, -.08f).Paint(Palette.Grass),
        Kit.Box(.16f, .13f, .02f, .005f, 1).At(-.18f, -.14f, -.10f).Paint(Palette.White),
        Kit.Plate([new(-.12f, 0), new(.12f, 0), new(0, .10f)], .02f).At(-.18f, -.01f, -.10f).Paint(Palette.Red));

    public static Shape Star() => Framed(.56f, .62f, Palette.VioletLight).Add(
        Treasure.FlatStar(.17f, .03f).TurnX(90).At(0, 0, -.08f).Paint(Palette.Yellow));

    public static Shape Heart() => Framed(.52f, .52f, Palette.Cream).Add(Treasure.Heart.Shape().Scale(.62f, .62f, .25f).At(0, -.15f, -.08f)
        .Paint(Palette.Pink).TintA(0));

    /// <summary>
    /// The ground is .14 smaller each way and raised by .07, which leaves an even border.
    /// </summary>
    private static Shape Framed(float wide, float high, Rgba ground) => new(
        Kit.Box(wide, high, .07f, .03f, 1).At(0, -high / 2, -.03f).Paint(Palette.WoodLight),
        Kit.Box(wide - .14f, high - .14f, .03f, .01f, 1).At(0, .07f - high / 2, -.06f).Paint(ground));
}
