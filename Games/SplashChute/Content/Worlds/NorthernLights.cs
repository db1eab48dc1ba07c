/*
 * Builds a night sky as one scene object: three glowing curtains at different depths, and a ring
 * of stars around them. The curtain is a single mesh, tinted anew for each colour, and the stars
 * reuse the mesh from WaterPark.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Curtains of light and stars, far away behind everything.</summary>
internal static class NorthernLights
{
    private const float Away = 460, Lowest = 90, Highest = 190;
    private const int Stars = 90;

    private static readonly Rgba[] Colours = [0x7CFFD0, 0x8CE8FF, 0xC79BFF];

    private static readonly MeshRecipe Curtain = new("Northern Light", 300, static () =>
    {
        const int folds = 40;
        var curtain = new Shape();
        for (int i = 0; i <= folds; i++)
        {
            float x = i / (float)folds * 2 - 1, z = .1f * MathF.Sin(x * 7) + .05f * MathF.Sin(x * 17);
            for (int row = 0; row < 2; row++)
            {
                // Corners go in column by column, lower before upper, as the grid below counts on:
                // 41 columns of 2. The upper edge is .32 to .52 above the lower.
                int corner = curtain.Corner(new(x, row * (.42f + .1f * MathF.Sin(x * 11)) + .06f * MathF.Sin(x * 5), z), -Vector3.UnitZ);
                // Only the upper corner is transparent, so the light fades out upwards.
                curtain.Corners[corner].Colour = row == 0 ? Rgba.White : Rgba.White.Fade(0);
            }
        }

        curtain.Grid(0, folds + 1, 2);
        return curtain.TintA().Glow(1);
    });

    public static SceneObject Build()
    {
        var sky = new SceneObject("Northern Lights", position: new(0, 40, 0)) { new AroundCamera() };
        for (int i = 0; i < Colours.Length; i++)
        {
            var light = Curtain.Drawn(Colours[i].Fade(.5f));
            light.Pass = DrawPass.Soft;
            // The 1 taken from i centres three curtains; another number of colours needs another
            // middle.
            var place = new Vector3((i - 1) * 120, Lowest + i * 14, Away - i * 40);
            sky.Add(new SceneObject("Light", place, new(0, (i - 1) * 16, 0), 250 - i * 30) { light, new Hovering() });
        }

        // A fixed seed gives the same stars each time. Adding or reordering draws below changes
        // them all.
        var random = new Random(4);
        for (int i = 0; i < Stars; i++)
        {
            var (x, z) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            float height = float.Lerp(Lowest, Highest * 2, random.NextSingle());
            var place = new Vector3(x * Away, height, z * Away);
            sky.Add(new SceneObject("Star", place, scale: 1.2f + 2 * random.NextSingle()) { WaterPark.Star.Airy() });
        }

        return sky;
    }
}
