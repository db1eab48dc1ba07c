namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>One soft plastic shape of an icon: a path with a rounding, a gradient, a lit bevel, maybe an edge, maybe a clip.</summary>
public sealed class IconLayer
{
    internal int First, Count, ClipFirst, ClipCount, ClipMode;
    internal bool Closed, Solid = true;
    internal float Rounding, ClipRounding, EdgeWidth, BevelWidth, LightAmount, Softness;
    internal Rgba Top = 0xFFFFFF, Bottom = 0xFFFFFF, EdgeColour, ShadeColour;

    /// <summary>Fill from top to bottom.</summary>
    public IconLayer Fill(Rgba top, Rgba bottom)
    {
        (Top, Bottom) = (top, bottom);
        return this;
    }

    public IconLayer Fill(Rgba colour) => Fill(colour, colour);

    /// <summary>Soft light on edges facing up, shade on edges facing down.</summary>
    public IconLayer Bevel(float width, float light, Rgba shade)
    {
        (BevelWidth, LightAmount, ShadeColour) = (width, light, shade);
        return this;
    }

    /// <summary>Gradient and bevel of a toy.</summary>
    public IconLayer Toy(Rgba top, Rgba bottom, Rgba shade, float bevel = 8, float light = 0.55f) => Fill(top, bottom).Bevel(bevel, light, shade);

    public IconLayer Edge(float width, Rgba colour)
    {
        (EdgeWidth, EdgeColour) = (width, colour);
        return this;
    }

    public IconLayer Blur(float softness)
    {
        (Softness, Solid) = (softness, false);
        return this;
    }

    /// <summary>A mark on top of something solid: casts no outline.</summary>
    public IconLayer Mark()
    {
        Solid = false;
        return this;
    }

    /// <summary>Shows only what lies inside another layer's shape.</summary>
    public IconLayer Inside(IconLayer other, float inset = 0)
    {
        (ClipFirst, ClipCount, ClipRounding, ClipMode) = (other.First, other.Count, other.Rounding - inset, 1);
        Solid = false;
        return this;
    }

    /// <summary>Cuts another shape out of this one. That shape is not drawn itself.</summary>
    public IconLayer Without(IconLayer other)
    {
        (ClipFirst, ClipCount, ClipRounding, ClipMode) = (other.First, other.Count, other.Rounding, 2);
        other.Top = other.Bottom = default;
        other.Solid = false;
        return this;
    }
}
