/*
 * Builds the chute's geometry as mesh recipes, cut along its length into stretches of at most 48
 * units. Each turns one builder into an array of recipes, one per stretch, and hands the builder
 * its two ends as distances along Flume.Way. Shell joins two skins, the planks and both rims,
 * while the floor one slides on comes from Skin alone. Neighbouring stretches share the distance
 * at which they are cut, so their edges meet.
 */
namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A chute that somebody built of planks between birch trunks, in pieces, so that only those in the picture are drawn. Planks with staggered
/// joints tell how fast one slides.
/// </summary>
public static class FlumeMeshes
{
    /// <summary>
    /// Skin takes its columns from this number too, so the skin's corners lie under the joints
    /// between the staves.
    /// </summary>
    private const int Staves = 8;
    private const float Piece = 48, Plank = 6, Thick = .3f, RimWide = .3f;

    private static readonly Rgba[] Dry = [0xFDE6D4, 0xF3CFBA, 0xF8DAC7, 0xEBC1AC];
    private static readonly Rgba[] Blown = [0xFF8248, 0xFFB04A, 0xF24A4A];
    private static readonly Rgba Wet = 0xB98A84, Gap = 0x7A5560, Below = 0xF2D3BF, Bark = 0x6B4A5E, Trunk = 0xB98B92;

    /// <summary>
    /// Must stand above Streams: static fields are filled in the order of the text, and
    /// Water.Stream is bound while that array is made.
    /// </summary>
    private static readonly ChuteWater Water = new(Flume.Way, 0x62DDF0, 0xA4F3F3);

    public static readonly MeshRecipe[] Shells = Each("Flume", 5200, Shell), Streams = Each("Flume Stream", 2600, Water.Stream),
        Trestles = Each("Flume Trestles", 450, Props), Fallen = Each("Flume Leaves", 700, Strew);

    /// <summary>What one slides on: a plain skin, a little wider than the planks look.</summary>
    public static readonly MeshRecipe[] Floors = Each("Flume Floor", 900, static (from, to) => Skin(from, to, 2, 0, 1));

    /// <summary>Where a rival waits: a jetty, its top at y = 0.</summary>
    public static readonly MeshRecipe Perch = new("Flume Perch", 900, static () =>
    {
        var perch = new Shape();
        // The boards are set at -.78, -.26, .26 and .78, symmetrical about the middle.
        for (int i = 0; i < 4; i++)
            perch.Add(Kit.Box(.48f, .16f, 1.9f, .04f, 1).At(-.78f + i * .52f, -.16f, 0).Paint(Dry[i % Dry.Length]));
        foreach (int side in FigureParts.Sides)
            perch.Add(Kit.Tube([new(side * .7f, -.33f, 0), new(side * .8f, -7, 0)], .2f, 7, .26f, 1).Paint(0xF5C9C4, 0xFFFBF4));
        return perch.Gloss(.15f);
    });

    private static MeshRecipe[] Each(string name, int budget, Func<float, float, Shape> build)
    {
        // Rounds up so that the remainder gets a recipe too: a way of 100 units would give three,
        // the last from 96 to 100.
        int pieces = (int)MathF.Ceiling(Flume.Way.Length / Piece);
        return [.. Enumerable.Range(0, pieces).Select(i =>
            new MeshRecipe(name, budget, () => build(i * Piece, MathF.Min((i + 1) * Piece, Flume.Way.Length))))];
    }

    private static Shape Shell(float from, float to)
    {
        // The upper skin lies .05 below the planks and shows as the dark gap between them; the
        // under side, seen less closely, makes do with longer steps.
        var shell = Skin(from, to, 1.6f, -.05f, 1).Paint(Gap).Add(Skin(from, to, 3, -Thick, -1).Paint(Below));
        for (int stave = 0; stave < Staves; stave++)
        {
            float left = Aside(stave / (float)Staves) + .025f, right = Aside((stave + 1) / (float)Staves) - .025f;
            // Joints are counted from the start of the flume, not of the piece, so that a plank
            // goes on across a cut. Stave 2 at 48 gives floor(53.4 / 6) * 6 - 5.4 = 42.6: the
            // piece before draws that plank up to 48, this one the rest up to 48.53.
            float first = MathF.Floor((from + stave * 2.7f) / Plank) * Plank - stave * 2.7f;
            for (float at = first; at < to; at += Plank)
            {
                float begin = MathF.Max(at, from), end = MathF.Min(at + Plank - .07f, to);
                // Nothing is left of a plank if the piece begins in the .07 gap behind it.
                if (end <= begin) continue;
                // Depends only on the stave and the plank's uncut start, so both halves of a cut
                // plank get the same shade.
                int number = stave * 3 + (int)MathF.Round(at / Plank) + 100;
                shell.Add(Stave(begin, end, left, right, Dry[number % Dry.Length]));
            }
        }

        return shell.Add(Rim(from, to, -1), Rim(from, to, 1));
    }

