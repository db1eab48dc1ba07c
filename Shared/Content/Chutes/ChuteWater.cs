/*
 * Lays the water of a stretch of chute as one mesh of three layers: the stream, two foam lines and
 * scattered marks. Edges gives the stream's left and right border at a distance down the way, and
 * both Stream and Marks take their places from it, so the layers swing together. Trough.At then
 * puts each corner onto the curved wall.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The stream in a chute: it swings to the outer side of each bend, between two lines of foam, with marks of light in it.</summary>
public sealed class ChuteWater(Trough chute, Rgba water, Rgba light)
{
    private const float UsualReach = 4.6f;

    /// <summary>Narrow chutes have narrow streams.</summary>
    private readonly float wide = chute.Reach / UsualReach;

    public Shape Stream(float from, float to)
    {
        const int columns = 6;
        const float step = 1.25f;
        var (stream, foam) = (new Shape(), new Shape());
        // At least one row, as the rows divide below. A stretch of 3 gives 2 rows, 1.5 apart.
        int rows = Math.Max(1, (int)MathF.Round((to - from) / step));
        for (int row = 0; row <= rows; row++)
        {
            float s = from + (to - from) * row / rows;
            var (left, right) = Edges(s);
            for (int column = 0; column <= columns; column++)
            {
                float share = column / (float)columns, aside = float.Lerp(left, right, share);
                var at = chute.At(s, aside);
                // Tilts just the normals, so the light ripples while the surface stays smooth.
                float ripple = .10f * MathF.Sin(s * 1.9f + aside * 2) + .07f * MathF.Sin(s * 3.1f - aside * 3);
                int corner = stream.Corner(at.Place + at.Up * .05f, Vector3.Normalize(at.Up + at.Right * ripple + at.Forward * ripple * .6f));
                // Light at the borders, .57 of the way to water one column in, and full water from
                // the second.
                stream.Corners[corner].Colour = Rgba.Lerp(light, water, Math.Clamp((1 - MathF.Abs(share * 2 - 1)) * 1.7f, 0, 1));
            }

            foreach (float side in (ReadOnlySpan<float>)[left, right])
                foreach (int edge in (ReadOnlySpan<int>)[-1, 1])
                {
                    // The offset stays between .06 and .20 times wide, so a foam line never closes
                    // up.
                    var at = chute.At(s, side + edge * (.13f + .07f * MathF.Sin(s * 1.1f + side)) * wide);
                    foam.Corner(at.Place + at.Up * .07f, at.Up);
                }
        }

        stream.Grid(0, rows + 1, columns + 1);
        // Each row has four foam corners, two per line: in row 1 the right line joins 6, 7, 11 and
        // 10.
        for (int row = 0; row < rows; row++)
            for (int side = 0; side < 4; side += 2) foam.Quad(row * 4 + side, row * 4 + side + 1, row * 4 + side + 5, row * 4 + side + 4);
        return new Shape(stream.Gloss(.75f), foam.Paint(Palette.White).Glow(.35f), Marks(from, to));
    }

    /// <summary>
    /// Diamonds lying along the way; a stretch of 2 units or less gets none.
    /// </summary>
    private Shape Marks(float from, float to)
    {
        // Seeded by the start, so a stretch looks the same whenever it is rebuilt.
        var random = new Random((int)from);
        var marks = new Shape();
        for (float s = from + 1; s < to - 1; s += 1.5f)
        {
            var (left, right) = Edges(s);
            bool isFoam = random.Next(3) == 0;
            float thin = (.06f + .05f * random.NextSingle()) * wide, size = .6f + random.NextSingle(),
                aside = float.Lerp(left + .3f * wide, right - .3f * wide, random.NextSingle());
            var mark = new Shape();
            foreach (var (x, z) in ((float, float)[])[(-thin, 0), (0, size), (thin, 0), (0, -size)])
            {
                var at = chute.At(s + z, aside + x);
                mark.Corner(at.Place + at.Up * (isFoam ? .085f : .07f), at.Up);
            }

            mark.Quad(0, 1, 2, 3);
            marks.Add(mark.Paint(isFoam ? Palette.White : Rgba.Lerp(water, light, .8f)).Glow(isFoam ? .5f : .25f));
        }

        return marks;
    }

    private (float Left, float Right) Edges(float s)
    {
        // A right bend is positive and pushes the stream left; the swing is full from a bend of
        // about .55.
        float middle = Math.Clamp(-chute.Bend(s) * 2.2f, -1.2f, 1.2f);
        // Wave stays within .3, so the borders reach at most 3.4 times wide, inside the rim at
        // 4.6. The shift by 9 keeps both from swelling in step.
        return ((middle - 1.9f - Wave(s)) * wide, (middle + 1.9f + Wave(s + 9)) * wide);

        static float Wave(float s) => .20f * MathF.Sin(s * .55f) + .10f * MathF.Sin(s * 1.3f + 1);
    }
}
