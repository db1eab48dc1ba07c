/*
 * Keeps ShapeInstance values in a GPU buffer and draws runs of them as instanced quads. Upload
 * replaces the contents from the start, and Draw then picks a run out of them, so something must
 * have been uploaded first. The buffer grows but does not shrink, and its owner frees it through
 * Dispose.
 */
namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>Instances of shapes on the GPU, all drawn with one quad. Canvases and icons use the same layout.</summary>
internal sealed unsafe class ShapeBuffer : IDisposable
{
    private readonly uint array, quad;
    private uint shapes;
    private int room;

    public ShapeBuffer()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        float* corners = stackalloc float[12] { -1, -1, -1, 1, 1, 1, -1, -1, 1, 1, 1, -1 };
        quad = Rlgl.LoadVertexBuffer(corners, 12 * sizeof(float), false);
        Rlgl.SetVertexAttribute(0, 2, Rlgl.FLOAT, false, 0, 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    public void Upload(ReadOnlySpan<ShapeInstance> values)
    {
        if (values.Length == 0) return;
        if (values.Length > room)
        {
            // At least doubles, so that slow growth does not allocate each time: from 1024, 1500
            // values make room for 2048, but 5000 for 5000. Nothing is copied over, as the upload
            // rewrites everything.
            room = Math.Max(values.Length, Math.Max(1024, room * 2));
            if (shapes != 0) Rlgl.UnloadVertexBuffer(shapes);
            shapes = Rlgl.LoadVertexBuffer(null, room * sizeof(ShapeInstance), true);
        }

        fixed (ShapeInstance* p = values) Rlgl.UpdateVertexBuffer(shapes, p, values.Length * sizeof(ShapeInstance), 0);
    }

    /// <summary>Draws a run of what was uploaded.</summary>
    public void Draw(int from, int count)
    {
        const int floats = 4, colours = 4;
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableVertexBuffer(shapes);
        for (uint i = 0; i < floats + colours; i++)     // runs begin anywhere, and OpenGL 3.3 knows no first instance: move the start
        {
            bool colour = i >= floats;
            // An instance begins with four vectors of 16 bytes, then four colours of 4 bytes from
            // byte 64 on; ShapeInstance must keep that order. For i = 5 the offset within it is
            // 68.
            int offset = from * sizeof(ShapeInstance) + (int)(colour ? 16 * floats + (i - floats) * 4 : i * 16);
            Rlgl.SetVertexAttribute(i + 1, 4, colour ? Rlgl.UNSIGNED_BYTE : Rlgl.FLOAT, colour, sizeof(ShapeInstance), offset);
            Rlgl.EnableVertexAttribute(i + 1);
            // Moves on once per instance, while attribute 0 runs through the six corners.
            Rlgl.SetVertexAttributeDivisor(i + 1, 1);
        }

        Rlgl.DrawVertexArrayInstanced(0, 6, count);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(quad);
        if (shapes != 0) Rlgl.UnloadVertexBuffer(shapes);
    }
}
