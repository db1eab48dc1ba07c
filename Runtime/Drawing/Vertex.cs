namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>One corner of a mesh, as the GPU reads it: 32 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>Paint; its opacity holds the baked contact shade (255 = open).</summary>
    public Rgba Colour;

    /// <summary>Gloss, glow, weight of the copy's first tint, weight of its second.</summary>
    public Rgba Surface;
}
