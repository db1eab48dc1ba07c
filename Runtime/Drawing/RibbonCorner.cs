namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>A corner of a ribbon, as the GPU reads it: 16 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct RibbonCorner
{
    public Vector3 Position;
    public Rgba Colour;
}
