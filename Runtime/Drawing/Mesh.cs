namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A finished, unchanging shape. Many objects share one; the renderer draws all its copies at once.</summary>
public sealed class Mesh
{
    private Mesh? mirrored;

    public Mesh(string name, Vertex[] vertices, int[] indices)
    {
        Name = name;
        Vertices = vertices;
        Indices = indices;
        if (vertices.Length == 0) return;
        Min = Max = vertices[0].Position;
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            Min = Vector3.Min(Min, vertex.Position);
            Max = Vector3.Max(Max, vertex.Position);
        }
    }

    public string Name { get; }
    public Vertex[] Vertices { get; }
    public int[] Indices { get; }

    /// <summary>The lowest and the highest corner of the box around the shape, in its own space.</summary>
    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public Vector3 Size => Max - Min;

    /// <summary>The same shape for copies that a negative scale turns inside out.</summary>
    internal Mesh Mirrored => mirrored ??= new(Name, Vertices, [.. Enumerable.Reverse(Indices)]);
}
