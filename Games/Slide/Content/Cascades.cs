namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The water of the flume runs into it out of the spring pond, and falls from its last plank into the lake.</summary>
public static class Cascades
{
    private const int Rows = 8, Columns = 12;

    private static readonly Rgba Light = 0xA4F3F3, Deep = 0x62DDF0;

    /// <summary>Broad in the pond, narrow in the flume.</summary>
    private static readonly MeshRecipe Spring = new("Flume Spring", 250, static () => Sheet(Above, Below, static (_, share) =>
        Rgba.Lerp(Light, Deep, share * .6f)));

    private static readonly MeshRecipe Mouth = new("Flume Mouth", 250, static () =>
    {
        float end = Flume.Way.Length;
        return Sheet(x => Flume.Way.Point(end - .3f, x * 1.9f, .1f),
            x => (Flume.Way.At(end).Place + new Vector3(x * 2.6f, 0, 4.6f)) with { Y = -.1f }, static (column, share) =>
                Rgba.Lerp(column % 3 == 1 ? Palette.White : column % 2 == 0 ? Light : Deep, Palette.White, MathF.Pow(share, 5)));
    });

    /// <summary>Where it comes down in the lake, in the middle of what foams there.</summary>
    private static Vector3 Foot => (Flume.Way.At(Flume.Way.Length).Place + new Vector3(0, 0, 4.6f)) with { Y = 0 };

    private static readonly MeshRecipe Froth = new("Flume Froth", 2600, static () =>
    {
        const int lumps = 13;
        var froth = new Shape();
        for (int i = 0; i < lumps; i++)
        {
            float x = (i + .5f) / lumps * 2 - 1, size = .42f + i * 5 % 4 * .11f;
            froth.Add(Kit.Ball(size, 2).Scale(1, .8f, 1).At(x * 2.9f, 0, .5f - x * x * .7f + i % 2 * .35f)
                .Paint(i % 3 == 1 ? 0xD2F8FC : Palette.White));
        }

        return froth.Glow(.4f);
    });

    private static readonly ParticleStyle Foam = new()
    {
        Mesh = Play.PlainBall, Size = .34f, SizeSpread = .6f, Speed = 3.4f, SpeedSpread = .5f, Spread = 60, Gravity = 8, Life = .8f, Radius = 2,
        Rate = 26, Growth = .6f, Glow = .5f, Colours = [Palette.White, 0xC8F8FF, 0x9DEEF8],
    };

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Spring") { Spring.Airy() };
        yield return new SceneObject("Mouth") { Mouth.Airy() };
        yield return new SceneObject("Foam", Foot) { Froth.Airy(), new Particles { Style = Foam, IsEmitting = true } };
    }

    private static Vector3 Above(float x) => Flume.Way.At(0).Place + new Vector3(x * 1.7f, -.2f, -1.5f);

    private static Vector3 Below(float x) => Flume.Way.Point(1.4f, x * 1.2f, .06f);

    private static Vector3 Fall(Vector3 from, Vector3 to, float share) =>
        Vector3.Lerp(from, to, share) with { Y = float.Lerp(from.Y, to.Y, share * share) };

    /// <summary>Water that falls from one line to another, the steeper the farther.</summary>
    /// <param name="above">-1 is its left edge, 1 its right one.</param>
    /// <param name="colour">By the column, and by the share of the way down.</param>
    private static Shape Sheet(Func<float, Vector3> above, Func<float, Vector3> below, Func<int, float, Rgba> colour)
    {
        var sheet = new Shape();
        for (int row = 0; row <= Rows; row++)
            for (int column = 0; column <= Columns; column++)
            {
                float share = row / (float)Rows, x = column * 2f / Columns - 1;
                Vector3 from = above(x), to = below(x);
                int corner = sheet.Corner(Fall(from, to, share), Vector3.Normalize(new(0, 1, share * 2)));
                sheet.Corners[corner].Colour = colour(column, share);
            }

        sheet.Grid(0, Rows + 1, Columns + 1);
        return sheet.Gloss(.5f).Glow(.15f);
    }
}
