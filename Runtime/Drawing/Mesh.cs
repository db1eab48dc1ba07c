namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// An unchanging shape. Many objects share one; the renderer draws all its copies at once. It may be made only when somebody first
/// looks at it, on any thread: whoever asks for its corners meanwhile waits.
/// </summary>
public sealed class Mesh
{
    private readonly Lazy<Form> form;
    private Mesh? mirrored;
    private CoarseForms? coarser;

    public Mesh(string name, Vertex[] vertices, int[] indices) => (Name, form) = (name, new(new Form(vertices, indices)));

    /// <param name="make">Makes the shape that this one takes over.</param>
    public Mesh(string name, Func<Mesh> make) => (Name, form) = (name, new(() => make().form.Value));

    public string Name { get; }

    /// <summary>A worker is making it. It is not seen until then, rather than holding up a picture.</summary>
    public bool IsOnItsWay { get; set; }

    public Vertex[] Vertices => form.Value.Vertices;
    public int[] Indices => form.Value.Indices;

    /// <summary>The lowest and the highest corner of the box around the shape, in its own space.</summary>
    public Vector3 Min => form.Value.Min;
    public Vector3 Max => form.Value.Max;
    public Vector3 Size => Max - Min;

    /// <summary>The same shape for copies that a negative scale turns inside out.</summary>
    internal Mesh Mirrored => mirrored ??= new(Name, Vertices, [.. Enumerable.Reverse(Indices)]);

    /// <summary>The same shape with fewer corners, as soon as there is one.</summary>
    /// <param name="tolerance">How far off nobody sees it to be, against the radius of the mesh.</param>
    internal Mesh Coarser(float tolerance) => (coarser ??= new(this)).Find(tolerance);

    private sealed class Form
    {
        public Form(Vertex[] vertices, int[] indices)
        {
            (Vertices, Indices) = (vertices, indices);
            if (vertices.Length == 0) return;
            Min = Max = vertices[0].Position;
            foreach (ref readonly var vertex in vertices.AsSpan())
            {
                Min = Vector3.Min(Min, vertex.Position);
                Max = Vector3.Max(Max, vertex.Position);
            }
        }

        public Vertex[] Vertices { get; }
        public int[] Indices { get; }
        public Vector3 Min { get; }
        public Vector3 Max { get; }
    }
}
