namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// Colours and letters of the interface. A thing with a dark line wants to be pressed, one with a white edge to be read, and paper
/// holds other things. One green main key a screen, always the lowest.
/// </summary>
public static class Theme
{
    public static readonly Tone
        Go = new(0x93EA50, 0x43C03B, 0x2A9837, 0x136A30),          // the one thing to do next, and every price
        Way = new(0x70CEFF, 0x2D94F5, 0x1B6CCB, 0x0F4590),         // getting around
        Treat = new(0xFFE663, 0xFFB021, 0xE7850D, 0x9C4600),       // rewards
        Video = new(0xBE99FF, 0x804CF2, 0x5C2DC8, 0x3B1890),       // watch a video, boosts
        Stop = new(0xFF958B, 0xF04358, 0xC42645, 0x851034),        // close, damage, sale
        Off = new(0xD9DCEC, 0xB6BBD5, 0x9097B8, 0x636A92),         // not now
        Paper = new(0xFFFFFF, 0xF2EFFF, 0xC4C0E8, 0x8D88C4);       // cards and counters

    public static readonly Rgba Ink = 0x2E2B5F, InkSoft = 0x6A669C, Well = 0xE2DFF6, WellDeep = 0xC9C5EA, Night = 0x1B1747;

    /// <summary>Backdrops, and the dimmer below popups.</summary>
    public static readonly Rgba SkyTop = 0x45B4F7, SkyBottom = 0x9FE4FF, ShopTop = 0x7C6BFF, ShopBottom = 0x5A44E0, Dimmer = new(28, 24, 104, 118);

    /// <summary>Shadows are dark violet, never black.</summary>
    public static readonly Rgba Shadow = new(25, 20, 85, 70);

    public const float Margin = 40, Gutter = 24, Lip = 12;

    /// <summary>Dark letters for light panels.</summary>
    public static TextStyle Plain(float size, TextAlign align = TextAlign.Centre) => TextStyle.Plain(size, Ink) with { Align = align };

    public static TextStyle Soft(float size, TextAlign align = TextAlign.Centre) => TextStyle.Plain(size, InkSoft) with { Align = align };

    /// <summary>White letters for coloured things, held by an outline in the thing's own dark hue.</summary>
    public static TextStyle OnColour(float size, in Tone tone, TextAlign align = TextAlign.Centre) => TextStyle.Plain(size, 0xFFFFFF) with
    {
        Align = align,
        Outline = tone.Line,
        OutlineWidth = 0.09f,
        Lip = 0.05f,
        Tracking = 0.036f,
    };

    /// <summary>Letters that float over the busy world: a thicker line and a shadow.</summary>
    public static TextStyle Floating(float size, in Tone tone, TextAlign align = TextAlign.Centre) => OnColour(size, tone, align) with
    {
        OutlineWidth = 0.125f,
        Tracking = 0.05f,
        Weight = 0.008f,
        Shadow = new Rgba(20, 10, 70, 110),
        ShadowDrop = 0.12f,
        ShadowSoft = 0.07f,
    };

    /// <summary>Big headlines: thick toy letters.</summary>
    public static TextStyle Title(float size, in Tone tone) => new()
    {
        Size = size, Top = 0xFFFFFF, Bottom = 0xFFE68C, Outline = tone.Line, OutlineWidth = 0.15f, Lip = 0.1f, Tracking = 0.055f, Weight = 0.014f,
        Shadow = new Rgba(20, 10, 70, 90), ShadowDrop = 0.17f, ShadowSoft = 0.06f,
    };
}
