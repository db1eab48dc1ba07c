/*
 * Holds the colour sets for whole houses, from which HouseMeshes makes one recipe for each part
 * and style. A colour can serve several parts: Rug also paints the gable's door and the shutters,
 * and Roof the flower box under a window.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of a whole house. The first is the player's; then comes one for each friend, in their order.</summary>
public sealed record HouseStyle(string Name, Rgba Paint, Rgba Panel, Rgba Tile, Rgba SecondTile, Rgba Rug, Rgba RugMark, Rgba Roof, Rgba SecondRoof)
{
    /// <summary>
    /// The order matters: HubConfigs gives each friend the style at his own index + 1, so the third
    /// friend lives in "Rose", and eleven entries serve ten friends at most. A style put in between
    /// would change the colours of all houses after it.
    /// </summary>
    public static readonly HouseStyle[] All =
    [
        new("Cream", 0xFFF0D2, 0xFFD9A8, 0xFFF3DC, 0xFBDDB0, 0xAE94F8, 0xCDBBFF, Palette.Red, Palette.RedLight),
        new("Mint", 0xDDF6E6, 0x9FE0C0, 0xF2FFF6, 0xC4EFD6, 0xFF9DB8, 0xFFC9D6, Palette.Blue, Palette.BlueLight),
        new("Harbour", 0xEAF6FF, 0x5AA9E6, 0xF4FBFF, 0xBFE3F8, 0xF5655A, 0xFFFFFF, 0x3568C4, Palette.White),
        new("Rose", 0xFFE3EA, 0xFFB7CB, 0xFFF5F8, 0xFFD3DF, 0x6FC8F5, 0xB9E6FB, Palette.Pink, Palette.PinkLight),
        new("Plum", 0xEADFFB, 0xB79AE8, 0xF8F3FF, 0xDCCBF7, 0x8FD66A, 0xC9F0B0, Palette.VioletDark, Palette.VioletLight),
        new("Honey", 0xFFF3BF, 0xFFD25E, 0xFFFAE3, 0xFFE8A0, 0x5DBB63, 0xA9E3A2, 0xE9A21C, 0xFFD870),
        new("Peach", 0xFFE2CC, 0xFFAE85, 0xFFF4EA, 0xFFCFB0, 0xE8483F, 0xFFD35C, 0x3FAE6A, Palette.White),
        new("Lagoon", 0xD5F7F2, 0x5FD6C8, 0xF0FFFC, 0xB4EEE4, 0xFFC24D, 0xFFE19B, 0x1FA79B, 0xFFE27A),
        new("Circus", 0xFFEFF7, 0xFF8FC4, 0xFFF8FC, 0xFFD0E6, 0x7A5CF0, 0xFFD84D, 0xF0428A, 0xFFE25E),
        new("Barn", 0xF6E3C2, 0xC98A4E, 0xF7E8CC, 0xE4C799, 0x6FA84A, 0xB4D98C, 0x9C4A32, 0xC4694A),
        new("Palace", 0xFFFDF4, 0xF3D27A, 0xFFFFFF, 0xF6E3A8, 0xC93A6E, 0xFFD75E, 0x6F3FC0, 0xFFC62E),
    ];
}
