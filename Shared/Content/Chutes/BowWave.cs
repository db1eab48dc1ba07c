/*
 * Builds the mesh of the water thrown up beside a slider. For each side a local function, Lip,
 * maps a place along the wave and a height on it to a point; Sheet samples that function into a
 * two-faced skin, once for the blue body and once for the white crest from .78 up. The same
 * function then gives the drops their starting points on the crest.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Water that parts before whoever slides down a chute.</summary>
public static class BowWave
{
    /// <summary>The two waves that a boat throws up beside it while it slides towards +z, with drops over their crests.</summary>
    public static readonly MeshRecipe Sides = new("Bow Waves", 1900, static () =>
    {
        // The fixed seed gives the same drops at each build.
        var random = new Random(8);
        var spray = new Shape();
        foreach (int side in FigureParts.Sides)
        {
            spray.Add(Sheet(Lip, 0, .78f, 3).Paint(static (p, _) => Rgba.Lerp(0x74DEF2, 0xD4FAFC, Math.Clamp(p.Y * 2, 0, 1))),
                Sheet(Lip, .78f, 1, 1).Paint(Palette.White));
            for (int i = 0; i < 18; i++)
            {
                float along = .12f + .8f * random.NextSingle(), far = random.NextSingle();
                var place = Lip(along, 1) + new Vector3(side * far * .9f, .12f + .75f * far * (1.1f - far * .6f), -far * .8f);
                spray.Add(Kit.Drop(.045f + .07f * random.NextSingle() * (1.2f - far)).At(place).Paint(i % 3 == 0 ? 0x9DEEF8 : Palette.White));
            }

            // The foot follows an arc from ahead of the slider to behind him, and the wave leans
            // outwards as it rises.
            Vector3 Lip(float along, float up)
            {
                var (sin, cos) = MathF.SinCos(.8f - along * 2.1f);
                // Rounding can make the sine slightly negative at the far end; without Max, the
                // fractional power would then give NaN.
                float high = (side < 0 ? .56f : .64f) * Crest(along * 13 + side * .9f + .6f)
                    * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(along, .8f))), .7f);
                float far = .93f + high * (.12f * up + .62f * up * up);
                return new(side * (cos * far + MathF.Max(0, along - .5f) * .5f), high * (1.25f * up - .35f * up * up) - .03f,
                    sin * far - MathF.Max(0, along - .5f) * .9f - high * up * .35f);
            }
        }

        return spray.Glow(.55f).Gloss(.6f);

        static float Crest(float t) => .8f + .14f * MathF.Sin(t) + .06f * MathF.Sin(t * .73f + 1);
    });

    /// <summary>A thin skin that is seen from both sides.</summary>
    private static Shape Sheet(Func<float, float, Vector3> place, float low, float high, int columns)
    {
        const int rows = 30;
        const float step = .01f;
        var sheet = new Shape();
        // A corner holds one normal, so each face gets its own corners.
        foreach (int face in FigureParts.Sides)
        {
            int first = sheet.Corners.Length;
            for (int row = 0; row <= rows; row++)
                for (int column = 0; column <= columns; column++)
                {
                    // Staying .01 inside the ends keeps the probes for the normal, one step
                    // further out, within 0 to 1.
                    float u = float.Lerp(.01f, .99f, row / (float)rows), v = float.Lerp(low, high, column / (float)columns);
                    var normal = Vector3.Cross(place(u + step, v) - place(u - step, v), place(u, v + step) - place(u, v - step));
                    sheet.Corner(place(u, v), normal * face);
                }

            sheet.Grid(first, rows + 1, columns + 1);
        }

        return sheet;
    }
}
