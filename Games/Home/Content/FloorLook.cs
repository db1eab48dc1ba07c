/*
 * Builds the strips of mesh that floors are laid from. A look is a function that draws one unit
 * square for a column and a row; the constructor wraps it in two recipes, and the indexer hands
 * these out in turn. Since only rows 0 and 1 are ever drawn, a pattern has to join up with itself
 * after two rows. The looks are shared static instances; Mown and Tiled make those that differ
 * only in their colours.
 */
namespace Quandrel.Home.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A kind of floor, made of strips of 8 x 1 units that alternate. A strip hangs on its front edge, so that it can be turned over like
/// a page; its top lies at y = 0.
/// </summary>
internal sealed class FloorLook
{
    private const int Wide = Plot.Width / 2;

    private static readonly Rgba Earth = 0xD9A877;

    private readonly MeshRecipe[] strips;

    private FloorLook(string name, int budget, Func<int, int, Shape> square, Rgba? bed = null)
    {
        strips = [Strip(0), Strip(1)];

        MeshRecipe Strip(int row) => new($"{name} Floor {row}", budget, () =>
        {
            // The bed's top lies at -.175 + .16 = -.015, just below the squares, so its colour
            // shows only in the gaps between them.
            var strip = Kit.Box(Wide, .16f, 1, .01f, 1, 2).At(0, -.175f, 0).Paint(bed ?? Earth);
            // With 8 squares the middles run from -3.5 to 3.5.
            for (int i = 0; i < Wide; i++) strip.Add(square(i, row).At(i - (Wide - 1) / 2f, 0, 0));
            // All was built around z = 0 and is 1 deep: half a unit on, the front edge lies on the
            // axis that the strip turns about.
            return strip.At(0, 0, .5f);
        });
    }

    /// <summary>Flowers come up on it.</summary>
    public bool HasGrowth { get; private init; }

    /// <summary>
    /// Row 5 gets strip 1. The row must not be negative, as -1 % 2 is -1 in C#.
    /// </summary>
    public MeshRecipe this[int row] => strips[row % 2];

    /// <summary>
    /// Playmat's x + z * 2 shifts its four colours by two in the second row, so no square meets its
    /// own colour there. Beach's wave advances by 3.1 per unit, 6.2 over two strips, which is
    /// nearly a full turn of 6.28: the seam hardly shows.
    /// </summary>
    public static readonly FloorLook
        Lawn = Mown("Lawn", 0xA6E25A, 0x9ADB4E),
        Orchard = Mown("Orchard", 0x93D65C, 0x85CC55),
        Blossom = Mown("Blossom", 0xB4E573, 0xA5DE68),
        Camp = Mown("Camp", 0x8ACB62, 0x7DC05A),
        Parquet = new("Parquet", 900, static (x, z) =>
        {
            bool turned = (x + z) % 2 == 0;
            return new Shape(Board(-1), Board(1)).TurnY(turned ? 90 : 0);

            Shape Board(int side) => Kit.Box(.975f, .06f, .475f, .014f, 1).At(0, -.06f, side * .25f)
                .Paint(turned ? 0xF6CD9B : side < 0 ? 0xEFBF88 : (Rgba)0xF2C690);
        }),
        Kitchen = Tiled("Kitchen", 2, 0xFFF6E6, 0xFFC7A6, Palette.White, Palette.MintLight),
        Bath = Tiled("Bath", 2, 0xD8F6F4, 0x9BE0E6, Palette.White, Palette.YellowLight),
        Terrace = new("Terrace", 800, static (x, z) =>
            Kit.Box(.96f, .06f, .96f, .03f, 1).At(0, -.06f, 0).Paint(Pick(x * 3 + z * 5, 0xFFE9C9, 0xF8DDB8, 0xFCE3C0, 0xF4D5AC)),
            0xDDB98C),
        Carpet = new("Carpet", 700, static (x, z) => new Shape(
            Kit.Sheet(.5f, 1).Paint((x + z) % 2 == 0 ? 0xD9CBFF : (Rgba)0xCFBEFC),
            Kit.Lathe([(.11f, .003f, 0), (0, .003f, 0)], 12, static t => .72f + .28f * MathF.Abs(MathF.Cos(2.5f * t)), 1).Paint(0xEDE5FF))),
        Playmat = new("Playmat", 500, static (x, z) => Kit.Box(.97f, .06f, .97f, .025f, 1).At(0, -.06f, 0)
            .Paint(Pick(x + z * 2, 0xFFD98A, 0x9DE3C9, 0xFFB9B0, 0xA9D9FA))),
        Beach = new("Beach", 900, static (x, z) => Kit.Sheet(.5f, 2)
            .Paint((p, _) => Rgba.Lerp(0xFFE9B4, 0xF8DA9C, .5f + .5f * MathF.Sin((x + p.X) * .9f + MathF.Sin((z + p.Z) * 3.1f) * 1.2f)))),
        Court = new("Court", 300, static (x, _) => Kit.Sheet(.5f, 1).Paint(x is 0 or Wide - 1 ? 0x6FC7A0 : (Rgba)0xF29A6B), 0x6FC7A0);

    private static Rgba Pick(int number, params ReadOnlySpan<Rgba> colours) => colours[number % colours.Length];

    private static FloorLook Mown(string name, Rgba light, Rgba dark) =>
        new(name, 300, (x, z) => Kit.Sheet(.5f, 1).Paint((x + z) % 2 == 0 ? light : dark)) { HasGrowth = true };

    /// <summary>Small square tiles with joints between them, and a little diamond where four of them meet.</summary>
    private static FloorLook Tiled(string name, int cut, Rgba light, Rgba dark, Rgba joint, Rgba diamond) => new(name, 400, (_, _) =>
    {
        // Lies .002 above the tiles whose corners it covers, or the surfaces would flicker.
        var square = Kit.Sheet(.085f, 1).TurnY(45).At(0, .002f, 0).Paint(diamond);
        float side = 1f / cut;
        // With a cut of 2 the tiles' middles lie at -.25 and .25, and each is .47 wide, which
        // leaves joints of .03. An odd cut would put a tile, not a crossing, below the diamond.
        for (int i = 0; i < cut * cut; i++)
            square.Add(Kit.Sheet(side * .47f, 1).At((i % cut + .5f) * side - .5f, 0, (i / cut + .5f) * side - .5f)
                .Paint((i % cut + i / cut) % 2 == 0 ? light : dark));
        return square;
    }, joint);
}
