namespace Quandrel.Runtime;

/// <summary>
/// The look of a surface. Renderers may share one, so that a change shows on all of them; its values may change every frame.
/// </summary>
public sealed class Material(string name = "")
{
    public string Name { get; } = name;

    /// <summary>Paints the parts of a mesh that take a tint. Opacity below 255 lets things behind shine through.</summary>
    public Rgba Colour { get; set; } = Rgba.White;

    /// <summary>Paints the parts that take the second tint: stripes, caps, rims.</summary>
    public Rgba SecondColour { get; set; } = Rgba.White;

    /// <summary>A colour over all of the mesh, whatever its paint, as strong as it is opaque: dead, frozen, in rage.</summary>
    public Rgba Cover { get; set; } = Rgba.Clear;

    /// <summary>0 = lit by the sun, 1 = shines by itself.</summary>
    public float Glow { get; set; }

    /// <summary>0..1 towards pure white: was hit, was bought.</summary>
    public float Flash { get; set; }

    public Material Copy() => new(Name) { Colour = Colour, SecondColour = SecondColour, Cover = Cover, Glow = Glow, Flash = Flash };

    internal void Paint(ref MeshCopy copy, float opacity)
    {
        copy.First = Colour;
        copy.Second = SecondColour;
        copy.Cover = Cover;
        copy.Extra = Rgba.FromFloats(opacity * Colour.A / 255f, Flash, Glow, 0);
    }
}
