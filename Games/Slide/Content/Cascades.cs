namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The water of the flume falls into it from below those who wait, and from its last plank into the lake.</summary>
public static class Cascades
{
    private const int Rows = 8, Columns = 12;

    private static readonly Rgba Light = 0xA4F3F3, Deep = 0x62DDF0;

    /// <summary>Broad below everybody's feet, narrow in the flume.</summary>
    private static readonly MeshRecipe Spring = new("Flume Spring", 250, static () => Sheet(Above, Below));

    /// <summary>Some who couldn't wait, and come down with it before everybody's feet: how far aside and how far down they are.</summary>
    private static readonly (Rgba Leaf, float X, float Share, int Who)[] Early = [(Palette.Orange, .64f, .8f, 4), (Palette.Pink, -.66f, .86f, 9)];

    private const float OnWater = .24f, Steep = 26, Size = .62f, SeatHeight = .12f;

    private static readonly MeshRecipe Mouth = new("Flume Mouth", 250, static () =>
    {
        float end = Flume.Way.Length;
        return Sheet(x => Flume.Way.Point(end - .3f, x * 1.9f, .1f),
            x => (Flume.Way.At(end).Place + new Vector3(x * 2.6f, 0, 4.6f)) with { Y = -.1f });
    });

    private static readonly ParticleStyle Foam = new()
    {
        Mesh = Play.PlainBall, Size = .34f, SizeSpread = .6f, Speed = 3.4f, SpeedSpread = .5f, Spread = 60, Gravity = 8, Life = .8f, Radius = 2,
        Rate = 26, Growth = .6f, Glow = .5f, Colours = [Palette.White, 0xC8F8FF, 0x9DEEF8],
    };

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Spring") { Spring.Airy(), new Sinking { After = .45f } };
        foreach (var (leaf, x, share, who) in Early)
        {
            var rider = Figure.Create(Outfit.Guest(who), "Early Rider");
            rider.Transform.LocalPosition = new(0, SeatHeight, 0);
            rider.Add(new ClipPlayer(FigureClips.Slide) { PlaysAtOnce = true });
            var place = Fall(Above(x), Below(x), share) + new Vector3(0, OnWater, 0);
            yield return new SceneObject("Early Leaf", place, new(Steep * share, -x * 20, 0), Size)
            {
                Autumn.LeafBoat.Drawn(leaf, Palette.White), rider, new SceneObject("Waves") { BowWave.Sides.Airy() }, new Sinking { After = .3f },
            };
        }

        yield return new SceneObject("Mouth") { Mouth.Airy() };
        yield return new SceneObject("Foam", (Flume.Way.At(Flume.Way.Length).Place + new Vector3(0, 0, 4.8f)) with { Y = 0 })
        {
            new Particles { Style = Foam, IsEmitting = true },
        };
    }

    private static Vector3 Above(float x) => Flume.Way.At(0).Place + new Vector3(x * 3, 1.42f, -1.5f);

    private static Vector3 Below(float x) => Flume.Way.Point(1.4f, x * 1.7f, .14f);

    private static Vector3 Fall(Vector3 from, Vector3 to, float share) =>
        Vector3.Lerp(from, to, share) with { Y = float.Lerp(from.Y, to.Y, share * share) };

    /// <summary>Falls from one line to another, the steeper the farther, striped like water and white where it comes down.</summary>
    /// <param name="above">-1 is its left edge, 1 its right one.</param>
    private static Shape Sheet(Func<float, Vector3> above, Func<float, Vector3> below)
    {
        var sheet = new Shape();
        for (int row = 0; row <= Rows; row++)
            for (int column = 0; column <= Columns; column++)
            {
                float share = row / (float)Rows, x = column * 2f / Columns - 1;
                Vector3 from = above(x), to = below(x);
                int corner = sheet.Corner(Fall(from, to, share), Vector3.Normalize(new(0, 1, share * 2)));
                var water = column % 3 == 1 ? Palette.White : column % 2 == 0 ? Light : Deep;
                sheet.Corners[corner].Colour = Rgba.Lerp(water, Palette.White, MathF.Pow(share, 5));
            }

        sheet.Grid(0, Rows + 1, Columns + 1);
        return sheet.Gloss(.5f).Glow(.15f);
    }
}
