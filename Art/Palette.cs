namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Every colour of the world. A family has a light, a base and a dark tone; shade is coloured, never grey or black.</summary>
public static class Palette
{
    public static readonly Rgba
        White = 0xFFFFFF, Cream = 0xFFF3DC, CreamDark = 0xF2D9B0,
        SandLight = 0xFFEBB8, Sand = 0xFBD98F, SandDark = 0xE3B066, Path = 0xEBCF8C,
        YellowLight = 0xFFE27A, Yellow = 0xFFC62E, YellowDark = 0xF09A16,
        OrangeLight = 0xFFB867, Orange = 0xFF8F33, OrangeDark = 0xE26A1E,
        RedLight = 0xFF8A78, Red = 0xF5533F, RedDark = 0xC9353A,
        PinkLight = 0xFFC2D4, Pink = 0xFF8BB0, PinkDark = 0xE0608F,
        VioletLight = 0xC6B2FF, Violet = 0x9A7BF0, VioletDark = 0x6F52CC, VioletDeep = 0x7A4DF0,
        BlueLight = 0x8CD6FF, Blue = 0x3FA9F5, BlueDark = 0x2678D1,
        MintLight = 0xA6F0D6, Mint = 0x4FD1B0, MintDark = 0x2A9F8C,
        GrassLight = 0x9EDC4E, Grass = 0x8CD143, GrassDark = 0x58A83A,
        LeafLight = 0xA6E65A, Leaf = 0x46B84C, LeafDark = 0x1F8A55,
        PineLight = 0x86DD7A, Pine = 0x2CA46B, PineDark = 0x16705A,
        WoodLight = 0xF0C186, WoodPlank = 0xE6B274, Wood = 0xC98A4E, WoodDark = 0x8F5A35, Bark = 0xA9683C,
        StoneLight = 0xE4E8F0, Stone = 0xB9C2D3, StoneDark = 0x838FA8,
        Shallow = 0x7FE8DC, Sea = 0x2FC4E8,
        Ink = 0x3A3553, InkSoft = 0x5B5678,
        HarmLight = 0xFFC0D2, Harm = 0xFF5C8A, HarmDark = 0x53407F,
        Blush = 0xFF9488, Mouth = 0x8A3B45;

    /// <summary>Skin tones from light to dark.</summary>
    public static readonly Rgba[] Skins = [0xFFD3AE, 0xF2B284, 0xC68455, 0x8D5A3C];

    public static readonly Rgba Blond = 0xF3C45C;
    public static readonly Rgba[] Hairs = [0x8F5A35, 0x3A3553, 0xFF8F33, Blond, 0xA9683C, 0x6B4A5E];

    /// <summary>Jumpers of the guests; yellow is the player's alone.</summary>
    public static readonly Rgba[] Jumpers = [Pink, Violet, Blue, Mint];

    /// <summary>House walls, each with the one roof colour that belongs to it.</summary>
    public static readonly (Rgba Wall, Rgba Roof)[] Houses =
        [(0xFFF0D2, Red), (0xFFD071, 0x1E9CC4), (0xFFA488, 0xFFF0D2), (0x9ADCF5, Orange), (0xFFBFD0, Violet)];
}