    private static Shape Stave(float from, float to, float left, float right, Rgba dry)
    {
        const int rows = 4;
        var plank = new Shape();
        for (int row = 0; row <= rows; row++)
            foreach (float aside in (ReadOnlySpan<float>)[left, right])
            {
                var at = Flume.Way.At(float.Lerp(from, to, row / (float)rows), aside);
                int corner = plank.Corner(at.Place, at.Up);
                // Wet up to .95 from the middle, dry from 1.85 on, and half of each at 1.4.
                plank.Corners[corner].Colour = Rgba.Lerp(Wet, dry, Math.Clamp((MathF.Abs(aside) - .95f) / .9f, 0, 1));
            }

        // Grid joins corners by their index, so they must have been added row by row, two to a
        // row.
        plank.Grid(0, rows + 1, 2);
        return plank.Gloss(.25f);
    }

    private static Shape Skin(float from, float to, float step, float above, int face)
    {
        var skin = new Shape();
        int rows = Math.Max(1, (int)MathF.Round((to - from) / step));
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= Staves; column++)
            {
                // Aside narrows the columns towards the rims: the innermost takes about 30% of the
                // half width, the outermost about 18%.
                var at = Flume.Way.At(from + (to - from) * row / rows, Aside(column / (float)Staves));
                skin.Corner(at.Place + at.Up * above, at.Up * face);
            }

        skin.Grid(0, rows + 1, Staves + 1);
        return skin;
    }

    /// <summary>Birch: white, with dark marks.</summary>
    private static Shape Rim(float from, float to, int side)
    {
        const float step = 1.6f;
        // At least two points, or the division by Length - 1 below would be by zero.
        var line = new Vector3[Math.Max(2, (int)MathF.Round((to - from) / step) + 1)];
        for (int i = 0; i < line.Length; i++)
            line[i] = Flume.Way.Point(from + (to - from) * i / (line.Length - 1), side * Flume.HalfWidth, -Thick / 2);
        var rim = Kit.Tube(line, RimWide, 8, cap: 1).Paint(static (_, n) => Rgba.Lerp(0xF5C9C4, 0xFFFBF4, Math.Clamp(n.Y * .8f + .5f, 0, 1)));
        // Side and start make the seed, so a piece has the same marks whenever it is built, and
        // its two rims differ.
        var random = new Random(side + 5 + (int)from);
        for (float s = from + 1; s < to - 1; s += 1.1f + 1.9f * random.NextSingle())
        {
            var at = Flume.Way.At(s, side * Flume.HalfWidth);
            // From 1.1 inwards to .6 outwards, in radians. Multiplying by side below mirrors it,
            // so both rims show most marks to the rider.
            float turn = -1.1f + 1.7f * random.NextSingle();
            var up = at.Up * MathF.Cos(turn) + at.Right * side * MathF.Sin(turn);
            var right = Vector3.Cross(up, at.Forward);
            rim.Add(Kit.Ball(.5f, 1).Scale(.2f + .16f * random.NextSingle(), .07f, .1f)
                .Onto(at.Place - at.Up * (Thick / 2) + up * (RimWide - .012f), right, up, at.Forward).Paint(Bark));
        }

        return rim.Gloss(.15f);
    }

    /// <summary>Leaves that the wind has left on the planks, most of them above the water.</summary>
    private static Shape Strew(float from, float to)
    {
        const float apart = 1.9f, farthest = 2.5f;
        var random = new Random((int)from + 2);
        var fallen = new Shape();
        // Keeps 1.9 clear at both ends; a piece of 3.8 or less stays bare.
        for (float s = from + apart; s < to - apart; s += apart)
        {
            // The root pushes leaves outwards: a draw of .5 lands at about 1.9, and none lies
            // nearer to the middle than .5.
            float aside = (random.Next(2) * 2 - 1) * float.Lerp(.5f, farthest, MathF.Sqrt(random.NextSingle()));
            float size = .16f + .16f * random.NextSingle();
            // Lifted after scaling, so small and large leaves lie equally high.
            var leaf = Autumn.Flat().TurnY(random.Next(360)).Scale(size, size, size).At(0, .09f, 0);
            fallen.Add(Flume.Way.Lay(leaf, s, aside).Paint(Blown[random.Next(Blown.Length)]));
        }

        return fallen.Glow(.1f);
    }

    /// <summary>Pairs of trunks that lean against each other, down into the wood. There are few: they stand before the view.</summary>
    private static Shape Props(float from, float to)
    {
        const float apart = 24, deep = 15;
        var trestles = new Shape();
        // A full piece has trestles at 12 and 36, which keeps them 24 apart across the cuts as
        // well. A piece shorter than 24 gets one in its middle.
        for (float s = from + MathF.Min(apart, to - from) / 2; s < to; s += apart)
        {
            var at = Flume.Way.At(s);
            // Straight down in the world, not along the flume's own up, so the trunks reach down
            // even where it tilts.
            var foot = at.Place - new Vector3(0, deep, 0);
            foreach (int side in FigureParts.Sides)
                trestles.Add(Kit.Tube([Flume.Way.Point(s, side * 2.4f, -.4f), foot + at.Right * side * 3.6f], .2f, 7, .3f, 1).Paint(Bark, Trunk));
            var (yoke, half) = (at.Place - at.Up * .8f, at.Right * 2.4f);
            trestles.Add(Kit.Tube([yoke - half, yoke + half], .17f, 6, -1, 1).Paint(Below));
        }

        return trestles;
    }

    /// <summary>Cuts the cross-section evenly along its arc, not along its width.</summary>
    private static float Aside(float share) => Flume.HalfWidth * MathF.Sin((share * 2 - 1) * 1.1f) / MathF.Sin(1.1f);
}
