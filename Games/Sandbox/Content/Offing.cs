/*
 * Builds the scenery out on the water: islets with a palm and two houses, spouting whales and one
 * boat. Build walks the tables of places and yields new scene objects one by one, so nothing
 * exists until a caller enumerates it, and a second pass would make a second set. The islets share
 * one mesh, stepped after Heights.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What one sees from the hills: islands of blocks where somebody lives already, and whales that wonder who lives here.</summary>
internal static class Offing
{
    /// <summary>
    /// Rows run along z and characters along x, each digit the height of that column. The loops
    /// take the number of rows for both directions, so the map has to stay square.
    /// </summary>
    private static readonly string[] Heights = ["0121", "1232", "0121", "0010"];

    private static readonly MeshRecipe Islet = new("Block Islet", 4500, static () =>
    {
        var islet = new Shape();
        for (int x = 0; x < Heights.Length; x++)
            for (int z = 0; z < Heights.Length; z++)
            {
                int high = Heights[z][x] - '0';
                // Taking off 1.5 centres the four columns, from -1.5 to 1.5; Y is one below the
                // column's height, where its top block begins.
                var place = new Vector3(x - 1.5f, high - 1, z - 1.5f);
                // Wider than its cell of 1, so neighbouring sand overlaps; a zero gets only this.
                islet.Add(Kit.Box(1.9f, .5f, 1.9f, .1f, 1).At(place.X, -.32f, place.Z).Paint(0xFFEBD8));
                if (high == 0) continue;
                islet.Add(Kit.Box(1, high, 1, .055f, 1).At(place.X, 0, place.Z).Paint(0x7C4A44, 0xA66A4E));
                islet.Add(Kit.Box(1.08f, .44f, 1.08f, .13f, 2).At(place.X, place.Y + SandBlocks.GrassRoot, place.Z).Paint(0x2FA25C, 0x8CE05A, .55f));
            }

        return islet;
    });

    private static readonly ParticleStyle Spout = new()
    {
        Mesh = Play.PlainBall, Size = .06f, SizeSpread = .4f, Speed = 1.3f, Spread = 15, Gravity = 3.4f, Life = .8f, Radius = .02f, Rate = 30,
        Glow = .5f, Colours = [Palette.White, 0xBDF4FA],
    };

    /// <summary>How one looks at a thief who comes out on the eastern beach.</summary>
    private const float Eastwards = 159;

    private static readonly (float X, float Z, float Turn, float Size, float Seen)[] Islets =
    [
        (23, 50, 20, 1.2f, Sites.Heading), (43, 44, 110, 1.4f, Sites.Heading), (9, 44, 200, 1, Sites.Heading), (44, 25, 290, 1.1f, Sites.Heading),
        (33, 37, 20, 1, Sites.Heading), (28, 29.3f, 200, 1, Sites.Heading), (31, -24, 150, 1.1f, Eastwards),
    ];

    /// <summary>A mother with her child, and one off the eastern beach.</summary>
    private static readonly (float X, float Z, float Size, float Seen)[] Whales =
        [(24, 31.6f, 3.4f, Sites.Heading), (22.5f, 36, 2.2f, Sites.Heading), (26.6f, -4, 2.6f, Eastwards)];

    /// <summary>Off the lake's hill: whoever has climbed that looks over much water.</summary>
    private static readonly Vector3 Sailor = new(25.4f, Land.SeaLevel, 23.4f);

    public static IEnumerable<SceneObject> Build()
    {
        // Palm and houses have to match Heights: x .5, z -.5 is column 2 of row 1, a 3, so the
        // palm stands at 3. Subtracting the islet's turn from seen cancels it, so the houses keep
        // the heading seen.
        foreach (var (x, z, turn, size, seen) in Islets)
            yield return new SceneObject("Islet", new Vector3(x, Land.SeaLevel - .1f, z), new(0, turn, 0), size)
            {
                Islet.Airy(), new SceneObject("Palm", new Vector3(.5f, 3, -.5f), scale: .9f) { Nature.Palm.Airy() },
                new SceneObject("House", new Vector3(-.5f, 2, -.5f), new(0, seen - turn, 0)) { Village.RedHouse.Airy() },
                new SceneObject("House", new Vector3(1.5f, 2, -.5f), new(0, seen - turn, 0)) { Village.BlueHouse.Airy() },
            };
        // Only the body carries Bobbing; foam and spout are its siblings, not its children.
        foreach (var (x, z, size, seen) in Whales)
            yield return new SceneObject("Whale", new Vector3(x, Land.SeaLevel, z), new(0, seen + 18, 0), size)
            {
                new SceneObject("Swimming", new Vector3(0, .09f, 0)) { BathToys.Whale.Airy(), new Bobbing { Height = .05f, PerSecond = .4f } },
                new SceneObject("Foam", scale: .52f) { Waves.Ripple.Airy() },
                new SceneObject("Spout", new Vector3(0, .45f, -.06f)) { new Particles { Style = Spout, IsEmitting = true } },
            };
        yield return new SceneObject("Sailor", Sailor, new(0, Sites.Heading + 60, 0), 1.7f)
        {
            new SceneObject("Swimming") { Harbour.Boat.Airy(), new Bobbing { Height = .05f, PerSecond = .4f } },
            new SceneObject("Foam", scale: .6f) { Waves.Ripple.Airy() },
        };
    }
}
