namespace Quandrel.Runtime;

/// <summary>
/// One look for everything drawn on and below an object: the whole figure takes a colour, flashes, fades and gets one line around
/// it. Hats and furniture that come later wear it too; of several coats the nearest counts.
/// </summary>
public sealed class Coat : Component
{
    /// <summary>Paints the tints that say so (<see cref="MeshRenderer.Coated"/>); none leaves each its own.</summary>
    public Rgba? Colour { get; set; }

    /// <summary>A colour over all paint, as strong as it is opaque.</summary>
    public Rgba Cover { get; set; } = Rgba.Clear;

    /// <summary>0..1 towards pure white.</summary>
    public float Flash { get; set; }

    public float Opacity { get; set; } = 1;

    /// <summary>Width of the line around all of it, in pixels of a view 1080 wide; 0 leaves each part its own.</summary>
    public float OutlineWidth { get; set; }
    public Rgba OutlineColour { get; set; } = Rgba.White;

    protected override void OnEnabled() => Object.World!.StructureVersion++;

    protected override void OnDisabled() => Object.World!.StructureVersion++;

    internal static Coat? Of(SceneObject carrier)
    {
        for (var at = carrier; at != null; at = at.Parent)
            if (at.Get<Coat>() is { IsRunning: true } found) return found;
        return null;
    }

    internal void Paint(ref MeshCopy copy, Tints coated)
    {
        if (Colour is { } colour)
        {
            if ((coated & Tints.First) != 0) copy.First = colour;
            if ((coated & Tints.Second) != 0) copy.Second = colour;
        }

        if (Cover.A > 0) copy.Cover = Cover.Over(copy.Cover);
        if (Flash > 0) copy.Extra = copy.Extra with { G = Math.Max(copy.Extra.G, (byte)(Math.Min(Flash, 1) * 255)) };
    }
}
