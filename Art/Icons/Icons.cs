namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// All pictures of the interface, by name: on a grid of 100 x 100, y down, light from the upper left, with a dark outline in the
/// icon's own hue. Look at a new one at 200 and at 48 pixels, on paper and on blue.
/// </summary>
public static partial class Icons
{
    private const int Small = 128, Medium = 256, Large = 448;
    private const uint Gold = 0xFFD23C, GoldLow = 0xFF9E1B, GoldLine = 0xA34A00, WoodLine = 0x6E3415;
    private const uint White = 0xFFFFFF, Cloud = 0xE8E8E8, Steel = 0xE3ECF7, SteelLow = 0xA7B6CE;

    private static readonly Lazy<IconSheet> LazySheet = new(Pack);

    /// <summary>Where they all lie; made once, in a few milliseconds, on any thread.</summary>
    public static IconSheet Sheet => LazySheet.Value;

    /// <summary>Gives the icons to canvases and texts.</summary>
    public static void Use() => IconSheet.Shared = Sheet;

    private static IconSheet Pack()
    {
        var b = new IconBuilder();
        Missing(b);
        Money(b);
        Signs(b);
        Things(b);
        Toys(b);
        Eaters(b);
        Games(b);
        Prototypes(b);
        Upgrades(b);
        People(b);
        Friends(b);
        Chest(b);
        return b.Pack();
    }

    private static Rgba Glow(float alpha) => Rgba.White.Fade(alpha);

    /// <summary>What an unknown name shows, so that nobody overlooks it.</summary>
    private static void Missing(IconBuilder b)
    {
        b.Icon("Missing", Small, 0x851034);
        b.Box(50, 50, 76, 76, 16).Fill(0xFF5CC8);
        b.Stroke("M34,38 C34,18 66,18 66,38 C66,50 50,48 50,60", 11).Fill(White).Mark();
        b.Disc(50, 76, 7).Fill(White).Mark();
    }
}
