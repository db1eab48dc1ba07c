namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of one kind of house.</summary>
public sealed record HouseStyle(Rgba Wall, Rgba Roof, Rgba Door, Rgba Shutters)
{
    /// <summary>The kinds that a village is built of, plainest first.</summary>
    public static readonly HouseStyle[] All =
    [
        new(Palette.Houses[0].Wall, Palette.Houses[0].Roof, Palette.Blue, Palette.Mint),
        new(Palette.Houses[1].Wall, Palette.Houses[1].Roof, Palette.Red, Palette.Red),
        new(Palette.Houses[2].Wall, Palette.Houses[2].Roof, Palette.MintDark, Palette.Blue),
        new(Palette.Houses[3].Wall, Palette.Houses[3].Roof, Palette.Violet, Palette.White),
        new(Palette.Houses[4].Wall, Palette.Houses[4].Roof, Palette.Orange, Palette.Violet),
        new(0xF7F4FF, 0x3DBE8B, Palette.Red, 0x3DBE8B),
    ];

    /// <summary>The two greens of neighbouring lawns.</summary>
    public (Rgba Even, Rgba Odd) Lawns { get; init; } = (Palette.Grass, Palette.GrassLight);
}
