/*
 * Ties a mesh's corners, in slots 0 to 3, to a growing buffer of copies, in slots 4 to 10, within
 * one vertex array. Upload has to come before Draw, as the first upload that isn't empty creates
 * the copies' buffer. The mesh is borrowed: Dispose leaves it to its owner.
 */
namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>The copies of one group on the GPU: one upload and one or two draw calls a picture, however many there are.</summary>
internal sealed unsafe class CopyBuffer : IDisposable
{
    private readonly MeshBuffer mesh;
    private readonly uint array;
    private uint copies;
    private int room;

    public CopyBuffer(MeshBuffer mesh)
    {
        this.mesh = mesh;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableVertexBuffer(mesh.Corners);
        Attribute(0, 3, Rlgl.FLOAT, sizeof(Vertex), 0);
        Attribute(1, 3, Rlgl.FLOAT, sizeof(Vertex), 12);
        Attribute(2, 4, Rlgl.UNSIGNED_BYTE, sizeof(Vertex), 24);
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, sizeof(Vertex), 28);
        // The vertex array remembers the index buffer bound while it is enabled, so Draw need not
        // bind it again.
        if (mesh.Order != 0) Rlgl.EnableVertexBufferElement(mesh.Order);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The number of the last picture that showed it.</summary>
    public int LastUse { get; private set; }

    public void Upload(ReadOnlySpan<MeshCopy> values, int picture)
    {
        int count = values.Length;
        // Marks the mesh too, so that it counts as used for at least as long as its copies.
        LastUse = mesh.LastUse = picture;
        if (count == 0) return;
        // Doubling keeps reallocations rare: with room for 100, 120 copies make it 200, but 250
        // make it 250.
        if (count > room) MakeRoom(Math.Max(count, room * 2));
        fixed (MeshCopy* p = values) Rlgl.UpdateVertexBuffer(copies, p, count * sizeof(MeshCopy), 0);
    }

    /// <param name="count">How many of them, from the first on.</param>
    public void Draw(int count)
    {
        Rlgl.EnableVertexArray(array);
        if (mesh.Order != 0) Rlgl.DrawVertexArrayElementsInstanced(0, mesh.Length, null, count);
        else Rlgl.DrawVertexArrayInstanced(0, mesh.Length, count);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        if (copies != 0) Rlgl.UnloadVertexBuffer(copies);
    }

    /// <summary>
    /// The old content is dropped, as Upload writes all values right afterwards. Attributes point
    /// to the buffer bound when they are set, so a new buffer needs them set anew.
    /// </summary>
    private void MakeRoom(int size)
    {
        room = size;
        if (copies != 0) Rlgl.UnloadVertexBuffer(copies);
        Rlgl.EnableVertexArray(array);
        copies = Rlgl.LoadVertexBuffer(null, room * sizeof(MeshCopy), true);
        // Three rows of four floats lie at 0, 16 and 32, then four groups of four bytes at 48, 52,
        // 56 and 60. Divisor 1 moves on once a copy, not once a corner.
        for (uint i = 0; i < 7; i++)
        {
            bool row = i < 3;
            Attribute(4 + i, 4, row ? Rlgl.FLOAT : Rlgl.UNSIGNED_BYTE, sizeof(MeshCopy), (int)(row ? i * 16 : 48 + (i - 3) * 4));
            Rlgl.SetVertexAttributeDivisor(4 + i, 1);
        }

        Rlgl.DisableVertexArray();
    }

    private static void Attribute(uint slot, int size, int type, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(slot, size, type, type == Rlgl.UNSIGNED_BYTE, stride, offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
