/*
 * Lets the caller draw into an offscreen texture, reads the pixels back, averages blocks of two by
 * two and saves the result. Take runs all of it in order and finally tells whether the halved
 * picture shows more than sky. The texture is kept for the next picture of the same size.
 */
namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>A texture to draw into at double size, and the way from there to a file.</summary>
internal sealed unsafe class Photo
{
    private RenderTexture2D target;

    /// <returns>False if nothing but sky is in the picture.</returns>
    public bool Take(in ViewArea area, Action draw, string file)
    {
        if (target.Texture.Width != area.Width || target.Texture.Height != area.Height)
        {
            if (target.Id != 0) Raylib.UnloadRenderTexture(target);
            target = Raylib.LoadRenderTexture(area.Width, area.Height);
        }

        // Sends what Raylib still holds back to the old framebuffer, or it would end up in the
        // photo.
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableFramebuffer(target.Id);
        draw();
        Rlgl.DisableFramebuffer();

        var drawn = (byte*)Rlgl.ReadTexturePixels(target.Texture.Id, area.Width, area.Height, PixelFormat.UncompressedR8G8B8A8);
        int width = area.Width / 2, height = area.Height / 2;
        var halved = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // OpenGL hands over the bottom row first, so the picture is turned here: at a
                // height of 1920, y = 0 reads rows 1919 and 1918.
                byte* upper = drawn + ((area.Height - 1 - y * 2) * area.Width + x * 2) * 4, lower = upper - area.Width * 4;
                int to = (y * width + x) * 4;
                // Adding 2 rounds to the nearest: 10, 10, 11 and 11 give 44 / 4 = 11.
                for (int c = 0; c < 3; c++) halved[to + c] = (byte)((upper[c] + upper[c + 4] + lower[c] + lower[c + 4] + 2) / 4);
                halved[to + 3] = 255;
            }

        Raylib.MemFree(drawn);
        Save(halved, width, height, file);
        return ShowsSomething(halved, width);
    }

    /// <summary>The sky changes from top to bottom only.</summary>
    private static bool ShowsSomething(byte[] pixels, int width)
    {
        const int change = 6;
        // Compares red and green with the pixel to the left. Column 0 is left out, as the pixel
        // before it ends the row above.
        for (int i = 4; i < pixels.Length; i += 4)
            if (i / 4 % width > 0 && (Math.Abs(pixels[i] - pixels[i - 4]) > change || Math.Abs(pixels[i + 1] - pixels[i - 3]) > change)) return true;
        return false;
    }

    private static void Save(byte[] pixels, int width, int height, string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        fixed (byte* p = pixels)
        {
            // The image only borrows the pinned array, so it must not be unloaded through Raylib.
            var image = new Image { Data = p, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            if (!Raylib.ExportImage(image, file)) throw new IOException($"The picture could not be written to \"{file}\".");
        }
    }
}
