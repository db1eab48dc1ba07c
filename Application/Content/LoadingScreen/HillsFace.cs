/*
 * Paints four clouds and then three hills, from back to front, so that each hill covers what lies
 * behind it. Where a cloud stands is worked out from the clock on every draw, so no position is
 * stored.
 */
namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>Rolling green hills along the lower edge of a screen, with clouds that drift above them.</summary>
public sealed class HillsFace : Graphic
{
    private const float CloudSpeed = 14;

    private static readonly (float X, float Y, float Size)[] Clouds = [(0.1f, 0.12f, 70), (0.62f, 0.2f, 56), (0.9f, 0.07f, 84), (0.35f, 0.3f, 44)];

    /// <summary>Height of the hills in canvas units.</summary>
    public float Height { get; set; } = 430;

    public Rgba Ground { get; set; } = 0x7DD65A;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float drift = Clock.RealTime * CloudSpeed, way = box.W + 500;
        foreach (var (x, y, size) in Clouds)
        {
            // Larger clouds drift faster: size 84 moves 14 * 84 / 70 = 16.8 units a second, size
            // 44 only 8.8. The remainder wraps the way from 250 before the left edge to 250 past
            // the right, so the jump back falls outside the box.
            float at = box.Left - 250 + (x * way + drift * size / 70) % way, top = box.Top + box.H * y;
            batch.Fill(new Box(at, top, size * 3, size), size / 2, Rgba.White.Fade(0.9f));
            batch.Fill(new Box(at - size * 0.35f, top - size * 0.4f, size * 1.4f, size * 1.4f), size, Rgba.White.Fade(0.9f));
            batch.Fill(new Box(at + size * 0.6f, top - size * 0.2f, size * 1.05f, size * 1.05f), size, Rgba.White.Fade(0.9f));
        }

        Hill(batch, box, 0.86f, 1.5f, 0, 0.42f);
        Hill(batch, box, 0.08f, 1.35f, -60, 0.24f);
        Hill(batch, box, 0.6f, 1.9f, -170, 0);
    }

    /// <summary>
    /// A negative lift lowers the hill, and light pales it towards white for distance.
    /// </summary>
    private void Hill(ShapeBatch batch, in Box box, float x, float width, float lift, float light)
    {
        float radius = box.W * width / 2;
        var colour = Rgba.Lerp(Ground, Rgba.White, light);
        batch.Fill(
            new Box(box.Left + box.W * x, box.Bottom - Height - lift + radius, radius * 2, radius * 2), radius, Rgba.Lerp(colour, Rgba.White, 0.1f),
            colour);
    }
}
