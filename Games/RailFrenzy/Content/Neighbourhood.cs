/*
 * Builds the distant scenery for one board: a mesa with a village, a footbridge, a viaduct, a
 * waterfall and a balloon. The recipes describe each mesh once, around its own origin; Build
 * places them with the constants at the top. The board's number enters only as a shift: it picks
 * the balloon's colour, turns the lawn and moves every house on to another pair of colours.
 * Bridges, mesa and balloon hang on the land directly, the rest on the village.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Beyond the rails, as we see them: a village on the next table mountain, the bridges that lead there, its river, and a balloon.</summary>
internal static class Neighbourhood
{
    /// <summary>
    /// These depend on the lengths in the recipes: the footbridge, 1.35 to each side of FromBoard,
    /// spans x = -6.1 to -3.4, and the viaduct, 4.2 to each side of its middle, -18.4 to -10.
    /// </summary>
    private const float Middle = -7.7f, Wide = 3.9f, Top = -.12f, FromBoard = -4.75f, ViaductMiddle = -14.2f, Lawn = 1.45f;

    /// <summary>Half a board farther on, beside the village.</summary>
    private static readonly Vector3 Sky = new(-9.4f, .1f, 4);

    /// <summary>From the middle of the village; houses have their doors towards us.</summary>
    private static readonly (float X, float Z, float Size, int Colours)[] Houses =
        [(-.95f, -.75f, .62f, 0), (.15f, -1.0f, .56f, 2), (1.1f, -.55f, .60f, 3), (-1.15f, .45f, .54f, 4)];

    /// <summary>
    /// The river takes up x = -.11 to .51 from z = 0 towards us. Trees and houses stand beside that
    /// strip or, like the house at .15, behind its spring; a new place has to keep clear of it too.
    /// </summary>
    private static readonly (float X, float Z, float Size)[] Trees =
        [(-.4f, -.15f, .34f), (.75f, .35f, .40f), (-1.5f, -.15f, .32f), (1.45f, .2f, .28f)];

    private static readonly Rgba Foam = 0xE9FDFF, Water = 0x6FD8F2;

    private static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Size = .13f, SizeSpread = .5f, Speed = .5f, Spread = 30, Gravity = 5, Life = 1.3f, Radius = .28f, Rate = 16,
        Growth = .7f, Glow = .5f, Colours = [Palette.White, 0xC8F8FF],
    };

    /// <summary>Four arches, their top at 0.</summary>
    private static readonly MeshRecipe Viaduct = new("Canyon Viaduct", 500, static () =>
    {
        const int arches = 4, steps = 8;
        const float wide = 2.1f, pier = .42f, spring = -1.25f, foot = -7, half = arches * wide / 2, radius = (wide - pier) / 2;
        // One closed outline: up the left side, along the top, down the right side, then back
        // along the underside. That is why the arches are counted down from right to left; in the
        // other order the outline would cross itself.
        List<Vector2> outline = [new(-half, foot), new(-half, 0), new(half, 0), new(half, foot)];
        for (int i = arches - 1; i >= 0; i--)
        {
            // Piers are what the arches leave over. The last arch has its middle at 3.15 and its
            // radius is .84, so it ends at 3.99: .21 remain up to the outer edge, and twice that
            // between two arches.
            float middle = (i + .5f) * wide - half;
            outline.Add(new(middle + radius, foot));
            // Both ends are included, which makes nine points from the right springing to the
            // left. The crown lies at -1.25 + .84 = -.41.
            for (int step = 0; step <= steps; step++)
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / steps);
                outline.Add(new(middle + cos * radius, spring + sin * radius));
            }

            outline.Add(new(middle - radius, foot));
        }

        return new(Kit.Plate([.. outline], .8f).Paint(0xB55A58, 0xF2B489),
            Kit.Box(arches * wide, .16f, 1.02f, .03f, 1).At(0, -.02f, 0).Paint(Palette.Cream));
    });

    /// <summary>Planks on two ropes, 2.7 long along x; it hangs a little.</summary>
    private static readonly MeshRecipe Footbridge = new("Canyon Footbridge", 1500, static () =>
    {
        const int planks = 11;
        const float half = 1.35f, sag = .2f, rail = .34f, aside = .27f;
        var bridge = new Shape();
        for (int i = 0; i < planks; i++)
        {
            // Planks sit in the middle of eleven equal parts, .245 apart from -1.23 to 1.23; being
            // .19 wide, they leave gaps to see through.
            float x = ((i + .5f) / planks * 2 - 1) * half;
            bridge.Add(Kit.Box(.19f, .05f, .62f, .015f, 1).At(x, Hang(x), 0).Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
        }

        foreach (int side in FigureParts.Sides)
        {
            var rope = Enumerable.Range(0, 9).Select(static i => (i / 4f - 1) * half).Select(x => new Vector3(x, Hang(x) + rail, side * aside));
            bridge.Add(Kit.Tube([.. rope], .028f, 5).Paint(Palette.Cream));
            foreach (int end in FigureParts.Sides)
                bridge.Add(Kit.Cylinder(.055f, .5f, .02f, 8).At(end * half, 0, side * aside).Paint(Palette.White),
                    Kit.Ball(.07f, 1).At(end * half, .53f, side * aside).Paint(Palette.Red));
        }

        return bridge;

        // A parabola, 0 at both ends and -.2 in the middle. Planks and ropes both use it, so the
        // ropes stay .34 above the planks' line.
        static float Hang(float x) => -sag * (1 - x * x / half / half);
    });

    /// <summary>A stream from its spring at 0 over an edge at z = 1.9, and down into the haze.</summary>
    private static readonly MeshRecipe Fall = new("Canyon Fall", 500, static () => Kit.Sheet(.62f, 1, 6, 20)
        .Paint(static (p, _) => (int)MathF.Round((p.X / .62f + .5f) * 6) % 2 == 0 ? Foam : Water).Glow(.3f)
        .Deform(static p =>
        {
            // The flat sheet is stretched to 8.9 along its way; over is how far a point has gone
            // past the edge. The drop starts gently and then grows almost evenly: .8 at over = 1,
            // 6.76 at 7. Min(1, over) tames the root, which would otherwise throw the water
            // forward abruptly at the edge. Build puts the spray at z = 2, just past this edge, so
            // the two belong together.
            const float edge = 1.9f, down = 7;
            float way = (p.Z + .5f) * (edge + down), over = MathF.Max(0, way - edge);
            return new(p.X, p.Y + .03f - over * over / (over + .25f), p.Y + MathF.Min(way, edge) + .5f * MathF.Sqrt(over) * MathF.Min(1, over));
        }));

    /// <summary>2.4 tall, its basket's floor at 0. Tint A is every second stripe.</summary>
    private static readonly MeshRecipe Balloon = new("Canyon Balloon", 1200, static () =>
    {
        (float R, float Y)[] rings = [(.13f, .62f), (.40f, .92f), (.62f, 1.28f), (.68f, 1.62f), (.58f, 1.96f), (.34f, 2.24f), (0, 2.36f)];
        var balloon = new Shape(Kit.Box(.30f, .24f, .30f, .04f, 1).Paint(Palette.WoodDark, Palette.WoodLight));
        // Starts at 1 because each stripe joins a ring to the one before: seven rings make six
        // stripes. The odd ones, the lowest among them, take the tint.
        for (int i = 1; i < rings.Length; i++)
        {
            var stripe = Kit.Lathe([(rings[i - 1].R, rings[i - 1].Y, 0), (rings[i].R, rings[i].Y, 0)], 20, null, 1);
            balloon.Add(i % 2 == 0 ? stripe.Paint(Palette.Cream) : stripe.TintA());
        }

        // The ropes end at .66, .14 from the axis, where the skin is about .17 wide, so their ends
        // are hidden inside it.
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides)
                balloon.Add(Kit.Tube([new(x * .13f, .2f, z * .13f), new(x * .1f, .66f, z * .1f)], .014f, 4).Paint(Palette.Cream));
        return balloon;
    })
    { Tint = Palette.Red };

    /// <summary>
    /// Build takes the remainder of the number, so neighbours differ and the fifth board repeats
    /// the first; a negative number would fall outside the list.
    /// </summary>
    private static readonly Rgba[] Silks = [Palette.Red, Palette.Mint, Palette.Violet, Palette.Pink];

    /// <param name="number">Of the board, so that no two neighbours look alike.</param>
    public static SceneObject Build(int number)
    {
        var land = new SceneObject("Neighbourhood")
        {
            Mesa(new(Middle, Top, 0)), new SceneObject("Footbridge", new Vector3(FromBoard, -.04f, .5f)) { Footbridge.Airy() },
            new SceneObject("Viaduct", new Vector3(ViaductMiddle, Top, -.4f)) { Viaduct.Airy() },
            new SceneObject("Balloon", Sky) { new Afloat(), Balloon.Airy(Silks[number % Silks.Length]) },
        };
        // In the same place as the mesa but not its child: the mesa's scale of 3.9 by 1.4 would
        // stretch the houses.
        var village = new SceneObject("Village", new Vector3(Middle, Top, 0))
        {
            new SceneObject("Lawn", Vector3.Zero, new(0, number * 70, 0), Lawn) { Play.Patch.Airy(0xA9C95E) },
            new SceneObject("River", new Vector3(.2f, 0, 0))
            {
                Fall.Airy(), new SceneObject("Spray", new Vector3(0, -.2f, 2)) { new Particles { Style = Spray, IsEmitting = true } },
            },
        };
        foreach (var (x, z, size, colours) in Houses)
        {
            // The pair is read as wall and roof but passed on as roof and wall, the order in which
            // the cottage is given its tints here.
            var (wall, roof) = Palette.Houses[(colours + number) % Palette.Houses.Length];
            village.Add(new SceneObject("House", new Vector3(x, 0, z), new(0, 160 + x * 20, 0), size) { Town.PlainCottage.Drawn(roof, wall) });
        }

        foreach (var (x, z, size) in Trees) village.Add(new SceneObject("Tree", new Vector3(x, 0, z), default, size) { Nature.PlainTree.Drawn() });
        land.Add(village);
        return land;
    }

    private static SceneObject Mesa(Vector3 top)
    {
        var mesa = new SceneObject("Mesa", top) { BoardGround.Tower.Airy() };
        mesa.Transform.LocalScale = new(Wide, 1.4f, Wide);
        return mesa;
    }
}
