/*
 * Builds the scenery around the road from meshes, without any state of its own. Land lays clouds
 * and islets over one stretch of fixed depth and gives that same depth to Returning, so the two
 * must agree. Islet, Dreamer, Grove and Flowers dress a single piece of ground, and what grows
 * there follows from its number alone. Clouds, moon and flowers go through Airy, which puts them
 * in the airy draw pass. Air supplies the mood, and the moon hangs apart from the land.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The land of dreams around the road: a sea of clouds, meadows that float in it, and a moon asleep.</summary>
internal static class TitanSky
{
    /// <summary>After so much road the same clouds come again.</summary>
    private const float Depth = 132;

    /// <summary>
    /// Highest level of the clouds; each lies up to one unit lower.
    /// </summary>
    private const float Sea = -5.2f;

    /// <summary>On the left somebody floats along.</summary>
    private const float TitansLane = 4.4f;
    private const int Clouds = 84, Meadows = 15;

    /// <summary>
    /// Tree colours, taken by islet number; the second tree takes the next one, and after the last
    /// comes the first again.
    /// </summary>
    private static readonly Rgba[] Flosses = [0xFF9CC8, 0xB79CFF, 0xFFC08A, 0x7FDCC8];

    /// <summary>Its colours come with the dream.</summary>
    public static Mood Air() => new()
    {
        Horizon = .72f, FogFrom = 58, FogTo = 175, FogMost = .85f, Clouding = .02f,
        SunAside = 58, SunHeight = 52, ShadowReach = 15,
        MistHeight = -2.2f, MistDepth = 5, GlowAt = new(.5f, .8f), GlowSize = .35f, GlowStrength = .25f,
    };

    /// <summary>
    /// Hands the cloud renderers out as well, so that the caller can reach them after they are
    /// built into the land.
    /// </summary>
    public static SceneObject Land(out List<MeshRenderer> clouds)
    {
        clouds = [];
        var land = new SceneObject("Land") { new Returning { Depth = Depth } };
        // A fixed seed gives the same sky each time. The draws are taken in order, so one more or
        // one fewer in the loop moves all the clouds after it.
        var random = new Random(4);
        for (int i = 0; i < Clouds; i++)
        {
            float z = i * Depth / Clouds, side = i % 2 * 2 - 1, spread = random.NextSingle();
            // Squaring the spread crowds the clouds near the road: .5 gives 3 + .25 * 38 = 12.5 to
            // the side, not 22. Those further out also tend to be bigger.
            float x = side * (3 + spread * spread * 38), turn = random.NextSingle() * 360, size = 2.1f + random.NextSingle() * 1.5f + spread * 1.6f;
            // Below .35 the cloud lies less than about 7.7 from the middle and gets the Puff mesh;
            // the rest get FarPuff.
            var cloud = Airy(spread < .35f ? DreamMeshes.Puff : DreamMeshes.FarPuff, Rgba.White);
            clouds.Add(cloud);
            land.Add(new SceneObject("Cloud", new Vector3(x, Sea - random.NextSingle(), z), angles: new(0, turn, 0), scale: size) { cloud });
        }

        for (int i = 0; i < Meadows; i++)
        {
            // Steps of 8.8 from 2.64 to 125.84 stay within one depth. Sides alternate while the
            // distance runs through three lanes, so islet 0 stands at x = -10.6 and islet 1 at
            // 10.7.
            float z = (i + .3f) * Depth / Meadows, side = i % 2 * 2 - 1, away = i % 3;
            float lane = side < 0 ? TitansLane : 0;
            var place = new Vector3(side * (6.2f + lane + away * 4.5f), -1.5f - away * .5f + i % 4 * .2f, z);
            var islet = Islet(i, place, 1.15f + away * .4f);
            islet.Add(new Meadow());
            land.Add(islet);
        }

        return land;
    }

    /// <param name="number">What grows there: another thing on each.</param>
    public static SceneObject Islet(int number, Vector3 place, float size) => new("Islet", place, angles: new(0, number * 70, 0), scale: size)
    {
        DreamMeshes.Islet.Drawn(), Flowers(number), Grove(number),
    };

    /// <summary>Whose dream all this is. He sleeps where the road begins.</summary>
    public static SceneObject Dreamer(Vector3 place) => new("Dreamer", place, scale: 1.35f)
    {
        DreamMeshes.Islet.Drawn(), Flowers(3),
        new SceneObject("Bed", new Vector3(0, 0, .1f), angles: new(0, 24, 0), scale: 1.2f) { DreamMeshes.DreamersBed.Drawn() },
    };

    public static SceneObject Moon() => new("Moon", new Vector3(-16, 4, 92), angles: new(10, -8, 8), scale: 4) { Airy(DreamMeshes.Moon, Rgba.White) };

    /// <summary>
    /// Expects a number of zero or more, as a negative one would reach outside the colours. The
    /// tests are independent: number 4 gets both the brook and the mushrooms.
    /// </summary>
    private static IEnumerable<SceneObject> Grove(int number)
    {
        // Takes back the islet's own turn of number * 70, so that each brook faces the same way,
        // -24 degrees, whatever the number.
        if (number % 4 == 0)
            yield return new SceneObject("Brook", Vector3.Zero, angles: new(0, -number * 70 - 24, 0)) { DreamMeshes.Waterfall.Drawn() };
        Rgba first = Flosses[number % Flosses.Length], second = Flosses[(number + 1) % Flosses.Length];
        if (number % 3 == 1)
        {
            yield return Stand(Nature.Mushroom, .15f, .1f, 3.4f, Rgba.White);
            yield return Stand(Nature.Mushroom, -.75f, -.25f, 2, Rgba.White);
            yield return Stand(Nature.Crystal, .7f, -.7f, 1.2f, Palette.VioletLight);
            yield break;
        }

        yield return Stand(DreamMeshes.FlossTree, .2f, .2f, .95f, first);
        yield return Stand(DreamMeshes.SmallFlossTree, -.7f, -.3f, .6f, second);
    }

    private static SceneObject Stand(MeshRecipe thing, float x, float z, float size, Rgba tint) =>
        new(thing.Name, new Vector3(x, 0, z), scale: size) { thing.Drawn(tint), new ContactShade { Radius = .4f } };

    private static IEnumerable<SceneObject> Flowers(int seed)
    {
        for (int i = 0; i < 5; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, keep the five flowers apart, at distances
            // of .75, 1 and 1.25 in turn. The seed only turns the whole pattern.
            var (x, z) = MathF.SinCos(seed + i * 2.4f);
            yield return new SceneObject("Flower", new Vector3(x, 0, z) * (.75f + i % 3 * .25f), scale: 1.5f)
            {
                Airy(Nature.Flower, i % 2 == 0 ? Rgba.White : Palette.YellowLight),
            };
        }
    }

    /// <summary>Marks an islet that floats beside the road.</summary>
    public sealed class Meadow : Component;

    private static MeshRenderer Airy(MeshRecipe mesh, Rgba tint) => new() { Mesh = mesh, Pass = DrawPass.Airy, Colour = tint };
}
