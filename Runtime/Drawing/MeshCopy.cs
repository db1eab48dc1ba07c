namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>One drawn copy of a mesh, as the GPU reads it: 64 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshCopy
{
    /// <summary>The columns of its world matrix.</summary>
    public Vector4 Row0, Row1, Row2;

    /// <summary>What paints the corners that take the first and the second tint.</summary>
    public Rgba First, Second;

    /// <summary>A colour over all paint, as strong as it is opaque.</summary>
    public Rgba Cover;

    /// <summary>R = how solid (255) or clear it is, G = flash of white, B = glow, A = width of the outline in 1/1000 units.</summary>
    public Rgba Extra;

    public void Place(in Matrix4x4 m)
    {
        Row0 = new(m.M11, m.M21, m.M31, m.M41);
        Row1 = new(m.M12, m.M22, m.M32, m.M42);
        Row2 = new(m.M13, m.M23, m.M33, m.M43);
    }
}
