namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.InteropServices;
using Quandrel.Runtime;

/// <summary>
/// A mesh under construction. Every method changes it in place and returns it, so that parts read as one line:
/// <c>Kit.Box(1, 1, 1, .08f).Paint(Palette.Cream).At(0, .5f, 0)</c>.
/// </summary>
public sealed partial class Shape
{
    private readonly List<Vertex> corners = [];
    private readonly List<int> faces = [];

    public Shape(params ReadOnlySpan<Shape> parts) => Add(parts);

    /// <summary>The corners, to be read or changed in place; not to be kept across an <c>Add</c>.</summary>
    public Span<Vertex> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>Three corner numbers a triangle.</summary>
    public ReadOnlySpan<int> Faces => CollectionsMarshal.AsSpan(faces);

    public int Corner(Vector3 position, Vector3 normal)
    {
        corners.Add(new Vertex { Position = position, Normal = Vector3.Normalize(normal), Colour = Rgba.White, Surface = default });
        return corners.Count - 1;
    }

    /// <summary>The winding follows the normals, so no generator and no mirrored part can turn a face inside out.</summary>
    public void Triangle(int a, int b, int c)
    {
        var normal = Cross(a, b, c);
        if (normal.LengthSquared() < 1e-14f) return;
        if (Vector3.Dot(normal, corners[a].Normal + corners[b].Normal + corners[c].Normal) < 0) (b, c) = (c, b);
        faces.Add(a);
        faces.Add(b);
        faces.Add(c);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Joins the corners of a grid that lie one row after the other.</summary>
    public void Grid(int first, int rows, int columns)
    {
        for (int row = 0; row < rows - 1; row++)
            for (int column = 0; column < columns - 1; column++)
            {
                int corner = first + row * columns + column;
                Quad(corner, corner + 1, corner + columns + 1, corner + columns);
            }
    }

    public Shape Add(Shape part)
    {
        int first = corners.Count;
        corners.AddRange(part.corners);
        foreach (int corner in part.faces) faces.Add(first + corner);
        return this;
    }

    public Shape Add(params ReadOnlySpan<Shape> parts)
    {
        foreach (var part in parts) Add(part);
        return this;
    }

    public Shape Copy() => new(this);

    public Mesh ToMesh(string name) => new(name, [.. corners], [.. faces]);

    /// <summary>Normal of a face, as long as twice its area.</summary>
    private Vector3 Cross(int a, int b, int c) =>
        Vector3.Cross(corners[b].Position - corners[a].Position, corners[c].Position - corners[a].Position);

    private (float Low, float High) Heights()
    {
        float low = float.MaxValue, high = float.MinValue;
        foreach (ref var corner in Corners) (low, high) = (MathF.Min(low, corner.Position.Y), MathF.Max(high, corner.Position.Y));
        return (low, high);
    }
}
