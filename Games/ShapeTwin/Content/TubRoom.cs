/*
 * Builds the scenery around the toys: tiled wall and floor, lamp, window, tub, water, foam and
 * bubbles, and the bather who sits among them. Build yields the scene objects one by one from the
 * tables and mesh recipes above it, and Bather makes the figure separately. Wall is the depth to
 * which the tiles, lamp, window and bubbles are tied, so they move together when it changes. The
 * glow of the lamp is painted into the colours of the tiles by Lit, not cast by a light.
 */
namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A bathroom in the evening: the tub is the only bright place.</summary>
public static class TubRoom
{
    private const float Wall = 5.3f, Tile = .92f;

    /// <summary>
    /// Both the place of the lamp object and the centre of the glow in Lit, so the two can't drift
    /// apart.
    /// </summary>
    private static readonly Vector3 Lamp = new(-2.48f, 2.25f, Wall - .35f);

    private static readonly (float X, float Y, float Z, float Turn, float Size)[] Foam =
    [
        (-1.75f, 1.05f, 3.35f, 0, 1.0f), (1.85f, 1.0f, 3.25f, 40, 1.15f), (2.35f, .95f, 1.9f, 90, .7f), (-2.4f, .95f, 2.2f, 150, .65f),
        (-.95f, .45f, 2.75f, 120, .45f), (.1f, .40f, 2.5f, 20, .40f), (1.0f, .45f, 2.7f, 260, .42f), (-2.5f, .95f, -.1f, 30, .42f),
        (2.52f, .95f, -1.4f, 70, .5f), (-2.45f, .9f, -2.9f, 10, .62f), (2.45f, .9f, -3.1f, 200, .5f),
    ];

    /// <summary>Stays however many toys have gone; they swim in it up to their chins.</summary>
    private static readonly MeshRecipe Water = new("Bath Water", 2600, static () =>
    {
        // A tenth smaller than the tub's measures each way.
        var water = Kit.Sheet(Bathroom.TubWide * .9f, Bathroom.TubLong * .9f, 1, 1).Paint(0x4FC3E8).Gloss(.8f);
        for (int i = 0; i < 26; i++)
        {
            // The remainder runs through 0, 2, 4, 1, 3, so the radii change between .13 and .33
            // without a visible order.
            float size = .13f + i * 7 % 5 * .05f;
            // 37 and 26 share no factor, so each of the 26 discs gets its own column across while
            // they advance evenly along the tub; with another count, columns could repeat. Disc 1
            // takes column 11 and lies at X -.26. The height of .01 keeps the discs off the plane
            // of the water.
            water.Add(Kit.Lathe([(size, 0, 0), (size * .72f, 0, 0)], 18, null, 1)
                .At((i * 37 % 26 / 25f - .5f) * 4.4f, .01f, (i / 25f - .5f) * 6.6f).Paint(0xD8F5FF));
        }

        return water;
    });

    private static readonly (float X, float Y, float Size)[] Bubbles =
    [
        (-2.65f, 3.75f, .38f), (-2.15f, 4.35f, .22f), (2.62f, 3.75f, .48f), (2.05f, 4.3f, .26f), (-1.42f, 2.12f, .34f), (-1.1f, 2.55f, .18f),
        (1.45f, 2.2f, .26f),
    ];

    private static readonly MeshRecipe Tiles = new("Bathroom Tiles", 11000, static () =>
    {
        // Lies at the back of the wall tiles and shows through the gaps between them as grout.
        var tiles = Kit.Sheet(12, 8, 12, 8).TurnX(-90).At(0, 3.4f, Wall + .10f).Paint(0x184E70);
        for (int column = -5; column <= 5; column++)
        {
            // Tiles are .85 wide at a pitch of .92, which leaves gaps of .07.
            for (int row = 0; row < 8; row++)
                tiles.Add(Kit.Box(Tile - .07f, Tile - .07f, .10f, .035f, 1).At(column * Tile, row * Tile - .4f, Wall + .05f)
                    .Paint(Lit(0x2E86A6, 0x1C5A86, row * 7 + column)));
            // The floor runs from the wall towards the viewer, in two alternating colours. A
            // negative odd sum leaves -1, not 1, so the test compares with 0.
            for (int row = 0; row < 13; row++)
                tiles.Add(Kit.Box(Tile - .05f, .08f, Tile - .05f, .03f, 1).At(column * Tile, -.08f, Wall - .5f - row * Tile)
                    .Paint(Lit((row + column) % 2 == 0 ? 0x2A6E96 : (Rgba)0x3F8FB0, 0x1A4A78, row * 5 + column)));
        }

        return tiles.Gloss(.35f);
    });

    /// <summary>
    /// An iterator: nothing is made until somebody enumerates it, and each enumeration makes a new
    /// set of objects.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Tiles") { Tiles.Airy() };
        yield return new SceneObject("Lamp", Lamp) { Bathroom.Lamp.Airy() };
        yield return new SceneObject("Window", new Vector3(2.52f, 1.92f, Wall - .04f), default, .86f) { Bathroom.NightWindow.Airy() };
        yield return new SceneObject("Tub")
        {
            Bathroom.Tub.Drawn(), new ContactShade { Sides = new(Bathroom.TubWide + 1.5f, Bathroom.TubLong + 1.5f) },
        };
        yield return new SceneObject("Water", new Vector3(0, .34f, 0)) { Water.Drawn() };
        foreach (var (x, y, z, turn, size) in Foam)
        {
            // Only the two largest patches use the full foam mesh; the others are flakes.
            var froth = size > .8f ? Bathroom.Foam : Bathroom.FoamFlake;
            yield return new SceneObject("Foam", new Vector3(x, y, z), new(0, turn, 0), size) { froth.Drawn() };
        }

        foreach (var (x, y, size) in Bubbles)
            yield return new SceneObject("Bubble", new Vector3(x, y, Wall - .5f), default, size)
            {
                Bathroom.Bubble.Airy(), new SceneObject("Shine") { Bathroom.BubbleShine.Airy() },
            };
    }

    /// <summary>Sits in the water up to the waist, with foam on the cap.</summary>
    public static SceneObject Bather()
    {
        var player = Figure.Create(Outfit.Player);
        var head = player.Find("Rig/Hips/Neck/Head")!;
        // NoRoom looks this up under the head by its name, and hides it to put a toy on the cap;
        // renaming it would break the defeat screen.
        head.Add(new SceneObject("Foam", new Vector3(.06f, .82f, -.05f), default, .22f) { Bathroom.Foam.Drawn() });
        // On the neck, so that the head and the foam on it tilt along.
        player.Find("Rig/Hips/Neck")!.Add(new LooksAtUs());
        return player;
    }

    /// <summary>The lamp paints a warm pool on the tiles around it.</summary>
    private static Func<Vector3, Vector3, Rgba> Lit(Rgba near, Rgba far, int number) => (place, _) =>
    {
        // Falls from 1 at the lamp to about .37 at a distance of 3.
        float light = MathF.Exp(-Vector3.DistanceSquared(place, Lamp) / 9);
        // The number gives each tile a slightly different shade. It may be negative, and then the
        // remainder is too: -4 gives -8 and takes .16 off the share of the near colour. For number
        // 0 at a distance of 3, that share is about .72, and then .18 of the warm tone is mixed
        // in.
        return Rgba.Lerp(Rgba.Lerp(far, near, .35f + light + number * 37 % 10 * .02f), 0xFFD9A0, light * .50f);
    };
}
