/*
 * Samples a water's distance function into a 256 by 256 float texture and hands it to the water
 * shader. WorldPainter calls Bind after Shot.Use has made the program current; Bind calls Measure
 * only when the water or its ShoreVersion differs from what was last measured. Texture and area
 * are kept between calls.
 */
namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>How far each point of a square is from the nearest land, for the colour and the foam of water.</summary>
internal sealed unsafe class ShoreTexture
{
    private const int Side = 256;
    private const float OpenSea = 100;

    private readonly float[] distances = new float[Side * Side];
    private uint texture;
    private Water? measured;
    private int version;
    private Vector4 area;

    /// <summary>Measures again when the water or its shore has changed.</summary>
    public void Bind(Water water, ShaderProgram program, int slot)
    {
        // measured starts as null, so the first call creates the texture before it is enabled
        // below.
        if (!ReferenceEquals(measured, water) || version != water.ShoreVersion) Measure(water);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
        program.Set("uShore", slot);
        program.Set("uShoreArea", area);
    }

    private void Measure(Water water)
    {
        (measured, version) = (water, water.ShoreVersion);
        area = new(water.ShoreCentre - new Vector2(water.ShoreReach), water.ShoreReach * 2, water.ShoreReach * 2);
        // Samples lie at texel centres: i = 257 is column 1, row 1, so 1.5 / 256 along both sides.
        for (int i = 0; i < distances.Length; i++)
            distances[i] = water.Shore is { } shore
                ? shore(new(area.X + (i % Side + .5f) / Side * area.Z, area.Y + (i / Side + .5f) / Side * area.W)) : OpenSea;
        fixed (float* p = distances)
        {
            if (texture != 0)
            {
                // Size and format stay the same, so the filter and wrap settings made at creation
                // still hold.
                Rlgl.UpdateTexture(texture, 0, 0, Side, Side, PixelFormat.UncompressedR32, p);
                return;
            }

            texture = Rlgl.LoadTexture(p, Side, Side, PixelFormat.UncompressedR32, 1);
        }

        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
