namespace Quandrel.PileDelve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of a level: one hue a ring, a base and a light slice in turn, and the sky behind.</summary>
public sealed class TowerLook
{
    private const float LightShare = 0.32f;

    private readonly Material[] shades;

    private TowerLook(string name, Rgba soft, Rgba[] hues)
    {
        (Name, Soft) = (name, new(name) { Colour = soft });
        shades = new Material[hues.Length * 2];
        for (int i = 0; i < hues.Length; i++)
        {
            shades[i * 2] = new(name) { Colour = hues[i] };
            shades[i * 2 + 1] = new(name) { Colour = Rgba.Lerp(hues[i], Rgba.White, LightShare) };
        }
    }

    /// <summary>In the order of the levels.</summary>
    public static readonly TowerLook[] All =
    [
        new("Morning", Palette.Pink, [Palette.Pink, Palette.Red, Palette.Orange, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet]),
        new("Peach", 0x2FB7E8, [0x2D94F5, 0x2FB7E8, 0x35CDC0, 0x5FD08A, 0x9ADB4E, 0x5FD08A, 0x35CDC0, 0x2FB7E8]),
        new("Orchard", Palette.Red, [0xF5533F, 0xFF7A3A, 0xFFA32E, 0xFFC62E, 0xFFA32E, 0xFF7A3A]),
        new("Dusk", 0xFFB84A, [0xFFD34E, 0xFFB04A, 0xFF8A5C, 0xFF6F86, 0xF765B4, 0xFF6F86, 0xFF8A5C, 0xFFB04A]),
        new("Candy", 0xF765B4, [0xF765B4, 0xFF8BB0, 0xFFAE8A, 0xFFC62E, 0x9BDC6A, 0x4FD1B0]),
        new("Night", Palette.Mint, [0x4FE0C0, 0x45C4F5, 0x7F9BFF, 0xB58BFF, 0xF28BE0, 0xB58BFF, 0x7F9BFF, 0x45C4F5]),
    ];

    public string Name { get; }

    /// <summary>What the level's soft segments are made of, until each is painted in the hue of its ring.</summary>
    public Material Soft { get; }

    public static TowerLook? Of(Material soft) => Array.Find(All, look => look.Soft == soft);

    public Rgba HueOf(int ring) => Shade(ring, 0).Colour;

    public Material Shade(int ring, int slice) => shades[ring * 2 % shades.Length + slice % 2];
}
