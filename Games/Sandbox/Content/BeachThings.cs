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
            var stripe = Kit.Box(.33f, .05f, 1.2f, .02f, 1, .3f).At((i - Stripes / 2) * .325f, 0, 0);
            towel.Add(i % 2 == 0 ? stripe.TintA() : stripe.Paint(Palette.White));
        }

        return towel.Deform(static p => p with { Y = p.Y + .035f * MathF.Sin(p.X * 3.1f + p.Z * 2) + .035f });
    });

    private static readonly (MeshRecipe Look, float X, float Z, float Turn, float Size, Rgba? Colour)[] All =
    [
        (Towel, 9.3f, 7.9f, 20, 1, 0xFF6F6A), (Towel, 12.5f, 3.1f, -28, 1, 0x3FA9F5), (Towel, 14.6f, 1.6f, 64, 1, 0xFF8BB0),
        (Towel, 7.4f, 11.2f, -50, 1, 0x9A7BF0), (Towel, 13.2f, 19.2f, 12, 1, 0x4FD1B0),
        (Outdoors.SandCastle, 7.6f, 15.2f, 230, .8f, null),
        (Seaside.Starfish, 8.4f, 4.4f, 20, 1.3f, null), (Seaside.Starfish, 10.6f, 2.6f, 70, 1, null), (Seaside.Starfish, 13.6f, 9.8f, 0, 1.2f, null),
        (Seaside.Shell, 7.7f, 5.8f, 30, 1.4f, null), (Seaside.Shell, 10.8f, 4.1f, -40, 1.2f, null), (Seaside.Shell, 10.6f, 1.6f, 120, 1.3f, null),
        (Seaside.Shell, 11.7f, 8.3f, 80, 1.3f, null),
        (Seaside.Lifebuoy, 11.1f, 5.6f, 0, 1.1f, null),
        (Seaside.Lifebuoy, 8.2f, 18.4f, 0, 1.1f, null),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        foreach (var (look, x, z, turn, size, colour) in All)
            yield return new(look.Name, new Vector3(x, Land.Floor, z), new(0, turn, 0), size) { look.Airy(colour), new Trampled() };
    }
}
