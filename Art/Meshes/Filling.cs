namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What a thing shows where it is cut: one colour, or layers.</summary>
/// <param name="Under">The colour inside, by the paint outside: a shape may be put together from bodies of different stuff.</param>
public sealed record Filling(Func<Rgba, Rgba> Under)
{
    /// <summary>From below, over and over, in place of what lies under the paint.</summary>
    public (float Height, Rgba Colour)[] Layers { get; init; } = [];

    /// <summary>The height at which the lowest layer begins.</summary>
    public float Floor { get; init; }

    public static implicit operator Filling(Rgba colour) => new(_ => colour);

    /// <summary>The same inside for a shape that has been moved, so that its layers go on from part to part.</summary>
    public Filling Moved(Vector3 by) => this with { Floor = Floor + by.Y };

    /// <summary>The layer at a height, and where the next one begins.</summary>
    internal (Rgba Colour, float Top) LayerAt(float height)
    {
        float all = 0;
        foreach (var (thick, _) in Layers) all += thick;
        float top = Floor + MathF.Floor((height - Floor) / all) * all;
        foreach (var (thick, colour) in Layers)
            if ((top += thick) > height) return (colour, top);
        return (Layers[0].Colour, top + Layers[0].Height);
    }
}
