/*
 * Models a walrus head as one mesh recipe and wraps it in a scene object that breathes;
 * WinterEvening puts it on its trains as the driver.
 */
namespace Quandrel.CubeClog.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>He drives the trains that the player doesn't.</summary>
internal static class Walrus
{
    private static readonly MeshRecipe Face = new("Rink Walrus", 5200, static () =>
    {
        Rgba skin = 0x9C8890, light = 0xC9B6BA, muzzle = 0xFFEBD6;
        var face = new Shape(
            Kit.Ball(1, 3).Scale(.50f, .47f, .34f).Paint(skin, light),
            Kit.Ball(1, 2).Scale(.11f, .12f, .07f).At(0, -.29f, -.29f).Paint(0xB5324A),
            Kit.Ball(1, 2).Scale(.085f, .060f, .06f).At(0, -.015f, -.455f).Paint(Palette.Ink).Gloss(.8f));
        // Multiplying x by side mirrors muzzle, tusks, eyes, cheeks and brows. The glint in the
        // eye adds .02 after that, so it sits towards +x in both eyes.
        foreach (int side in FigureParts.Sides)
        {
            face.Add(
                Kit.Ball(1, 3).Scale(.185f, .145f, .14f).At(side * .145f, -.13f, -.33f).Paint(muzzle),
                Kit.Cone(.052f, .018f, .27f, .015f, 10).TurnX(180).At(side * .135f, -.20f, -.39f).Paint(Palette.White).Gloss(.6f),
                Kit.Ball(1, 2).Scale(.062f, .085f, .04f).At(side * .20f, .115f, -.305f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Ball(1, 1).Scale(.022f, .028f, .015f).At(side * .20f + .02f, .150f, -.340f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 1).Scale(.070f, .045f, .03f).At(side * .345f, -.01f, -.235f).Paint(0xFF8E86),
                Kit.Tube([new(side * .14f, .235f, -.300f), new(side * .20f, .262f, -.285f), new(side * .26f, .235f, -.265f)], .017f, 5, cap: 1)
                    .Paint(0x5C4A58));
            // Three whiskers a side, the middle one .05 lower: x .12, .175, .23 at y -.10, -.15,
            // -.10.
            for (int i = 0; i < 3; i++)
                face.Add(Kit.Ball(.013f, 1).At(side * (.12f + i * .055f), -.10f - i % 2 * .05f, -.470f + i * .017f).Paint(0x5C4A58));
        }

        // The face is built looking along -z and tilted only as a whole, which lifts it towards
        // the high camera.
        return face.TurnX(40).At(0, .02f, .02f);
    });

    /// <summary>Only his head, 1 wide: the rest of him sits in something.</summary>
    public static SceneObject Pup() => new("Pup") { Face.Drawn(), new Breathing { Amount = .03f, PerSecond = 1 } };
}
