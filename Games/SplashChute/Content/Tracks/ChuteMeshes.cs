namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Everything that is swept along a chute, in pieces, so that only those in the picture are drawn.</summary>
public sealed class ChuteMeshes
{
    /// <summary>The length of a piece, of which every second one is darker: the seams tell how fast one slides.</summary>
    private const float Tile = 4;

    private const float Section = Tile * 15, Thick = .34f;
    private const int Budget = 6500;

    private readonly Chute chute;
    private readonly ChutePaint paint;
    private readonly int rows;

    /// <param name="rows">In each piece; the sharper a chute bends down, the more of them keep its floor below the water.</param>
    public ChuteMeshes(Chute chute, ChutePaint paint, int rows = 2)
    {
        (this.chute, this.paint, this.rows) = (chute, paint, rows);
        var water = new ChuteWater(chute, paint.Water, paint.WaterLight);
        int sections = (int)MathF.Ceiling(chute.Length / Section);
        (Shells, Streams) = (new MeshRecipe[sections], new MeshRecipe[sections]);
        for (int i = 0; i < sections; i++)
        {
            float from = i * Section, to = MathF.Min(from + Section, chute.Length);
            Shells[i] = new("Chute", Budget, () => Shell(from, to));
            Streams[i] = new("Chute Stream", Budget, () => water.Stream(from, to));
        }
    }

    public MeshRecipe[] Shells { get; }

    public MeshRecipe[] Streams { get; }

    private Shape Shell(float from, float to)
    {
        const int columns = 12;
        var shell = new Shape();
        for (float at = from; at < to - .01f; at += Tile)
        {
            var tile = new Shape();
            float length = MathF.Min(Tile, to - at);
            var (low, high) = (int)MathF.Round(at / Tile) % 2 == 0 ? (paint.Base, paint.Light) : (paint.Dark, paint.Base);
            for (int row = 0; row <= rows; row++)
                for (int column = 0; column <= columns; column++)
                {
                    float aside = Aside(column / (float)columns);
                    var frame = chute.At(at + length * row / rows, aside);
                    int corner = tile.Corner(frame.Place, frame.Up);
                    tile.Corners[corner].Colour = Rgba.Lerp(low, high, Chute.Profile.At(MathF.Abs(aside)) / 1.6f);
                }

            tile.Grid(0, rows + 1, columns + 1);
            shell.Add(tile);
        }

        return shell.Gloss(.35f).Add(Underside(from, to), Rim(from, to, -1), Rim(from, to, 1), Stripe(from, to, -1), Stripe(from, to, 1));
    }

    private Shape Underside(float from, float to)
    {
        const int columns = 6;
        const float step = 4;
        var below = new Shape();
        int rows = Math.Max(1, (int)MathF.Round((to - from) / step));
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
            {
                var at = chute.At(from + (to - from) * row / rows, Aside(column / (float)columns));
                below.Corner(at.Place - at.Up * Thick, -at.Up);
            }

        below.Grid(0, rows + 1, columns + 1);
        return below.Paint(paint.Below).Gloss(.2f);
    }

    private Shape Rim(float from, float to, int side)
    {
        const float step = 3;
        var line = new Vector3[Math.Max(2, (int)MathF.Round((to - from) / step) + 1)];
        for (int i = 0; i < line.Length; i++)
            line[i] = chute.Point(from + (to - from) * i / (line.Length - 1), side * Chute.HalfWidth, -Thick / 2);
        return Kit.Tube(line, .31f, 7, cap: 1).Paint(paint.Rim).Gloss(.4f);
    }

    /// <summary>A painted line below the rim, which leads the eye round each bend.</summary>
    private Shape Stripe(float from, float to, int side)
    {
        float step = Tile / rows;       // as the shell: it would sink into a sharper bend
        var stripe = new Shape();
        int steps = Math.Max(1, (int)MathF.Round((to - from) / step));
        for (int row = 0; row <= steps; row++)
            foreach (float aside in (ReadOnlySpan<float>)[3.75f, 4f])
            {
                var at = chute.At(from + (to - from) * row / steps, side * aside);
                stripe.Corner(at.Place + at.Up * .03f, at.Up);
            }

        stripe.Grid(0, steps + 1, 2);
        return stripe.Paint(paint.Stripe).Gloss(.35f);
    }

    /// <summary>Cuts the cross-section evenly along its arc, not along its width.</summary>
    private static float Aside(float share) => Chute.HalfWidth * MathF.Sin((share * 2 - 1) * 1.1f) / MathF.Sin(1.1f);
}
