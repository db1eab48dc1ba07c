namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>What the colours of the game look like, on whatever wears them.</summary>
internal static class Teams
{
    private static readonly Rgba[] Colours = [Palette.Stone, Palette.Leaf, Palette.Blue, Palette.Orange, Palette.Yellow];

    /// <summary>All lists by colour, one entry for each of <see cref="Color"/>.</summary>
    public static IReadOnlyList<Material> Cloth { get; } = Materials("Cloth", Palette.Skins[0]);
    public static IReadOnlyList<Material> Bricks { get; } = Materials("Bricks", Rgba.White);

    public static IEnumerable<Color> All => Enum.GetValues<Color>();

    public static Rgba Of(Color colour) => Colours[(int)colour];

    private static Material[] Materials(string name, Rgba second) =>
        Array.ConvertAll(Colours, colour => new Material(name) { Colour = colour, SecondColour = second });
}
