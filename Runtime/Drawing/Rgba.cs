namespace Quandrel.Runtime;

using System.Runtime.InteropServices;

/// <summary>A colour of four bytes in the order that the GPU reads; written 0xRRGGBB in code.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Rgba White = 0xFFFFFF;
    public static readonly Rgba Clear = new(255, 255, 255, 0);

    public static implicit operator Rgba(uint rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    /// <summary>One colour seen through the other.</summary>
    public static Rgba operator *(Rgba a, Rgba b) =>
        new((byte)(a.R * b.R / 255), (byte)(a.G * b.G / 255), (byte)(a.B * b.B / 255), (byte)(a.A * b.A / 255));

    public static Rgba FromFloats(float r, float g, float b, float a = 1) => new(ToByte(r), ToByte(g), ToByte(b), ToByte(a));

    /// <summary>The colour of a hue (0..1, wraps), saturation and value.</summary>
    public static Rgba FromHsv(float hue, float saturation, float value)
    {
        float Channel(float offset)
        {
            float k = (offset + (hue - MathF.Floor(hue)) * 6) % 6;
            return value - value * saturation * Math.Clamp(MathF.Min(k, 4 - k), 0, 1);
        }

        return FromFloats(Channel(5), Channel(3), Channel(1));
    }

    /// <summary>This one laid over another, both as strong as they are opaque.</summary>
    public Rgba Over(Rgba under)
    {
        float own = A / 255f, rest = under.A / 255f * (1 - own), all = own + rest;
        return all == 0 ? Clear : Lerp(under, this, own / all) with { A = ToByte(all) };
    }

    public Rgba Fade(float alpha) => this with { A = ToByte(A / 255f * Math.Clamp(alpha, 0, 1)) };

    public static Rgba Lerp(Rgba a, Rgba b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(Blend(a.R, b.R, t), Blend(a.G, b.G, t), Blend(a.B, b.B, t), Blend(a.A, b.A, t));
    }

    private static byte Blend(byte a, byte b, float t) => (byte)(a + (b - a) * t + 0.5f);

    private static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
