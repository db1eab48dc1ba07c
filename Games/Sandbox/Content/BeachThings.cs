/*
 * Lays towels, starfish and shells on the sand from one fixed table. Build turns each row into a
 * scene object at floor height, lazily, so every enumeration makes new ones.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What bathers have left on the sand. One walks over all of it, and builds on it.</summary>
public static class BeachThings
{
    private const int Stripes = 7;

    /// <summary>2.3 x 1.2; tint A is every second stripe.</summary>
    private static readonly MeshRecipe Towel = new("Beach Towel", 700, static () =>
    {
        var towel = new Shape();
        for (int i = 0; i < Stripes; i++)
        {
            // Centres run from -.975 to .975; stripes are .005 wider than their spacing, so no gap
            // shows between them.
            var stripe = Kit.Box(.33f, .05f, 1.2f, .02f, 1, .3f).At((i - Stripes / 2) * .325f, 0, 0);
            // Stripes 0, 2, 4 and 6 take the tint, so both ends are coloured.
            towel.Add(i % 2 == 0 ? stripe.TintA() : stripe.Paint(Palette.White));
        }

        // The added .035 keeps the wave between 0 and .07, never below the ground.
        return towel.Deform(static p => p with { Y = p.Y + .035f * MathF.Sin(p.X * 3.1f + p.Z * 2) + .035f });
    });

    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size, Rgba? Colour)[] All =
    [
        (Towel, 16.6f, 3.1f, -28, 1, 0x3FA9F5), (Towel, 13.2f, 19.2f, 12, 1, 0x4FD1B0),
        (Seaside.Starfish, 8.4f, 2.3f, 20, 1.3f, null), (Seaside.Starfish, 13.6f, 1.7f, 70, 1, null), (Seaside.Shell, 7.4f, 8.4f, 30, 1.4f, null),
        (Seaside.Shell, 14.6f, 4.4f, -40, 1.2f, null),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        foreach (var (look, x, z, turn, size, colour) in All)
            yield return new(look.Name, new Vector3(x, Land.Floor, z), new(0, turn, 0), size) { look.Airy(colour), new Trampled() };
    }
}
