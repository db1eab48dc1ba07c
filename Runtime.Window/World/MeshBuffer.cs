namespace Quandrel.Runtime.Window;

using Raylib_cs;
using Mesh = Quandrel.Runtime.Mesh;

/// <summary>A mesh on the GPU, shared by all passes that draw it.</summary>
internal sealed unsafe class MeshBuffer : IDisposable
{
    private const int MostIndexed = 65535;      // the library draws 16-bit indices; larger meshes go without

    public MeshBuffer(Mesh mesh)
    {
        Length = mesh.Indices.Length;
        if (mesh.Vertices.Length <= MostIndexed)
        {
            var order = new ushort[Length];
            for (int i = 0; i < order.Length; i++) order[i] = (ushort)mesh.Indices[i];
            fixed (Vertex* p = mesh.Vertices) Corners = Rlgl.LoadVertexBuffer(p, mesh.Vertices.Length * sizeof(Vertex), false);
            fixed (ushort* p = order) Order = Rlgl.LoadVertexBufferElement(p, order.Length * sizeof(ushort), false);
            return;
        }

        var corners = new Vertex[Length];
        for (int i = 0; i < corners.Length; i++) corners[i] = mesh.Vertices[mesh.Indices[i]];
        fixed (Vertex* p = corners) Corners = Rlgl.LoadVertexBuffer(p, corners.Length * sizeof(Vertex), false);
    }

    public uint Corners { get; }

    /// <summary>0 = without indices.</summary>
    public uint Order { get; }
    public int Length { get; }

    /// <summary>The number of the last picture that showed it.</summary>
    public int LastUse { get; set; }

    public void Dispose()
    {
        Rlgl.UnloadVertexBuffer(Corners);
        if (Order != 0) Rlgl.UnloadVertexBuffer(Order);
    }
}
