namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>
/// One shape, letter or picture, as the GPU reads it: 80 bytes, drawn as a quad. Place = centre in pixels of the view (y down)
/// and half size in own units; Axes = where one own unit to the right and one down lead. Shape.W = kind + 16 * mask.
/// The canvas shader tells what the rest means for each <see cref="ShapeKind"/>.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct ShapeInstance
{
    public Vector4 Place, Axes, Shape, Extra;
    public Rgba A, B, C, D;
}

/// <summary>What an instance draws.</summary>
public enum ShapeKind
{
    Panel,
    Letter,
    Picture,
    Ring,
    Star,
    Rays,
    Plain,

    /// <summary>A plain colour with rounded holes; they stand in the mask table.</summary>
    Holes,
}
