namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Everything that is swept along a chute, in pieces, so that only those in the picture are drawn.</summary>
public sealed class ChuteMeshes
{
    /// <summary>The length of a piece, of which every second one is darker: the seams tell how fast one slides.</summary>
    private const float Tile = 4;

    private const float Section = Tile * 15, Thick = .34f;
    private const int Budget = 6500;

    private readonly Chute chute;
    private readonly ChutePaint paint;

    public ChuteMeshes(Chute chute, ChutePaint paint)
    {
        (this.chute, this.paint) = (chute, paint);
        int sections = (int)MathF.Ceiling(chute.Length / Section);
        (Shells, Streams) = (new MeshRecipe[sections], new MeshRecipe[sections]);
        for (int i = 0; i < sections; i++)
        {
            float from = i * Section, to = MathF.Min(from + Section, chute.Length);
            Shells[i] = new("Chute", Budget, () => Shell(from, to));
            Streams[i] = new("Chute Stream", Budget, () => Stream(from, to));
        }
    }

    public MeshRecipe[] Shells { get; }

    public MeshRecipe[] Streams { get; }

    private Shape Shell(float from, float to)
    {
        const int columns = 12, rows = 2;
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

    /// <summary>A stream that swings to the outer side of each bend, between two lines of foam, with marks of light in it.</summary>
    private Shape Stream(float from, float to)
    {
        const int columns = 6;
        const float step = 1.25f;
        var (water, foam) = (new Shape(), new Shape());
        int rows = Math.Max(1, (int)MathF.Round((to - from) / step));
        for (int row = 0; row <= rows; row++)
        {
            float s = from + (to - from) * row / rows;
            var (left, right) = Edges(s);
            for (int column = 0; column <= columns; column++)
            {
                float share = column / (float)columns, aside = float.Lerp(left, right, share);
                var at = chute.At(s, aside);
                float ripple = .10f * MathF.Sin(s * 1.9f + aside * 2) + .07f * MathF.Sin(s * 3.1f - aside * 3);
                int corner = water.Corner(at.Place + at.Up * .05f, Vector3.Normalize(at.Up + at.Right * ripple + at.Forward * ripple * .6f));
                water.Corners[corner].Colour = Rgba.Lerp(paint.WaterLight, paint.Water, Math.Clamp((1 - MathF.Abs(share * 2 - 1)) * 1.7f, 0, 1));
            }

            foreach (float side in (ReadOnlySpan<float>)[left, right])
                foreach (int edge in (ReadOnlySpan<int>)[-1, 1])
                {
                    var at = chute.At(s, side + edge * (.13f + .07f * MathF.Sin(s * 1.1f + side)));
                    foam.Corner(at.Place + at.Up * .07f, at.Up);
                }
        }

        water.Grid(0, rows + 1, columns + 1);
        for (int row = 0; row < rows; row++)
            for (int side = 0; side < 4; side += 2) foam.Quad(row * 4 + side, row * 4 + side + 1, row * 4 + side + 5, row * 4 + side + 4);
        return new Shape(water.Gloss(.75f), foam.Paint(Palette.White).Glow(.35f), Marks(from, to));
    }

    private Shape Marks(float from, float to)
    {
        var random = new Random((int)from);
        var marks = new Shape();
        for (float s = from + 1; s < to - 1; s += 1.5f)
        {
            var (left, right) = Edges(s);
            bool isFoam = random.Next(3) == 0;
            float thin = .06f + .05f * random.NextSingle(), size = .6f + random.NextSingle(),
                aside = float.Lerp(left + .3f, right - .3f, random.NextSingle());
            var mark = new Shape();
            foreach (var (x, z) in ((float, float)[])[(-thin, 0), (0, size), (thin, 0), (0, -size)])
            {
                var at = chute.At(s + z, aside + x);
                mark.Corner(at.Place + at.Up * (isFoam ? .085f : .07f), at.Up);
            }

            mark.Quad(0, 1, 2, 3);
            marks.Add(mark.Paint(isFoam ? Palette.White : Rgba.Lerp(paint.Water, paint.WaterLight, .8f)).Glow(isFoam ? .5f : .25f));
        }

        return marks;
    }

    private (float Left, float Right) Edges(float s)
    {
        float middle = Math.Clamp(-chute.Bend(s) * 2.2f, -1.2f, 1.2f);
        return (middle - 1.9f - Wave(s), middle + 1.9f + Wave(s + 9));

        static float Wave(float s) => .20f * MathF.Sin(s * .55f) + .10f * MathF.Sin(s * 1.3f + 1);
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
        const float step = 2;
        var stripe = new Shape();
        int rows = Math.Max(1, (int)MathF.Round((to - from) / step));
        for (int row = 0; row <= rows; row++)
            foreach (float aside in (ReadOnlySpan<float>)[3.75f, 4f])
            {
                var at = chute.At(from + (to - from) * row / rows, side * aside);
                stripe.Corner(at.Place + at.Up * .03f, at.Up);
            }

        stripe.Grid(0, rows + 1, 2);
        return stripe.Paint(paint.Stripe).Gloss(.35f);
    }

    /// <summary>Cuts the cross-section evenly along its arc, not along its width.</summary>
    private static float Aside(float share) => Chute.HalfWidth * MathF.Sin((share * 2 - 1) * 1.1f) / MathF.Sin(1.1f);
}
