namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Surroundings for any scene: light, ground without end, and a horizon that never comes nearer, however far somebody runs. Taken whole:
/// <c>foreach (var part in Backdrops.Canyon()) yield return part;</c>
/// </summary>
public static class Backdrops
{
    /// <summary>How far away the horizon is, unless told otherwise. A camera must see twice as far.</summary>
    public const float Usual = 110;

    /// <summary>Green hills below a summer sky.</summary>
    /// <param name="distance">Of the horizon.</param>
    /// <param name="height">Of the ground.</param>
    /// <param name="light">Changes the usual light.</param>
    public static IEnumerable<SceneObject> Meadow(float distance = Usual, float height = 0, Action<Mood>? light = null)
    {
        yield return Air(distance, light);
        yield return Ground(Palette.Grass, distance, height);
        yield return Horizon(distance, height, seed: 3,
            new(FarLand.Hill, 30, .95f, .24f, [0x7CC95A, 0x93D666, 0x6BBE62]), new(FarLand.Hill, 20, .74f, .12f, [Palette.Grass, Palette.GrassLight]),
            new(Nature.PlainTree, 60, .7f, .018f, [Rgba.White]), new(Nature.Cloud, 18, .95f, .04f, [Rgba.White], Above: .2f));
    }

    /// <summary>Open water with islands, boats and the sun on it.</summary>
    public static IEnumerable<SceneObject> Sea(float distance = Usual, float height = 0, Action<Mood>? light = null)
    {
        yield return Air(distance, light, static mood => (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x2FB2FA, 0xD8F4FC, 0x9FE6F6));
        yield return new SceneObject("Sea", position: new(0, height, 0)) { new Water { Scale = MathF.Max(1, distance / Usual * 1.6f) } };
        yield return Horizon(distance, height, seed: 5,
            new(FarLand.Islet, 20, .9f, .11f, [Palette.Grass, 0x7CC95A, 0x93D666]), new(Harbour.Boat, 16, .62f, .02f, [Rgba.White]),
            new(Nature.Cloud, 20, .95f, .042f, [Rgba.White], Above: .17f));
    }

    /// <summary>Red rocks in the evening sun.</summary>
    public static IEnumerable<SceneObject> Canyon(float distance = Usual, float height = 0, Action<Mood>? light = null)
    {
        yield return Air(distance, light, static mood =>
        {
            (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x58B7E8, 0xFFE3B8, 0xFFD09A);
            (mood.Sun, mood.SunHeight) = (new Vector3(1.06f, .86f, .62f) * .74f, 38);
        });
        yield return Ground(0xF5BE83, distance, height);
        yield return Horizon(distance, height, seed: 8,
            new(FarLand.Mesa, 28, .98f, .17f, [0xE98A5A, 0xF19B63, 0xD97A56]), new(FarLand.Mesa, 13, .7f, .07f, [0xF2A36B, 0xE98A5A]),
            new(Nature.Cloud, 12, .95f, .036f, [0xFFF3E0], Above: .24f));
    }

    /// <summary>White peaks in clear, cold air.</summary>
    public static IEnumerable<SceneObject> Snow(float distance = Usual, float height = 0, Action<Mood>? light = null)
    {
        yield return Air(distance, light, static mood =>
        {
            (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x5AA8F0, 0xDDF1FF, 0xEAF6FF);
            mood.Sun = new Vector3(1, .94f, .84f) * .66f;
        });
        yield return Ground(0xE8F2FE, distance, height);
        yield return Horizon(distance, height, seed: 2,
            new(FarLand.Peak, 34, .98f, .22f, [0x8FA9D8, 0x9DB6E2, 0x7F9BD0]), new(FarLand.Hill, 22, .76f, .12f, [0xF4F9FF, 0xDCE9FB]),
            new(Nature.PlainPine, 60, .72f, .018f, [Rgba.White]), new(Nature.Cloud, 12, .9f, .036f, [Rgba.White], Above: .24f));
    }

    /// <summary>High above everything: a sea of clouds with islands that float in it.</summary>
    public static IEnumerable<SceneObject> Sky(float distance = Usual, float height = 0, Action<Mood>? light = null)
    {
        yield return Air(distance, light, static mood => (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x4AA8F8, 0xCDEBFF, 0xF2FAFF));
        yield return Ground(0xF4FAFF, distance, height);
        yield return Horizon(distance, height, seed: 6,
            new(Nature.Cloud, 54, .92f, .065f, [Rgba.White, 0xF0F6FF]), new(Nature.Cloud, 40, .6f, .04f, [Rgba.White, 0xE6F1FF]),
            new(FarLand.Islet, 11, .85f, .07f, [Palette.Grass, 0xFF9CC8, Palette.MintLight], Above: .12f),
            new(Nature.Cloud, 14, .95f, .035f, [Rgba.White], Above: .24f));
    }

    /// <param name="Away">Where they stand at the most, in shares of the distance of the horizon.</param>
    /// <param name="Size">Of the largest, in the same shares.</param>
    /// <param name="Above">How high over the ground they float.</param>
    private sealed record Row(MeshRecipe What, int Count, float Away, float Size, Rgba[] Colours, float Above = 0);

    private static SceneObject Air(float distance, Action<Mood>? light, Action<Mood>? kind = null)
    {
        var mood = new Mood { Horizon = .6f, FogFrom = distance * .35f, FogTo = distance * 1.5f, FogMost = .82f };
        kind?.Invoke(mood);
        light?.Invoke(mood);
        return new("Air") { mood };
    }

    private static SceneObject Ground(Rgba colour, float distance, float height)
    {
        float scale = distance * 1.9f;
        return new("Far Ground", new Vector3(0, height, 0), scale: scale)
        {
            FarLand.Plain.Airy(colour), new AroundCamera { Step = scale * 2 / FarLand.PlainCells },
        };
    }

    private static SceneObject Horizon(float distance, float height, int seed, params Row[] rows)
    {
        var horizon = new SceneObject("Horizon", position: new(0, height, 0)) { new AroundCamera() };
        var random = new Random(seed);
        foreach (var row in rows)
            for (int i = 0; i < row.Count; i++)
            {
                var (x, z) = MathF.SinCos((i + .7f * random.NextSingle()) * MathF.Tau / row.Count);
                float away = row.Away * (.82f + .18f * random.NextSingle()), size = row.Size * (.6f + .4f * random.NextSingle());
                float above = row.Above * (.7f + .6f * random.NextSingle());
                var thing = row.What.Airy(row.Colours[i % row.Colours.Length]);
                horizon.Add(new SceneObject(
                    row.What.Name, new Vector3(x * away, above, z * away) * distance, new(0, random.Next(360), 0), size * distance) { thing });
            }

        return horizon;
    }
}
