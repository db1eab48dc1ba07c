namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>
/// The sheet of icons as a texture, drawn by the GPU from its layers: some at each picture, so that the loading screen keeps
/// moving. Smaller levels keep small icons crisp and serve as blurred shadows. A small window shows less than the sheet holds: for it the
/// texture is smaller, which saves some thirty megabytes.
/// </summary>
internal sealed unsafe class IconTexture
{
    private const int LayersAPicture = 120, SmallWindow = 1100;
    private const float SmallShare = 5 / 8f;

    private readonly ShaderProgram program = new("", ["icon.vert"], ["icon.frag"]);
    private Texture2D texture;
    private uint framebuffer;
    private IconSheet? sheet;
    private ShapeBuffer? layers;
    private uint points;
    private int drawn;
    private float share = SmallShare;

    public uint Id => texture.Id;

    /// <summary>The level of the whole sheet that the texture begins with: what asks for a certain blur starts there.</summary>
    public float FirstLevel => -MathF.Log2(share);

    /// <summary>Goes on with the sheet of the moment; false when nothing was left to do. Leaves the framebuffer as it was.</summary>
    /// <param name="height">Of the picture, in pixels.</param>
    public bool Update(int height)
    {
        if (height > SmallWindow && share < 1)
        {
            share = 1;
            if (sheet is { Layers.Length: > 0 })
            {
                Begin(sheet);
                while (Update(height)) { }      // at once: the icons were there already
                return false;
            }
        }

        if (!ReferenceEquals(sheet, IconSheet.Shared))
        {
            Begin(IconSheet.Shared);
            return true;        // the first picture of all comes sooner
        }

        if (layers is null) return false;

        int count = Math.Min(LayersAPicture, sheet!.Layers.Length - drawn);
        uint window = Rlgl.GetActiveFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, texture.Width, texture.Height);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        program.Use();
        program.Set("view", new Vector4(2f / sheet.Width, 2f / sheet.Height, -1, -1));
        program.Set("points", 0);
        program.Set("share", share);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(points);
        layers.Draw(drawn, count);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableFramebuffer(window);
        drawn += count;
        if (drawn == sheet.Layers.Length) End();
        return true;
    }

    private void Begin(IconSheet next)
    {
        End();
        sheet = next;
        if (texture.Id != 0) Raylib.UnloadTexture(texture);
        uint window = Rlgl.GetActiveFramebuffer();
        int width = (int)MathF.Ceiling(next.Width * share), height = (int)MathF.Ceiling(next.Height * share);
        const PixelFormat format = PixelFormat.UncompressedR8G8B8A8;
        texture = new()
        {
            Width = width, Height = height, Mipmaps = 1, Format = format, Id = Rlgl.LoadTexture(null, width, height, format, 1),
        };
        framebuffer = Rlgl.LoadFramebuffer();       // the library's own comes with a depth buffer as large as the sheet
        Rlgl.FramebufferAttach(framebuffer, texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableFramebuffer(window);
        drawn = 0;
        if (next.Layers.Length == 0) return;

        layers = new();
        layers.Upload(next.Layers);
        fixed (Vector4* p = next.Points) points = Rlgl.LoadTexture(p, 1024, next.Points.Length / 1024, PixelFormat.UncompressedR32G32B32A32, 1);
        Rlgl.TextureParameters(points, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        Rlgl.TextureParameters(points, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
    }

    private void End()
    {
        if (layers is null) return;
        layers.Dispose();
        layers = null;
        Rlgl.UnloadTexture(points);
        Rlgl.UnloadFramebuffer(framebuffer);        // it would keep the sheet a second time, as it was without its smaller levels
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
    }
}
