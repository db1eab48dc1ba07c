namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What scenes stand on. Every piece of land is finite and has a thick, light edge. A scene keeps its own in a static field:
/// <c>static readonly MeshRecipe Meadow = Ground.Island("Meadow", 4, 6)</c>.
/// </summary>
public static class Ground
{
    /// <summary>
    /// A lawn at y = 0 with a thick rounded edge, on sand that slopes under water at -0.5. Half sizes along x and z.
    /// Its inner rings let it bend with the world.
    /// </summary>
    /// <param name="isSmall">One of many that lie together: with fewer sides, and without inner rings.</param>
    public static MeshRecipe Island(string name, float wide, float deep, Rgba? lawn = null, bool isSmall = false)
    {
        int sides = isSmall ? 28 : 64;
        Rgba top = lawn ?? Palette.Grass, edge = Rgba.Lerp(top, Palette.LeafDark, .45f);
        return new(name, 6500, () =>
        {
            var rings = new (float, float, float)[isSmall ? 1 : 9];
            for (int i = 0; i < rings.Length; i++) rings[i] = (.9f * (1 - (i + 1f) / rings.Length), 0, 0);
            return new Shape(
                Kit.Lathe([(1.5f, -2.2f, 0), (1.32f, -1.2f, .3f), (1.14f, -.56f, .3f), (1.03f, -.26f, .2f), (.90f, -.22f, 0)], sides, Coast)
                    .Paint(Palette.SandDark, Palette.SandLight, .6f),
                Kit.Lathe([(.955f, -.30f, 0), (.975f, -.10f, .06f), (.945f, 0, .05f), .. rings], sides, Coast)
                    .Paint((_, n) => n.Y > .8f ? top : Rgba.Lerp(edge, top, n.Y))).Scale(wide, 1, deep);
        });
    }

    /// <summary>How far the coast of an <see cref="Island"/> lies from its middle, as a share of its half size, by angle from +x to +z.</summary>
    public static float Coast(float angle) => 1 + .055f * MathF.Sin(2 * angle + .6f) + .045f * MathF.Sin(3 * angle + 2) + .02f * MathF.Sin(5 * angle);

    /// <summary>A chequered floor at y = 0: tiles of one unit with fine joints, as one mesh.</summary>
    public static MeshRecipe Tiles(string name, int columns, int rows, Rgba first, Rgba second) => new(name, columns * rows * 46 + 50, () =>
    {
        var floor = new Shape();
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                floor.Add(Kit.Box(.975f, .08f, .975f, .018f, 1).At(column - (columns - 1) / 2f, -.08f, row - (rows - 1) / 2f)
                    .Paint((row + column) % 2 == 0 ? first : second));
        return floor;
    });

    /// <summary>
    /// Flowers and tufts over a lawn: empty ground is what looks cheap first. <paramref name="isFree"/> keeps paths and
    /// standing things clear. Nothing of it throws a shadow.
    /// </summary>
    public static IEnumerable<SceneObject> Growth(int seed, int count, float halfWidth, float halfDepth, Func<float, float, bool> isFree)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            float x = (random.NextSingle() * 2 - 1) * halfWidth, z = (random.NextSingle() * 2 - 1) * halfDepth;
            float turn = random.NextSingle() * 360, size = .9f + random.NextSingle() * .5f;
            if (!isFree(x, z)) continue;
            var plant = (i % 5) switch { 0 => Nature.Flower.Airy(Palette.White), 1 => Nature.Flower.Airy(Palette.Pink), _ => Nature.Tuft.Airy() };
            yield return new SceneObject("Plant", position: new Vector3(x, 0, z), angles: new(0, turn, 0), scale: size) { plant };
        }
    }
}
