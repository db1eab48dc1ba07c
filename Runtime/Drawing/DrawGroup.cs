namespace Quandrel.Runtime;

/// <summary>All copies of one mesh that one draw call shows.</summary>
public sealed class DrawGroup(Mesh mesh, DrawPass pass)
{
    private MeshCopy[] copies = new MeshCopy[4];

    public Mesh Mesh => mesh;
    public DrawPass Pass => pass;
    public int Count { get; private set; }
    public ReadOnlySpan<MeshCopy> Copies => copies.AsSpan(0, Count);

    /// <summary>Pictures in a row without a copy.</summary>
    internal int Idle;

    public ref MeshCopy Add()
    {
        if (Count == copies.Length) Array.Resize(ref copies, Count * 2);
        return ref copies[Count++];
    }

    internal void Clear()
    {
        Idle = Count == 0 ? Idle + 1 : 0;
        Count = 0;
    }
}
