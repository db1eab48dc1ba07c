/*
 * Builds the lake around the board from the water it is handed, with lanterns, a moon and
 * fireflies. The caller keeps its reference to the water and can go on changing it after the scene
 * is built. What floats is placed at -LanternLake.Deck, the height of the water, so that the
 * board's own height stays 0.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The water around the board, and what drifts on it.</summary>
public static class Lake
{
    private static readonly (float X, float Z, float Size, float Turn)[] Lanterns =
        [(-3.7f, 12.6f, 1.3f, 10), (.9f, 14.2f, 1, 30), (3.9f, 13.2f, 1.2f, 50), (-2.4f, 16.2f, 1.1f, 25),
            (2.6f, 16.8f, 1, 70), (-5, 16.6f, 1, 40)];

    private static readonly ParticleStyle Fireflies = new()
    {
        Mesh = Timber.Snowflake, Size = .10f, Speed = .35f, Spread = 180, Radius = 9, Gravity = 0, Life = 3, Rate = 16, Glow = 1,
        Colours = [0xFFF3B8],
    };

    /// <summary>
    /// An iterator: nothing is built before the caller runs through it, and each run builds new
    /// objects around the same water.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Water water)
    {
        yield return new SceneObject("Lake", position: new(0, -LanternLake.Deck, 0))
        {
            water,
        };
        foreach (var (x, z, size, turn) in Lanterns) yield return Lantern(x, z, size, turn);
        // Lies .02 above the water's height, so that the two surfaces don't coincide.
        yield return new SceneObject("Moon", new Vector3(-1.2f, .02f - LanternLake.Deck, 12.1f), default, 1)
        {
            LanternLake.Moon.Airy(), new ContactShade { Radius = 3.4f, Colour = new(150, 165, 255, 120) },
        };
        yield return new SceneObject("Fireflies", position: new(0, 1, 4)) { new Particles { Style = Fireflies, IsEmitting = true } };
    }

    public static SceneObject Lantern(float x, float z, float size, float turn) =>
        new("Lantern", new Vector3(x, -LanternLake.Deck, z), new(0, turn, 0), size)
        {
            LanternLake.Lantern.Airy(), new ContactShade { Radius = 2.1f, Colour = new(255, 130, 150, 105) },
        };
}
