/*
 * Paints a scene from back to front inside a rounded mask: sky, glow, clouds, hills, then the icon
 * with its shadow. Draw takes all sizes from the box and passes the ground colour to Hills. A lock
 * blends sky and ground towards fog colours; glow and clouds stay white. Without a sprite the
 * scene is drawn empty.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A small scene behind an icon: sky, glow, clouds, two hills, and the icon standing on them.</summary>
public sealed class DioramaFace : Graphic
{
    private static readonly Rgba Fog = 0xB9BEDD, FogLow = 0xDFE2F2, FogGround = 0x9DA3C8;

    public Sprite? Sprite { get; set; }

    /// <summary>Sets the colour of the sky.</summary>
    public Tone Tone { get; set; } = Theme.Way;

    public Rgba Ground { get; set; } = 0x7DD65A;

    /// <summary>Colours faded, with a padlock on top.</summary>
    public bool IsLocked { get; set; }

    public float Radius { get; set; } = 32;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        // The icon fits the tighter side: a box of 200 by 200 gives 160, from the width.
        float fog = IsLocked ? 0.82f : 0, size = MathF.Min(box.H * 0.87f, box.W * 0.8f);
        batch.PushMask(box, Radius);
        batch.Fill(box.Grow(1), 0, Rgba.Lerp(Rgba.Lerp(Tone.Top, Rgba.White, 0.25f), Fog, fog),
            Rgba.Lerp(Rgba.Lerp(Tone.Top, Rgba.White, 0.7f), FogLow, fog));
        batch.Soft(new Box(box.X, box.Y - 10, size * 0.5f, size * 0.5f), size / 2, size * 0.42f, Rgba.White.Fade(0.75f));
        // The length of the icon's name picks a shift of 0, 0.05 or 0.1, so a sprite keeps its sky
        // in every frame.
        float shift = (Sprite is null ? 0 : Sprite.Icon.Length % 3) * 0.05f;             // no two skies alike
        Cloud(batch, box.Left + box.W * (0.12f + shift), box.Top + box.H * (0.24f + shift), box.H * 0.16f);
        Cloud(batch, box.Left + box.W * (0.93f - shift), box.Top + box.H * (0.42f - shift), box.H * 0.13f);
        Hills(batch, box, Rgba.Lerp(Ground, FogGround, fog));
        if (Sprite is not null)
        {
            batch.Soft(new Box(box.X, box.Y + size * 0.42f, size * 0.56f, size * 0.05f), size * 0.03f, size * 0.1f, new Rgba(20, 15, 80, 120));
            batch.Picture(box.Centre, size, IconSheet.Shared[Sprite.Icon], Tint, IsLocked ? 0.9f : 0);
        }

        // Ends the mask, so the padlock after it is neither clipped nor covered by the scene.
        batch.Pop();
        if (IsLocked) batch.Picture(box.Centre, size * 0.52f, IconSheet.Shared["Lock"], Tint);
    }

    private static void Hills(ShapeBatch batch, in Box box, Rgba ground)
    {
        // Each hill is a huge round shape whose centre lies one radius below its top, so just the
        // crown shows, near the horizon. They reach far beyond the box and rely on the caller's
        // mask.
        float hill = box.W * 0.9f, horizon = box.Bottom - box.H * 0.3f;
        batch.Fill(new Box(box.Left + box.W * 0.12f, horizon - 8 + hill, 2 * hill, 2 * hill), hill, Rgba.Lerp(ground, Rgba.White, 0.28f));
        batch.Fill(new Box(box.Left + box.W * 0.72f, horizon + 14 + hill, 2.3f * hill, 2 * hill), hill, Rgba.Lerp(ground, Rgba.White, 0.08f), ground);
    }

    /// <summary>
    /// A capsule with two puffs, x and y being the capsule's middle. It reaches 1.1 r up and 0.5 r
    /// down. MeadowFace draws its clouds with this too, so a change shows there.
    /// </summary>
    internal static void Cloud(ShapeBatch batch, float x, float y, float r)
    {
        batch.Fill(new Box(x, y, r * 3, r), r / 2, Rgba.White);
        batch.Fill(new Box(x - r * 0.35f, y - r * 0.4f, r * 1.4f, r * 1.4f), r, Rgba.White);
        batch.Fill(new Box(x + r * 0.6f, y - r * 0.2f, r * 1.05f, r * 1.05f), r, Rgba.White);
    }
}
