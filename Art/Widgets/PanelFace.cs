namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A panel with a soft shadow: cards, tags, tiles, capsules.</summary>
public sealed class PanelFace : Graphic
{
    public Skin Skin { get; set; }

    /// <summary>Softness of the shadow, and how far below it lies; 0 = none.</summary>
    public float ShadowSoftness { get; set; } = 14;

    public float ShadowDrop { get; set; } = 10;

    /// <summary>A white ring outside of the panel.</summary>
    public float Rim { get; set; }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        if (ShadowSoftness > 0) batch.Soft(box.Move(0, ShadowDrop), Skin.Radius, ShadowSoftness, Theme.Shadow);
        if (Rim > 0) batch.Fill(box.Grow(Rim), Skin.Radius + Rim, Rgba.White);
        var tint = Tint;
        batch.Panel(box, tint == Rgba.White ? Skin : Skin with { Top = Skin.Top * tint, Bottom = Skin.Bottom * tint, Edge = Skin.Edge * tint });
    }
}
