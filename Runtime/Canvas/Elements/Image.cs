namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A plain colour, a panel, or an icon; whole or filled in part.</summary>
public sealed class Image : Graphic
{
    private float fillAmount = 1;

    /// <summary>Shown as large as fits, never distorted; none = a plain box or the panel of <see cref="Skin"/>.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>The look of a panel without an icon; none = a box in <see cref="Graphic.Colour"/>.</summary>
    public Skin? Skin { get; set; }

    /// <summary>Rounds the corners of a plain box.</summary>
    public float Radius { get; set; }

    /// <summary>Other colours at the edges of a plain box. They may be clear; <see cref="Graphic.Colour"/> must not, as it fades the whole.</summary>
    public Rgba? Top { get; set; }

    /// <inheritdoc cref="Top"/>
    public Rgba? Bottom { get; set; }

    /// <summary>Thickness of the ring that a radial fill without an icon draws; 0 = a pie.</summary>
    public float RingWidth { get; set; }

    /// <summary>1 = without colours, for what is locked.</summary>
    public float Grey { get; set; }

    /// <summary>Opacity of the soft shadow below an icon.</summary>
    public float Shadow { get; set; }

    /// <summary>The colour of the outline, for white signs.</summary>
    public Rgba SignLine { get; set; } = 0x2E2B5F;

    public ImageFill Fill { get; set; }

    /// <summary>0..1; anything else is brought into that range.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    protected internal override void Draw(ShapeBatch batch, in Box box)
    {
        if (Fill == ImageFill.None || FillAmount >= 1)
        {
            Whole(batch, box);
        }
        else if (FillAmount <= 0)
        {
            return;
        }
        else if (Fill == ImageFill.Radial)
        {
            float radius = MathF.Min(box.W, box.H) / 2;
            batch.Ring(box.Centre, radius, RingWidth > 0 ? RingWidth : radius, 0, FillAmount, Top ?? Tint, Bottom ?? Tint, flat: true);
        }
        else
        {
            float w = box.W * FillAmount, h = box.H * FillAmount;
            var part = Fill switch
            {
                ImageFill.FromLeft => Box.At(box.Left, box.Top, w, box.H),
                ImageFill.FromRight => Box.At(box.Right - w, box.Top, w, box.H),
                ImageFill.FromTop => Box.At(box.Left, box.Top, box.W, h),
                _ => Box.At(box.Left, box.Bottom - h, box.W, h),
            };
            batch.PushMask(part, 0);
            Whole(batch, box);
            batch.Pop();
        }
    }

    private void Whole(ShapeBatch batch, in Box box)
    {
        if (Sprite is { } sprite)
        {
            int id = IconSheet.Shared.Find(sprite.Icon);
            var place = IconSheet.Shared[id];
            float side = MathF.Min(box.W, box.H);
            if (IconSheet.Shared.IsSign(id))
            {
                batch.Silhouette(new(box.X, box.Y + side * 0.045f), side, place, SignLine);
                batch.Sign(box.Centre, side, place, Tint, SignLine);
                return;
            }

            if (Shadow > 0) batch.Silhouette(new(box.X, box.Y + side * 0.045f), side, place, new Rgba(20, 15, 70).Fade(Shadow), 3);
            batch.Picture(box.Centre, side, place, Tint, Grey);
        }
        else if (Skin is { } skin)
        {
            batch.Panel(box, skin);
        }
        else if (Fill == ImageFill.Radial)
        {
            float radius = MathF.Min(box.W, box.H) / 2;
            batch.Ring(box.Centre, radius, RingWidth > 0 ? RingWidth : radius, 0, 1, Top ?? Tint, Bottom ?? Tint, flat: true);
        }
        else if (Radius > 0)
        {
            batch.Fill(box, Radius, Top ?? Tint, Bottom ?? Tint);
        }
        else
        {
            batch.Plain(box, Top ?? Tint, Bottom ?? Tint);
        }
    }
}
