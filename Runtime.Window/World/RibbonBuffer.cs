/*
 * Collects ribbon corners in one growing vertex buffer and draws them as plain triangles, three
 * corners each. Upload sets what the next Draw shows.
 */
namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>All trails and lines of a picture in one draw call.</summary>
internal sealed unsafe class RibbonBuffer
{
    private readonly uint array = Rlgl.LoadVertexArray();
    private uint corners;
    private int room, count;

    public void Upload(ReadOnlySpan<RibbonCorner> values)
    {
        // Set before the early return, so that a picture without ribbons doesn't draw the last
        // one's again.
        count = values.Length;
        if (count == 0) return;
        // The first 10 corners make room for 1024, and 1500 then make it 2048.
        if (count > room) MakeRoom(Math.Max(count, Math.Max(1024, room * 2)));
        fixed (RibbonCorner* p = values) Rlgl.UpdateVertexBuffer(corners, p, count * sizeof(RibbonCorner), 0);
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, count);
        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// Sets the layout anew, as it belongs to the buffer just bound: a place of three floats, then
    /// four bytes at 12 that reach the shader as 0 to 1.
    /// </summary>
    private void MakeRoom(int size)
    {
        room = size;
        if (corners != 0) Rlgl.UnloadVertexBuffer(corners);
        Rlgl.EnableVertexArray(array);
        corners = Rlgl.LoadVertexBuffer(null, room * sizeof(RibbonCorner), true);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(RibbonCorner), 0);
        Rlgl.SetVertexAttribute(1, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(RibbonCorner), 12);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.EnableVertexAttribute(1);
        Rlgl.DisableVertexArray();
    }
}
