namespace Quandrel.BargeBrawl.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of the crews: the first of their clothes, the second of their planks.</summary>
internal static class Teams
{
    public static readonly Material Player = new("Player's Crew") { Colour = Palette.Red, SecondColour = Palette.WoodLight };

    /// <summary>None of them can be taken for the player's.</summary>
    public static readonly Material[] Enemies =
    [
        Of("Violet", Palette.Violet), Of("Blue", Palette.Blue), Of("Green", Palette.Leaf), Of("Pink", Palette.Pink), Of("Black", Palette.Ink),
        Of("Mint", Palette.Mint), Of("Deep Violet", Palette.VioletDark), Of("Dark Blue", Palette.BlueDark), Of("Pine", Palette.PineDark),
        Of("Grey", Palette.StoneDark),
    ];

    private static Material Of(string name, Rgba colour) => new(name) { Colour = colour, SecondColour = Rgba.Lerp(0xC9A08E, colour, .42f) };
}
