namespace Quandrel.Runtime;

/// <summary>All copies of one mesh that one draw call shows.</summary>
public sealed class DrawGroup(Mesh mesh, DrawPass pass)
{
    private MeshCopy[] copies = new MeshCopy[4];

    public Mesh Mesh => mesh;
    public DrawPass Pass => pass;
    public int Count { get; private set; }

    /// <summary>So many of them, the first ones, are in the picture themselves; of the others it has the shadow at most.</summary>
    public int Seen { get; private set; }
    public ReadOnlySpan<MeshCopy> Copies => copies.AsSpan(0, Count);

    /// <summary>Pictures in a row without a copy.</summary>
    internal int Idle;

    public ref MeshCopy Add(bool isSeen = true)
    {
        if (Count == copies.Length) Array.Resize(ref copies, Count * 2);
        if (!isSeen) return ref copies[Count++];
        copies[Count++] = copies[Seen];     // the first unseen one makes room
        return ref copies[Seen++];
    }

    internal void Clear()
    {
        Idle = Count == 0 ? Idle + 1 : 0;
        Count = Seen = 0;
    }
}
