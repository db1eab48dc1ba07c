namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

public sealed partial class Shape
{
    public Shape Paint(Rgba colour)
    {
        foreach (ref var corner in Corners) corner.Colour = colour with { A = corner.Colour.A };
        return this;
    }

    /// <summary>A vertical gradient over the whole height; <paramref name="bend"/> above 1 keeps more of the bottom.</summary>
    public Shape Paint(Rgba bottom, Rgba top, float bend = 1)
    {
        var (low, high) = Heights();
        return Paint((p, _) => Rgba.Lerp(bottom, top, MathF.Pow(Math.Clamp((p.Y - low) / (high - low + 1e-6f), 0, 1), bend)));
    }

    /// <summary>Colour by place and normal.</summary>
    public Shape Paint(Func<Vector3, Vector3, Rgba> colour)
    {
        foreach (ref var corner in Corners) corner.Colour = colour(corner.Position, corner.Normal) with { A = corner.Colour.A };
        return this;
    }

    /// <summary>Darkest from below, lightest from above: leaves look lit even in shade.</summary>
    public Shape PaintLeaves(Rgba dark, Rgba middle, Rgba light) => Paint((_, normal) =>
    {
        float up = normal.Y * .5f + .5f;
        return up < .5f ? Rgba.Lerp(dark, middle, up * 2) : Rgba.Lerp(middle, light, up * 2 - 1);
    });

    /// <summary>Fades the fourth channel by height: contact shade of solids, opacity of soft volumes.</summary>
    public Shape Fade(float bottom, float top)
    {
        var (low, high) = Heights();
        foreach (ref var corner in Corners)
            corner.Colour = corner.Colour.Fade(float.Lerp(bottom, top, (corner.Position.Y - low) / (high - low + 1e-6f)));
        return this;
    }

    public Shape Gloss(float amount)
    {
        foreach (ref var corner in Corners) corner.Surface = corner.Surface with { R = Share(amount) };
        return this;
    }

    public Shape Glow(float amount)
    {
        foreach (ref var corner in Corners) corner.Surface = corner.Surface with { G = Share(amount) };
        return this;
    }

    /// <summary>The paint is multiplied by the copy's first tint, by this share.</summary>
    public Shape TintA(float amount = 1)
    {
        foreach (ref var corner in Corners) corner.Surface = corner.Surface with { B = Share(amount) };
        return this;
    }

    /// <summary>The paint is multiplied by the copy's second tint, by this share.</summary>
    public Shape TintB(float amount = 1)
    {
        foreach (ref var corner in Corners) corner.Surface = corner.Surface with { A = Share(amount) };
        return this;
    }

    private static byte Share(float amount) => (byte)(Math.Clamp(amount, 0, 1) * 255);
}
