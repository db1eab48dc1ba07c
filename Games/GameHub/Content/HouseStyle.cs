namespace Quandrel.GameHub.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of a whole house. The first is the player's, the others are friends'.</summary>
public sealed record HouseStyle(string Name, Rgba Paint, Rgba Panel, Rgba Tile, Rgba SecondTile, Rgba Rug, Rgba RugMark, Rgba Roof, Rgba SecondRoof)
{
    public static readonly HouseStyle[] All =
    [
        new("Cream", 0xFFF0D2, 0xFFD9A8, 0xFFF3DC, 0xFBDDB0, 0xAE94F8, 0xCDBBFF, Palette.Red, Palette.RedLight),
        new("Mint", 0xDDF6E6, 0x9FE0C0, 0xF2FFF6, 0xC4EFD6, 0xFF9DB8, 0xFFC9D6, Palette.Blue, Palette.BlueLight),
        new("Rose", 0xFFE3EA, 0xFFB7CB, 0xFFF5F8, 0xFFD3DF, 0x6FC8F5, 0xB9E6FB, Palette.Violet, Palette.VioletLight),
        new("Sky", 0xDCF1FF, 0xA6D8F8, 0xF4FBFF, 0xC8E8FA, 0xFFC24D, 0xFFE19B, Palette.Orange, Palette.YellowLight),
    ];
}
