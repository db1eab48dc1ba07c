/*
 * Makes the surroundings of the home with Around, and the cover of a plot with Over. Both are
 * lazy: objects come into being while the caller enumerates, and a second enumeration makes new
 * ones. Tree and Low draw from the generator that they are handed, whose seed is fixed or comes
 * from the plot, so the same wood grows again as long as the order of the draws stays.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The meadow and the wood around the home, and on land that is not for sale yet.</summary>
internal static class Wilderness
{
    /// <summary>
    /// What stands around the home lies this much below zero, while Over passes 0 to Tree and Low.
    /// </summary>
    private const float Floor = -SectionParts.Step;

    /// <summary>The home's outer edges.</summary>
    private const float Side = 20, Front = -4, Back = 24;

    /// <summary>As far as a tree could hide somebody behind it.</summary>
    private const float Clear = 3.4f;

    /// <summary>What lavender needs along the border; a little farther in there are sheep.</summary>
    private const float Hedge = 1.5f, Pasture = 1.9f;

    /// <summary>
    /// The mix can't leave 0 to 1, since it is .5 + .5 * sine. The outer sine draws stripes along
    /// x, and the inner one bends them as z goes on.
    /// </summary>
    private static readonly MeshRecipe Meadow = new("Home Meadow", 6500, static () =>
        Kit.Sheet(130, 100, 52, 40)
            .Paint(static (p, _) => Rgba.Lerp(0x86D46A, 0x66C47E, .5f + .5f * MathF.Sin(p.X * .35f + MathF.Sin(p.Z * .3f) * 1.7f))));

    private static readonly MeshRecipe Hill = new("Home Hill", 900, static () =>
        Kit.Ball(1, 6).Scale(5, 1.9f, 4).Ground().PaintLeaves(0x5DBB78, 0x6CCB78, 0x93DC78));

    public static IEnumerable<SceneObject> Around()
    {
        var random = new Random(11);
        yield return new SceneObject("Meadow", position: new(0, Floor, 14)) { SectionParts.Airy(Meadow) };
        // Two rows behind the home: this one at z 26 to 27.5, the sparser one after it at 29 to
        // 31.
        for (float x = -Side - 3; x < Side + 3; x += 1.9f) yield return Tree(random, x + random.NextSingle(), Back + 2 + random.NextSingle() * 1.5f);
        for (float x = -Side - 4; x < Side + 4; x += 2.6f) yield return Tree(random, x + random.NextSingle(), Back + 5 + random.NextSingle() * 2);
        for (float z = Front; z < Back + 2; z += 2.3f)
            foreach (int side in (int[])[-1, 1]) yield return Tree(random, side * (Side + 1.8f + random.NextSingle() * 2), z + random.NextSingle());
        foreach (var (x, z, size) in ((float, float, float)[])[(-24, 36, 1.3f), (-11, 38, 1.5f), (2, 35, 1.2f), (13, 39, 1.6f), (26, 35, 1.3f)])
            yield return new SceneObject("Hill", position: new Vector3(x, -.6f, z), scale: size) { SectionParts.Airy(Hill) };
        foreach (var (x, y, z, size) in ((float, float, float, float)[])[(-14, 3.6f, 30, .8f), (-3, 4.2f, 32, 1),
            (7, 3.8f, 30, .7f), (17, 4, 32, .9f)])
            yield return new SceneObject("Cloud", new Vector3(x, y, z), new(0, 15, 0), size) { SectionParts.Airy(Nature.Cloud) };

        // Only low things in front, where they would stand between the player and the camera.
        for (float x = -Side; x < Side; x += 3.1f) yield return Low(random, x + random.NextSingle() * 2, Front - 1.6f - random.NextSingle() * 2);
        foreach (var plant in Growth(5, 260, Side + 4, 5, new(0, Front - 5.5f))) yield return plant;
    }

    /// <summary>What covers a section that cannot be bought yet; its middle is the origin.</summary>
    public static IEnumerable<SceneObject> Over(Plot plot)
    {
        if (plot.Price == 0) yield break;
        var random = new Random(plot.X * 31 + plot.Z);
        var half = plot.Size / 2;
        for (int i = 0; i < 5; i++)
        {
            // Ends Clear before the back edge, lest a tree hide whoever walks behind it: on a plot
            // 8 deep, z runs from -3 to .6.
            float x = (random.NextSingle() * 2 - 1) * (half.X - Hedge), z = -half.Y + 1 + random.NextSingle() * (plot.Size.Y - 1 - Clear);
            yield return Tree(random, x, z, 0);
        }

        for (int i = 0; i < 4; i++) yield return Low(random, (random.NextSingle() * 2 - 1) * (half.X - Hedge),
            (random.NextSingle() * 2 - 1) * (half.Y - .6f), 0);
        foreach (var plant in Ground.Growth(plot.X + plot.Z, 26, half.X - .3f, half.Y - .3f, static (_, _) => true)) yield return plant;
        // A plot in the middle column has no side that faces the middle. The others get their
        // hedge on that side: a middle at x 10 gives side -1.
        if (plot.Middle.X == 0) yield break;
        foreach (var neighbour in Beside(random, half, -MathF.Sign(plot.Middle.X))) yield return neighbour;
    }

    /// <summary>Whoever walks in the garden next to it looks over lavender at a sheep.</summary>
    private static IEnumerable<SceneObject> Beside(Random random, Vector2 half, int side)
    {
        const float apart = .8f;
        const int ofOneColour = 3;
        // On a plot 6 deep, 7.5 is cut to seven bushes, from z -2.6 to 2.2; what is left over
        // stays bare at the far end.
        for (int i = 0; i < (int)(half.Y * 2 / apart); i++)
        {
            Vector3 place = new(side * (half.X - Hedge * .4f), 0, (i + .5f) * apart - half.Y);
            yield return new("Lavender", place, new(0, random.Next(360), 0), 1.05f)
            {
                // Whole division makes groups of three: i from 0 to 2 is violet, 3 to 5 pink, 6 to
                // 8 violet again.
                Lavender.Far.Airy(i / ofOneColour % 2 == 0 ? Palette.Violet : Palette.Pink),
            };
        }

        yield return new("Sheep", new Vector3(side * (half.X - Pasture), 0, random.NextSingle() * 2 - 1), new(0, 180 + side * 50, 0), 1.1f)
        {
            Livestock.Sheep.Drawn(), new ContactShade { Radius = .45f },
        };
    }

    private static IEnumerable<SceneObject> Growth(int seed, int count, float halfWidth, float halfDepth, Vector2 middle)
    {
        foreach (var plant in Ground.Growth(seed, count, halfWidth, halfDepth, static (_, _) => true))
        {
            // Added to the place that the plant already has, so the scattering stays and only its
            // middle and its height change.
            plant.Transform.LocalPosition += new Vector3(middle.X, Floor, middle.Y);
            yield return plant;
        }
    }

    private static SceneObject Tree(Random random, float x, float z, float floor = Floor)
    {
        // Kind, angle and size are drawn in this order, after the caller has drawn x and z. One
        // draw more would change whatever the same generator makes later.
        var kind = random.Next(5) < 3 ? Nature.PlainTree : Nature.PlainPine;
        return new(kind.Name, new Vector3(x, floor, z), new(0, random.Next(360), 0), .9f + random.NextSingle() * .45f) { SectionParts.Airy(kind),
            new ContactShade { Radius = .8f } };
    }

    private static SceneObject Low(Random random, float x, float z, float floor = Floor)
    {
        // Bush takes both 4 and 5, so it comes twice as often as any of the others.
        var (kind, shade) = random.Next(6) switch
        {
            0 => (Nature.Rock, .6f),
            1 => (Nature.Pebble, .35f),
            2 => (Nature.Mushroom, .22f),
            3 => (Nature.Stump, .42f),
            _ => (Nature.Bush, .55f)
        };
        return new(kind.Name, new Vector3(x, floor, z), new(0, random.Next(360), 0), .9f + random.NextSingle() * .5f) { SectionParts.Airy(kind),
            new ContactShade { Radius = shade } };
    }
}
